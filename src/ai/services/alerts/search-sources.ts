/*
 * Finds the places a search can look in and prepares saved queries for editing. Two converters
 * produce a QueryState: one for searches that hold a list of sources per mode, one for feeds that
 * hold a single list. Both resolve names through the sibling module and fill modes the query
 * leaves open with defaults. Those defaults depend on whether the account is about threats, which
 * is decided in one function at the end. Bucket lookups by name, by id and by leading feeds stand
 * beside this.
 */
import { getRecord } from '../../../core/base/http'
import { KeptAnswers } from '../../../core/base/kept-answers'
import { Observable } from '../../../core/base/observable'
import { buildQueryString } from '../../../model/address/query-string'
import { type Layer, splitLayers } from '../../../model/ai/layer'
import { publicationBucketIdPrefix } from '../../../model/ai/nlp-id'
import { getAnnotatedSource, getBoardsSource, withAllFeedsSource } from '../../../model/ai/own-sources'
import {
  allTopicsBucket,
  businessStrategyBucket,
  cybersecurityBucket,
  cybersecurityBuckets,
  industryBuckets,
  pressReleasesBucket,
  techBucket,
} from '../../../model/ai/publication-buckets'
import type { SearchQuery } from '../../../model/ai/search-query'
import {
  type IntelDomain,
  type RefineMode,
  readSourceItem,
  type SourceItem,
} from '../../../model/ai/source-item'
import { neededListOf, readRecordOf, readTexts } from '../../../model/field-readers'
import type { Feed } from '../../../model/library/feed'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { DateRanges } from '../../../model/time/date-ranges'
import { resolveLayerParts, resolveSourceItems } from './resolve-query'

/**
 * All the modes must be present, so code that reads a state can take a mode's list without
 * checking for it.
 */
type SourcesByMode = Record<RefineMode, SourceItem[]>

/** A query while somebody works on it: with sources for each way of picking them, and everything called by its name. */
export interface QueryState extends SearchQuery {
  layers: Layer[]
  notLayers: Layer[]
  bundles: SourcesByMode
  refineMode: RefineMode
}

/**
 * The same query with another shape of sources: the converters below take either lists by mode or
 * one plain list.
 */
type QueryOf<Bundles> = Omit<SearchQuery, 'bundles'> & { bundles?: Bundles }

interface AlertsEvents {
  /** A feed was put into a folder. */
  onSourceCreated: [feedId: string, collectionId: string]
  onAlertDeleted: [alertId: string]
}

const BUCKETS = '!{cloud}/v3/search/publicationBuckets'
const readBuckets = readRecordOf({ publicationBuckets: neededListOf(readSourceItem) })

/** Where AI feeds and searches can look. */
export class SearchSources extends Observable<AlertsEvents> {
  private readonly buckets = new KeptAnswers<Record<string, SourceItem | undefined>>()

  /** The cloud's collections of publications by their name. */
  async askSearchBundles(query: string, { count = 3 } = {}): Promise<SourceItem[]> {
    // Below two characters no request is made, so an empty label gives an empty list as well.
    if (query.length < 2) return []
    const found = await getRecord(`${BUCKETS}?${buildQueryString({ query, count })}`, readBuckets)
    return found?.publicationBuckets ?? []
  }

  askPublicationBucketInfo({ id, label = '' }: SourceItem): Promise<SourceItem | undefined> {
    return this.buckets.ask(id, async () => {
      // The search goes by label but the match goes by id, because names can resemble each other.
      // With the default count of 3, a bucket that is not among the results for its label comes
      // back as undefined, and so does one without a label.
      return (await this.askSearchBundles(label)).find((bucket) => bucket.id === id)
    })
  }

  /** Its leading feeds; nothing for a collection that names none. */
  async askPublicationBucketFeeds(bucketId: string): Promise<Feed[] | undefined> {
    // Encoding keeps the whole id in one path segment, even if it contains slashes.
    const id = encodeURIComponent(`${publicationBucketIdPrefix}${bucketId}`)
    const entity = await getRecord(`!{cloud}/v3/entities/${id}`, readRecordOf({ topFeedIds: readTexts }))
    // Without feed ids the feeds service is not asked and the result is undefined; an empty list
    // of ids is still passed on.
    return entity?.topFeedIds && corvane.service('feeds').askFeedsMetadata(entity.topFeedIds)
  }

