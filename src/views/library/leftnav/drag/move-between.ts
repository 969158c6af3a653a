/*
 * Carries a dropped feed, board or folder over to another list. The three moves share one path:
 * look up what was dragged, show placeholders where it would land, ask the user, then have a
 * service make the change. Placeholders are taken back when the user declines or the change fails,
 * and stay when it succeeds. moveFeed lets its errors through to the caller, while the other two
 * report a failed question or move themselves.
 */
import { HttpError } from '../../../../core/base/http'
import { failWhenSlow, tellWhenSlow } from '../../../../core/base/tell-when-slow'
import { getAiFeedAlertId } from '../../../../model/ai/web-alert'
import type { DropPosition } from '../../../../model/leftnav/reorder'
import { LeftnavSectionKeys as keys } from '../../../../model/leftnav/section-keys'
import type { Collection } from '../../../../model/library/collection'
import { isWebAlertFeed } from '../../../../model/library/feed-kinds'
import { classifyStreamId } from '../../../../model/stream/stream-id'
import type { DragRow } from './drag-rows'

/** Asks the user, or tells them why not. */
export interface DropHost {
  /**
   * Resolves to false when the user declines; the moves then change nothing and take their
   * placeholders back.
   */
  askConfirmDrop: (title: string, detail?: string) => Promise<boolean>
  openCannotDrop: () => void
}

/** To another folder. Until the user has answered, both folders show how it would be. */
export async function moveFeed(
  { id, collectionId = '' }: DragRow,
  destination: DragRow,
  { askConfirmDrop }: DropHost,
): Promise<void> {
  // Dropped on the folder it is already in, a feed needs neither a lookup nor a question.
  if (collectionId === destination.id) return
  // Taken from the id, as a dragged feed row carries only its folder's id. The destination is a
  // row itself and tells by its type.
  const isFromTeam = classifyStreamId(collectionId).isEnterprise
  const isIntoTeam = destination.type === keys.teamCollections
  // The right is needed when either end is the team's. Between two personal folders the check is
  // skipped, so its message can't appear there.
  if ((isFromTeam || isIntoTeam) && !checkMayChangeTeam()) return

  const collections = corvane.service('collections')
  const [from, to] = await failWhenSlow(
    Promise.all([
      collections.askLookupCollection(collectionId),
      collections.askLookupCollection(destination.id),
    ]),
  )
  // As this folder has it: it may have a title of its own there.
  const feed = from?.getFeed(id)
  // Either folder, or the feed within it, may no longer be found. Nothing has been shown yet at
  // this point, so there is nothing to take back.
  if (!from || !feed || !to) return

  const leftnav = corvane.service('leftnav')
  leftnav.showFeedDragDropPlaceholders(feed, from.id, to.id)
  // Stays false when the user declines and when a step throws, so the finally block covers both
  // with one test.
  let isMoved = false
  try {
    if (!(await askConfirmDrop(`Do you want to move ${feed.title} from ${from.label} to ${to.label}?`)))
      return
    // Only the step from personal to team needs this; a feed that moves between two team folders
    // skips it. It is awaited before the move, so if it fails the feed stays in its folder.
    if (isWebAlertFeed(feed) && !isFromTeam && isIntoTeam) {
      // A feed's record may lack alertId, or hold an empty one. The id is then derived from the
      // feed's id.
      const alertId = feed.alertId || getAiFeedAlertId(feed.id)
      await tellWhenSlow(corvane.service('alerts').askUpdateAllPersonalSource(alertId))
    }
    await tellWhenSlow(collections.askMoveFeed(feed, from.id, to.id))
    isMoved = true
  } finally {
    // Once it is moved, the folders show it in its new place until they are listed anew.
    if (!isMoved) leftnav.hideFeedDragDropPlaceholders(from.id, to.id)
  }
}

/**
 * Moves a personal board into the team's list, at the position where it was dropped. Declining and
 * failing both run on to the last line, which hides the placeholders; success returns before it.
 */
