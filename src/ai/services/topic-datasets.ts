/*
 * Reads and changes the datasets of labelled articles on the staff host. Addresses come from
 * `datasetsUrl` and `datasetUrl`, and most answers pass through a reader that gives them their
 * shape. Lists, infos and metrics are kept in `answers`, and the positive keywords of each info go
 * to `keywords`, from where a search takes them for highlighting. A change is sent first;
 * creating, updating and labelling then drop the kept answers concerned and fire an event, in this
 * order, so that a listener who asks again gets fresh data.
 */
import { getList, getRecord, HttpError, httpRequest, postForList, postForRecord } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import { CurationLabel } from '../../model/ai/curation-label'
import type { WebAlert } from '../../model/ai/web-alert'
import {
  needed,
  neededListOf,
  readAnything,
  readKey,
  readLabel,
  readRecordOf,
  readText,
  readTexts,
  readWord,
} from '../../model/field-readers'
import { buildHighlightKeywords } from '../../model/search/highlight-keywords'
import type { StreamContents, StreamPage } from '../../services/reader/stream-page'
import { staffUrl } from './staff-tools'

/** The articles from which the AI learns a topic. */
export interface TopicDataset {
  id?: string
  name?: string
  /** The entities, topics or business events that it is about. */
  resourceIds?: string[]
  curationInfo?: { positiveKeywords?: string[] }
}

const readTopicDataset = readRecordOf<TopicDataset>({
  id: readKey,
  name: readLabel,
  resourceIds: readTexts,
  curationInfo: readRecordOf({ positiveKeywords: readTexts }),
})

/** Lists of articles to go through, with where their host has them and what it calls a label given there. */
const tabs = {
  activeLearning: { path: 'active-learning', origin: 'activeLearning', count: undefined },
  communityFeedback: { path: 'feedback' },
  customList: { path: 'custom-lists' },
  evaluation: { path: 'evaluation', origin: 'evaluation' },
  livePredictions: { path: 'live-predictions', origin: 'livePredictions' },
  noise: { path: 'noise', origin: 'noise' },
  search: { path: 'search', origin: 'search' },
  stream: { path: 'stream' },
  reviewAll: { path: 'examples' },
  reviewPositive: { path: 'examples', label: 'POSITIVE' },
  reviewNegative: { path: 'examples', label: 'NEGATIVE' },
  reviewToReview: { path: 'examples', label: 'TO_REVIEW' },
} satisfies Record<string, Tab>

interface Tab {
  path: string
  origin?: string
  /** Only articles with this label. */
  label?: CurationLabel
  /** How many come at a time: 40, unless the host chooses them by itself. */
  count?: number
}

/**
 * Follows the table, so a new row there is at once a valid `activeTab`.
 */
export type CurationTab = keyof typeof tabs

interface Curation {
  entryId: string
  topicDatasetId: string
  curationLabel: CurationLabel
  /** Missing where an article was labelled beside its text. */
  activeTab?: CurationTab
}

/** What an article is an example of. */
export interface EntryDataset {
  datasetId: string
  label: CurationLabel
  resourceIds?: string[]
}

const readEntryDataset = readRecordOf<EntryDataset>({
  datasetId: needed(readKey),
  // An example for which `readWord` yields nothing counts as unlabeled, so users of `EntryDataset`
  // needn't handle a missing label.
  label: (value) => readWord(value) ?? CurationLabel.unlabeled,
  resourceIds: readTexts,
})

const readExamples = readRecordOf({
  items: neededListOf(readRecordOf({ entryId: needed(readText) })),
  continuation: readKey,
})

interface ExampleQuery {
  topicDatasetId: string
  activeTab: CurationTab
  /**
   * Used only together with the tab `customList`; with other tabs it is ignored.
   */
  customListId?: string
  streamId?: string
  unlabeledOnly?: boolean
  continuation?: string
}

