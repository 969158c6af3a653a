import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { FoundTopic } from '../../model/library/discover-topic'
import type { Feed, FeedJson } from '../../model/library/feed'
import type { TopicSection } from './topic-catalogue'

export interface DiscoverSuggestions {
  topics: FoundTopic[]
  feeds: Feed[]
  /** Searches of Google News; the last one may be made up for what was typed. */
  keywordAlerts: Feed[]
  /** The source of the website whose address was typed. */
  websiteFeed?: FeedJson
}

/** Topics and sources to explore. */
export class Discover extends Observable {
  /** Kept whoever signs in or out: the catalogue is the same for everybody. */
  private readonly enriched = new Map<string, TopicSection[]>()

  /** The catalogue for a key such as "mobile-en", or null where there is none. */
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

  /** What somebody who is typing may mean: topics and sources share the number of results. */
  async askAutocomplete(query: string, count: number, locale = 'en'): Promise<DiscoverSuggestions> {
    return unbuilt(query, count, locale)
  }

  /** Without dead sources, except by an address. */
  async askDiscoverFeeds(
    query: string,
    locale: string,
    count: number,
    autocomplete = false,
  ): Promise<{ feeds: Feed[]; websiteFeed?: FeedJson }> {
    return unbuilt(query, locale, count, autocomplete)
  }

  async askCheckTopicExists(topicId: string): Promise<boolean> {
    return unbuilt(topicId)
  }
}

/** The source that follows these words in the news. Nothing for no words, or a language that has none. */
export function createGoogleNewsSearchFeedInfo(query: string, language: string): Feed | null {
  return unbuilt(query, language)
}

/** What the cloud knows of the topics, by their keys. It answers a list in the same order. */
async function askTopicRecords(sections: TopicSection[]) {
  const keys = [...new Set(sections.flatMap(({ topics }) => topics.map(({ key }) => key)))]
  const path = keys.map((key) => encodeURIComponent(key)).join()
  const records: unknown = JSON.parse(await corvane.service('net').GET(`!{cloud}/v3/topics/discover/${path}`))
  if (!Array.isArray(records) || records.length !== keys.length) {
    console.error('[discover] bad topic in discover data', keys, records)
    return undefined
  }
  return new Map(keys.map((key, index) => [key, records[index]]))
}
