import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Feed } from '../../model/library/feed'

/** Subreddits to follow. */
export class Reddit extends Observable {
  /** By the name of a subreddit, an address there, or words. */
  async askFeeds(query: string): Promise<Feed[]> {
    return unbuilt(query)
  }

  async askFeedsFromUri(address: string): Promise<Feed[]> {
    return unbuilt(address)
  }
}
