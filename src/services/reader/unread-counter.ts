import { askWithin } from '../../core/base/ask-within'
import { getRecord, isRefusal } from '../../core/base/http'
import { inFlightPromise } from '../../core/base/in-flight'
import type { JSONEntry } from '../../model/entry/entry'
import {
  getAllCategoryId,
  getAllTagId,
  getUncategorizedCategoryId,
  getUserEnterpriseCategoryId,
  getUserEnterpriseTagId,
  isFavoritesCategory,
} from '../../model/stream/stream-id'
import { Durations } from '../../model/time/durations'
import { EntryParser } from './entry-parser'
import { MARKERS, type MarkersRequest } from './reader-state'
import type { UnreadCount, UnreadCounts } from './unread-count'

const FOLDERS_PATIENCE = 2000
const RETRY_DELAY = 30_000

type CountJson = Omit<UnreadCount, 'capped'> & Partial<UnreadCount>

/** How many articles are unread, by stream: as the cloud counts them, and kept current while the user reads. */
export class UnreadCounter extends EntryParser {
  private counts: UnreadCounts = new Map()
  private lastResume = 0
  /** Requests are numbered: an answer that was overtaken by a later one changes nothing. */
  private asked = 0
  private answered = 0
  /** The app doesn't know whether all that the user has done had arrived when the cloud counted. */
  private isEstimate = false
  private timer?: ReturnType<typeof setTimeout>

  /** Asks the cloud once; from then on the counts are known. */
  async askUnreadCounts({ forceRefresh = false } = {}): Promise<UnreadCounts> {
    const userId = corvane.getUserId()
    if (userId && (forceRefresh || this.counts.size === 0)) {
      const request = `askUnreadCounts:${userId}`
      await inFlightPromise('Reader', request, () => this.fetchCounts(), { force: forceRefresh })
    }
    return this.counts
  }

  askRefreshUnreadCounts(): Promise<UnreadCounts> {
    return this.askUnreadCounts({ forceRefresh: true })
  }

  /** When the owner of the phone comes back to the app: not more often than every five minutes. */
  async askRefreshUnreadCountsIfOnline({ forceRefresh = false } = {}): Promise<void> {
    const elapsed = Date.now() - this.lastResume
    // Negative when the phone's clock was set back.
    if (!forceRefresh && elapsed >= 0 && elapsed < 5 * Durations.minute) return
    await this.askRefreshUnreadCounts()
    this.lastResume = Date.now()
  }

  getStreamUnreadCount(streamId: string | undefined): number {
    return this.getStreamUnreadCountInfo(streamId).count
  }

  getStreamUnreadCountInfo(streamId: string | undefined): Omit<UnreadCount, 'id'> {
    return this.counts.get(streamId ?? '') ?? { capped: false, count: 0 }
  }

  /** The cloud counts only what the user follows. */
  isSubscribedToPriority(streamId: string): boolean {
    return this.counts.has(streamId)
  }

  protected override startOver() {
    super.startOver()
    clearTimeout(this.timer)
    this.counts = new Map()
    this.lastResume = Date.now()
  }

  /** For when nobody waits for it. */
  protected refreshCounts() {
    this.askRefreshUnreadCounts().catch((error) => console.warn('[reader] the old counts stay', error))
  }

  protected override async postMarkers(markers: MarkersRequest): Promise<unknown> {
    try {
      const answer = await super.postMarkers(markers)
      if (this.isEstimate) this.refreshCounts()
      return answer
    } catch (error) {
      // After the queue has dropped the articles, or they would be left out of the new counts.
      if (isRefusal(error)) setTimeout(() => this.refreshCounts())
      throw error
    }
  }

  /** Adds to the count of each stream as often as it is listed. Streams that the cloud doesn't count stay out. */
  protected changeUnreadCounts(streamIds: string[], amount: number) {
    const counted = streamIds.filter((id) => this.counts.has(id))
    if (counted.length === 0) return
    this.counts = withChanges(this.counts, counted, amount)
    this.fire('onUnreadCountsChanged', this.counts)
  }

  /** Answers how to take it back, unless a newer count has come. */
  protected clearUnreadCount(streamId: string): () => void {
    const before = this.counts.get(streamId)
    // Zero when an earlier attempt is under way. That one restores the count if it fails.
    if (!before?.count) return () => {}
    const cleared = { ...before, count: 0 }
    this.putCount(cleared)
    return () => {
      if (this.counts.get(streamId) === cleared) this.putCount(before)
    }
  }

