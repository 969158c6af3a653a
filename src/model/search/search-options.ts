import { type DateRange, DateRanges } from '../time/date-ranges'

/** How a search ranks what it finds. */
export const SearchSorts = {
  newest: 'newest',
  engagement: 'engagement',
  topStories: 'topStories',
} as const
export type SearchSort = keyof typeof SearchSorts

/** The sort choices of the search page. */
export const SearchSortOptions: readonly { id: SearchSort; label: string }[] = [
  { id: 'newest', label: 'Newest' },
  { id: 'engagement', label: 'Most shared' },
]

/** The time choices of the search page. */
export const SearchTimeRanges: readonly { type: DateRange; label: string }[] = [
  { type: DateRanges.today, label: 'Today' },
  { type: DateRanges.week, label: 'Last 7 days' },
  { type: DateRanges.month, label: 'Last 30 days' },
  { type: DateRanges.halfYear, label: 'Last 6 months' },
  { type: DateRanges.year, label: 'Last 12 months' },
  { type: DateRanges.forever, label: 'All time' },
]

export interface SearchOptions {
  ranked?: SearchSort
  time?: DateRange
  /** The ends of a custom range. */
  start?: Date
  end?: Date
}

export const DefaultSearchOptions = {
  ranked: 'newest',
  time: DateRanges.month,
} as const satisfies SearchOptions
