/*
 * Gives a team board's row a menu with two ways out: archiving the board, or unfollowing it. Each
 * opens its own confirmation sheet, and that sheet holds the call to the service. The archive
 * question also tells how many teammates are concerned, worked out from the board's users.
 */
import pluralize from 'pluralize'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import type { Tag } from '../../../../model/library/tag'
import { useOpenSheet } from '../LeftnavSheets'
import { LeftnavBoardMenu } from '../menus/LeftnavBoardMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type BoardRowProps, LeftnavBoardRow } from './LeftnavBoardRow'

export function LeftnavTeamBoardRow({
  draggableType = LeftnavSectionKeys.teamBoards,
  ...props
}: BoardRowProps) {
  const openSheet = useOpenSheet()
  const { board } = props
  const { id, label } = board

  const askArchive = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Archive ${label} board`}
        description={describeArchiving(board)}
        actionLabel="Archive"
        cancelLabel="No, Keep This Board"
        action={() => corvane.service('enterprisetags').askArchiveTag(id)}
        success={`${label} has been archived.`}
        failure={`Failed to archive ${label}`}
        onClose={onClose}
      />
    ))
  const askUnfollow = () =>
    openSheet((onClose) => (
      <RowConfirmation
        title={`Unfollow ${label} board`}
        description="Are you sure you want to unfollow this board?"
        actionLabel="Unfollow"
        cancelLabel="No, Keep Following This Board"
        action={() => corvane.service('enterprisetags').askUnsubscribeTag(id)}
        success={`${label} has been unfollowed.`}
        failure={`Failed to unfollow ${label}`}
        onClose={onClose}
      />
    ))
  // For a team board the menu's delete slot carries unfollowing, so nothing here deletes the
  // board. Archiving has a handler of its own.
  const openMenu = () =>
    openSheet((onClose) => (
      <LeftnavBoardMenu
        team
        board={board}
        onArchiveClick={askArchive}
        onClose={onClose}
        onDeleteClick={askUnfollow}
      />
    ))
  return <LeftnavBoardRow {...props} draggableType={draggableType} onMoreClick={openMenu} />
}

/**
 * A board without a user list is treated as having an empty one.
 */
function describeArchiving({ users = [] }: Tag): string {
  const question = 'Are you sure you want to archive this team board?'
  // When the reader is the only user nobody else loses the board, so the bare question is enough.
  if (users.length === 1 && users[0]?.userId === corvane.getUserId()) return question
  // One is taken off for the reader. Three users give "2 teammates who follow it", two give "1
  // teammate who follows it": noun and verb change number together.
  const others = users.length - 1
  const teammates = pluralize('teammate', others, true)
  return `${question} This will remove the board from the Tandro of ${teammates} who follow${others === 1 ? 's' : ''} it`
}
