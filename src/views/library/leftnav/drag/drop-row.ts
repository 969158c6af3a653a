import type { DropPosition } from '../../../../model/leftnav/reorder'
import { reorderIds } from '../../../../model/leftnav/reorder'
import { LeftnavSectionKeys as keys, type LeftnavSectionKey } from '../../../../model/leftnav/section-keys'
import type { DragRow, DropPlace } from './drag-rows'
import { type DropHost, moveBoardToTeam, moveCollection, moveFeed } from './move-between'

/** On their way to another list. */
const moving = new WeakSet<DragRow>()

/** Says what a drop means, and does it. A row that lands where it was changes nothing. */
export async function dropRow(dragged: DragRow, { row, relation }: DropPlace, host: DropHost): Promise<void> {
  const position = { destinationId: row.id, relation }
  if (dragged.type === row.type) {
    reorder[row.type]?.(dragged.id, position)
    return
  }
  // The question may take a while to come. Who drops the row again meanwhile is asked only once.
  if (moving.has(dragged)) return
  moving.add(dragged)
  try {
    if (dragged.type === keys.feeds) await moveFeed(dragged, row, host)
    else if (row.type === keys.teamBoards) await moveBoardToTeam(dragged, row, position, host)
    else await moveCollection(dragged, row, position, host)
  } catch (error) {
    corvane.service('toast').showError(error)
  } finally {
    moving.delete(dragged)
  }
}

/** Within a list. Each section keeps its own order. */
const reorder: Partial<Record<LeftnavSectionKey, (id: string, position: DropPosition) => void>> = {
  [keys.favorites](id, position) {
    const preferences = corvane.service('preferences')
    preferences.setFavorites(reorderIds(preferences.getFavorites(), id, position))
  },
  [keys.priorities]: (id, position) => corvane.service('leftnav').askMovePriority(id, position),
  [keys.teamCollections]: (id, position) => corvane.service('leftnav').askMoveTeamCollection(id, position),
  [keys.teamBoards]: (id, position) => corvane.service('leftnav').askMoveTeamBoard(id, position),
  [keys.personalCollections]: (id, position) =>
    corvane.service('leftnav').askMovePersonalCollection(id, position),
  [keys.personalBoards]: (id, position) => corvane.service('leftnav').askMovePersonalBoard(id, position),
}
