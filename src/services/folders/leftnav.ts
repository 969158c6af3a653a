import { Observable } from '../../core/base/observable'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import type { Tag } from '../../model/library/tag'

/** Beside which row something was dropped, and on which side of it. */
export interface ListPosition {
  destinationId: string
  relation: 'top' | 'bottom'
}

interface Placeholder extends ListPosition {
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

interface LeftnavEvents {
  onMovePriority: [priorityId: string, position: ListPosition]
  onMoveTeamCollection: [collectionId: string, position: ListPosition]
  onMoveTeamBoard: [tagId: string, position: ListPosition]
  onMovePersonalCollection: [collectionId: string, position: ListPosition]
  onMovePersonalBoard: [tagId: string, position: ListPosition]
  onMoveSavedDashboard: [dashboardId: string]
  onShowFeedDragDropPlaceholders: [feed: Feed, fromCollectionId: string, toCollectionId: string]
  onHideFeedDragDropPlaceholders: [fromCollectionId: string, toCollectionId: string]
  onShowCollectionDragDropPlaceholders: [placeholder: CollectionPlaceholder]
  onHideCollectionDragDropPlaceholders: []
  onShowBoardDragDropPlaceholders: [placeholder: BoardPlaceholder]
  onHideBoardDragDropPlaceholders: []
}

/** Moves in the left drawer, told to its lists and rows: each knows its own order and does its part. */
export class Leftnav extends Observable<LeftnavEvents> {
  askMovePriority(priorityId: string, position: ListPosition): void {
    this.fire('onMovePriority', priorityId, position)
  }

  askMoveTeamCollection(collectionId: string, position: ListPosition): void {
    this.fire('onMoveTeamCollection', collectionId, position)
  }

  askMoveTeamBoard(tagId: string, position: ListPosition): void {
    this.fire('onMoveTeamBoard', tagId, position)
  }

  askMovePersonalCollection(collectionId: string, position: ListPosition): void {
    this.fire('onMovePersonalCollection', collectionId, position)
  }

  askMovePersonalBoard(tagId: string, position: ListPosition): void {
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
