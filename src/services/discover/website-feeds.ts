import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'

interface WebsiteFeedsEvents {
  onSourceCreated: [feedId: string, collectionId: string]
}

/** How the cloud is to read a web page. What else it needs is passed on as it is. */
export interface WebsiteFeedInfo {
  /** The folder that the new feed goes into. */
  categoryId: string
  [detail: string]: unknown
}

/** Feeds made from ordinary web pages. */
export class WebsiteFeeds extends Observable<WebsiteFeedsEvents> {
  /** Answers the id of the new feed. */
  async askCreate(info: WebsiteFeedInfo): Promise<string> {
    return unbuilt(info)
  }

  /** The articles that the feed would have. */
  async askPreviewFeed(info: WebsiteFeedInfo): Promise<JSONEntry[]> {
    return unbuilt(info)
  }

  /** The markup of a page, as the cloud has fetched it. */
  async askWebsiteContent(address: string): Promise<string | undefined> {
    return unbuilt(address)
  }

  async askDelete(websiteFeedId: string): Promise<void> {
    if (!websiteFeedId) throw new Error('Website feed id is required')
    await corvane.service('net').DEL(`!{cloud}/v3/websiteFeeds/${encodeURIComponent(websiteFeedId)}`)
  }
}
