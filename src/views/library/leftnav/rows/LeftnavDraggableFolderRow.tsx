import type { LeftnavSectionKey } from '../../../../model/leftnav/section-keys'
import type { Collection } from '../../../../model/library/collection'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { LeftnavFolderRow } from './LeftnavFolderRow'

interface DraggableFolderRowProps {
  className?: string
  /** A placeholder stands where a folder would come that is on its way. */
  collection: Collection & { isPlaceholder?: boolean }
  draggableType: LeftnavSectionKey
  frozen?: boolean
  isDragDisabled: boolean
  onMoreClick: () => void
}

/** What the rows of personal and team folders are given; they have menus of their own. */
export type FolderRowProps = Omit<DraggableFolderRowProps, 'draggableType' | 'onMoreClick'> &
  Partial<Pick<DraggableFolderRowProps, 'draggableType'>>

export function LeftnavDraggableFolderRow({
  className,
  collection,
  draggableType,
  frozen,
  isDragDisabled,
  onMoreClick,
}: DraggableFolderRowProps) {
  const { feeds, id, isPlaceholder = false, label, uri } = collection
  return (
    <LeftnavDroppable
      className={className}
      id={id}
      isDragDisabled={isPlaceholder || isDragDisabled}
      type={draggableType}
    >
      <LeftnavFolderRow
        expandableId={id}
        feeds={feeds}
        frozen={frozen}
        id={id}
        isPlaceholder={isPlaceholder}
        label={label}
        uri={uri}
        onMoreClick={onMoreClick}
      />
    </LeftnavDroppable>
  )
}
