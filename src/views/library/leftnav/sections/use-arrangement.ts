import { useLayoutEffect, useMemo, useRef, useState } from 'react'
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

type Row<Item> = Item & { isPlaceholder?: boolean }

interface Arranged<Item> {
  listed: Item[]
  rows: Row<Item>[]
}

interface Arrangement<Item> {
  /** Puts a row elsewhere, or a new one where it was dropped, and keeps the order. */
  place: (id: string, position: DropPosition) => void
  /** Shows how it will be, while something is on its way between personal and team space. */
  preview: (moving: Item, move: Move) => void
  /** Takes the preview back. The lists can't do it: they may not answer when a move has failed. */
  restore: () => void
}

/**
 * The rows of a section as they stand after a drop, until the section is listed anew, and what changes that. The
 * order is kept in a preference of the section.
 */
export function useArrangement<Item extends { id: string }>(
  listed: Item[],
  type: LeftnavSectionKey,
  ordering: Ordering,
): [rows: Row<Item>[], arrangement: Arrangement<Item>] {
  const [changed, setChanged] = useState<Arranged<Item>>({ listed, rows: listed })
  const current: Arranged<Item> = changed.listed === listed ? changed : { listed, rows: listed }
  // The next drop may come before anybody has heard of the last one.
  const shown = useRef(current)
  useLayoutEffect(() => {
    shown.current = current
  })

  const arrangement = useMemo<Arrangement<Item>>(() => {
    const getRows = () => shown.current.rows.filter(({ isPlaceholder }) => !isPlaceholder)
    const show = (rows: Row<Item>[]) => setChanged({ listed: shown.current.listed, rows })
    return {
      place(id, position) {
        const rows = getRows()
        const moving = rows.find((row) => row.id === id)
        if (moving) show(reorderItems(rows, moving, position))
        const ids = rows.map((row) => row.id)
        const order = reorderIds(ids, id, position)
        corvane.service('preferences').setPreference(ordering, JSON.stringify(order))
      },
      preview(moving, { sourceType, destinationType, ...position }) {
        if (destinationType === type) {
          show(reorderItems(getRows(), { ...moving, isPlaceholder: true }, position))
        } else if (sourceType === type) show(getRows().filter(({ id }) => id !== moving.id))
      },
      restore: () => show(shown.current.listed),
    }
  }, [ordering, type])
  return [current.rows, arrangement]
}

/** Folders as they stand after a drop, also of one from the other space. */
export function useFolderArrangement(
  type: typeof keys.personalCollections | typeof keys.teamCollections,
  listed: Collection[],
) {
  const isTeam = type === keys.teamCollections
  const ordering = isTeam ? 'teamCategoriesOrderingId' : 'categoriesOrderingId'
  const [folders, { place, preview, restore }] = useArrangement(listed, type, ordering)

  const moveObserver = {
    [isTeam ? 'onMoveTeamCollection' : 'onMovePersonalCollection']: place,
    onShowCollectionDragDropPlaceholders: ({ movingCollection, ...move }: CollectionPlaceholder) =>
      preview(movingCollection, move),
    onHideCollectionDragDropPlaceholders: restore,
  }
  useServiceObserver('leftnav', moveObserver)

  const arrivalObserver = {
    [isTeam ? 'onCollectionMovedToTeam' : 'onCollectionMovedToPersonal']: (
      { id }: { id: string },
      position?: DropPosition,
    ) => position && place(id, position),
  }
  useServiceObserver('collections', arrivalObserver)
  return folders
}

/** Boards as they stand after a drop. Personal ones may also come into the team. */
export function useBoardArrangement(
  type: typeof keys.personalBoards | typeof keys.teamBoards,
  listed: Tag[],
) {
  const isTeam = type === keys.teamBoards
  const [boards, { place, preview, restore }] = useArrangement(
    listed,
    type,
    isTeam ? 'teamTagsOrderingId' : 'personalTagsOrderingId',
  )

  const moveObserver = {
    [isTeam ? 'onMoveTeamBoard' : 'onMovePersonalBoard']: place,
    onShowBoardDragDropPlaceholders: ({ movingTag, ...move }: BoardPlaceholder) => preview(movingTag, move),
    onHideBoardDragDropPlaceholders: restore,
  }
  useServiceObserver('leftnav', moveObserver)

  const arrivalObserver = {
    onBoardMovedToTeam: ({ id }: { id: string }, position?: DropPosition) =>
      isTeam && position && place(id, position),
  }
  useServiceObserver('tags', arrivalObserver)
  return boards
}
