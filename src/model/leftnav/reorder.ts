/** Where an item was dropped: before ("top") or after ("bottom") another one. */
export interface DropPosition {
  destinationId: string
  relation: 'top' | 'bottom'
}

/**
 * A new list with the moving item at its place, which is the end when the destination is not in the list.
 * The item may come from another list; any copy of it in this one goes.
 */
export function reorderItems<Item extends { id: string }>(
  items: readonly Item[],
  moving: Item,
  { destinationId, relation }: DropPosition,
): Item[] {
  const others = items.filter(({ id }) => id !== moving.id)
  const destination = others.findIndex(({ id }) => id === destinationId)
  if (destination < 0) return [...others, moving]
  return others.toSpliced(relation === 'top' ? destination : destination + 1, 0, moving)
}

export function reorderIds(ids: readonly string[], movingId: string, position: DropPosition): string[] {
  const items = ids.map((id) => ({ id }))
  return reorderItems(items, { id: movingId }, position).map(({ id }) => id)
}
