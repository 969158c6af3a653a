import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryFeedback, EntryJson, EntryTag } from '../../model/entry/entry-json'
import type { AnnotationChanges } from '../../model/entry/entry-tags'
import type { KeywordTable } from '../../model/entry/keyword-table'
import type { MuteFilterJson } from '../../model/library/mute-filter'
import type { PriorityJson } from '../../model/library/priority'
import type { ReaderEvents } from './reader-events'
import type { StreamContents, StreamOptions, StreamPage } from './stream-page'
import type { UnreadCount, UnreadCounts } from './unread-count'

export interface MarkAsReadOptions {
  /** The stream in which they were read. */
  contextStream?: string
  /** Takes them out of the lists that show them. */
  buried?: boolean
  /** The article itself, where the reader may not know it. */
  entry?: JSONEntry
  isBatchSelection?: boolean
  isPriorityTab?: boolean
  /** Also those that are read already. */
  skipIsReadCheck?: boolean
  /** Passes over what the user has kept unread. */
  skipKeptUnread?: boolean
  /** Tells the cloud at once; else within seconds, together with the next ones. */
  forceFlush?: boolean
}

export interface MarkStreamOptions {
  /** Only what came before, in milliseconds since the epoch. */
  asOf?: number
  /** Only this article and all older ones. */
  lastReadEntryId?: string
  /** Known articles that are marked with the stream. */
  entryIds?: string[]
  partial?: boolean
  silently?: boolean
}

export interface AnnotationOptions extends AnnotationChanges {
  /** The stream in which the article was read. */
  contextStream?: string
}

/** "Less like this" and other feedback. */
export interface FeedbackRequest extends Pick<EntryFeedback, 'description' | 'reason'> {
  type?: string
  priorityId?: string
  streamId?: string
}

/** Articles: pages of streams, read state, unread counts, boards and notes. */
export class Reader extends Observable<ReaderEvents> {
  async askMoreEntries(
    streamId: string,
    options: StreamOptions,
    count: number,
    continuation?: string,
  ): Promise<StreamPage> {
    return unbuilt(streamId, options, count, continuation) ?? { entries: [] }
  }

  /** What the cloud chooses from a stream. */
  async askMagicEntries(
    streamId: string,
    count: number,
    options: Pick<StreamOptions, 'unreadOnly' | 'newerThan' | 'r'> = {},
  ): Promise<JSONEntry[]> {
    return unbuilt(streamId, count, options) ?? []
  }

  async askTopicEntries(topic: string, count: number, locale: string): Promise<JSONEntry[]> {
    return unbuilt(topic, count, locale) ?? []
  }

  async askHasNewEntries(
    streamId: string,
    options: Pick<StreamOptions, 'importantOnly' | 'newerThan'> = {},
  ): Promise<boolean> {
    return unbuilt(streamId, options) ?? false
  }

  async askDeduplicatedEntries(streamId: string, count: number): Promise<JSONEntry[]> {
    return unbuilt(streamId, count) ?? []
  }

  async askPriorityPreview(priority: Partial<PriorityJson>, continuation?: string): Promise<StreamPage> {
    return unbuilt(priority, continuation) ?? { entries: [] }
  }

  /** What a mute filter would hide. */
  async askMutePreview(
    filter: Pick<MuteFilterJson, 'salience' | 'streamId' | 'term'> & { filteredOnly?: boolean },
    highlightKey?: string,
    count?: number,
    continuation?: string,
  ): Promise<StreamPage> {
    return unbuilt(filter, highlightKey, count, continuation) ?? { entries: [] }
  }

  /** The articles of an answer that somebody else has got from the cloud. */
  async askParseJSONFeed(
    contents: StreamContents | undefined,
    options: { highlightableKeywords?: KeywordTable } = {},
  ): Promise<StreamPage> {
    return unbuilt(contents, options) ?? { entries: [] }
  }

  async askLookupEntry(entryId: string): Promise<JSONEntry> {
    return unbuilt(entryId)
  }

  /** Always asks the cloud. Of more than a thousand only the first thousand come. */
  async askLookupEntries(entryIds: string[]): Promise<JSONEntry[]> {
    return unbuilt(entryIds) ?? []
  }

  async askLookupEntryByUrl(address: string): Promise<JSONEntry> {
    return unbuilt(address)
  }