  /** Chosen by the account's focus, unless it is given. */
  async askDefaultCustomModeBundles(focus?: IntelDomain): Promise<SourceItem[]> {
    if (await isAboutThreats(focus)) return withAllFeedsSource([cybersecurityBucket])
    // Press releases are added just for market accounts, and this line is reached only when the
    // topic is not threats.
    const forMarket = corvane.isMarketIntelAccount() ? [pressReleasesBucket] : []
    return withAllFeedsSource([businessStrategyBucket, techBucket, ...forMarket])
  }

  async askAllDefaultFeedBundles(focus?: IntelDomain): Promise<SourceItem[]> {
    return withAllFeedsSource((await isAboutThreats(focus)) ? cybersecurityBuckets : industryBuckets)
  }

  /** Without folders that are gone. */
  async askFilterBundles(state: QueryState): Promise<QueryState> {
    const folderLabels = await corvane.service('collections').askLabelsIndex()
    // Only folders can fail this check. Feeds, boards and buckets pass, whatever their id.
    const isThere = ({ type, id }: SourceItem) =>
      type !== 'stream' || !classifyStreamId(id).isCategory || id in folderLabels
    const { allTandroMode, customMode, boardMode, annotatedMode } = state.bundles
    return {
      ...state,
      bundles: {
        allTandroMode: allTandroMode.filter(isThere),
        customMode: customMode.filter(isThere),
        boardMode: boardMode.filter(isThere),
        annotatedMode: annotatedMode.filter(isThere),
      },
    }
  }

  /** A search with a list of sources for each mode. */
  async askConvertSearchOptionsToState(query: QueryOf<Partial<SourcesByMode>>): Promise<QueryState> {
    const { bundles = {}, languages = ['en'], refineMode = 'customMode' } = query
    // None of the four needs the result of another, so they run side by side; a rejection in one
    // rejects the whole conversion.
    const [layers, notLayers, defaults, given] = await Promise.all([
      resolveLayerParts(query.layers ?? []),
      resolveLayerParts(query.notLayers ?? []),
      this.askDefaultModes(),
      Promise.all(
        Object.entries(bundles).map(async ([mode, items]) => [mode, await resolveSourceItems(items)]),
      ),
    ])
    // A given mode replaces its default list as a whole, nothing is merged. A query with just
    // boardMode keeps the defaults of the other three, and a mode given as an empty list stays
    // empty.
    return {
      bundles: { ...defaults, ...Object.fromEntries(given) },
      languages,
      layers,
      notLayers,
      publishedFilter: query.publishedFilter ?? { time: DateRanges.halfYear },
      refineMode,
    }
  }

  /** An AI feed, which has one list of sources and one of layers. */
  async askConvertSingleModeSearchOptionsToState(query: QueryOf<SourceItem[]>): Promise<QueryState> {
    const { bundles = [], layers = [], publishedFilter } = query
    const looksEverywhere = bundles.some(({ id }) => id === allTopicsBucket.id)
    // A mode named in the query wins. Otherwise one all-topics bucket among the sources is enough
    // for allTandroMode, whatever else is listed.
    const refineMode = query.refineMode ?? (looksEverywhere ? 'allTandroMode' : 'customMode')
    const [rule, items, defaults] = await Promise.all([
      resolveLayerParts(layers),
      resolveSourceItems(bundles),
      this.askDefaultModes(),
    ])
    // The single list goes under the chosen mode and the other modes get defaults. Unlike in the
    // conversion above, an empty list leaves the default of that mode in place. The filter key is
    // left out when the query has none, rather than set to a default range.
    return {
      bundles: items.length > 0 ? { ...defaults, [refineMode]: items } : defaults,
      ...splitLayers(rule),
      ...(publishedFilter && { publishedFilter }),
      refineMode,
    }
  }

  private async askDefaultModes(): Promise<SourcesByMode> {
    // The custom list is chosen without a focus, so here the kind of account or the feeds it
    // follows decide.
    return {
      allTandroMode: withAllFeedsSource([allTopicsBucket]),
      customMode: await this.askDefaultCustomModeBundles(),
      boardMode: [getBoardsSource()],
      annotatedMode: [getAnnotatedSource()],
    }
  }
}

/** Who follows the news of security means threats, even with an account that has no focus. */
async function isAboutThreats(focus: IntelDomain | undefined): Promise<boolean> {
  if (focus) return focus === 'cybersecurity'
  // An account of both kinds counts as one about threats, and one of the market kind alone does
  // not. The followed feeds are asked for only when it is neither.
  if (corvane.isThreatIntelAccount() || corvane.isMarketIntelAccount()) return corvane.isThreatIntelAccount()
  return corvane.service('feeds').askIsFollowingTargetedFeeds('cybersecurity-only')
}