interface ResourceExample {
  resourceId: string
  resourceLabel: string
  entryId: string
  label: CurationLabel
}

interface FoundExamples extends StreamPage {
  curationStates: { entryId: string }[]
}

interface TopicDatasetEvents {
  /** Without an id when a dataset is new. */
  onMLTopicDatasetsChanged: [datasetId?: string]
  onEntryDatasetsChanged: [curation: Curation]
}

/**
 * The keys under which answers are kept. Dataset 7 has `info 7` and `metrics 7`, so one can be
 * forgotten without the other.
 */
interface Answers {
  datasets: TopicDataset[]
  datasetsWithStats: TopicDataset[]
  [info: `info ${string}`]: TopicDataset | undefined
  [metrics: `metrics ${string}`]: unknown
}

/**
 * Options for requests that carry the user's authorization. The search and the fetching of entries
 * don't use them.
 */
const staff = { authenticated: true }

/** What those who teach the AI do with its topics. Builds for everybody else have no such service. */
export class TopicDatasets extends Observable<TopicDatasetEvents> {
  private answers = new KeptAnswers<Answers>()
  /** Words that speak for a topic, by its dataset. */
  private keywords = new Map<string, string[]>()
  /**
   * Outlasts `askRefresh` and is cleared only by `unload`.
   */
  private lastDatasetId?: string

  unload(): void {
    this.forget()
    this.lastDatasetId = undefined
  }

  async askRefresh(): Promise<void> {
    this.forget()
  }

  async askListTopicDatasets(withStats = true): Promise<TopicDataset[]> {
    // A list with statistics also serves callers who need none, so once it is kept they get it
    // instead of causing another request. The address below follows `hasStats` and not the
    // argument, which keeps the query in step with the key.
    const hasStats = withStats || this.answers.has('datasetsWithStats')
    const url = datasetsUrl(`/datasets?${buildQueryString({ withStats: hasStats })}`)
    return this.answers.ask(hasStats ? 'datasetsWithStats' : 'datasets', () =>
      getList(url, readTopicDataset, staff),
    )
  }

  async askDatasetInfo({ topicDatasetId }: { topicDatasetId: string }): Promise<TopicDataset | undefined> {
    // Held from before the request, because `forget` puts a new Map in place. An answer that
    // arrives after `unload` or `askRefresh` then fills the old Map, which is no longer read, and
    // not the new one.
    const { keywords } = this
    return this.answers.ask(`info ${topicDatasetId}`, async () => {
      const info = await getRecord(datasetUrl(topicDatasetId), readTopicDataset, staff)
      // Runs only when the host is asked, not when the kept info is returned. A dataset without
      // keywords gets an empty list.
      keywords.set(topicDatasetId, info?.curationInfo?.positiveKeywords ?? [])
      return info
    })
  }

  async askCreateTopicDataset(datasetInfo: TopicDataset): Promise<TopicDataset | undefined> {
    const created = await postForRecord(datasetsUrl('/datasets'), readTopicDataset, datasetInfo, {
      ...staff,
      once: true,
    })
    // Both lists lack the new dataset. They have to go before the event, or a listener who asks at
    // once would get the old ones.
    this.answers.forget('datasets', 'datasetsWithStats')
    this.fire('onMLTopicDatasetsChanged')
    return created
  }

  async askUpdateDatasetInfo(change: { topicDatasetId: string; datasetInfo: TopicDataset }): Promise<void> {
    const { topicDatasetId, datasetInfo } = change
    await httpRequest('PUT', datasetUrl(topicDatasetId), datasetInfo, staff)
    this.forgetInfo(topicDatasetId)
  }

  async askBuildProgress({ topicDatasetId }: { topicDatasetId: string }): Promise<unknown> {
    // Not kept, so each call gets the progress as it is by then.
    return getRecord(datasetUrl(topicDatasetId, 'progress'), readAnything, staff)
  }

