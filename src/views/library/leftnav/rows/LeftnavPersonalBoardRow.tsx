/*
 * Adds a menu to a personal board's row, from which a second sheet asks for confirmation before
 * the board is deleted.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavBoardMenu } from '../menus/LeftnavBoardMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type BoardRowProps, LeftnavBoardRow } from './LeftnavBoardRow'

export function LeftnavPersonalBoardRow({
  draggableType = LeftnavSectionKeys.personalBoards,
  ...props
}: BoardRowProps) {
  const openSheet = useOpenSheet()
  const { board } = props
  const { id, label } = board

  // The service call is handed over as a function, so opening the confirmation does not itself
  // delete anything.
  const askDelete = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Delete ${label} board`}
        description="Are you sure you want to delete this board? This action cannot be undone."
        actionLabel="Delete"
        cancelLabel="No, Keep This Board"
        action={() => corvane.service('personaltags').askDeleteTag(id)}
        success={`${label} has been deleted.`}
        failure={`Failed to delete ${label}.`}
        onClose={onClose}
      />
    ))
  const openMenu = () =>
    openSheet((onClose) => <LeftnavBoardMenu board={board} onClose={onClose} onDeleteClick={askDelete} />)
  // The spread comes first so that this menu wins over an `onMoreClick` in the props. The type was
  // taken out of `props` to get its default and has to be passed on again.
  return <LeftnavBoardRow {...props} draggableType={draggableType} onMoreClick={openMenu} />
}
