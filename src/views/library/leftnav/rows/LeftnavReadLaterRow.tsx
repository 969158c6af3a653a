import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { buildReadLaterTagId, streamIdToUri } from '../../../../model/stream/stream-id'
import { Bookmark } from '../../../../ui/icons'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

interface LeftnavReadLaterRowProps {
  /** Given where it is one of the favorites, and can be dragged among them. */
  id?: string
  isDragDisabled?: boolean
}

/** Without a stream id, because what is kept for later is not counted. */
export function LeftnavReadLaterRow({ id, isDragDisabled = false }: LeftnavReadLaterRowProps) {
  const row = (
    <MobileLeftnavListRow
      iconComponent={Bookmark}
      isDraggable={Boolean(id)}
      linkUri={streamIdToUri(buildReadLaterTagId())}
    >
      Read Later
    </MobileLeftnavListRow>
  )
  if (!id) return row
  return (
    <LeftnavDroppable id={id} isDragDisabled={isDragDisabled} type={LeftnavSectionKeys.favorites}>
      {row}
    </LeftnavDroppable>
  )
}