export async function moveBoardToTeam(
  dragged: DragRow,
  destination: DragRow,
  position: DropPosition,
  { askConfirmDrop }: DropHost,
): Promise<void> {
  // Asked before the lookup, so someone without the right gets the message at once and no
  // placeholder appears.
  if (!checkMayChangeTeam()) return
  const board = await failWhenSlow(corvane.service('personaltags').askLookupTag(dragged.id))
  if (!board) return
  const { label } = board

  const leftnav = corvane.service('leftnav')
  leftnav.showBoardDragDropPlaceholders({
    ...position,
    destinationType: destination.type,
    movingTag: board,
    sourceType: dragged.type,
  })
  try {
    const isConfirmed = await askConfirmDrop(
      `Do you want to move your personal ${label} board to your team space?`,
      'Everyone in your team will be able to see and follow this board and contribute to it.',
    )
    if (isConfirmed) {
      await tellWhenSlow(corvane.service('tags').askMoveTagToTeam(board, position))
      return
    }
  } catch (error) {
    // The error ends here, so the caller doesn't show a second toast. A lookup that fails before
    // the try block still reaches the caller.
    console.error('[leftnav] a board could not be moved', error)
    corvane.service('toast').showError(`Failed to move ${label} to team boards.`)
  }
  leftnav.hideBoardDragDropPlaceholders()
}

/** Between personal and team space. */
export async function moveCollection(
  dragged: DragRow,
  destination: DragRow,
  position: DropPosition,
  { askConfirmDrop, openCannotDrop }: DropHost,
): Promise<void> {
  // One flag for both directions: whatever isn't dropped among the team's folders is on its way to
  // personal space.
  const isIntoTeam = destination.type === keys.teamCollections
  // A colleague may follow it by now.
  if (!isIntoTeam) await corvane.service('enterprisecollections').askRefresh()
  // Looked up after the refresh above, because the check on followers below reads the users of
  // this record.
  const collection = await failWhenSlow(corvane.service('collections').askLookupCollection(dragged.id))
  if (!collection) return
  // A folder leaves the team only if nobody else follows it. The host says so in place of the
  // question, before any placeholder is shown.
  if (!isIntoTeam && !isFollowedByUserOnly(collection)) {
    openCannotDrop()
    return
  }
  if (!checkMayChangeTeam()) return

  const { label } = collection
  const leftnav = corvane.service('leftnav')
  leftnav.showCollectionDragDropPlaceholders({
    ...position,
    destinationType: destination.type,
    movingCollection: collection,
    sourceType: dragged.type,
  })
  const collections = corvane.service('collections')
  try {
    if (isIntoTeam) {
      const isConfirmed = await askConfirmDrop(
        `Do you want to move your personal ${label} folder to your team space?`,
        'Everyone in your team will be able to see and follow this folder and contribute to it.',
      )
      if (isConfirmed) {
        await tellWhenSlow(collections.askMoveCollectionToTeam(collection, position))
        return
      }
    } else {
      const isConfirmed = await askConfirmDrop(
        `Do you want to move the ${label} folder to your personal space`,
        'Your team will not be able to follow this folder anymore',
      )
      if (isConfirmed) {
        await tellWhenSlow(collections.askMoveCollectionToPersonal(collection, position))
        return
      }
    }
  } catch (error) {
    console.error('[leftnav] a folder could not be moved', error)
    const space = isIntoTeam ? 'team' : 'personal'
    // This one failure has a cause the user can mend by renaming. For a folder Work on its way to
    // the team, the toast says there is already a team folder with label: Work; other errors get
    // the general text.
    const isTaken = error instanceof HttpError && error.errorMessage === 'duplicate label'
    corvane
      .service('toast')
      .showError(
        isTaken
          ? `There is already a ${space} folder with label: ${label}.`
          : `Failed to move ${label} to ${space} feeds.`,
      )
  }
  leftnav.hideCollectionDragDropPlaceholders()
}

/**
 * With user ada, a list of just ada gives true; ada and a colleague give false. A record without
 * users counts as an empty list and gives false too, so such a folder stays with the team.
 */
function isFollowedByUserOnly({ users = [] }: Collection): boolean {
  return users.length === 1 && users[0]?.userId === corvane.getUserId()
}

/**
 * Tells the user as well as answering, so callers simply return on false and add no message of
 * their own.
 */
function checkMayChangeTeam(): boolean {
  const isAllowed = corvane.hasEditorBusinessAccess()
  if (!isAllowed) corvane.service('toast').showMessage('You do not have permission to do this.')
  return isAllowed
}
