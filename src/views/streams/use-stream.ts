import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntrySort } from '../../model/preferences/values'

export interface StreamOptions {
  streamId: string
  /** Articles of each page; 0 when the featured ones are all. */
  entryBatchSize?: number
  entrySort?: EntrySort
  featuredEntryCount?: number
  importantOnly?: boolean
  /** Also lists what mute filters hide, and every copy. */
  showMuted?: boolean
  unreadOnly?: boolean
  /** Nothing is loaded meanwhile. */
  skipUpdate?: boolean
  onStreamUpdating?: () => void
  scrollToTop?: () => void
}

export interface LoadedStream {
  /** Missing until the first page has come. */
  entries?: JSONEntry[]
  featuredEntries?: JSONEntry[]
  /** Why the last request failed. */
  error?: string
  hasAllEntries: boolean
  isLoadingEntries: boolean
  isEmpty: boolean
  /** Tells whether there is yet more. */
  askMoreEntries: () => Promise<boolean>
  resetStream: () => Promise<void>
}

/** The articles of a stream, page by page, kept current while they are saved, muted and buried. */
export function useStream(options: StreamOptions): LoadedStream {
  return {
    hasAllEntries: false,
    isLoadingEntries: false,
    isEmpty: false,
    askMoreEntries: async () => unbuilt<boolean | undefined>(options) ?? false,
    resetStream: async () => unbuilt(options),
  }
}
