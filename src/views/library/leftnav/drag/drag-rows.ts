import type { DropPosition } from '../../../../model/leftnav/reorder'
import { canLandOn, type LeftnavSectionKey } from '../../../../model/leftnav/section-keys'

export type Edge = DropPosition['relation']

/** A row as far as dragging goes: what it is, where it may land, and how it shows that something may land on it. */
export interface DragRow {
  /** The folder out of which a source is dragged. */
  collectionId?: string
  id: string
  type: LeftnavSectionKey
  isDisabled: boolean
  isDropDisabled: boolean
  setEdge: (edge?: Edge) => void
  /** For a folder: a source from another one would come into it. */
  setIsFeedDraggedOver: (isFeedDraggedOver: boolean) => void
}

export interface DraggedRow {
  element: HTMLElement
  row: DragRow
}

/** Before or after a row; a source that comes into a folder does not care. */
export interface DropPlace {
  element: Element
  row: DragRow
  relation: Edge
}

const ROW = '.LeftnavDroppable'

/** By element, because the row under a finger is found by `elementsFromPoint`: rows move when counts change. */
const rows = new WeakMap<Element, DragRow>()

/** Answers how to take it out again. */
export function registerDragRow(element: Element, row: DragRow): () => void {
  rows.set(element, row)
  return () => rows.delete(element)
}

/** The row that a handle belongs to, if it can be dragged. */
export function findDraggedRow(handle: Element): DraggedRow | undefined {
  const element = handle.closest<HTMLElement>(ROW)
  const row = element && rows.get(element)
  return row && !row.isDisabled ? { element, row } : undefined
}

/** A section's rows, from top to bottom, without the hidden ones: those are empty. */
export function listRowsOf(type: LeftnavSectionKey): Element[] {
  return [...document.querySelectorAll(ROW)].filter(
    (element) => element.firstChild && rows.get(element)?.type === type,
  )
}

/** Several folders may hold the same source. */
export function findRow({ collectionId, id, type }: DragRow): Element | undefined {
  return listRowsOf(type).find((element) => {
    const row = rows.get(element)
    return row?.id === id && row.collectionId === collectionId
  })
}

/** The innermost row at a point on which the dragged one may land. */
export function findDropPlace(dragged: DragRow, x: number, y: number): DropPlace | undefined {
  let element = document.elementFromPoint(x, y)?.closest(ROW)
  while (element) {
    const row = rows.get(element)
    if (row && accepts(row, dragged)) {
      const { top, height } = element.getBoundingClientRect()
      return { element, row, relation: y < top + height / 2 ? 'top' : 'bottom' }
    }
    element = element.parentElement?.closest(ROW)
  }
  return undefined
}

/** The next place up or down the list, for who moves a row by the arrow keys. */
export function findNextPlace(
  dragged: DragRow,
  element: Element,
  direction: 'up' | 'down',
): DropPlace | undefined {
  const isDown = direction === 'down'
  const wanted = isDown ? Node.DOCUMENT_POSITION_FOLLOWING : Node.DOCUMENT_POSITION_PRECEDING
  const places = [...document.querySelectorAll(ROW)].flatMap((other) => {
    const row = rows.get(other)
    const isOnTheWay = element.compareDocumentPosition(other) === wanted
    return row && isOnTheWay && other.firstChild && accepts(row, dragged) ? { element: other, row } : []
  })
  const next = isDown ? places[0] : places.at(-1)
  if (!next) return undefined
  // From the end of one list into the next one it comes to its beginning.
  const isSameList = next.row.type === dragged.type
  return { ...next, relation: isDown === isSameList ? 'bottom' : 'top' }
}

function accepts(row: DragRow, dragged: DragRow): boolean {
  return !row.isDropDisabled && row.id !== dragged.id && canLandOn(dragged.type, row.type)
}
