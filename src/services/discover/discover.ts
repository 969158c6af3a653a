import { getList } from '../../core/base/http'
import { Observable } from '../../core/base/observable'
import { readRecordOf } from '../../model/field-readers'
import type { FoundTopic } from '../../model/library/discover-topic'
import type { Feed, FeedJson } from '../../model/library/feed'
import { isFeedAlive } from '../../model/library/feed-kinds'
import { buildGoogleNewsFeedId } from '../../model/library/google-news'
import { readFeed } from '../../model/library/library-fields'
import { normalizeFeed } from '../../model/library/normalize-feeds'
import { straightenDoubleQuotes } from '../../model/text/straighten-quotes'
import type { TopicSection } from './topic-catalogue'

export interface DiscoverSuggestions {
  topics: FoundTopic[]
  feeds: Feed[]
  /** Searches of Google News. The last one may be a suggestion for the typed text. */
  keywordAlerts: Feed[]
  /** The source of the website whose address was typed, if it is one. */
  websiteFeed?: FeedJson
}

/** Topics and sources to explore. */
export class Discover extends Observable {
  /** Kept when another user signs in, because the catalogue is the same for all. */
  private readonly enriched = new Map<string, TopicSection[]>()

  /** The catalogue for a key such as "mobile-en". Returns null when there is none. */
  async askDefaultTopics(key: string): Promise<TopicSection[] | null> {
    const known = this.enriched.get(key)
    if (known) return known
    const { topicCatalogue } = await import('./topic-catalogue')
    const sections = topicCatalogue[key]
    const records = sections && (await askTopicRecords(sections))
    if (!records) return null

    const enriched = sections.map((section) => ({
      ...section,
      topics: section.topics.map((topic) => {
        const record = records.get(topic.key)
        return { ...record, ...topic, featured: record?.topFeedInfo }
      }),
    }))
    this.enriched.set(key, enriched)
    return enriched
  }

  /** Suggestions for the typed text. Topics and sources share the number of results. */
  async askAutocomplete(query: string, count: number, locale = 'en'): Promise<DiscoverSuggestions> {
    const words = query.trim()
    if (!words || words === '#') return { topics: [], feeds: [], keywordAlerts: [] }
    const [allTopics, { feeds: allFeeds, websiteFeed }] = await Promise.all([
      corvane.service('ixo').askTopicAutocomplete(words, count, locale),
      this.askDiscoverFeeds(words, locale, count, true),
    ])
    const half = Math.floor(count / 2)
    const topics = allTopics.slice(0, Math.max(half, count - allFeeds.length))
    const feeds = allFeeds.slice(0, Math.max(half, count - allTopics.length))

    const keywordAlerts = feeds.filter(({ isGoogleNews }) => isGoogleNews)
    const ownAlert = suggestKeywordAlert(words, keywordAlerts, topics.length < count / 2)
    if (ownAlert) keywordAlerts.push(ownAlert)
    return { topics, feeds: feeds.filter(({ isGoogleNews }) => !isGoogleNews), keywordAlerts, websiteFeed }
  }

  /** Leaves out dead sources, unless the query is an address. */
  async askDiscoverFeeds(
    query: string,
    locale: string,
    count: number,
    autocomplete = false,
  ): Promise<{ feeds: Feed[]; websiteFeed?: FeedJson }> {
    const found = await corvane
      .service('feeds')
      ._askSearchFeeds(query, { withWebsite: true, locale, numResults: count, autocomplete })
    return /^(http|www)/.test(query) ? found : { ...found, feeds: found.feeds.filter(isFeedAlive) }
  }

  async askCheckTopicExists(topicId: string): Promise<boolean> {
    const topics = await corvane.service('ixo').askTopicAutocomplete(topicId, 1)
    return topics.some(({ id }) => id === topicId)
  }
}

/**
 * Suggests to follow the typed text in the news, unless it is a topic, an address or already among the results. A text
 * in quotation marks never counts as a topic or an address.
 */
function suggestKeywordAlert(typed: string, found: Feed[], hasFewTopics: boolean): Feed | null {
  const query = straightenQuotes(typed)
  const isQuoted = query.includes('"')
  const isAddress = query.startsWith('http') || (!isQuoted && /[a-z\d]\.[a-z]/i.test(query))
  if (isAddress || query.startsWith('#') || query.length < 2 || !(hasFewTopics || isQuoted)) return null
  const withoutQuotes = (text = '') => text.toLowerCase().replace(/^"(.*)"$/, '$1')
  const isKnown = found.some(
    ({ googleNewsKeyword }) => withoutQuotes(googleNewsKeyword) === withoutQuotes(query),
  )
  return isKnown ? null : createGoogleNewsSearchFeedInfo(query, 'en')
}

/** The feed that finds these words in the news. Returns null without words, and for languages without news. */
export function createGoogleNewsSearchFeedInfo(query: string, language: string): Feed | null {
  const id = query && buildGoogleNewsFeedId(straightenQuotes(query), language)
  if (!id) return null
  const feed = normalizeFeed({ id, feedId: id, created: 0 })
  return { ...feed, title: feed.defaultTitle ?? feed.title }
}

/** Straightens single quotes, too. Within a word, such a quote is an apostrophe. */
function straightenQuotes(text: string) {
  return straightenDoubleQuotes(text.replace(/(?<=\p{L})’(?=\p{L})/gu, "'").replace(/[‘’]/g, '"'))
}

const readTopicRecord = readRecordOf<{ topFeedInfo?: FeedJson }>({ topFeedInfo: readFeed })

/** Asks for the records of the topics by their keys. The answer is a list in the same order. */
async function askTopicRecords(sections: TopicSection[]) {
  const keys = [...new Set(sections.flatMap(({ topics }) => topics.map(({ key }) => key)))]
  const path = keys.map((key) => encodeURIComponent(key)).join()
  // Each topic has its record in the same place, so none may be left out.
  const readInPlace = (value: unknown) => readTopicRecord(value) ?? {}
  const records = await getList(`!{cloud}/v3/topics/discover/${path}`, readInPlace)
  if (records.length !== keys.length) {
    console.error('[discover] bad topic in discover data', keys, records)
    return undefined
  }
  return new Map(keys.map((key, index) => [key, records[index]]))
}
