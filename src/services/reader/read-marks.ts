import { inOrder } from '../../core/base/in-order'
import { jsonLocalStorage } from '../../core/base/json-local-storage'
import type { JSONEntry } from '../../model/entry/entry'
import { EntryLookups } from './entry-lookups'
import { readStateOf } from './mark-queue'
import { MARKERS } from './reader-state'

export interface MarkAsReadOptions {
  /** The stream in which they were read. */
  contextStream?: string
  /** Removes them from the lists that show them. */
  buried?: boolean
  /** The article itself, if the reader may not know it. */
  entry?: JSONEntry
  isBatchSelection?: boolean
  isPriorityTab?: boolean
  /** Includes articles that are already read. */
  skipIsReadCheck?: boolean
  /** Leaves out articles that the user keeps unread. */
  skipKeptUnread?: boolean
  /** Sends them to the cloud at once, and not together with the next ones a few seconds later. */
  forceFlush?: boolean
}

/** Articles that become read or unread together. */
interface Change {
  entryIds: string[]
  /** The streams whose counts change. A stream is listed once for each of the articles. */
  streamIds: string[]
  /** The sources of articles that the app hasn't loaded. */
  feedIds: string[]
  /** The cloud may have had these as read, or as unread, before the change. */
  unsureIds: string[]
}

/** Key in the web storage. Code outside this app may leave the id of an article there that was read elsewhere. */
const PENDING = 'pendingMarkAsRead'

/** Marks articles as read or unread, at once in the app and soon after in the cloud. */
export class ReadMarks extends EntryLookups {
  /**
   * Articles that were marked as read with their stream. In the cloud they may still be unread, if they were kept
   * unread on another phone or before the last start.
   */
  protected readonly readWithStream = new WeakSet<JSONEntry>()

  /** Only fails if the cloud refuses it. After any other error, the articles are sent later, even after a restart. */
  async askMarkEntriesAsRead(entryIds: string[], options: MarkAsReadOptions = {}): Promise<void> {
    const { contextStream, forceFlush = true } = options
    const found = entryIds.flatMap(
      (id) => this.lookupEntry(id) ?? (options.entry?.id === id ? options.entry : []),
    )
    if (options.buried) for (const { id } of found) this.fire('onEntryBuried', id)
    const entries = options.skipIsReadCheck ? found : found.filter((entry) => this.isNews(entry))
    if (entries.length === 0) return

    const change = this.markAsRead(entries, options.skipKeptUnread)
    for (const id of change.entryIds) this.queues.kept.remove(id)
    this.queues.reads.add(change.entryIds, contextStream)
    this.queues.reads.markAsSent(change.unsureIds)
    await this.askCount(change, -1)
    if (forceFlush) await this.queues.reads.flushInTime()
    if (options.isPriorityTab) this.fire('onPriorityTabMarkedAsRead')
    if (options.isBatchSelection) this.fire('onSelectionMarkedAsRead', change.entryIds)
  }

  askMarkEntryAsRead(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    return this.askMarkEntriesAsRead([entryId], { ...options, forceFlush: false })
  }

  askBuryEntry(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    return this.askMarkEntryAsRead(entryId, { ...options, buried: true })
  }

  async askToggleEntryRead(entryId: string, options: MarkAsReadOptions = {}): Promise<void> {
    const entry = this.lookupEntry(entryId)
    if (entry?.isRead()) await this.askKeepEntryAsUnread(entryId)
    else if (entry) await this.askMarkEntryAsRead(entryId, options)
  }

  /** Marks the article as unread, and keeps it unread when its stream is marked as read. */
  async askKeepEntryAsUnread(entryId: string): Promise<void> {
    const entry = this.lookupEntry(entryId)
    if (!entry || !corvane.getUserId()) return
    if (jsonLocalStorage.get(PENDING) === entryId) jsonLocalStorage.remove(PENDING)
    const wasRead = entry.isRead()
    entry.undoMarkAsRead()
    if (!wasRead) return this.queues.kept.add([entryId])

    this.takeReadWithStream(entry)
    const streamIds = this.listChangedCounts(entry)
    const change: Change = { entryIds: [entryId], streamIds, feedIds: [], unsureIds: [] }
    this.changeCopies(entry, { isRead: false }, change)
    this.fire('onEntryKeptUnread', entryId)
    const counted = this.askCount(change, 1)
    const known = change.entryIds.filter((id) => !this.queues.reads.remove(id))
    if (known.length === 0) {
      this.queues.kept.add(change.entryIds)
      return counted
    }
    try {
      await this.askTellKeptUnread(change.entryIds)
    } catch (error) {
      await counted
      // Another user may have signed in, whose articles are others.
      if (this.lookupEntry(entryId) === entry) {
        await this.askMarkEntryAsRead(entryId)
        this.queues.reads.markAsSent(known)
      }
      throw error
    }
    await counted
  }

