/*
 * Builds the requests for streams, searches, mixes and previews, and has the answers parsed into
 * articles. Parsing is prepared before a request leaves, so that streams marked as read in the
 * meantime are applied to its answer. Mixes, topics and first pages other than searches wait until
 * waiting marks are sent, because the cloud selects by what it knows. Marks that still wait in
 * `queues.reads` are made up for here, by leaving their articles out of unread-only pages and
 * mixes.
 */
import { getRecord, postForRecord } from '../../core/base/http'
import { buildQueryString } from '../../model/address/query-string'
import type { JSONEntry } from '../../model/entry/entry'
import { createKeywordTable, type KeywordTable } from '../../model/entry/keyword-table'
import type { MuteFilterJson } from '../../model/library/mute-filter'
import type { PriorityJson } from '../../model/library/priority'
import { buildHighlightKeywords, isHighlightablePart } from '../../model/search/highlight-keywords'
import { buildSearchTimeParams } from '../../model/search/search-time-params'
import { dedupeEntries } from '../../model/stream/dedupe-entries'
import { classifyStreamId } from '../../model/stream/stream-id'
import { StreamMarks } from './stream-marks'
import { readStreamContents, readStreamIds, type StreamOptions, type StreamPage } from './stream-page'

type MixOptions = Pick<StreamOptions, 'unreadOnly' | 'newerThan' | 'r'>

interface MixQuery {
  count: number
  unreadOnly?: boolean
  newerThan?: number
  /** Adds older articles if there are not enough new ones. */
  backfill?: boolean
  /** The hour of the day in the user's time zone. */
  hours?: number
  locale?: string
}

const CLOUD = '!{cloud}/v3'

/**
 * Takes the full word or its first letter. Whatever is not listed, such as "n" or nothing, becomes
 * "newest" in `askPage`.
 */
const ranks: Partial<Record<string, string>> = { o: 'oldest', oldest: 'oldest', b: 'best', best: 'best' }

/** Loads the pages of streams, and the cloud's selections from them. */
export class StreamPages extends StreamMarks {
  /**
   * A search term counts only outside saved searches; a saved search is paged like other streams
   * and the term is ignored.
   */
  async askMoreEntries(
    streamId: string,
    options: StreamOptions,
    count: number,
    continuation?: string,
  ): Promise<StreamPage> {
    const { isEnterprise, isFilter } = classifyStreamId(streamId)
    if (options.searchTerm && !isFilter) return this.askSearchPage(streamId, options, count, continuation)
    // Later pages don't wait for this. If they are unread-only, `askPage` leaves out the articles
    // whose marks are still queued.
    if (!continuation) await this.askSendMarks()
    const filters = corvane.service(isEnterprise ? 'enterprisefilters' : 'personalfilters')
    // Both requests run at the same time, and if one fails, the page fails. For other streams the
    // second value is just `false`, which `Promise.all` lets through.
    const [page] = await Promise.all([
      this.askPage(streamId, options, count, continuation),
      // Fails if the saved search was deleted.
      isFilter && filters.askFilterInfo(streamId),
    ])
    return page
  }

  /** The cloud's selection from a stream, the latest first. */
  async askMagicEntries(streamId: string, count: number, options: MixOptions = {}): Promise<JSONEntry[]> {
    await this.askSendMarks()
    if (options.r === 'best') return (await this.askPage(streamId, options, count)).entries
    if (!streamId) throw new Error('The `streamId` is required in `doMagicEntries`')

    const { unreadOnly, newerThan } = options
    if (classifyStreamId(streamId).isTag) {
      // The cloud makes no selections from boards.
      if (streamId.startsWith('enterprise/'))
        return (await this.askPage(streamId, { newerThan, unreadOnly: true }, count)).entries
      // Other boards get an empty list, not an error, and no articles are requested for them.
      console.warn(`[reader] no mix for user tags:${streamId} -- ${count}`)
      return []
    }
    // Undefined keeps a parameter out of the query. Older articles are asked for only without
    // `newerThan`, since the filter below would drop them again.
    const entries = await this.askMix(streamId, {
      count,
      hours: new Date().getHours(),
      unreadOnly: unreadOnly === true || undefined,
      newerThan: newerThan || undefined,
      backfill: !newerThan || undefined,
    })
    // An article from exactly `newerThan` is dropped. `filter` makes a new list, so sorting in
    // place is harmless, and articles of the same age keep their order.
    return entries
      .filter((entry) => !newerThan || entry.getLastModifiedDate().getTime() > newerThan)
      .sort((one, other) => one.getAgeInDays() - other.getAgeInDays())
  }

