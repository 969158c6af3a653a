import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'

interface PersonalCollectionsEvents {
  onFeedChanged: [feedId: string]
  onFeedsChanged: []
  onCollectionChanged: [collectionId: string]
  onCollectionsChanged: []
  onCollectionsOrderChanged: []
}

/** The user's own folders. */
export class PersonalCollections extends Observable<PersonalCollectionsEvents> {
  async askListRankedCollections(): Promise<Collection[] | undefined> {
    return unbuilt()
  }

  /** Also folders that the app makes up itself, such as all of them together. */
  async askLookupCollection(collectionId: string): Promise<Collection | undefined> {
    return unbuilt(collectionId)
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    return unbuilt(collectionId) ?? []
  }

  /** The folders that hold a source. */
  async askListCollectionsForFeed(feedId: string): Promise<Collection[]> {
    return unbuilt(feedId) ?? []
  }
}
