import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'
import type { Feed, FeedJson } from '../../model/library/feed'
import type { TopicAudience } from '../../model/library/topic-audiences'

/** Which sources the user follows, and what is known of them. */
export class Feeds extends Observable {
  /** All sources of the user's and the team's folders. */
  async askAllFeeds(): Promise<Feed[]> {
    return unbuilt()
  }

  /** Also those of the team's folders that the user follows. */
  async askUserSubscribedFeeds(): Promise<Feed[]> {
    return unbuilt()
  }

  async askIsFollowingTargetedFeeds(audience: TopicAudience): Promise<boolean> {
    return unbuilt(audience)
  }

  /** Personal folders first. */
  async askListAllCollectionsForFeed(feedId: string): Promise<Collection[]> {
    return unbuilt(feedId)
  }

  async askMetadata(feedId: string): Promise<Feed | undefined> {
    return unbuilt(feedId)
  }

  /** Leaves out what the cloud does not know. */
  async askFeedsMetadata(feedIds: string[]): Promise<Feed[]> {
    return unbuilt(feedIds)
  }

  /** Completes what the cloud has sent, and keeps it for `askMetadata`. */
  async askEnrichAndCacheFeeds(feeds: FeedJson[]): Promise<Feed[]> {
    return unbuilt(feeds)
  }

  /** In every folder that holds it. */
  async askRenameFeed(feedId: string, title: string): Promise<void> {
    unbuilt(feedId, title)
  }
}
