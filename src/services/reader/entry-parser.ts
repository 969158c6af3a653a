import { JSONEntry } from '../../model/entry/entry'
import { isItemsResponse } from '../../model/entry/entry-insights'
import type { EntryJson } from '../../model/entry/entry-json'
import type { NavigationMode } from '../../model/entry/entry-metadata'
import type { KeywordTable } from '../../model/entry/keyword-table'
import { type EntryInfo, readEntry } from '../../model/entry/read-entry'
import { isAutoTranslationEnabled } from '../../model/language/translation'
import { classifyStreamId, getFeedPageUri } from '../../model/stream/stream-id'
import { dropLostMatches, enrichEntry } from './enrich-entry'
import { askLibraryIndex, type LibraryIndex } from './library-index'
import { ReaderState } from './reader-state'
import type { StreamContents, StreamPage } from './stream-page'

export type Parse = (contents: StreamContents) => Promise<StreamPage>

/** Where and when articles were found, and what else is needed to complete them. */
interface Surroundings {
  /** When the answer was requested, as a time of `EntryChanges`. */
  askedAt: number
  viaStreamId?: string
  highlightableKeywords?: KeywordTable
  library: LibraryIndex
}

/** Creates the entries from the cloud's answers, and updates them when the library changes. */
export class EntryParser extends ReaderState {
  private stale = new WeakSet<JSONEntry>()
  /** When the articles were requested, as times of `EntryChanges`. */
  private readonly requestTimes = new WeakMap<JSONEntry, number>()
  private refiled = 0

  override async askCompact(): Promise<void> {
    await super.askCompact()
    this.markAsStale()
  }

  /** Creates the entries from an answer that another service has loaded. */
  async askParseJSONFeed(
    contents: StreamContents | undefined,
    { highlightableKeywords }: { highlightableKeywords?: KeywordTable } = {},
  ): Promise<StreamPage> {
    return contents?.items ? this.startParsing(contents.id, highlightableKeywords)(contents) : { entries: [] }
  }

  /** The user has changed how the articles of a source open. */
  readonly onPreferenceChanged = (name: string, value: unknown, contextId?: string) => {
    if (name !== 'entryNavigation' || !contextId) return
    for (const entry of this.entries.values()) {
      const feedId = chooseFeed(entry, entry.getViaStreamId())
      if (feedId && getFeedPageUri(feedId) === contextId) entry.setNavigation(value as NavigationMode)
    }
  }

  /** A priority gets another id when it is moved. */
  readonly onPriorityChanged = async (priorityId: string, newPriorityId?: string) => {
    try {
      const priority = await corvane.service('priorities').askMetadata(newPriorityId ?? priorityId)
      if (!priority?.label) return
      for (const [id, entry] of this.entries) {
        if (entry.setPriorityLabel(priority)) this.fire('onEntryPriorityChanged', id)
      }
    } catch (error) {
      console.warn('[reader] a priority keeps its old name', error)
    }
  }

  /** Updates the folders of all entries, because sources may have been moved. */
  protected async askRefile(): Promise<void> {
    const { entries } = this
    const request = ++this.refiled
    const lists = await Promise.all([
      corvane.service('personalcollections').askListCollections(),
      corvane.service('enterprisecollections').askListCollections(),
    ])
    // The folders have changed again, and a later call updates the entries.
    if (request < this.refiled) return
    const folders = lists.flat()
    for (const entry of entries.values()) {
      const sources = [entry.getFeedId(), ...entry.listSources().map(({ streamId }) => streamId)]
      const holders = folders.filter((folder) => sources.some((id) => id && folder.containsFeed(id)))
      entry.setCollections(holders.map(({ id, label }) => ({ id, label })))
    }
  }

  /** Loads the library at the same time as the articles. Call the returned function with the answer. */
  protected startParsing(streamId?: string, highlightableKeywords?: KeywordTable): Parse {
    const { entries } = this
    const askedAt = this.changes.now()
    const index = askLibraryIndex(streamId)
    return async ({ id: viaStreamId, items = [], continuation, velocity }) => {
      const surroundings = { askedAt, viaStreamId, highlightableKeywords, library: await index }
      const parsed = items.flatMap((item) => {
        const json = readEntry(dropLostMatches(item))
        return json ? this.parseEntry(json, entries, surroundings) : []
      })
      return { entries: parsed, continuation, velocity }
    }
  }

