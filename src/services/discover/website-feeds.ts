import { Observable } from '../../core/base/observable'

interface WebsiteFeedsEvents {
  onSourceCreated: [feedId: string, collectionId: string]
}

/** Feeds made from ordinary web pages. */
export class WebsiteFeeds extends Observable<WebsiteFeedsEvents> {
  async askDelete(websiteFeedId: string): Promise<void> {
    if (!websiteFeedId) throw new Error('Website feed id is required')
    await corvane.service('net').DEL(`!{cloud}/v3/websiteFeeds/${encodeURIComponent(websiteFeedId)}`)
  }
}
