/*
 * Asks the cloud for the counts, articles, indicators and relationships behind cards about
 * companies, vulnerabilities and threats. Many of the questions go through askOnce, which keeps an
 * answer under a string that names the request, so that equal questions share one answer. Article
 * searches, articles of a relationship, CSV tables, navigator addresses and the top vulnerability
 * bypass it and are requested on every call. JSON answers pass through field readers first, and
 * where the cloud names articles only by id, lookUpEntries turns the ids into entries.
 */
import { getRecord, postForRecord } from '../../../core/base/http'
import { KeptAnswers } from '../../../core/base/kept-answers'
import { Observable } from '../../../core/base/observable'
import { buildQueryString } from '../../../model/address/query-string'
import type { Entity } from '../../../model/ai/entity'
import type { InsightInterval, InsightRequestType } from '../../../model/ai/insight-card'
import type { Layer } from '../../../model/ai/layer'
import { cyberAttackIdPrefix, malwareFamilyIdPrefix, threatActorIdPrefix } from '../../../model/ai/nlp-id'
import type { WebAlert } from '../../../model/ai/web-alert'
import type { JSONEntry } from '../../../model/entry/entry'
import {
  needed,
  neededListOf,
  type Reader,
  readAnything,
  readNumber,
  readRecordOf,
  readText,
} from '../../../model/field-readers'
import { buildHighlightKeywords } from '../../../model/search/highlight-keywords'
import { classifyStreamId } from '../../../model/stream/stream-id'
import { readStreamContents, type StreamPage } from '../../../services/reader/stream-page'
import { fetchIndicatorDetails, type IndicatorDetails } from './indicator-details'
import { completeRelationships, readRelationships, type ThreatRelationships } from './threat-relationships'

/** What is counted: articles that a query finds, in a time, for a resource. */
interface CountQuery {
  id: string
  filterId?: string
  intervalType?: InsightInterval
  requestType?: InsightRequestType
  searchLayers: Layer[]
  source: WebAlert['source']
}

interface ArticleCountQuery extends CountQuery {
  articleCountTypes: string[]
}

interface ResourceCountQuery extends CountQuery {
  resourceType?: string
}

interface ResourceCounts {
  technologies?: { entity: { id: string }; count: number }[]
}

const readResourceCounts = readRecordOf<ResourceCounts>({
  technologies: neededListOf(
    readRecordOf({
      entity: needed(readRecordOf({ id: needed(readText) })),
      // A count that can't be read becomes 0, so the sorting in askTechnologiesByMostMentioned has
      // a number to subtract.
      count: (value) => readNumber(value) ?? 0,
    }),
  ),
})

/** Its other fields are passed on as they are. */
interface DataPoint {
  date: Date
}

/**
 * The dates arrive as text or numbers; readDate makes them Date objects, so callers of
 * askDataPoints needn't parse them.
 */
const readDataPoints = readRecordOf({
  dataPoints: neededListOf(readRecordOf<DataPoint>({ date: needed(readDate) })),
})

const readRelatedArticles = readRecordOf({
  items: neededListOf(readRecordOf({ id: needed(readText), salience: readText })),
})

interface TopStories {
  entryIds?: string[]
  entries: JSONEntry[]
}

/** The cloud can draw the techniques of threats whose ids begin with one of these. */
const drawnThreats = [malwareFamilyIdPrefix, threatActorIdPrefix]

const ML = '!{cloud}/v3/ml'

/** Cards about companies, vulnerabilities and threats. What the cloud answers holds until somebody else signs in. */
export class InsightCards extends Observable {
  /** By the request. */
  private readonly kept = new KeptAnswers<Record<string, unknown>>()

