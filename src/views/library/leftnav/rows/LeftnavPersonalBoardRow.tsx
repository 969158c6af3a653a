import { useState } from 'react'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { LeftnavBoardMenu } from '../menus/LeftnavBoardMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type BoardRowProps, LeftnavBoardRow } from './LeftnavBoardRow'

export function LeftnavPersonalBoardRow({
  draggableType = LeftnavSectionKeys.personalBoards,
  ...props
}: BoardRowProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)
  const { id, label } = props.board
  return (
    <>
      <LeftnavBoardRow {...props} draggableType={draggableType} onMoreClick={() => setIsMenuOpen(true)} />
      {isMenuOpen && (
        <LeftnavBoardMenu
          board={props.board}
          onClose={() => setIsMenuOpen(false)}
          onDeleteClick={() => setIsDeleting(true)}
        />
      )}
      {isDeleting && (
        <RowConfirmation
          title={`Delete ${label} board`}
          description="Are you sure you want to delete this board? This action cannot be undone."
          actionLabel="Delete"
          cancelLabel="No, Keep This Board"
          action={() => corvane.service('personaltags').askDeleteTag(id)}
          success={`${label} has been deleted.`}
          failure={`Failed to delete ${label}.`}
          onClose={() => setIsDeleting(false)}
        />
      )}
    </>
  )
}
