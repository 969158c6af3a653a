import { Observable } from '../../core/base/observable'
import type { JSONEntry } from '../../model/entry/entry'
import { trimTitleSuffix } from '../../model/stream/stream-source'
import { EntryChanges } from './entry-changes'
import { MarkQueue, tellRefusal } from './mark-queue'
import type { ReaderEvents } from './reader-events'

export const MARKERS = '!{cloud}/v3/markers'

interface MarkQueues {
  reads: MarkQueue
  /**
   * Articles that the user keeps unread and that the cloud has as unread. It has to know them before it marks their
   * stream as read.
   */
  kept: MarkQueue
}

/** The articles that the current user has loaded, and which of them are read. */
export class ReaderState extends Observable<ReaderEvents> {
  /** Replaced for each identity, so that late answers don't reach the next user. */
  protected entries = new Map<string, JSONEntry>()
  protected changes = new EntryChanges()
  protected queues = this.makeQueues()
  private readonly accounts = new Map<string, MarkQueues>()

  /** Only finds articles that are already loaded. */
  lookupEntry(entryId: string | undefined): JSONEntry | undefined {
    return this.entries.get(entryId ?? '')
  }

  getCacheSize(): number {
    return this.entries.size
  }

  askReset(): void {
    this.entries.clear()
  }

  /**
   * Empties the cache of articles once the cloud knows what has been read. If the cloud doesn't answer, the cache
   * stays, because it may hold what the next page shows. Articles that are being saved also stay: otherwise a list that
   * arrives meanwhile would show them as unsaved. So do those that are kept unread: the next list would show them as
   * read while their stream is being marked.
   */
  async askCompact(): Promise<void> {
    await this.askSendMarks()
    if (this.queues.reads.list().length > 0) return console.warn('[reader] compaction failed')
    for (const [id, entry] of this.entries) {
      if (!this.changes.isUnderWay(id) && !entry.wasKeptUnread()) this.entries.delete(id)
    }
  }

  async askFlush(): Promise<void> {
    await Promise.all(Object.values(this.queues).map((queue) => queue.flush().catch(tellRefusal)))
  }

  /** Call this before each request whose answer depends on what is read or kept unread. Never fails. */
  protected async askSendMarks(): Promise<void> {
    await Promise.all(Object.values(this.queues).map((queue) => queue.flushInTime().catch(tellRefusal)))
  }

  protected startOver() {
    const userId = corvane.getUserId()
    this.entries = new Map()
    this.changes = new EntryChanges()
    this.queues = (userId && this.accounts.get(userId)) || this.makeQueues(userId)
    if (userId) this.accounts.set(userId, this.queues)
  }

  protected postMarkers(markers: MarkersRequest): Promise<unknown> {
    return this.changes.during(markers.entryIds ?? [], () => corvane.service('net').POST(MARKERS, markers))
  }

  private makeQueues(userId?: string): MarkQueues {
    return {
      reads: new MarkQueue('markAsReadQueue', userId, (...reads) => this.sendReads(...reads)),
      kept: new MarkQueue('keepUnreadQueue', userId, (entryIds) =>
        this.postMarkers({ action: 'keepUnread', type: 'entries', entryIds }),
      ),
    }
  }

  private sendReads(entryIds: string[], contextStream?: string) {
    const entries = entryIds.map((id) => this.lookupEntry(id))
    const clusterIds = [...new Set(entries.flatMap((entry) => entry?.getClusterIds() ?? []))]
    const isClustering = corvane.service('preferences').getPreference('enableClustering') === 'yes'
    return this.postMarkers({
      action: 'markAsRead',
      type: 'entries',
      entryIds,
      readTimes: entries.map((entry) => entry?.readTime ?? 0),
      streamId: trimTitleSuffix(contextStream),
      clusterIds: isClustering && clusterIds.length > 0 ? clusterIds : undefined,
    })
  }
}

export interface MarkersRequest {
  action: 'markAsRead' | 'keepUnread'
  type: 'entries' | 'feeds' | 'categories' | 'tags'
  entryIds?: string[]
  /** How long each article was open, in ms. */
  readTimes?: number[]
  /** The stream in which they were read. */
  streamId?: string
  clusterIds?: string[]
  feedIds?: string[]
  categoryIds?: string[]
  tagIds?: string[]
  /** Marks this article and all older ones. */
  lastReadEntryId?: string
  /** Marks all articles from before this time. */
  asOf?: number
}
