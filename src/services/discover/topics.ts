/*
 * Fetches the topic catalogue over HTTP, either one page at a time or as a list of top topics for
 * a language. Both requests use the same record reader, which marks the topic id as needed. The
 * page request then renames the fields and fills in defaults, while the top list is handed on just
 * as it was read.
 */
import { getList, getRecord } from '../../core/base/http'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import {
  needed,
  neededListOf,
  readLabel,
  readNumber,
  readRecordOf,
  readText,
} from '../../model/field-readers'
import type { FeedJson } from '../../model/library/feed'
import { readFeed } from '../../model/library/library-fields'

interface TopicPage {
  pageIndex: number
  pageTotal: number
  topics: { id: string; label?: string; featured?: FeedJson }[]
}

interface TopicRecord {
  topicId: string
  topicName?: string
  topFeedInfo?: FeedJson
}

const readTopic = readRecordOf<TopicRecord>({
  topicId: needed(readText),
  topicName: readLabel,
  topFeedInfo: readFeed,
})
const readTopicPage = readRecordOf({
  pageIndex: readNumber,
  pageTotal: readNumber,
  topics: neededListOf(readTopic),
})

/** The catalogue of topics on the server. */
export class Topics extends Observable {
  async askTopics(pageIndex?: number): Promise<TopicPage> {
    // Index 0 is falsy, so it sends the same plain address as no index at all, while 2 sends
    // `?pageIndex=2`.
    const query = pageIndex ? `?${buildQueryString({ pageIndex })}` : ''
    const page = await getRecord(`!{cloud}/v3/topics${query}`, readTopicPage)
    const topics = (page?.topics ?? []).map(({ topicId, topicName, topFeedInfo }) => ({
      id: topicId,
      label: topicName,
      featured: topFeedInfo,
    }))
    return { pageIndex: page?.pageIndex ?? 0, pageTotal: page?.pageTotal ?? 0, topics }
  }

  askTopTopics(language: string): Promise<TopicRecord[]> {
    return getList(`!{cloud}/v3/topics/top?${buildQueryString({ language })}`, readTopic)
  }
}
