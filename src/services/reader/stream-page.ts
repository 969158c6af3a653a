import type { JSONEntry } from '../../model/entry/entry'
import type { KeywordTable } from '../../model/entry/keyword-table'
import {
  neededListOf,
  readAnything,
  readKey,
  readNumber,
  readRecordOf,
  readText,
} from '../../model/field-readers'
import type { SearchOptions } from '../../model/search/search-options'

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

export const readStreamContents = readRecordOf<StreamContents>({
  id: readText,
  // The articles are read when they are parsed.
  items: neededListOf(readAnything),
  continuation: readKey,
  velocity: readNumber,
})

/** The ids of the articles of a stream. */
export const readStreamIds = readRecordOf({ ids: neededListOf(readText), continuation: readKey })

/** What is read of a stream. A search takes its own order and time. */
export interface StreamOptions extends SearchOptions {
  unreadOnly?: boolean
  /** With what mute filters hide; then `unreadOnly` doesn't count. */
  showMuted?: boolean
  /** "newest", "oldest" or "best", or their first letters; newest when absent. */
  r?: string
  /** Only what a priority lifts out. */
  importantOnly?: boolean
  /** In milliseconds since the epoch. On a board it is the time of saving that counts. */
  newerThan?: number
  /** Searches the stream in place of paging it. */
  searchTerm?: string
  /** Words to mark in the articles. */
  highlightableKeywords?: KeywordTable
}
