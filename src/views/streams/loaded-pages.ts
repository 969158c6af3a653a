import { PATIENCE } from '../../core/base/tell-when-slow'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntrySort } from '../../model/preferences/values'
import { dedupeEntries } from '../../model/stream/dedupe-entries'
import { getStreamRank } from '../../model/stream/stream-batches'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { StreamPage } from '../../services/reader/stream-page'
import { isRemovedFromBoardStream } from './board-stream'
import { streamErrorText } from './stream-error-text'

/** What is loaded of which stream. */
export interface PagesOptions {
  streamId: string
  /** Articles of each page; 0 when the featured ones are all. */
  entryBatchSize?: number
  entrySort?: EntrySort
  featuredEntryCount?: number
  importantOnly?: boolean
  /** Also lists what mute filters hide, and every copy. */
  showMuted?: boolean
  unreadOnly?: boolean
}

export interface LoadedEntries {
  /** Missing until the first page has come. */
  entries?: JSONEntry[]
  /** Those that come first, chosen by popularity. */
  featuredEntries?: JSONEntry[]
  /** Why the last request has failed. */
  error?: string
  /** How many of the last pages have brought nothing new. */
  emptyPages: number
  hasAllEntries: boolean
  isLoadingEntries: boolean
}

/**
 * The articles of a stream, from its first page on. Who loads the stream anew makes another one of these, so that late
 * answers can't mix with the new ones.
 */
export class LoadedPages {
  private readonly options: PagesOptions
  private readonly onChange: () => void
  private loaded: LoadedEntries = { emptyPages: 0, hasAllEntries: false, isLoadingEntries: false }
  private continuation?: string
  /** Who has waited long asks again: then the first answer is taken, and only the last failure is told. */
  private answerCount = 0
  private requestCount = 0
  /** By these, duplicates of what is shown already are found in each new page. */
  private readonly duplicationIndex = {
    idIndex: new Map<string, JSONEntry>(),
    memeIdIndex: new Map<string, JSONEntry>(),
    titleFeedIdIndex: new Map<string, JSONEntry>(),
    urlTitleIndex: new Map<string, JSONEntry>(),
  }

  constructor(options: PagesOptions, onChange: () => void) {
    this.options = options
    this.onChange = onChange
  }

  getLoaded(): LoadedEntries {
    return this.loaded
  }

  async askFirst(): Promise<void> {
    const { entryBatchSize, featuredEntryCount } = this.options
    await this.load(async (isCurrent) => {
      // Requested side by side, but the featured articles are added first: they stand above the others.
      const asked = entryBatchSize ? this.requestPage() : undefined
      asked?.catch(() => undefined)
      if (featuredEntryCount) await this.addFeatured(featuredEntryCount, !asked, isCurrent)
      const page = await asked
      if (!isCurrent()) return {}
      return page ? this.addPage(page) : { entries: [], hasAllEntries: true }
    })
  }

  /** Tells whether there is yet more. Who has waited long can ask again; the answer may still come. */
  async askMore(): Promise<boolean> {
    if (this.loaded.hasAllEntries || this.loaded.isLoadingEntries) return false
    await this.load(async (isCurrent) => {
      const giveUp = () => {
        if (isCurrent()) this.change({ error: 'No answer from Tandro yet', isLoadingEntries: false })
      }
      const timer = setTimeout(giveUp, PATIENCE)
      const page = await this.requestPage().finally(() => clearTimeout(timer))
      return isCurrent() ? this.addPage(page) : {}
    })
    return !this.loaded.error && !this.loaded.hasAllEntries
  }

  remove(entryId: string) {
    this.update((entries) =>
      entries.some(({ id }) => id === entryId) ? entries.filter(({ id }) => id !== entryId) : entries,
    )
  }