  /** The streams in whose counts an article is: once in each, on however many ways it has come. */
  protected listCountedStreams(entry: JSONEntry): string[] {
    const isFollowed = ({ id }: { id: string }) => this.counts.has(id)
    const teamFolders = entry.listEnterpriseCollections()
    const folders = entry.listPersonalCollections()
    const boards = entry.listPersonalTags(false)
    const [onlyFolder, secondFolder] = folders
    const isUncategorized = onlyFolder
      ? !secondFolder && isFavoritesCategory(onlyFolder.id)
      : teamFolders.length === 0
    return keepIds([
      ...[...folders, ...teamFolders, ...boards, ...entry.listEnterpriseTags()].map(({ id }) => id),
      ...entry.listPriorities().map(({ id }) => id),
      ...entry.listSources().map(({ streamId }) => streamId),
      entry.getFeedId(),
      folders.length > 0 && getAllCategoryId(),
      teamFolders.some(isFollowed) && getUserEnterpriseCategoryId(),
      isUncategorized && getUncategorizedCategoryId(),
      entry.listPersonalTags().length > 0 && getAllTagId(),
      entry.listEnterpriseTags().some(isFollowed) && getUserEnterpriseTagId(),
    ])
  }

  /** The same for an article of which only the source is known. */
  protected async askCountedStreamsOfFeed(feedId: string): Promise<string[]> {
    const askFolders = (service: 'personalcollections' | 'enterprisecollections') =>
      askWithin(FOLDERS_PATIENCE, corvane.service(service).askListCollectionsForFeed(feedId))
    const [folders = [], teamFolders = []] = await Promise.all([
      askFolders('personalcollections'),
      askFolders('enterprisecollections'),
    ])
    return keepIds([
      feedId,
      ...[...folders, ...teamFolders].map(({ id }) => id),
      folders.length > 0 && getAllCategoryId(),
      teamFolders.some(({ id }) => this.counts.has(id)) && getUserEnterpriseCategoryId(),
    ])
  }

  private async fetchCounts() {
    const userId = corvane.getUserId()
    const request = ++this.asked
    await this.askSendMarks()
    const answer = await this.askCounts()
    if (request < this.answered || userId !== corvane.getUserId()) return
    this.answered = request
    this.isEstimate = this.queues.reads.isUnsure() || this.changes.areUnderWay()

    const before = this.counts
    const counts = (answer?.unreadcounts ?? []).map((count) => ({ capped: false, ...count }))
    this.counts = this.withoutUnsentReads(new Map(counts.map((count) => [count.id, count])))
    this.fireEach(
      'onNewStreamContentDetected',
      [...before.keys()].map((id) => [id]),
    )
    this.fire('onUnreadCountsChanged', this.counts)
  }

  private async askCounts() {
    clearTimeout(this.timer)
    try {
      const askedAt = this.changes.now()
      const answer = await askCloudToCount()
      // What the cloud has heard of meanwhile is counted or not.
      return this.changes.now() > askedAt ? await askCloudToCount() : answer
    } catch (error) {
      this.timer = setTimeout(() => this.refreshCounts(), RETRY_DELAY)
      throw error
    }
  }

  /** The cloud still counts what it has not been told about. */
  private withoutUnsentReads(counts: UnreadCounts): UnreadCounts {
    const unsent = this.queues.reads.list().flatMap((id) => this.lookupEntry(id) ?? [])
    return withChanges(
      counts,
      unsent.flatMap((entry) => this.listCountedStreams(entry)),
      -1,
    )
  }

  private putCount(count: UnreadCount) {
    this.counts = new Map(this.counts).set(count.id, count)
    this.fire('onUnreadCountsChanged', this.counts)
  }
}

function askCloudToCount() {
  return getRecord<{ unreadcounts?: CountJson[] }>(`${MARKERS}/counts`)
}

function keepIds(ids: (string | false | undefined)[]): string[] {
  return [...new Set(ids.filter((id) => typeof id === 'string'))]
}

function withChanges(counts: UnreadCounts, streamIds: string[], amount: number): UnreadCounts {
  const changed = new Map(counts)
  for (const id of streamIds) {
    const record = changed.get(id)
    if (record) changed.set(id, { ...record, count: Math.max(0, record.count + amount) })
  }
  return changed
}
