import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Collection } from '../../model/library/collection'
import type { Feed, FeedJson } from '../../model/library/feed'
import type { ListPosition } from './leftnav'

interface CollectionsEvents {
  onCollectionMovedToTeam: [collection: Collection, position?: ListPosition]
  onCollectionMovedToPersonal: [collection: Collection, position?: ListPosition]
}

/** Personal and team folders seen as one. */
export class Collections extends Observable<CollectionsEvents> {
  /** What every folder is called, by its stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    return unbuilt()
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    return unbuilt(collectionId)
  }

  async askAddFeed(collectionId: string, feed: FeedJson & { id: string }): Promise<void> {
    unbuilt(collectionId, feed)
  }

  /** Out of all personal folders and those of the team. */
  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    unbuilt(feedId)
  }
}