  /** How well the AI knows the topic. */
  async askUnderTheHoodData(datasetId: string): Promise<unknown> {
    const url = datasetUrl(datasetId, 'under-the-hood')
    return this.answers.ask(`metrics ${datasetId}`, () => getRecord(url, readAnything, staff))
  }

  async askCustomLists({ topicDatasetId }: { topicDatasetId: string }): Promise<unknown[]> {
    return getList(datasetUrl(topicDatasetId, 'custom-lists'), readAnything, staff)
  }

  async deleteCustomList(list: { collectionName: string; topicDatasetId: string }): Promise<void> {
    const url = datasetUrl(list.topicDatasetId, 'custom-lists', list.collectionName)
    await httpRequest('DELETE', url, undefined, staff)
  }

  async askCurateEntry(curation: Curation): Promise<void> {
    const { activeTab, curationLabel, entryId, topicDatasetId } = curation
    // Not every row has an `origin`. The type `Tab` allows reading it from all of them, and it is
    // undefined for `customList` or when there is no tab.
    const tab: Tab | undefined = activeTab && tabs[activeTab]
    const example = { entryId, label: curationLabel, origin: tab?.origin }
    // The address takes a list of examples, so even a single one is wrapped. Taking a label back
    // uses the same request, with the label `UNLABELED`.
    await httpRequest('POST', datasetUrl(topicDatasetId, 'examples'), [example], staff)
    // Comes after the request, so a failed one leaves the last dataset and the kept info as they
    // were and fires nothing.
    this.lastDatasetId = topicDatasetId
    this.forgetInfo(topicDatasetId)
    // The second event of a labelling: `forgetInfo` has already fired the one for the dataset, and
    // this one tells which article got which label.
    this.fire('onEntryDatasetsChanged', curation)
  }

  async askAddEntryToResourceDataset(example: ResourceExample): Promise<void> {
    // Names a resource instead of a dataset, so the caller needs no dataset id.
    await httpRequest('POST', datasetsUrl('/datasets/resource/example'), example, staff)
  }

  /** The datasets that hold an article. */
  async askEntryDatasetIds(entryId: string): Promise<EntryDataset[]> {
    return getList(datasetsUrl(`/examples?${buildQueryString({ entryId })}`), readEntryDataset, staff)
  }

  async askListEntryCurationStates(query: {
    topicDatasetId: string
    entryIds: string[]
  }): Promise<unknown[]> {
    // The ids travel as one value, parted by commas: `a` and `b` become `a,b`.
    const entryIds = query.entryIds.join()
    const url = `${datasetUrl(query.topicDatasetId, 'examples')}?${buildQueryString({ entryIds })}`
    return getList(url, readAnything, staff)
  }

  async askListDatasetEntries(query: ExampleQuery): Promise<unknown> {
    const { topicDatasetId, activeTab, customListId, streamId, unlabeledOnly, continuation } = query
    // The order matters. `activeLearning` has an explicit `count: undefined`, which overwrites the
    // 40 and leaves the count out of the query, whereas a tab without the property, such as
    // `noise`, keeps the 40.
    const tab: Tab = { count: 40, ...tabs[activeTab] }
    // With a list `x`, dataset 7 is asked at `7/custom-lists/x`. Without one the path ends at
    // `custom-lists`, the address that `askCustomLists` uses.
    const path = customListId && activeTab === 'customList' ? [tab.path, customListId] : [tab.path]
    const values = { continuation, label: tab.label, unlabeledOnly, streamId, count: tab.count }
    return getRecord(
      `${datasetUrl(topicDatasetId, ...path)}?${buildQueryString(values)}`,
      readAnything,
      staff,
    )
  }

