import type { TeamMember } from '../account/team'
import type { Feed, FeedJson, FiledFeed } from './feed'
import type { NewsletterSettings } from './team-sharing'

/** A folder of sources as the cloud sends it. */
export interface CollectionJson {
  /** The stream id: `user/<userId>/category/<name>`, or `enterprise/<teamId>/category/<name>`. */
  id: string
  label?: string
  description?: string
  created?: number
  feeds?: FeedJson[]

  // Only folders of the team have these.
  cover?: string
  users?: TeamMember[]
  emailSettings?: NewsletterSettings
  collectionArchived?: boolean
}

/** A folder to save. A new one has no id yet. */
export type CollectionDraft = Partial<Omit<CollectionJson, 'feeds'>> & {
  label: string
  feeds?: FiledFeed[]
  /** Who makes a folder of the team follows it. */
  subscribed?: boolean
}

/** A folder of sources, completed by `normalizeCollections`. */
export interface Collection extends CollectionJson {
  label: string
  /** The same as `id`. */
  streamId: string
  /** The route of its page. */
  uri: string
  feeds: Feed[]
  /** The favourites of accounts that are older than the app's own. */
  isGlobalMust: boolean
  /** Holds what is followed but lies in no other folder. */
  isGlobalUncategorized: boolean
  getFeed(feedId: string): Feed | undefined
  containsFeed(feedId: string): boolean

  /** False for what the app makes up itself, such as all folders together. */
  isCustomizable?: boolean
  isEnterprise?: boolean
}
