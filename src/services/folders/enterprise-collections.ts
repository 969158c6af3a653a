import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection, CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { Feed, FiledFeed } from '../../model/library/feed'
import type { Follower } from '../../model/library/team-sharing'
import type { CollectionEvents, SaveOptions } from './collection-events'

/** Folders of the team. Someone without a team gets empty lists. */
export class EnterpriseCollections extends Observable<CollectionEvents> {
  /** All of them but the archived ones. */
  async askListCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  async askListArchivedCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  /** Those that the user follows. */
  async askListSubscribedCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  async askListNonSubscribedCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  /** Those that the user follows, in the user's order. */
  async askListRankedSubscribedCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  async askIsSubscribed(collectionId: string): Promise<boolean> {
    return unbuilt(collectionId)
  }

  async askListCollectionSubscribedUsers(collectionId: string): Promise<Follower[]> {
    return unbuilt(collectionId) ?? []
  }

  /** Also archived folders, and those that the app makes up itself, such as all of them together. */
  async askLookupCollection(collectionId: string): Promise<Collection | undefined> {
    return unbuilt(collectionId)
  }

  async askLookupCollectionByLabel(label: string): Promise<Collection | undefined> {
    return unbuilt(label)
  }

  askMetadata(collectionId: string): Promise<Collection | undefined> {
    return this.askLookupCollection(collectionId)
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    return unbuilt(collectionId) ?? []
  }

  /** Of all folders of the team, each once. */
  async askAllFeeds(): Promise<Feed[]> {
    return unbuilt() ?? []
  }

  /** Of the folders that the user follows, each once. */
  async askUserSubscribedFeeds(): Promise<Feed[]> {
    return unbuilt() ?? []
  }

  /** The folders that hold a source. */
  async askListCollectionsForFeed(feedId: string): Promise<Collection[]> {
    return unbuilt(feedId) ?? []
  }

  /** The folders that hold each source. */
  async askFeedCollectionMapping(): Promise<Record<string, Collection[]>> {
    return unbuilt() ?? {}
  }

  /** Who makes a folder follows it. */
  async askSave(collection: CollectionDraft, options: SaveOptions = {}): Promise<CollectionJson> {
    return unbuilt(collection, options)
  }

  async askSaveCollections(collections: CollectionDraft[]): Promise<CollectionJson[]> {
    return unbuilt(collections)
  }

  async askSubscribeCollection(collectionId: string, options: SaveOptions = {}): Promise<void> {
    unbuilt(collectionId, options)
  }

  async askSubscribeCollections(collections: CollectionJson[]): Promise<void> {
    unbuilt(collections)
  }

  async askUnsubscribeCollection(collectionId: string): Promise<void> {
    unbuilt(collectionId)
  }

  async askSubscribeUser(collectionId: string, userId: string): Promise<void> {
    unbuilt(collectionId, userId)
  }

  async askSubscribeUsers(collectionId: string, userIds: string[]): Promise<void> {
    unbuilt(collectionId, userIds)
  }

  async askUnsubscribeUser(collectionId: string, userId: string): Promise<void> {
    unbuilt(collectionId, userId)
  }

  async askArchiveCollection(collectionId: string): Promise<void> {
    unbuilt(collectionId)
  }

  async askUnarchiveCollection(collection: CollectionJson): Promise<void> {
    unbuilt(collection)
  }

  /** For good, with all that belongs to it. */
  async askDeleteCollection(collectionId: string): Promise<void> {
    unbuilt(collectionId)
  }

  async askSaveCoverImage(collectionId: string, image: File): Promise<void> {
    unbuilt(collectionId, image)
  }

  async askSendNewsletter(collectionId: string): Promise<unknown> {
    return unbuilt(collectionId)
  }

  async askAddFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    unbuilt(collectionId, feed)
  }

  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<void> {
    unbuilt(collectionId, feeds)
  }

  /** In this folder only: the source comes with its new title. */
  askRenameFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    return this.askAddFeed(collectionId, feed)
  }

  /** Into the folder of that name, which is made when there is none. */
  async askImportFeeds(label: string, feeds: FiledFeed[]): Promise<void> {
    unbuilt(label, feeds)
  }

  async askRemoveFeed(collectionId: string, feedId: string): Promise<void> {
    unbuilt(collectionId, feedId)
  }

  async askRemoveFeeds(collectionId: string, feedIds: string[]): Promise<void> {
    unbuilt(collectionId, feedIds)
  }

  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    unbuilt(feedId)
  }

  async askRemoveFeedsFromAll(feedIds: string[]): Promise<void> {
    unbuilt(feedIds)
  }
}