  /** Articles that an AI query finds in the dataset, with what they are labelled. */
  async askSearchDataset(
    datasetId: string,
    alertsQuery: Pick<WebAlert, 'layers' | 'source'>,
    continuation?: string,
  ): Promise<FoundExamples> {
    const url = `${datasetUrl(datasetId, 'search')}?${buildQueryString({ count: 40, continuation })}`
    const found = await postForRecord(url, readExamples, { alertsQuery }, { authenticated: false })
    // When there is no answer the list is empty, `fetchEntries` then sends nothing, and the reader
    // gets contents without items.
    const curationStates = found?.items ?? []
    const highlightableKeywords = buildHighlightKeywords(alertsQuery.layers)
    // Adds the dataset's own words to those from the layers. They are there only if
    // `askDatasetInfo` has read them before; the search doesn't fetch them.
    for (const keyword of this.getCachedCurationKeywords({ topicDatasetId: datasetId })) {
      highlightableKeywords[keyword] = { highlight: true }
    }
    const contents: StreamContents = {
      items: await fetchEntries(curationStates.map(({ entryId }) => entryId)),
      continuation: found?.continuation,
    }
    const page = await corvane.service('reader').askParseJSONFeed(contents, { highlightableKeywords })
    // The states travel beside the page, so the caller can match them to the articles by
    // `entryId`.
    return { ...page, curationStates }
  }

  /** Without an id when nobody has taught the AI this topic of the encyclopedia yet. */
  async askWikidataDatasetId({
    wikidataTopicId,
  }: {
    wikidataTopicId: string
  }): Promise<{ datasetId?: string }> {
    try {
      // Here `wikidata` takes the place of the dataset id, as in `/datasets/wikidata/Q1`.
      const url = datasetUrl('wikidata', wikidataTopicId)
      const found = await getRecord(url, readRecordOf({ datasetId: readKey }), staff)
      return { datasetId: found?.datasetId }
    } catch (error) {
      // Other failures are thrown on, so that an outage isn't mistaken for a topic without a
      // dataset.
      if (error instanceof HttpError && error.errorType === 'NotFound') return {}
      throw error
    }
  }

  async askFeedbackDetailedSummary(datasetId: string): Promise<{ datasetId: string } | undefined> {
    const readSummary = readRecordOf({ datasetId: needed(readKey) })
    const summaries = await getList(datasetsUrl('/feedbacks/detailed_summary'), readSummary, staff)
    // The answer covers more than one dataset, so the right one is picked here. The result is
    // undefined if it isn't among them.
    return summaries.find((summary) => summary.datasetId === datasetId)
  }

  /** Words that speak for the topic, as far as they are known already. */
  getCachedCurationKeywords({ topicDatasetId }: { topicDatasetId: string }): string[] {
    // An empty list can mean that the info has not been read yet or that it has no keywords.
    return this.keywords.get(topicDatasetId) ?? []
  }

  /** The one that an article was labelled for last. */
  getLastDatasetId(): string | undefined {
    return this.lastDatasetId
  }

  private forgetInfo(topicDatasetId: string) {
    // Info and keywords have to go together: the words are filled in only while the info is being
    // fetched, so with a kept info they would stay missing.
    this.answers.forget(`info ${topicDatasetId}`)
    this.keywords.delete(topicDatasetId)
    this.fire('onMLTopicDatasetsChanged', topicDatasetId)
  }

  private forget() {
    // New containers instead of emptied ones, so requests still under way finish in the old ones.
    this.answers = new KeptAnswers()
    this.keywords = new Map()
  }
}

function datasetsUrl(path: string) {
  return staffUrl(`/ml-topics-datasets${path}`)
}

/**
 * Encodes each segment by itself, so `7`, `custom-lists` and `a/b?` give
 * `/datasets/7/custom-lists/a%2Fb%3F` and a name can't change the path.
 */
function datasetUrl(...path: string[]) {
  return datasetsUrl(`/datasets/${path.map(encodeURIComponent).join('/')}`)
}

async function fetchEntries(ids: string[]): Promise<unknown[]> {
  // Without ids there is nothing to fetch, so no request is sent.
  return ids.length > 0 ? postForList('!{cloud}/v3/entries/.mget', readAnything, ids) : []
}