  /** The next answers of the cloud replace the known entries. */
  protected markAsStale() {
    for (const entry of this.entries.values()) this.stale.add(entry)
  }

  /** Whether the mute filters have changed since it was requested, so that other streams may count it now. */
  protected hasOldFilters(entry: JSONEntry): boolean {
    const askedAt = this.requestTimes.get(entry)
    return askedAt !== undefined && this.changes.areFiltersNewerThan(askedAt)
  }

  private parseEntry(
    json: EntryInfo,
    entries: Map<string, JSONEntry>,
    surroundings: Surroundings,
  ): JSONEntry {
    const { askedAt, highlightableKeywords = {}, library } = surroundings
    const known = entries.get(json.id)
    const hasWords = Object.keys(highlightableKeywords).length > 0
    const isStale = !known || this.stale.has(known) || this.hasOldFilters(known)
    const hasNews = isStale || hasWords || hasFindings(json)
    const isLate = this.changes.isNewerThan(askedAt, json.id)
    const entry = known && (isLate || !hasNews) ? known : this.makeEntry(json, known, surroundings)
    entries.set(json.id, entry)
    const isNew = entry !== known
    if (isNew && !library.isComplete) this.stale.add(entry)

    if (json.actionTimestamp) entry.setActionDate(json.actionTimestamp)
    const sourceId = json.origin?.streamId
    if (sourceId && (isNew || library.isComplete)) entry.metadata.subscribed = library.feeds.has(sourceId)
    const via = surroundings.viaStreamId ?? entry.getViaStreamId()
    entry.setNavigation(getFeedNavigation(chooseFeed(entry, via)))
    return entry
  }

  private makeEntry(
    json: EntryInfo,
    known: JSONEntry | undefined,
    { askedAt, viaStreamId, highlightableKeywords, library }: Surroundings,
  ): JSONEntry {
    const entry = new JSONEntry(enrichEntry(json, library), {
      autotranslateEnabled: isAutoTranslationEnabled(json.language),
      devicePixelRatio: globalThis.devicePixelRatio,
      highlightableKeywords,
      shouldProxyImages: true,
      sourceTitle: library.feeds.get(json.origin?.streamId ?? '')?.title,
      userId: corvane.getUserId(),
      viaStreamId: viaStreamId ?? known?.getViaStreamId(),
      viaStreamAiFeeds: library.aiFeeds,
    })
    this.requestTimes.set(entry, askedAt)
    if (known) takeOver(known, entry, this.changes.isSettled(json.id))
    if (this.queues.reads.has(json.id)) entry.markAsRead()
    return entry
  }
}

/** The feed whose preferences say how the article opens: the AI feed in which it was found, or else its source. */
function chooseFeed(entry: JSONEntry, viaStreamId: string | undefined): string | undefined {
  return classifyStreamId(viaStreamId).isAiFeed ? viaStreamId : entry.getFeedId()
}

/** Returns nothing when the user has not chosen anything: the default would override the article's own setting. */
function getFeedNavigation(feedId: string | undefined): NavigationMode | undefined {
  const preferences = corvane.service('preferences')
  const ofFeed = feedId && preferences.getSaved('entryNavigation', getFeedPageUri(feedId))
  return (ofFeed || preferences.getSaved('entryNavigation')) as NavigationMode | undefined
}

/** Whether the answer contains results of the AI for this list, which the known entry may lack. */
function hasFindings({ priorities, searchTerms, previewSearchTerms, procedures }: EntryJson): boolean {
  const steps = isItemsResponse(procedures) ? procedures.items : procedures
  return [priorities, searchTerms?.parts, previewSearchTerms?.parts, steps].some((found) => found?.length)
}

/** Copies what the user has done from the known entry. If it is settled, the cloud knows better whether it is read. */
function takeOver(known: JSONEntry, entry: JSONEntry, isSettled: boolean) {
  if (known.isRead() && known.isRecentlyRead() && (entry.isRead() || !isSettled)) entry.markAsRead()
  else if (known.wasKeptUnread() && !entry.isRead()) entry.undoMarkAsRead()
  entry.readTime = known.readTime
  for (const duplicate of known.clientDuplicates) entry.clientDuplicates.add(duplicate)
}
