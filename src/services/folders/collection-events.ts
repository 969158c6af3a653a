import type { Observable } from '../../core/base/observable'

/** What both the user's own folders and those of the team tell. */
export interface CollectionEvents {
  onFeedChanged: [feedId: string]
  onFeedsChanged: []
  onCollectionChanged: [collectionId: string]
  onCollectionsChanged: []
  onCollectionsOrderChanged: []
}

export interface SaveOptions {
  /** Fires no events. */
  silently?: boolean
}

export function tellCollectionChanged(service: Observable<CollectionEvents>, collectionId: string) {
  service.fire('onCollectionChanged', collectionId)
  service.fire('onCollectionsChanged')
}

/** Sources have come into a folder, or left it. */
export function tellFeedsChanged(
  service: Observable<CollectionEvents>,
  collectionId: string,
  feedIds: string[],
) {
  for (const id of feedIds) service.fire('onFeedChanged', id)
  service.fire('onFeedsChanged')
  tellCollectionChanged(service, collectionId)
}
