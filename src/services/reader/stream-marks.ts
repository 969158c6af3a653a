import { askWithin } from '../../core/base/ask-within'
import { holdAccount } from '../../core/base/in-order'
import { tellWhenSlow } from '../../core/base/tell-when-slow'
import type { JSONEntry } from '../../model/entry/entry'
import type { KeywordTable } from '../../model/entry/keyword-table'
import { classifyStreamId } from '../../model/stream/stream-id'
import { listEntryIds } from '../list-entry-ids'
import type { Parse } from './entry-parser'
import { ReadMarks } from './read-marks'
import type { MarkersRequest } from './reader-state'

export interface MarkStreamOptions {
  /** Only marks articles from before this time, in milliseconds since the epoch. */
  asOf?: number
  /** Only marks this article and all older ones. */
  lastReadEntryId?: string
  /** Stay unread, also when they are older than that. */
  spared?: JSONEntry[]
  /** Loaded articles that become read with the stream. */
  entryIds?: string[]
  /** Whether other articles of the stream may stay unread. */
  partial?: boolean
  silently?: boolean
}

const COUNTS_PATIENCE = 2000

/** All articles of the stream from before a certain time were read, but for the spared ones. */
interface StreamMark {
  streamId: string
  before: number
  spared?: JSONEntry[]
}

export class StreamMarks extends ReadMarks {
  private marks: StreamMark[] = []

  protected override startOver() {
    super.startOver()
    this.marks = []
  }

  /** A list that was requested before a stream was marked still has its articles as unread. */
  protected override startParsing(streamId?: string, highlightableKeywords?: KeywordTable): Parse {
    const { marks } = this
    const known = marks.length
    const parse = super.startParsing(streamId, highlightableKeywords)
    return async (contents) => {
      const page = await parse(contents)
      const newer = marks === this.marks ? marks.slice(known) : []
      for (const mark of newer) this.readAlong(this.listEntriesOf(mark))
      return page
    }
  }

  async askMarkStreamAsRead(streamId: string, options: MarkStreamOptions = {}): Promise<void> {
    const { asOf, entryIds, lastReadEntryId, partial, silently = false } = options
    const stream = describeStream(streamId)
    const before = asOf ?? this.findEnd(streamId)
    const last = this.lookupEntry(lastReadEntryId)
    const lastTime = last ? timeIn(streamId, last) : 0
    // Of several with the same time, nobody knows which ones the cloud takes for older.
    const spared = options.spared?.filter((entry) => !entry.isRead() && timeIn(streamId, entry) <= lastTime)
    const mark = { streamId, before: lastReadEntryId ? lastTime : before, spared }
    const { entries } = this
    const checkAccount = holdAccount()
    await tellWhenSlow(this.askSendMarks())
    checkAccount()

    const isWhole = !entryIds && (partial === false || !(asOf || lastReadEntryId))
    const restoreCount = isWhole ? this.clearUnreadCount(streamId) : undefined
    try {
      const end = lastReadEntryId ? { lastReadEntryId } : { asOf: before }
      await tellWhenSlow(
        spared?.length
          ? this.markAround(spared, mark)
          : this.postMarkers({ action: 'markAsRead', ...stream, ...end }),
      )
    } catch (error) {
      restoreCount?.()
      // Maybe the cloud has marked it, and only the answer was lost.
      this.refreshCounts()
      throw error
    }
    // Another user may have signed in.
    if (entries !== this.entries) return

    const known = entryIds?.flatMap((id) => this.lookupEntry(id) ?? [])
    this.readAlong(known ?? this.listEntriesOf(mark))
    this.marks.push(mark)
    // Articles are not removed, because lists on the screen still need them.
    this.markAsStale()
    await askWithin(COUNTS_PATIENCE, this.askRefreshUnreadCounts())
    if (!silently) this.fire('onMarkStreamAsRead', streamId)
    setTimeout(() => corvane.service('toast').showMessage('Marked as read.', { duration: 5500 }))
  }

  /**
   * The cloud spares what is older than a mark only if it is kept unread, and then from all later marks, too. So only
   * what is older than all spared articles is marked with the stream, and the rest by id.
   */
  private async markAround(spared: JSONEntry[], { streamId, before }: StreamMark) {
    const checkAccount = holdAccount()
    const oldest = Math.min(...spared.map((entry) => timeIn(streamId, entry)))
    await this.postMarkers({ action: 'markAsRead', ...describeStream(streamId), asOf: oldest })
    const [rest = [], newer = []] = await Promise.all(
      [oldest - 1, before].map((newerThan) => listEntryIds(streamId, { unreadOnly: true, newerThan })),
    )
    checkAccount()
    const others = new Set([...newer, ...spared.map(({ id }) => id)])
    const entryIds = rest.filter((id) => !others.has(id) && !this.lookupEntry(id)?.wasKeptUnread())
    if (entryIds.length > 0) await this.postMarkers({ action: 'markAsRead', type: 'entries', entryIds })
  }

  /**
   * The time until which articles are marked: now, or 1 ms after the newest loaded article if the phone's clock is
   * slow.
   */
  private findEnd(streamId: string): number {
    const entries = this.listEntriesOf({ streamId, before: Number.POSITIVE_INFINITY })
    return Math.max(Date.now(), ...entries.map((entry) => timeIn(streamId, entry) + 1))
  }

  private readAlong(entries: JSONEntry[]) {
    const unread = entries.filter((entry) => !entry.isRead() && !entry.wasKeptUnread())
    for (const entry of unread) {
      entry.markAsRead()
      // A later list may have the article as unread. Opening it then has to tell the cloud.
      entry.setIsRecentlyRead(false)
      this.readWithStream.add(entry)
      this.fire('onEntryMarkedAsRead', entry.id)
    }
    this.changes.add(unread.map(({ id }) => id))
  }

  private listEntriesOf({ streamId, before, spared = [] }: StreamMark): JSONEntry[] {
    return [...this.entries.values()].filter(
      (entry) =>
        timeIn(streamId, entry) < before &&
        !spared.some(({ id }) => id === entry.id) &&
        this.listCountedStreams(entry).includes(streamId),
    )
  }
}

/** The time by which the stream is sorted. On a board, it is the time of saving. */
function timeIn(streamId: string, entry: JSONEntry): number {
  return entry.findTagActionTimestamp(streamId) ?? entry.getCrawlTime()
}

function describeStream(
  streamId: string,
): Pick<MarkersRequest, 'type' | 'categoryIds' | 'feedIds' | 'tagIds'> {
  const { isCategory, isFeed, isPriority, isTag } = classifyStreamId(streamId)
  if (isCategory) return { type: 'categories', categoryIds: [streamId] }
  if (isFeed) return { type: 'feeds', feedIds: [streamId] }
  if (isTag || isPriority) return { type: 'tags', tagIds: [streamId] }
  throw new Error(`unknown stream type: ${streamId}`)
}