  /** The articles about a resource that most people read. */
  askTopStories(query: {
    id: string
    lastNDays: number
    count: number
    filterId?: string
  }): Promise<TopStories> {
    const { id, lastNDays, count, filterId } = query
    const values = { resourceId: id, lastNDays, size: count, filterId }
    // Two requests in a row, the ids and then their entries, are kept as one answer. When the
    // cloud sends no record, entryIds is missing but entries is still a list, an empty one.
    return this.askOnce(`${ML}/memes/trending-news?${buildQueryString(values)}`, async (url) => {
      const stories = await getRecord(url, readRecordOf({ entryIds: neededListOf(readText) }))
      return { ...stories, entries: await lookUpEntries(stories?.entryIds) }
    })
  }

  /**
   * The overloads tie the result to asCsv: with true it is the text of a table, otherwise the kept
   * JSON, whose shape nobody checks here. The implementation alone could promise only a union of
   * both.
   */
  askArticleCountGraph(query: ArticleCountQuery & { asCsv: true }): Promise<string>
  askArticleCountGraph(query: ArticleCountQuery): Promise<unknown>
  askArticleCountGraph(query: ArticleCountQuery & { asCsv?: boolean }) {
    const { articleCountTypes, filterId, intervalType, requestType, searchLayers, source, asCsv } = query
    const values = buildQueryString({ filterId, intervalType, requestType })
    const body = { articleCountTypes, searchLayers, source }
    return this.askCounts(`${ML}/memes/article-count-graphs?${values}`, readAnything, body, asCsv)
  }

  /** How often the things of each kind are named. */
  askResourceCounts(query: ResourceCountQuery & { asCsv: true }): Promise<string>
  askResourceCounts(query: ResourceCountQuery): Promise<ResourceCounts | undefined>
  askResourceCounts(query: ResourceCountQuery & { asCsv?: boolean }) {
    const { filterId, intervalType, requestType, resourceType, searchLayers, source, asCsv } = query
    const values = buildQueryString({ filterId, intervalType, requestType, resourceType })
    const url = `${ML}/ner-gazetteer/resource-count?${values}`
    return this.askCounts(url, readResourceCounts, { searchLayers, source }, asCsv)
  }

  /**
   * The resource, the days and the filter all end up in the address, so each combination is kept
   * apart from the others.
   */
  askKeyMetrics(resourceId: string, lastNDays: number, filterId?: string): Promise<DataPoint[]> {
    return this.askDataPoints('key-data-points', { resourceId, lastNDays, filterId })
  }

  askUseCases(resourceId: string, lastNDays: number, filterId?: string): Promise<DataPoint[]> {
    return this.askDataPoints('industry-use-cases', { resourceId, lastNDays, filterId })
  }

  askHeaderData(id: string, filterId?: string): Promise<unknown> {
    // The id is one segment of the path, so it has to be encoded: a/b becomes a%2Fb instead of two
    // segments.
    const url = `${ML}/memes/header/${encodeURIComponent(id)}?${buildQueryString({ filterId })}`
    return this.askOnce(url, () => getRecord(url, readAnything))
  }

  async askTechnologiesByMostMentioned(
    query: Pick<WebAlert, 'id' | 'layers' | 'source'>,
    intervalType: InsightInterval,
  ): Promise<Entity[]> {
    const { id, layers, source } = query
    // The sorted list comes from two requests, so the question is a made-up name for the result
    // instead of an address.
    return this.askOnce(`technologies ${id} ${intervalType}`, async () => {
      // Both requests run at the same time, and if either fails, the whole answer fails. With
      // forceRefresh the assistant drops the technologies it has kept, so that these 50 are not
      // replaced by a list that was fetched earlier with another count.
      const [counts, technologies] = await Promise.all([
        this.askResourceCounts({
          id,
          intervalType,
          searchLayers: layers,
          source,
          requestType: 'analyticsTab',
        }),
        corvane.service('ixo').askTopicSuggestions({ count: 50, forceRefresh: true, hint: 'technology' }),
      ])
      // A technology that the counts don't mention gets 0 and stays in the list.
      const countOf = ({ id }: Entity) =>
        counts?.technologies?.find(({ entity }) => entity.id === id)?.count ?? 0
      // Most mentioned first. With counts of 7 for B, 2 for C and none for A, the suggestions A,
      // B, C become B, C, A. The sort is stable, so equal counts keep the order of the
      // suggestions.
      return technologies.toSorted((one, other) => countOf(other) - countOf(one))
    })
  }