  /**
   * Sets no `unreadOnly`, so articles that were read stay in the list.
   */
  async askTopicEntries(topic: string, count: number, locale: string): Promise<JSONEntry[]> {
    await this.askSendMarks()
    return this.askMix(`topic/${topic}`, { count, locale })
  }

  /**
   * One id is enough to know, so no articles are loaded. An answer without ids means that there is
   * nothing new.
   */
  async askHasNewEntries(
    streamId: string,
    { importantOnly, newerThan }: Pick<StreamOptions, 'importantOnly' | 'newerThan'> = {},
  ): Promise<boolean> {
    const query = buildQueryString({ streamId, importantOnly, newerThan, unreadOnly: true, count: 1 })
    const answer = await getRecord(`${CLOUD}/streams/ids?${query}`, readStreamIds)
    return Boolean(answer?.ids?.length)
  }

  /**
   * Copies are removed after loading, so there can be fewer articles than `count`.
   */
  async askDeduplicatedEntries(streamId: string, count: number): Promise<JSONEntry[]> {
    const { entries } = await this.askMoreEntries(streamId, {}, count)
    const indexMemeIds = corvane.service('preferences').getPreference('enableClustering') === 'yes'
    return dedupeEntries(entries, { coIndexTitleAndUrl: true, indexMemeIds })
  }

  /** The articles that a priority would match. */
  async askPriorityPreview(priority: Partial<PriorityJson>, continuation?: string): Promise<StreamPage> {
    // The first stream alone decides which address is asked, also if the priority has several.
    const { isEnterprise } = classifyStreamId(priority.streamIds?.[0])
    const url = `${CLOUD}/${isEnterprise ? 'enterprise/' : ''}priorities/preview`
    return this.askPreview(url, priority, buildHighlightKeywords(priority.layers), 20, continuation)
  }

  /** The articles that a mute filter would hide. */
  async askMutePreview(
    {
      filteredOnly,
      salience,
      streamId,
      term,
    }: Pick<MuteFilterJson, 'salience' | 'streamId' | 'term'> & { filteredOnly?: boolean },
    highlightKey?: string,
    count?: number,
    continuation?: string,
  ): Promise<StreamPage> {
    // Without a key, or with a term that can't be highlighted, the table is empty and the preview
    // loads without marked words.
    const keywords = createKeywordTable(
      highlightKey && isHighlightablePart(term) ? { [highlightKey]: { highlight: true } } : {},
    )
    const filter = { filteredOnly, salience, streamId, term }
    return this.askPreview(`${CLOUD}/mutefilters/preview`, filter, keywords, count, continuation)
  }

