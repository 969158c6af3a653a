/*
 * Passes moves and drop placeholders in the left drawer on to whoever observes them. The methods
 * keep no state and change no order themselves: they fire one event with the arguments they were
 * given. The parts of the drawer that listen do the actual work, so a call without observers has
 * no effect. Placeholders come in pairs of show and hide, and the caller has to send the hide, as
 * nothing here remembers what is shown.
 */
import { Observable } from '../../core/base/observable'
import type { DropPosition } from '../../model/leftnav/reorder'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import type { Tag } from '../../model/library/tag'

/**
 * Where the placeholder stands, and between which kinds of place the item moves.
 */
interface Placeholder extends DropPosition {
  destinationType: string
  sourceType: string
}

/** A folder on its way between personal and team space, while its owner confirms the move. */
export interface CollectionPlaceholder extends Placeholder {
  movingCollection: Collection
}

export interface BoardPlaceholder extends Placeholder {
  movingTag: Tag
}

/**
 * Maps each event to the arguments its observers get. `fire` is checked against these tuples, so a
 * changed tuple has to be changed in the method that fires it too.
 */
interface LeftnavEvents {
  onMovePriority: [priorityId: string, position: DropPosition]
  onMoveTeamCollection: [collectionId: string, position: DropPosition]
  onMoveTeamBoard: [tagId: string, position: DropPosition]
  onMovePersonalCollection: [collectionId: string, position: DropPosition]
  onMovePersonalBoard: [tagId: string, position: DropPosition]
  /**
   * Unlike the other moves, this one carries no position.
   */
  onMoveSavedDashboard: [dashboardId: string]
  onShowFeedDragDropPlaceholders: [feed: Feed, fromCollectionId: string, toCollectionId: string]
  /**
   * The two folder ids are enough to find the placeholders again, so the feed isn't repeated.
   */
  onHideFeedDragDropPlaceholders: [fromCollectionId: string, toCollectionId: string]
  onShowCollectionDragDropPlaceholders: [placeholder: CollectionPlaceholder]
  /**
   * Carries nothing, so an observer can't tell which folder was meant and has to clear whatever
   * placeholder it shows.
   */
  onHideCollectionDragDropPlaceholders: []
  onShowBoardDragDropPlaceholders: [placeholder: BoardPlaceholder]
  onHideBoardDragDropPlaceholders: []
}

/** Moves in the left drawer, told to its lists and rows: each knows its own order and does its part. */
export class LeftNav extends Observable<LeftnavEvents> {
  /**
   * Like the other `ask` methods here it returns nothing, so the caller doesn't learn whether the
   * move was carried out.
   */
  askMovePriority(priorityId: string, position: DropPosition): void {
    this.fire('onMovePriority', priorityId, position)
  }

  askMoveTeamCollection(collectionId: string, position: DropPosition): void {
    this.fire('onMoveTeamCollection', collectionId, position)
  }

  askMoveTeamBoard(tagId: string, position: DropPosition): void {
    this.fire('onMoveTeamBoard', tagId, position)
  }

  askMovePersonalCollection(collectionId: string, position: DropPosition): void {
    this.fire('onMovePersonalCollection', collectionId, position)
  }

  askMovePersonalBoard(tagId: string, position: DropPosition): void {
    this.fire('onMovePersonalBoard', tagId, position)
  }

  askMoveSavedDashboard(dashboardId: string): void {
    this.fire('onMoveSavedDashboard', dashboardId)
  }

  showFeedDragDropPlaceholders(feed: Feed, fromCollectionId: string, toCollectionId: string): void {
    this.fire('onShowFeedDragDropPlaceholders', feed, fromCollectionId, toCollectionId)
  }

  hideFeedDragDropPlaceholders(fromCollectionId: string, toCollectionId: string): void {
    this.fire('onHideFeedDragDropPlaceholders', fromCollectionId, toCollectionId)
  }

  showCollectionDragDropPlaceholders(placeholder: CollectionPlaceholder): void {
    this.fire('onShowCollectionDragDropPlaceholders', placeholder)
  }

  hideCollectionDragDropPlaceholders(): void {
    this.fire('onHideCollectionDragDropPlaceholders')
  }

  showBoardDragDropPlaceholders(placeholder: BoardPlaceholder): void {
    this.fire('onShowBoardDragDropPlaceholders', placeholder)
  }

  hideBoardDragDropPlaceholders(): void {
    this.fire('onHideBoardDragDropPlaceholders')
  }
}