  async askPowerSearchArticles(
    query: Pick<WebAlert, 'layers' | 'source'>,
    { newerThan, olderThan }: { newerThan?: number; olderThan?: number } = {},
    continuation?: string,
  ): Promise<StreamPage> {
    // Paging and the limits of time go into the address, while the search itself is the body. The
    // continuation of one page asks for the next 50.
    const values = { continuation, count: 50, similar: true, newerThan, olderThan }
    const url = `!{cloud}/v3/search/contents?${buildQueryString(values)}`
    // The words come from the layers of the search and are handed on with the articles, so both
    // must stem from the same query.
    const highlightableKeywords = buildHighlightKeywords(query.layers)
    const contents = await postForRecord(url, readStreamContents, query)
    return corvane.service('reader').askParseJSONFeed(contents, { highlightableKeywords })
  }

  /** Articles that name both, and how much they are about that. */
  async askRelationshipArticles(
    entityId1: string,
    entityId2: string,
    intervalType: InsightInterval = 'FOREVER',
  ): Promise<{ entry: JSONEntry; salience?: string }[]> {
    const values = { entityId1, entityId2, intervalType }
    const found = await getRecord(
      `${ML}/relationships/articles?${buildQueryString(values)}`,
      readRelatedArticles,
    )
    // Without an answer the list is empty, and lookUpEntries then sends no request.
    const items = found?.items ?? []
    // Those that the cloud no longer has are missing among the entries.
    const entries = new Map(
      (await lookUpEntries(items.map(({ id }) => id))).map((entry) => [entry.id, entry]),
    )
    // Goes by the items, not the entries, which keeps the cloud's order and pairs each entry with
    // its own salience. With items a, b, c and entries for a and c only, b adds an empty list and
    // two results remain.
    return items.flatMap(({ id, salience }) => {
      const entry = entries.get(id)
      return entry ? [{ entry, salience }] : []
    })
  }

  askTrendingMalware(): Promise<unknown> {
    return this.askOnce(`${ML}/relationships/malware/trending`, (url) => getRecord(url, readAnything))
  }

  /** The page that draws the techniques of a threat or of an attack. */
  async askMitreNavigatorUrl(entityId: string, intervalType?: InsightInterval): Promise<string | undefined> {
    // In an async method a throw rejects the promise, so callers meet these errors when they
    // await.
    if (!entityId) throw new Error('entityId is required')
    const id = encodeURIComponent(entityId)
    if (drawnThreats.some((prefix) => entityId.startsWith(prefix))) {
      if (!intervalType) throw new Error('intervalType is required')
      return askUrl(`mitre-navigator/${id}?${buildQueryString({ intervalType })}`)
    }
    // Attacks have an address of their own, and intervalType plays no part in it.
    if (entityId.startsWith(cyberAttackIdPrefix)) return askUrl(`cyber-attacks/${id}?format=navigatorUrl`)
    // An id of another kind is an error, whereas undefined as a result means that the cloud named
    // no page.
    throw new Error('invalid entityId')
  }

  /** Nothing when the cloud can't tell. */
  async askThreatHeaderData(entityId: string, kind: string): Promise<unknown> {
    const url = `${ML}/entity-trends/${encodeURIComponent(kind)}/${encodeURIComponent(entityId)}`
    try {
      // The await has to stay: a promise returned without it would reject outside the try, and
      // callers would get the error instead of undefined.
      return await this.askOnce(url, () => getRecord(url, readAnything))
    } catch (error) {
      console.warn('[insights] no trend of', { entityId }, error)
      return undefined
    }
  }

