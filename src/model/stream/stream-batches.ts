import type { DisplayMode } from '../display-mode'
import type { MobileEntryLayout } from '../preferences/entry-layouts'
import type { EntrySort } from '../preferences/values'

/** In which order the server lists a stream. */
export type StreamRank = 'best' | 'newest' | 'oldest'

export function getStreamRank(sort: EntrySort | undefined): StreamRank {
  if (sort === 'most popular') return 'best'
  return sort === 'oldest' ? 'oldest' : 'newest'
}

/** How many articles come first, chosen by popularity. */
export function getFeaturedEntryCount(sort: EntrySort | undefined): number {
  if (sort === 'most popular') return 20
  return sort === 'popular + latest' ? 3 : 0
}

/** How many articles each further page holds. */
export function getStreamBatchSize(
  sort: EntrySort | undefined,
  layout: MobileEntryLayout,
  displayMode: DisplayMode,
): number {
  if (sort === 'most popular') return 0
  if (layout !== 'titleOnly') return 20
  return displayMode === 'tablet' ? 40 : 30
}
