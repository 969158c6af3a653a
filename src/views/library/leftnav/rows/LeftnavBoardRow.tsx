/*
 * Draws one board as a list row inside a draggable wrapper. The menu and the section key come from
 * the caller, so personal and team boards can share this row.
 */
import type { LeftnavSectionKey } from '../../../../model/leftnav/section-keys'
import type { Tag } from '../../../../model/library/tag'
import { Board } from '../../../../ui/icons'
import { LeftnavDroppable } from '../drag/LeftnavDroppable'
import { MobileLeftnavListRow } from './MobileLeftnavListRow'

interface LeftnavBoardRowProps {
  board: Tag
  className?: string
  draggableType: LeftnavSectionKey
  /**
   * Goes to the wrapper only; the row inside is marked draggable either way.
   */
  isDragDisabled: boolean
  onMoreClick: () => void
}

/** What the rows of personal and team boards are given; they have menus of their own. */
export type BoardRowProps = Omit<LeftnavBoardRowProps, 'draggableType' | 'onMoreClick'> &
  Partial<Pick<LeftnavBoardRowProps, 'draggableType'>>

/**
 * The id names the board to the drag wrapper and serves as the row's stream id, while the uri is
 * just its link.
 */
export function LeftnavBoardRow({
  board: { id, label, uri },
  className,
  draggableType,
  isDragDisabled,
  onMoreClick,
}: LeftnavBoardRowProps) {
  return (
    <LeftnavDroppable className={className} id={id} isDragDisabled={isDragDisabled} type={draggableType}>
      <MobileLeftnavListRow
        isDraggable
        isEditable
        iconComponent={Board}
        linkUri={uri}
        streamId={id}
        onMoreClick={onMoreClick}
      >
        {label}
      </MobileLeftnavListRow>
    </LeftnavDroppable>
  )
}
