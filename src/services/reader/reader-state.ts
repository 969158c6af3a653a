import { Observable } from '../../core/base/observable'
import type { JSONEntry } from '../../model/entry/entry'
import { trimTitleSuffix } from '../../model/stream/stream-source'
import { EntryChanges } from './entry-changes'
import { MarkQueue, tellRefusal } from './mark-queue'
import type { ReaderEvents } from './reader-events'

export const MARKERS = '!{cloud}/v3/markers'

interface MarkQueues {
  reads: MarkQueue
  /** Kept unread, and unread in the cloud anyway. It must know them before their whole stream is marked as read. */
  kept: MarkQueue
}

/** The articles that whoever is signed in has seen, and which of them they have read. */
export class ReaderState extends Observable<ReaderEvents> {
  /** Replaced for each identity, so that late answers don't reach the next user. */
  protected entries = new Map<string, JSONEntry>()
  protected changes = new EntryChanges()
  protected queues = this.makeQueues()
  private readonly accounts = new Map<string, MarkQueues>()

  /** Never asks the cloud. */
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
   * Empties the cache of articles once the cloud knows what has been read. While it doesn't answer, the cache stays:
   * soon it holds what the next page shows. An article that is being saved stays, too, or a list that comes meanwhile
   * would show it as unsaved.
   */
  async askCompact(): Promise<void> {
    await this.askSendMarks()
    if (this.queues.reads.list().length > 0) return console.warn('[reader] compaction failed')
    for (const id of this.entries.keys()) if (!this.changes.isUnderWay(id)) this.entries.delete(id)
  }

  async askFlush(): Promise<void> {
    await Promise.all(Object.values(this.queues).map((queue) => queue.flush().catch(tellRefusal)))
  }

  /** Call it before each request whose answer depends on what has been read or kept unread. Never fails. */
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
  /** For how many milliseconds each of them was open. */
  readTimes?: number[]
  /** Where they were read. */
  streamId?: string
  clusterIds?: string[]
  feedIds?: string[]
  categoryIds?: string[]
  tagIds?: string[]
  /** Marks this article and all older ones. */
  lastReadEntryId?: string
  /** Marks what came before. */
  asOf?: number
}
