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

/** Moves in the left drawer, told to its rows. */
export class Leftnav extends Observable<LeftnavEvents> {}
