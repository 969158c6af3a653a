import { classifyStreamId } from '../stream/stream-id'
import { normalizeText } from '../text/diacritics'
import type { Collection } from './collection'

// Each gives a new list. What compares equal stays in its order.

/** By locale, whatever the case and the accents. */
export function compareLabels(a: string, b: string): number {
  return foldLabel(a).localeCompare(foldLabel(b))
}

function foldLabel(label: string): string {
  return normalizeText(label.trim())
}

/** What has no label comes first. */
export function sortByLabel<Item extends { label?: string }>(items: readonly Item[]): Item[] {
  return sortByText(items, ({ label }) => label)
}

/** What has no title comes first. */
export function sortByTitle<Item extends { title?: string }>(items: readonly Item[]): Item[] {
  return sortByText(items, ({ title }) => title)
}

/** Folds each text once and not for every comparison. */
function sortByText<Item>(items: readonly Item[], getText: (item: Item) => string | undefined): Item[] {
  const folded = items.map((item) => [foldLabel(getText(item) ?? ''), item] as const)
  return folded.sort(([a], [b]) => a.localeCompare(b)).map(([, item]) => item)
}

/** By the places of the ids in the ordering; what is not in it comes last. */
export function sortByOrdering<Item extends { id: string }>(
  items: readonly Item[],
  ordering: readonly string[],
): Item[] {
  const places = new Map(ordering.map((id, place) => [id, place]))
  const placeOf = ({ id }: Item) => places.get(id) ?? ordering.length
  return items.toSorted((a, b) => placeOf(a) - placeOf(b))
}

type SortableFolder = Pick<Collection, 'id'> & Partial<Collection>

/** By label, with the old favourites first and the sources without a folder last. */
export function sortCollections<Folder extends SortableFolder>(folders: readonly Folder[]): Folder[] {
  return sortByLabel(folders).sort((a, b) => rankOf(a) - rankOf(b))
}

/** By the places of the ids in the ordering, the others by label, and the special folders where they always are. */
export function sortCollectionsByOrdering<Folder extends SortableFolder>(
  folders: readonly Folder[],
  ordering: readonly string[],
): Folder[] {
  return sortByOrdering(sortByLabel(folders), ordering).sort((a, b) => rankOf(a) - rankOf(b))
}

function rankOf({ id, isGlobalMust, isGlobalUncategorized }: SortableFolder): number {
  const { isFavorites, isUncategorized } = classifyStreamId(id)
  if (isFavorites || isGlobalMust) return 0
  return isUncategorized || isGlobalUncategorized ? 2 : 1
}