  /** Articles were put on a board or taken off it, which this stream shows. */
  async askFollowBoard(entryIds: string[], tagId: string): Promise<void> {
    const { streamId, entryBatchSize } = this.options
    const reader = corvane.service('reader')
    const isListed = (id: string) => this.listAll().some((entry) => entry.id === id)
    const changed = await Promise.all(entryIds.map((id) => reader.askLookupEntry(id)))
    const added = changed.filter((entry) => entry.includesTag(streamId) && !isListed(entry.id)).reverse()
    const removed = new Set(
      changed.filter((entry) => isRemovedFromBoardStream(streamId, tagId, entry)).map(({ id }) => id),
    )
    this.update((entries) => {
      const kept = entries.filter(({ id }) => !removed.has(id))
      return kept.length < entries.length ? kept : entries
    })
    if (added.length === 0) return
    // The newest stand on top, and only once: among the featured ones when there are no others.
    const place = entryBatchSize ? 'entries' : 'featuredEntries'
    const entries = this.loaded[place]
    if (entries) this.change({ [place]: [...added, ...entries] })
  }

  private async load(work: (isCurrent: () => boolean) => Promise<Partial<LoadedEntries>>) {
    const { answerCount } = this
    this.requestCount += 1
    const request = this.requestCount
    const isCurrent = () => answerCount === this.answerCount
    this.change({ error: undefined, isLoadingEntries: true })
    try {
      const loaded = await work(isCurrent)
      if (!isCurrent()) return
      this.answerCount += 1
      this.change({ ...loaded, error: undefined, isLoadingEntries: false })
    } catch (error) {
      console.warn('[stream] a page did not load', error)
      const isLast = isCurrent() && request === this.requestCount
      if (isLast) this.change({ error: streamErrorText(error), isLoadingEntries: false })
    }
  }

  private requestPage() {
    const { streamId, entryBatchSize = 0, entrySort, importantOnly, showMuted, unreadOnly } = this.options
    const r = getStreamRank(entrySort) === 'oldest' ? 'o' : 'n'
    return corvane
      .service('reader')
      .askMoreEntries(
        streamId,
        { unreadOnly, showMuted, r, importantOnly },
        entryBatchSize,
        this.continuation,
      )
  }

  private async addFeatured(count: number, isAll: boolean, isCurrent: () => boolean) {
    const { streamId, entrySort, unreadOnly } = this.options
    try {
      const featured = await corvane
        .service('reader')
        .askMagicEntries(streamId, count, { unreadOnly, r: getStreamRank(entrySort) })
      // The same articles would count as copies of themselves.
      const isNew = isCurrent() && !this.loaded.featuredEntries
      if (isNew) this.change({ featuredEntries: this.withoutCopies(featured) })
    } catch (error) {
      if (isAll) throw error
      console.warn('[stream] a list goes without its most popular articles', error)
    }
  }

  private addPage({ entries, continuation }: StreamPage): Partial<LoadedEntries> {
    const listedIds = new Set(this.listAll().map(({ id }) => id))
    const news = this.withoutCopies(entries.filter(({ id }) => !listedIds.has(id)))
    this.continuation = continuation
    return {
      entries: [...(this.loaded.entries ?? []), ...news],
      emptyPages: news.length > 0 ? 0 : this.loaded.emptyPages + 1,
      hasAllEntries: !continuation || !corvane.getUserId(),
    }
  }

  private withoutCopies(entries: JSONEntry[]): JSONEntry[] {
    const { streamId, showMuted, unreadOnly } = this.options
    const preferences = corvane.service('preferences')
    const showsAll = showMuted || preferences.getPreference('enableDeduplication') !== 'yes'
    if (showsAll || classifyStreamId(streamId).isTag) return entries
    return dedupeEntries(entries, {
      coIndexTitleAndUrl: true,
      isUnreadOnly: unreadOnly,
      reader: corvane.service('reader'),
      indexMemeIds: preferences.getPreference('enableClustering') === 'yes',
      duplicationIndex: this.duplicationIndex,
    })
  }

  private listAll(): JSONEntry[] {
    return [...(this.loaded.featuredEntries ?? []), ...(this.loaded.entries ?? [])]
  }

  /** Lists that stay the same are not shown anew. */
  private update(change: (entries: JSONEntry[]) => JSONEntry[]) {
    const { entries, featuredEntries } = this.loaded
    const changed = {
      entries: entries && change(entries),
      featuredEntries: featuredEntries && change(featuredEntries),
    }
    if (changed.entries !== entries || changed.featuredEntries !== featuredEntries) this.change(changed)
  }

  private change(changes: Partial<LoadedEntries>) {
    this.loaded = { ...this.loaded, ...changes }
    this.onChange()
  }
}
