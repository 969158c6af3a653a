import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'
import type { Collection } from '../../model/library/collection'
import type { Feed, FeedJson } from '../../model/library/feed'
import type { TopicAudience } from '../../model/library/topic-audiences'

interface MetadataOptions {
  /** Never asks the cloud. */
  cachedOnly?: boolean
  /** Asks it again, unless the user follows the source. */
  skipCache?: boolean
}

interface SearchOptions {
  /** Finds whole words only. */
  fullTerm?: boolean
  numResults?: number
  locale?: string
}

interface SiteSearchOptions extends SearchOptions {
  /** The text is still being typed. */
  autocomplete?: boolean
  /** Also finds the source of a website. */
  withWebsite?: boolean
}

interface FoundFeeds {
  feeds: Feed[]
  websiteFeed?: FeedJson
}

interface FeedRecommendations {
  source?: Feed
  recommendations: Feed[]
  topics?: { topic: string }[]
}

/** Which sources the user follows, and what is known of them. */
export class Feeds extends Observable {
  /** All sources of the user's and the team's folders, each once. */
  async askAllFeeds(): Promise<Feed[]> {
    return unbuilt() ?? []
  }

  /** Those of the user's own folders, and of the team's folders that the user follows. */
  async askUserSubscribedFeeds(): Promise<Feed[]> {
    return unbuilt() ?? []
  }

  async askFeedsIndex(): Promise<Record<string, Feed>> {
    return unbuilt() ?? {}
  }

  /** Nothing for a source that lies in no folder. */
  async askLookupFeed(feedId: string): Promise<Feed | undefined> {
    return unbuilt(feedId)
  }

  async askLookupFeeds(feedIds: string[]): Promise<Feed[]> {
    return unbuilt(feedIds) ?? []
  }

  async askIsUserSubscribed(feedId: string): Promise<boolean> {
    return unbuilt(feedId)
  }

  async askIsTeamSubscribed(feedId: string): Promise<boolean> {
    return unbuilt(feedId)
  }

  async askIsSubscribed(feedId: string): Promise<boolean> {
    return unbuilt(feedId)
  }

  async askHasNewsletterFeeds(): Promise<boolean> {
    return unbuilt()
  }

  async askHasFeedWithTopic(topic: string): Promise<boolean> {
    return unbuilt(topic)
  }

  async askListAllUserTopics(): Promise<string[]> {
    return unbuilt() ?? []
  }

  async askFeedHasTopic(feedId: string, audience: TopicAudience): Promise<boolean> {
    return unbuilt(feedId, audience)
  }

  async askIsFollowingTargetedFeeds(audience: TopicAudience): Promise<boolean> {
    return unbuilt(audience)
  }

  async askIsNotFollowingTargetedFeeds(audience: TopicAudience): Promise<boolean> {
    return unbuilt(audience)
  }

  /** Personal folders first. */
  async askListAllCollectionsForFeed(feedId: string): Promise<Collection[]> {
    return unbuilt(feedId) ?? []
  }

  /** Of any source. One that the cloud does not know is told to be dead. */
  async askMetadata(feedId: string, options: MetadataOptions = {}): Promise<Feed | undefined> {
    return unbuilt(feedId, options)
  }

  /** Leaves out what the cloud does not know. */
  async askFeedsMetadata(feedIds: string[]): Promise<Feed[]> {
    return unbuilt(feedIds) ?? []
  }

  /** Three of them. */
  async askRecentEntries(feedId: string): Promise<JSONEntry[] | undefined> {
    return unbuilt(feedId)
  }

  /** Sources like this one, or about this topic. */
  async askFeedRecommendations(streamId: string, count = 20, locale = 'en'): Promise<FeedRecommendations> {
    return unbuilt(streamId, count, locale)
  }

  /** Without those that the user follows. */
  async askUnsubscribedFeedRecommendations(streamId: string): Promise<Feed[]> {
    return unbuilt(streamId) ?? []
  }

  async askFilterOutSubscribedFeeds(feeds: Feed[]): Promise<Feed[]> {
    return unbuilt(feeds) ?? []
  }

  async askSearchFeeds(query: string, options: SearchOptions = {}): Promise<Feed[]> {
    return unbuilt(query, options) ?? []
  }

  async _askSearchFeeds(query: string, options: SiteSearchOptions = {}): Promise<FoundFeeds> {
    return unbuilt(query, options)
  }

  /** A new address for newsletters, and the source that collects what arrives there. */
  async askGenerateNewsletterEmail(): Promise<{ emailAddress: string; feedId: string }> {
    return unbuilt()
  }

  /** Whether there is any article in a stream, read or not. */
  async askHasContent(streamId: string): Promise<boolean> {
    return unbuilt(streamId)
  }

  /** A source of what a search among medical articles finds. */
  async askCreateEmbaseFeed(query: string): Promise<FeedJson | undefined> {
    return unbuilt(query)
  }

  /** Completes what the cloud has sent, and keeps it for `askMetadata`. */
  async askEnrichAndCacheFeeds(feeds: FeedJson[]): Promise<Feed[]> {
    return unbuilt(feeds) ?? []
  }

  /** In every folder that holds it, as far as the user may change it. */
  async askRenameFeed(feedId: string, title: string): Promise<void> {
    unbuilt(feedId, title)
  }

  /** What was made for somebody's folders goes with the last of them: AI feeds, and feeds of web pages. */
  async askDeleteIfNotInAccount(feedId: string): Promise<void> {
    unbuilt(feedId)
  }
}