  /** Whom a threat has hit, and by which vulnerabilities. */
  askThreatRelationships(threat: {
    id: string
    type: string
    intervalType?: InsightInterval
  }): Promise<ThreatRelationships> {
    // The default goes into the address, so leaving out intervalType and passing FOREVER are the
    // same question and share one answer.
    const { id, type, intervalType = 'FOREVER' } = threat
    const path = `${encodeURIComponent(type)}/${encodeURIComponent(id)}`
    const url = `${ML}/relationships/${path}?${buildQueryString({ intervalType })}`
    // The completed relationships are kept, not the raw ones, so the lookup of vulnerabilities
    // isn't repeated either. No answer counts as an empty record and gives empty lists.
    return this.askOnce(url, async () =>
      completeRelationships((await getRecord(url, readRelationships)) ?? {}),
    )
  }

  askTopVulnerability(vendors: string[]): Promise<unknown> {
    return postForRecord('!{cloud}/v3/vulns/top-vulnerability', readAnything, { vendors })
  }

  askIocEntityInfo(id: string): Promise<IndicatorDetails> {
    return this.askOnce(`indicator ${id}`, () => fetchIndicatorDetails(id))
  }

  askFavoriteIoCs(streamIds: string[]): Promise<IndicatorDetails[]> {
    // Streams that are no indicators are left out silently, so the result can be shorter than
    // streamIds and can't be matched to it by position.
    const ids = streamIds.filter((id) => classifyStreamId(id).isIoC)
    // Runs side by side but keeps the order of ids. One indicator that fails makes the whole list
    // fail.
    return Promise.all(ids.map((id) => this.askIocEntityInfo(id)))
  }

  /** Always empty: no service of the app knows the names of attacks. */
  async askFavoriteCyberAttacks(_streamIds: string[]): Promise<{ id: string; label: string }[]> {
    return []
  }

  private askDataPoints(kind: string, query: { resourceId: string; lastNDays: number; filterId?: string }) {
    return this.askOnce(`${ML}/insight-cards/${kind}?${buildQueryString(query)}`, async (url) => {
      return (await getRecord(url, readDataPoints))?.dataPoints ?? []
    })
  }

  /** Tables for spreadsheets are always new. */
  private askCounts<Counts>(
    url: string,
    read: Reader<Counts>,
    body: object,
    asCsv?: boolean,
  ): Promise<string | Counts | undefined> {
    // The & relies on url having a query string already, as both callers see to.
    if (asCsv) return corvane.service('net').POST(`${url}&format=csv`, body)
    // The body is part of the question because the same address with other layers or another
    // source has other counts.
    return this.askOnce(`${url} ${JSON.stringify(body)}`, () => postForRecord(url, read, body))
  }

  /** Keeps the answer by its question: the address, followed by the body of the request if there is one. */
  private askOnce<Answer>(question: string, ask: (question: string) => Promise<Answer>): Promise<Answer> {
    // The kept values are of unknown type, and the cast trusts the question to tell which one it
    // is. Two methods must therefore never use the same question for different kinds of answers;
    // words such as "indicator" in front of an id keep them apart.
    return this.kept.ask(question, () => ask(question)) as Promise<Answer>
  }
}

/**
 * A number is taken as milliseconds since 1970, so 0 is a date too. Other types of values give
 * undefined.
 */
function readDate(value: unknown): Date | undefined {
  return typeof value === 'string' || typeof value === 'number' ? new Date(value) : undefined
}

async function askUrl(path: string) {
  return (await getRecord(`${ML}/relationships/${path}`, readRecordOf({ url: readText })))?.url
}

/**
 * A missing list counts as an empty one, and neither is worth a request.
 */
async function lookUpEntries(ids: string[] = []): Promise<JSONEntry[]> {
  return ids.length > 0 ? corvane.service('reader').askLookupEntries(ids) : []
}
