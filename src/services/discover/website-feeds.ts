import { getRecord, postForRecord } from '../../core/base/http'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import { JSONEntry } from '../../model/entry/entry'
import { readEntries } from '../../model/entry/read-entry'
import { readRecordOf, readText } from '../../model/field-readers'
import { readStreamContents } from '../reader/stream-page'

interface WebsiteFeedsEvents {
  onSourceCreated: [feedId: string, collectionId: string]
}

const FEEDS = '!{cloud}/v3/websiteFeeds'

/** How the cloud is to read a web page. What else it needs is passed on as it is. */
export interface WebsiteFeedInfo {
  /** The folder that the new feed goes into. */
  categoryId: string
  [detail: string]: unknown
}

/** Feeds made from ordinary web pages. */
export class WebsiteFeeds extends Observable<WebsiteFeedsEvents> {
  /** Answers the id of the new feed, which is in its folder already. */
  async askCreate(info: WebsiteFeedInfo): Promise<string> {
    if (!info) throw new Error('Website feed info is required')
    const answer = await postForRecord(FEEDS, readRecordOf({ feedId: readText }), info, { once: true })
    if (!answer?.feedId) throw new Error('There is no new source')
    this.fire('onSourceCreated', answer.feedId, info.categoryId)
    return answer.feedId
  }

  async askDelete(websiteFeedId: string): Promise<void> {
    if (!websiteFeedId) throw new Error('Website feed id is required')
    await corvane.service('net').DEL(`${FEEDS}/${encodeURIComponent(websiteFeedId)}`)
  }

  /** The articles that the feed would have. */
  async askPreviewFeed(info: WebsiteFeedInfo): Promise<JSONEntry[]> {
    const answer = await postForRecord(`${FEEDS}/preview`, readStreamContents, info)
    return readEntries(answer?.items).map((entry) => new JSONEntry(entry))
  }

  /** The markup of a page, as the cloud has fetched it. It is as wild as the page. */
  async askWebsiteContent(url: string): Promise<string | undefined> {
    const query = buildQueryString({ url, format: 'json' })
    return (await getRecord(`${FEEDS}/proxy?${query}`, readRecordOf({ html: readText })))?.html
  }
}
