import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'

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
}
