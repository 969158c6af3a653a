import type { JSONEntry } from '../../model/entry/entry'
import type { KeywordTable } from '../../model/entry/keyword-table'
import type { DateRange } from '../../model/time/date-ranges'

/** What has been read of a stream. */
export interface StreamPage {
  entries: JSONEntry[]
  /** Leads to the next page; the last one has none. */
  continuation?: string
  /** Articles a week, where the cloud tells. */
  velocity?: number
}

/** A list of articles as the cloud sends it. */
export interface StreamContents {
  /** The stream; a list that somebody has put together has none. */
  id?: string
  items?: unknown[]
  continuation?: string
  velocity?: number
}

/** What is read of a stream, and in which order. Times are milliseconds since the epoch. */
export interface StreamOptions {
  unreadOnly?: boolean
  /** With what mute filters hide; then `unreadOnly` doesn't count. */
  showMuted?: boolean
  /** "newest", "oldest" or "best", or their first letters; newest when absent. */
  r?: string
  /** Only what a priority lifts out. */
  importantOnly?: boolean
  newerThan?: number
  /** Searches the stream in place of paging it, by the fields below. */
  searchTerm?: string
  ranked?: string
  time?: DateRange
  start?: Date
  end?: Date
  /** Words to mark in the articles. */
  highlightableKeywords?: KeywordTable
}
