/*
 * Adds a menu to a personal folder's row; its delete entry leads to a confirmation sheet, which
 * holds the call that deletes the collection.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type FolderRowProps, LeftnavDraggableFolderRow } from './LeftnavDraggableFolderRow'

export function LeftnavPersonalFolderRow({
  draggableType = LeftnavSectionKeys.personalCollections,
  ...props
}: FolderRowProps) {
  const openSheet = useOpenSheet()
  const { collection } = props
  const { id, label } = collection

  // Built anew for each opening, with the label and id of the latest render. The menu receives
  // this function, not the deletion itself, so deleting takes a second step.
  const askDelete = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Delete ${label} folder`}
        description="Are you sure you want to delete this folder? This action cannot be undone."
        actionLabel="Delete"
        cancelLabel="No, Keep This Folder"
        action={() => corvane.service('personalcollections').askDeleteCollection(id)}
        success={`${label} has been deleted.`}
        failure={`Failed to delete ${label}.`}
        onClose={onClose}
      />
    ))
  const openMenu = () =>
    openSheet((onClose) => (
      <LeftnavFolderMenu collection={collection} onClose={onClose} onDeleteClick={askDelete} />
    ))
  // Placed after the spread, the type and the menu handler override what the caller passed under
  // the same names.
  return <LeftnavDraggableFolderRow {...props} draggableType={draggableType} onMoreClick={openMenu} />
}
