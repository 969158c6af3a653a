import { Observable } from '../../core/base/observable'

interface WebsiteFeedsEvents {
  onSourceCreated: [feedId: string, collectionId: string]
}

/** Feeds made from ordinary web pages. */
export class WebsiteFeeds extends Observable<WebsiteFeedsEvents> {}