  /**
   * A page can hold fewer articles than `count`, or none, because some are filtered out after
   * loading. Only a missing `continuation` means the end: of 3 articles with one still queued as
   * read, 2 are returned, and the continuation stays.
   */
  private async askPage(
    streamId: string,
    options: StreamOptions,
    count: number,
    continuation?: string,
  ): Promise<StreamPage> {
    if (!streamId) throw new Error('The `streamId` is required in `doMoreEntries`')
    const { importantOnly, newerThan, showMuted, unreadOnly } = options
    // Used for the query and for the filter below, so that both agree. With `showMuted`, articles
    // with a queued mark stay in the list.
    const isUnreadOnly = !showMuted && unreadOnly === true
    // A flag that is off is left out, not sent as false. An absent `newerThan` becomes NaN and
    // then undefined; 0 is left out, too.
    const query = buildQueryString({
      streamId,
      count,
      showMuted: showMuted || undefined,
      unreadOnly: isUnreadOnly || undefined,
      ranked: ranks[options.r ?? ''] ?? 'newest',
      similar: true,
      importantOnly: importantOnly || undefined,
      newerThan: Number(newerThan) || undefined,
    })
    const url = `${CLOUD}/streams/contents?${query}${continueAt(continuation)}`
    const page = await this.read(url, streamId, options.highlightableKeywords)
    if (!page) throw new Error(`[reader] failed to load feed for:${streamId} -- ${continuation} -- ${count}`)

    const { isGlobal, isTag } = classifyStreamId(streamId)
    // On boards other than global ones the time of saving is checked here again. An article
    // without such a time fails the comparison and is dropped.
    const savedAfter = isTag && !isGlobal && newerThan
    const entries = page.entries
      .filter(({ id }) => !isUnreadOnly || !this.queues.reads.has(id))
      .filter((entry) => !savedAfter || Number(entry.findTagActionTimestamp(streamId)) > savedAfter)
    return { ...page, entries }
  }

  private async askSearchPage(
    streamId: string,
    options: StreamOptions,
    count: number,
    continuation?: string,
  ): Promise<StreamPage> {
    const query = buildQueryString({ streamId, q: options.searchTerm, count })
    // The time parameters follow directly, so they have to bring their own `&`. They also carry
    // the continuation.
    const url = `${CLOUD}/search/contents?${query}${buildSearchTimeParams(options, continuation)}`
    const page = await this.read(url, streamId, options.highlightableKeywords)
    if (!page) throw new Error(`Failed to get more search entries for ${streamId}.`)
    return page
  }

  private async askMix(streamId: string, query: MixQuery): Promise<JSONEntry[]> {
    const page = await this.read(
      `${CLOUD}/mixes/contents?${buildQueryString({ streamId, ...query })}`,
      streamId,
    )
    if (!page) console.warn(`[reader] no mix available for:${streamId} -- ${query.count}`)
    // Copies go first. If the remaining copy was just read, it is then dropped without another
    // copy taking its place.
    const entries = dedupeEntries(page?.entries ?? [])
    return query.unreadOnly ? entries.filter(({ id }) => !this.queues.reads.has(id)) : entries
  }

  /** Returns nothing when the cloud's answer is not a stream. */
  private async read(
    url: string,
    streamId: string,
    highlightableKeywords?: KeywordTable,
  ): Promise<StreamPage | undefined> {
    // Has to come before the request, as it notes how many streams are marked by now. If 2 are
    // marked here and a third follows while the cloud answers, the parser applies the third to the
    // page. Called later, it would count the third as known and leave its articles unread.
    const parse = this.startParsing(streamId, highlightableKeywords)
    const contents = await getRecord(url, readStreamContents)
    return contents?.id ? parse(contents) : undefined
  }

  /**
   * The lists have no stream of their own, so the parser gets no stream id, and an answer without
   * an id is parsed, unlike in `read`.
   */
  private async askPreview(
    url: string,
    rule: object,
    highlightableKeywords: KeywordTable,
    count?: number,
    continuation?: string,
  ): Promise<StreamPage> {
    const query = buildQueryString({ count })
    const parse = this.startParsing(undefined, highlightableKeywords)
    const contents = await postForRecord(
      `${url}?${query}${continueAt(continuation)}`,
      readStreamContents,
      rule,
    )
    const page = await parse(contents ?? {})
    return { ...page, entries: dedupeEntries(page.entries) }
  }
}

/** The cloud's tokens contain no characters that must be encoded. */
function continueAt(continuation: string | undefined) {
  // Starts with `&`, because it is appended to a finished query.
  return continuation ? `&continuation=${continuation}` : ''
}
