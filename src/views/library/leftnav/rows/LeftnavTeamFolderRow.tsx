/*
 * Gives a team folder's row a menu from which it can be archived or unfollowed. Both choices lead
 * to a confirmation sheet first, and the request to the service is made from there. The row itself
 * is drawn by the draggable folder row, which gets the menu through `onMoreClick`.
 */
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type FolderRowProps, LeftnavDraggableFolderRow } from './LeftnavDraggableFolderRow'

export function LeftnavTeamFolderRow({
  draggableType = LeftnavSectionKeys.teamCollections,
  ...props
}: FolderRowProps) {
  const openSheet = useOpenSheet()
  const { collection } = props
  const { id, label } = collection

  // The id is bound when the sheet is built, and the request waits inside a function until the
  // sheet calls it.
  const askArchive = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Archive ${label} feed`}
        description="Are you sure you want to archive this feed?"
        actionLabel="Archive"
        cancelLabel="No, Keep This Feed"
        action={() => corvane.service('enterprisecollections').askArchiveCollection(id)}
        success={`${label} successfully archived!`}
        failure={`Failed to archive ${label}.`}
        onClose={onClose}
      />
    ))
  const askUnfollow = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Unfollow ${label} folder`}
        description="Are you sure you want to unfollow this folder?"
        actionLabel="Unfollow"
        cancelLabel="No, Keep Following This Folder"
        action={() => corvane.service('enterprisecollections').askUnsubscribeCollection(id)}
        success={`${label} has been unfollowed.`}
        failure={`Failed to unfollow ${label}.`}
        onClose={onClose}
      />
    ))
  // The delete slot of the menu is filled with unfollowing, as there is no deletion for team
  // folders here.
  const openMenu = () =>
    openSheet((onClose) => (
      <LeftnavFolderMenu
        team
        collection={collection}
        onArchiveClick={askArchive}
        onClose={onClose}
        onDeleteClick={askUnfollow}
      />
    ))
  // Type and handler follow the spread so that they replace any values of the same name in the
  // props.
  return <LeftnavDraggableFolderRow {...props} draggableType={draggableType} onMoreClick={openMenu} />
}
