import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection, CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { Feed, FeedJson, FiledFeed } from '../../model/library/feed'
import type { CollectionEvents, SaveOptions } from './collection-events'

/** The user's own folders. */
export class PersonalCollections extends Observable<CollectionEvents> {
  async askListCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  /** In the user's order. */
  async askListRankedCollections(): Promise<Collection[]> {
    return unbuilt() ?? []
  }

  /** Also folders that the app makes up itself, such as all of them together. */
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

  /** Of all folders, each once. */
  async askAllFeeds(): Promise<Feed[]> {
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

  async askSave(collection: CollectionDraft, options: SaveOptions = {}): Promise<CollectionJson> {
    return unbuilt(collection, options)
  }

  /** Answers those that were added, or null when there was nothing to add. */
  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<FeedJson[] | null> {
    return unbuilt(collectionId, feeds)
  }

  askAddFeed(collectionId: string, feed: FiledFeed): Promise<FeedJson[] | null> {
    return this.askAddFeeds(collectionId, [feed])
  }

  /** In this folder only: the source comes with its new title. */
  askRenameFeed(collectionId: string, feed: FiledFeed): Promise<FeedJson[] | null> {
    return this.askAddFeed(collectionId, feed)
  }

  /** Into the folder of that name, which is made when there is none. */
  async askImportFeeds(label: string, feeds: FiledFeed[]): Promise<FeedJson[] | null> {
    return unbuilt(label, feeds)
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

  async askDeleteCollection(collectionId: string): Promise<void> {
    unbuilt(collectionId)
  }
}
