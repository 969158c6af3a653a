import { askWithin } from '../../core/base/ask-within'
import { getRecord, isRefusal } from '../../core/base/http'
import { inFlightPromise } from '../../core/base/in-flight'
import type { JSONEntry } from '../../model/entry/entry'
import { neededListOf, readRecordOf } from '../../model/field-readers'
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
import { readUnreadCount, type UnreadCount, type UnreadCounts } from './unread-count'

const readUnreadCounts = readRecordOf({ unreadcounts: neededListOf(readUnreadCount) })

const FOLDERS_PATIENCE = 2000
const RETRY_DELAY = 30_000

/** The numbers of unread articles by stream. They come from the cloud, and are updated while the user reads. */
export class UnreadCounter extends EntryParser {
  private counts: UnreadCounts = new Map()
  private lastResume = 0
  /** Requests are numbered, so that an answer is ignored when a later one has arrived before it. */
  private asked = 0
  private answered = 0
  /** Whether the counts may be wrong: some changes may have reached the cloud after it has counted. */
  protected isEstimate = false
  private timer?: ReturnType<typeof setTimeout>

  /** Only asks the cloud the first time. */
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

  /** Called when the user returns to the app. Asks the cloud at most every five minutes. */
  async askRefreshUnreadCountsIfOnline({ forceRefresh = false } = {}): Promise<void> {
    const elapsed = Date.now() - this.lastResume
    // The difference is negative when the clock of the phone was set back.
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

  /** The cloud only counts the priorities that the user follows. */
  isSubscribedToPriority(streamId: string): boolean {
    return this.counts.has(streamId)
  }

  protected override startOver() {
    super.startOver()
    clearTimeout(this.timer)
    this.counts = new Map()
    this.lastResume = Date.now()
  }

  /** For callers that don't wait for the new counts. */
  refreshCounts() {
    this.askRefreshUnreadCounts().catch((error) => console.warn('[reader] the old counts stay', error))
  }

  protected override async postMarkers(markers: MarkersRequest): Promise<unknown> {
    try {
      const answer = await super.postMarkers(markers)
      // A count that is under way notices this change by itself.
      if (this.isEstimate && this.answered === this.asked) this.refreshCounts()
      return answer
    } catch (error) {
      // Runs after the queue has dropped the articles, because queued articles are left out of the new counts.
      if (isRefusal(error)) setTimeout(() => this.refreshCounts())
      throw error
    }
  }

  /** Changes the count of each stream as many times as it is listed. Streams without a count are ignored. */
  protected changeUnreadCounts(streamIds: string[], amount: number) {
    const counted = streamIds.filter((id) => this.counts.has(id))
    if (counted.length === 0) return
    this.counts = withChanges(this.counts, counted, amount)
    this.fire('onUnreadCountsChanged', this.counts)
  }

  /** Returns a function that restores the count, unless a newer one has arrived. */
  protected clearUnreadCount(streamId: string): () => void {
    const before = this.counts.get(streamId)
    // The count is zero while an earlier attempt is pending. That one restores the count if it fails.
    if (!before?.count) return () => {}
    const cleared = { ...before, count: 0 }
    this.putCount(cleared)
    return () => {
      if (this.counts.get(streamId) === cleared) this.putCount(before)
    }
  }

  /** The streams that count the article. Each is listed once, even if the article is in it for several reasons. */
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

  /** Like `listCountedStreams`, for an article of which only the source is known. */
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
    const counts = answer?.unreadcounts ?? []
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
      return await this.askCurrentCounts()
    } catch (error) {
      this.countLater()
      throw error
    }
  }

  /**
   * Changes that were sent meanwhile may or may not be included: then the cloud has to count again. Who reads on while it
   * counts slowly gets its third answer, and the right one later.
   */
  private async askCurrentCounts(repeats = 2): ReturnType<typeof askCloudToCount> {
    const askedAt = this.changes.now()
    const answer = await askCloudToCount()
    if (!this.changes.haveHappenedSince(askedAt)) return answer
    if (repeats > 0) return this.askCurrentCounts(repeats - 1)
    this.countLater()
    return answer
  }

  /** Once for all that somebody reads meanwhile. */
  protected countLater() {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.refreshCounts(), RETRY_DELAY)
  }

  /** Subtracts the articles that are read but not yet sent to the cloud. */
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
  return getRecord(`${MARKERS}/counts`, readUnreadCounts)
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
