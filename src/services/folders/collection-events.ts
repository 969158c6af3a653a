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
