import { useMemo, useState } from 'react'
import { useServiceObserver } from '../../../../core/base/service-hooks'
import { type DropPosition, reorderIds, reorderItems } from '../../../../model/leftnav/reorder'
import { LeftnavSectionKeys as keys, type LeftnavSectionKey } from '../../../../model/leftnav/section-keys'
import type { Collection } from '../../../../model/library/collection'
import type { Tag } from '../../../../model/library/tag'
import type { BoardPlaceholder, CollectionPlaceholder } from '../../../../services/folders/leftnav'
import type { Ordering } from '../menus/reset-order'

interface Move extends DropPosition {
  sourceType: string
  destinationType: string
}

interface Arrangement<Item> {
  /** Puts a row elsewhere, or a new one where it was dropped, and keeps the order. */
  place: (id: string, position: DropPosition) => void
  /** Shows how it will be, while something is on its way between personal and team space. */
  preview: (moving: Item, move: Move) => void
}

/**
 * The rows of a section as they stand after a drop, until the section is listed anew, and what changes that. The
 * order is kept in a preference of the section.
 */
export function useArrangement<Item extends { id: string }>(
  listed: Item[],
  type: LeftnavSectionKey,
  ordering: Ordering,
): [rows: (Item & { isPlaceholder?: boolean })[], arrangement: Arrangement<Item>] {
  const [changed, setChanged] = useState({ listed, rows: listed })
  const arrangement = useMemo<Arrangement<Item>>(
    () => ({
      place(id, position) {
        const moving = listed.find((item) => item.id === id)
        if (moving) setChanged({ listed, rows: reorderItems(listed, moving, position) })
        const order = reorderIds(
          listed.map((item) => item.id),
          id,
          position,
        )
        corvane.service('preferences').setPreference(ordering, JSON.stringify(order))
      },
      preview(moving, { sourceType, destinationType, ...position }) {
        const rows =
          destinationType === type
            ? reorderItems(listed, { ...moving, isPlaceholder: true }, position)
            : sourceType === type && listed.filter(({ id }) => id !== moving.id)
        if (rows) setChanged({ listed, rows })
      },
    }),
    [listed, ordering, type],
  )
  return [changed.listed === listed ? changed.rows : listed, arrangement]
}

/** Folders as they stand after a drop, also of one from the other space. */
export function useFolderArrangement(
  type: typeof keys.personalCollections | typeof keys.teamCollections,
  listed: Collection[],
) {
  const isTeam = type === keys.teamCollections
  const ordering = isTeam ? 'teamCategoriesOrderingId' : 'categoriesOrderingId'
  const [folders, { place, preview }] = useArrangement(listed, type, ordering)

  const moveObserver = useMemo(
    () => ({
      [isTeam ? 'onMoveTeamCollection' : 'onMovePersonalCollection']: place,
      onShowCollectionDragDropPlaceholders: ({ movingCollection, ...move }: CollectionPlaceholder) =>
        preview(movingCollection, move),
    }),
    [isTeam, place, preview],
  )
  useServiceObserver('leftnav', moveObserver)

  const arrivalObserver = useMemo(
    () => ({
      [isTeam ? 'onCollectionMovedToTeam' : 'onCollectionMovedToPersonal']: (
        { id }: { id: string },
        position?: DropPosition,
      ) => position && place(id, position),
    }),
    [isTeam, place],
  )
  useServiceObserver('collections', arrivalObserver)
  return folders
}

/** Boards as they stand after a drop. Personal ones may also come into the team. */
export function useBoardArrangement(
  type: typeof keys.personalBoards | typeof keys.teamBoards,
  listed: Tag[],
) {
  const isTeam = type === keys.teamBoards
  const [boards, { place, preview }] = useArrangement(
    listed,
    type,
    isTeam ? 'teamTagsOrderingId' : 'personalTagsOrderingId',
  )

  const moveObserver = useMemo(
    () => ({
      [isTeam ? 'onMoveTeamBoard' : 'onMovePersonalBoard']: place,
      onShowBoardDragDropPlaceholders: ({ movingTag, ...move }: BoardPlaceholder) => preview(movingTag, move),
    }),
    [isTeam, place, preview],
  )
  useServiceObserver('leftnav', moveObserver)

  const arrivalObserver = useMemo(
    () => ({
      onBoardMovedToTeam: ({ id }: { id: string }, position?: DropPosition) =>
        isTeam && position && place(id, position),
    }),
    [isTeam, place],
  )
  useServiceObserver('tags', arrivalObserver)
  return boards
}