  /** Shows an error itself, because no caller waits for it. */
  askKeepEntriesAsUnread(entryIds: string[]): void {
    Promise.all(entryIds.map((id) => this.askKeepEntryAsUnread(id))).catch((error) =>
      corvane.service('toast').showError(error),
    )
  }

  markEntryAsRecentlyRead(entryId: string): void {
    const entry = this.lookupEntry(entryId)
    if (!entry || entry.isRecentlyRead()) return
    entry.setIsRecentlyRead(true)
    this.fire('onEntryRecentlyRead', entryId)
  }

  async askTruncateReadingHistory(): Promise<void> {
    await corvane.service('net').DEL(`${MARKERS}/reads`)
  }

  protected async askProcessPendingMarkAsRead(): Promise<void> {
    const entryId = jsonLocalStorage.get(PENDING)
    if (typeof entryId !== 'string' || !corvane.getUserId()) return
    try {
      await this.askLookupEntry(entryId)
      await this.askMarkEntryAsRead(entryId)
      jsonLocalStorage.remove(PENDING)
    } catch (error) {
      console.warn('[reader] silently failed to process pending mark as read', error)
    }
  }

  private askTellKeptUnread(entryIds: string[]) {
    const markers = { action: 'keepUnread', type: 'entries', entryIds } as const
    return inOrder(entryIds.map(readStateOf), () => this.postMarkers(markers))
  }

  private isNews(entry: JSONEntry): boolean {
    if (entry.isRead()) this.markEntryAsRecentlyRead(entry.id)
    return !entry.isRead() || !entry.isRecentlyRead() || this.takeReadWithStream(entry)
  }

  /** The cloud may still count the article as unread, so it has to count again after this change. */
  private takeReadWithStream(entry: JSONEntry): boolean {
    const isWithStream = this.readWithStream.delete(entry)
    if (isWithStream) this.isEstimate = true
    return isWithStream
  }

  private markAsRead(entries: JSONEntry[], skipKeptUnread = false): Change {
    const change: Change = { entryIds: [], streamIds: [], feedIds: [], unsureIds: [] }
    for (const entry of entries) {
      if (skipKeptUnread && entry.wasKeptUnread()) continue
      if (entry.isRead()) change.unsureIds.push(entry.id)
      else change.streamIds.push(...this.listChangedCounts(entry))
      change.entryIds.push(entry.id)
      entry.markAsRead()
      this.fire('onEntryMarkedAsRead', entry.id)
      this.changeCopies(entry, { isRead: true, skipKeptUnread }, change)
    }
    return change
  }

  /** Also changes the copies of the article from other sources. */
  private changeCopies(
    entry: JSONEntry,
    { isRead, skipKeptUnread = false }: { isRead: boolean; skipKeptUnread?: boolean },
    change: Change,
  ) {
    if (corvane.service('preferences').getPreference('enableDeduplication') !== 'yes') return
    for (const copy of entry.listDuplicates()) {
      const known = this.lookupEntry(copy.entryId)
      if (skipKeptUnread && known?.wasKeptUnread()) continue
      const wasRead = known?.isRead() ?? copy.unread === false
      copy.unread = !isRead
      if (wasRead === isRead) continue

      change.entryIds.push(copy.entryId)
      if (known) change.streamIds.push(...this.listChangedCounts(known))
      else {
        if (copy.feedId) change.feedIds.push(copy.feedId)
        // It may also be on boards, and have been read with its stream: the cloud has to count again.
        change.unsureIds.push(copy.entryId)
        this.countLater()
      }
      if (isRead) known?.markAsRead()
      else known?.undoMarkAsRead()
    }
  }

  /** The streams whose counts change with the article. If the app can't be sure of them, the cloud counts later. */
  private listChangedCounts(entry: JSONEntry): string[] {
    if (this.hasOldFilters(entry)) this.countLater()
    return this.listCountedStreams(entry)
  }

  private async askCount({ streamIds, feedIds }: Change, amount: number) {
    const ofFeeds = await Promise.all(feedIds.map((id) => this.askCountedStreamsOfFeed(id)))
    this.changeUnreadCounts([...streamIds, ...ofFeeds.flat()], amount)
  }
}
