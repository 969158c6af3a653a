import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection, CollectionJson } from '../../model/library/collection'
import type { Feed, FiledFeed } from '../../model/library/feed'
import type { TopicAudience } from '../../model/library/topic-audiences'
import type { ListPosition } from './leftnav'

interface CollectionsEvents {
  /** Told as soon as the new folder is there, which has another id than the old one. */
  onCollectionMovedToTeam: [collection: CollectionJson, position?: ListPosition]
  onCollectionMovedToPersonal: [collection: CollectionJson, position?: ListPosition]
}

/** Personal and team folders seen as one. */
export class Collections extends Observable<CollectionsEvents> {
  /** Personal folders, then those of the team that the user follows. */
  async askListCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  /** Every folder by its id, also those of the team that the user doesn't follow. */
  async askCollectionsIndex(options: { withArchived?: boolean } = {}): Promise<Record<string, Collection>> {
    return unbuilt(options) ?? {}
  }

  /** What every folder is called, by its stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    return unbuilt() ?? {}
  }

  async askLookupCollection(collectionId: string | undefined): Promise<Collection | undefined> {
    return unbuilt(collectionId)
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    return unbuilt(collectionId) ?? []
  }

  async askCollectionHasFeedWithTopic(collectionId: string, audience: TopicAudience): Promise<boolean> {
    return unbuilt(collectionId, audience)
  }

  async askCollectionHasCybersecurityTopic(collectionId: string): Promise<boolean> {
    return unbuilt(collectionId)
  }

  async askAddFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    unbuilt(collectionId, feed)
  }

  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<void> {
    unbuilt(collectionId, feeds)
  }

  async askRemoveFeed(collectionId: string, feedId: string): Promise<void> {
    unbuilt(collectionId, feedId)
  }

  async askRemoveFeeds(collectionId: string, feedIds: string[]): Promise<void> {
    unbuilt(collectionId, feedIds)
  }

  async askMoveFeed(feed: FiledFeed, fromCollectionId: string, toCollectionId: string): Promise<void> {
    unbuilt(feed, fromCollectionId, toCollectionId)
  }

  /** Out of all personal folders and those of the team. */
  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    unbuilt(feedId)
  }

  /** Priorities and mute filters come along. */
  async askMoveCollectionToTeam(collection: Collection, position?: ListPosition): Promise<CollectionJson> {
    return unbuilt(collection, position)
  }

  /** Priorities and mute filters come along. */
  async askMoveCollectionToPersonal(
    collection: Collection,
    position?: ListPosition,
  ): Promise<CollectionJson> {
    return unbuilt(collection, position)
  }

  /** Like one of those that the user reads most in this folder. */
  async askUnsubscribedFeedRecommendations(streamId: string): Promise<Feed[]> {
    return unbuilt(streamId) ?? []
  }

  /** The folder as it will be with these sources too, for a page that does not wait for the cloud. */
  mockAddFeeds(collection: Collection, feeds: Feed[]): Collection {
    return unbuilt(collection, feeds)
  }

  mockRemoveFeeds(collection: Collection, feeds: Feed[]): Collection {
    return unbuilt(collection, feeds)
  }

  sortPersonalCollectionsAlphabetically(): void {
    unbuilt()
  }

  sortTeamCollectionsAlphabetically(): void {
    unbuilt()
  }
}
