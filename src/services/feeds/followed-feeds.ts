/*
 * Answers questions about the sources in personal and team folders by asking the two collection
 * services and combining what they return. It keeps no data of its own, so each answer is as
 * current as those services. Many methods build on one of two joined lists: all sources, or only
 * those that the user follows. Lookups of a single source go through the folders instead.
 */
import { Observable } from '../../core/base/observable'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { isEmailFeed } from '../../model/library/feed-kinds'
import {
  CybersecurityOnlyTopics,
  MarketIntelOnlyTopics,
  type TopicAudience,
} from '../../model/library/topic-audiences'
import { uniqueBy } from '../../model/unique-by'

/** The sources in the folders of the user and the team. */
export class FollowedFeeds extends Observable {
  /** All sources of the user's and the team's folders, without duplicates. */
  async askAllFeeds(): Promise<Feed[]> {
    // The team's list has to come first, because its copy is the one that stays when both have the
    // source.
    return joinFeeds(
      corvane.service('enterprisecollections').askAllFeeds(),
      corvane.service('personalcollections').askAllFeeds(),
    )
  }

  /** The sources in the user's own folders, and in the team folders that the user follows. */
  async askUserSubscribedFeeds(): Promise<Feed[]> {
    return joinFeeds(
      corvane.service('enterprisecollections').askUserSubscribedFeeds(),
      corvane.service('personalcollections').askAllFeeds(),
    )
  }

  async askFeedsIndex(): Promise<Record<string, Feed>> {
    return Object.fromEntries((await this.askAllFeeds()).map((feed) => [feed.id, feed]))
  }

  /** Returns nothing when no folder holds the source. */
  async askLookupFeed(feedId: string): Promise<Feed | undefined> {
    // Team folders come first here too, so a source in both spaces is returned as the team's, just
    // as in the joined lists.
    const folders = await Promise.all([
      corvane.service('enterprisecollections').askListCollections(),
      corvane.service('personalcollections').askListCollections(),
    ])
    return folders
      .flat()
      .find((folder) => folder.containsFeed(feedId))
      ?.getFeed(feedId)
  }

  /**
   * The result has the order of the joined list, not of `feedIds`. Ids that no folder holds are
   * left out without an error.
   */
  async askLookupFeeds(feedIds: string[]): Promise<Feed[]> {
    const wanted = new Set(feedIds)
    return (await this.askAllFeeds()).filter(({ id }) => wanted.has(id))
  }

  async askIsUserSubscribed(feedId: string): Promise<boolean> {
    return (await this.askUserSubscribedFeeds()).some(({ id }) => id === feedId)
  }

  async askIsTeamSubscribed(feedId: string): Promise<boolean> {
    const feeds = await corvane.service('enterprisecollections').askAllFeeds()
    return feeds.some(({ id }) => id === feedId)
  }

  /**
   * Also true for a source that is only in a team folder the user doesn't follow, where
   * `askIsUserSubscribed` is false.
   */
  async askIsSubscribed(feedId: string): Promise<boolean> {
    return (await this.askLookupFeed(feedId)) !== undefined
  }

  async askHasNewsletterFeeds(): Promise<boolean> {
    return (await this.askAllFeeds()).some(isEmailFeed)
  }

  /**
   * Compares the topic exactly, including upper and lower case.
   */
  async askHasFeedWithTopic(topic: string): Promise<boolean> {
    return (await this.askUserSubscribedFeeds()).some(({ topics }) => topics?.includes(topic))
  }

  async askListAllUserTopics(): Promise<string[]> {
    const feeds = await this.askUserSubscribedFeeds()
    // Lowercases before the set is built, so `Oceans` and `oceans` become one entry.
    return [...new Set(feeds.flatMap(({ topics = [] }) => topics.map((topic) => topic.toLowerCase())))]
  }

  async askIsFollowingTargetedFeeds(audience: TopicAudience): Promise<boolean> {
    const topics = CybersecurityOnlyTopics[audience]
    return topics !== undefined && (await this.askIsFollowingAny(topics))
  }

  /**
   * Not the plain opposite of `askIsFollowingTargetedFeeds`: it looks at another table of topics,
   * and an audience without an entry there gives false, not true.
   */
  async askIsNotFollowingTargetedFeeds(audience: TopicAudience): Promise<boolean> {
    const topics = MarketIntelOnlyTopics[audience]
    return topics !== undefined && !(await this.askIsFollowingAny(topics))
  }

  /** Personal folders first. */
  async askListAllCollectionsForFeed(feedId: string): Promise<Collection[]> {
    if (!feedId) throw new Error('The `feedId` is required.')
    const folders = await Promise.all([
      corvane.service('personalcollections').askListCollectionsForFeed(feedId),
      corvane.service('enterprisecollections').askListCollectionsForFeed(feedId),
    ])
    return folders.flat()
  }

  private async askIsFollowingAny(topics: ReadonlySet<string>): Promise<boolean> {
    return (await this.askUserSubscribedFeeds()).some((feed) => writesAbout(feed, topics))
  }
}

/**
 * A source without topics counts as having an empty list, so it never matches.
 */
export function writesAbout({ topics = [] }: Pick<Feed, 'topics'>, wanted: ReadonlySet<string>): boolean {
  return topics.some((topic) => wanted.has(topic))
}

/** A source that both the team and the user have is returned as the team's. */
async function joinFeeds(...lists: Promise<Feed[]>[]): Promise<Feed[]> {
  // `Promise.all` keeps the order of the lists whichever answers first, and rejects the whole join
  // if one of them fails.
  return uniqueBy((await Promise.all(lists)).flat(), ({ streamId }) => streamId)
}