  async askLookupRawEntryJson(entryId: string): Promise<EntryJson | undefined> {
    return unbuilt(entryId)
  }

  /** Never asks the cloud. */
  lookupEntry(entryId: string | undefined): JSONEntry | undefined {
    return unbuilt(entryId)
  }

  getCacheSize(): number {
    return unbuilt() ?? 0
  }

  askReset(): void {
    unbuilt()
  }

  /**
   * Sends the waiting read markers, then empties the cache of articles. A tab that opens waits two seconds for it
   * at most: when the server takes longer, the new page's articles are in the cache, and it must stay.
   */
  async askCompact(): Promise<void> {
    unbuilt()
  }

  async askMarkEntriesAsRead(entryIds: string[], options: MarkAsReadOptions = {}): Promise<void> {
    unbuilt(entryIds, options)
  }

  async askMarkEntryAsRead(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    unbuilt(entryId, options)
  }

  async askBuryEntry(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    unbuilt(entryId, options)
  }

  async askToggleEntryRead(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    unbuilt(entryId, options)
  }

  async askKeepEntryAsUnread(entryId: string): Promise<void> {
    unbuilt(entryId)
  }

  askKeepEntriesAsUnread(entryIds: string[]): void {
    unbuilt(entryIds)
  }

  markEntryAsRecentlyRead(entryId: string): void {
    unbuilt(entryId)
  }

  async askMarkStreamAsRead(streamId: string, options: MarkStreamOptions = {}): Promise<void> {
    unbuilt(streamId, options)
  }

  async askTruncateReadingHistory(): Promise<void> {
    unbuilt()
  }

  async askUnreadCounts(options: { forceRefresh?: boolean } = {}): Promise<UnreadCounts> {
    return unbuilt(options) ?? new Map()
  }

  async askRefreshUnreadCounts(): Promise<UnreadCounts> {
    return unbuilt() ?? new Map()
  }

  async askRefreshUnreadCountsIfOnline(options: { forceRefresh?: boolean } = {}): Promise<void> {
    unbuilt(options)
  }

  getStreamUnreadCount(streamId: string | undefined): number {
    return unbuilt(streamId) ?? 0
  }

  getStreamUnreadCountInfo(streamId: string | undefined): Omit<UnreadCount, 'id'> {
    return unbuilt(streamId) ?? { capped: false, count: 0 }
  }

  isSubscribedToPriority(streamId: string): boolean {
    return unbuilt(streamId) ?? false
  }

  /** Answers the article when the board already holds a copy of it; then nothing was saved. */
  async askTagEntries(
    entryIds: string[],
    board: EntryTag,
    options: { contextStream?: string; ignoreDuplicates?: boolean } = {},
  ): Promise<{ duplicateEntry?: JSONEntry }> {
    return unbuilt(entryIds, board, options) ?? {}
  }

  async askUntagEntry(entryId: string, board: EntryTag): Promise<void> {
    unbuilt(entryId, board)
  }

  async askUntagEntries(entryIds: string[], board: EntryTag): Promise<void> {
    unbuilt(entryIds, board)
  }

  /** Read later. */
  async askToggleEntryQuicklisted(entryId: string): Promise<void> {
    unbuilt(entryId)
  }

  async askAddAnnotation(entry: JSONEntry, annotation: AnnotationOptions): Promise<void> {
    unbuilt(entry, annotation)
  }

  async askUpdateAnnotation(
    entryId: string,
    annotationId: string,
    annotation: AnnotationOptions,
  ): Promise<void> {
    unbuilt(entryId, annotationId, annotation)
  }

  async askDeleteAnnotation(entryId: string, annotationId: string): Promise<void> {
    unbuilt(entryId, annotationId)
  }

  async askSaveEntryFeedback(entryId: string, feedback: FeedbackRequest): Promise<void> {
    unbuilt(entryId, feedback)
  }

  async askDeleteEntryFeedback(entryId: string): Promise<void> {
    unbuilt(entryId)
  }

  async askRefresh(): Promise<void> {
    unbuilt()
  }

  /** The view of that article shows what the cloud has sent, or hides it again. */
  debugEntry(entryId: string): void {
    this.fire('onDebugEntry', entryId)
  }
}
