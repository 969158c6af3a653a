/** A source as the cloud describes it. Publishers fill some fields, so any of them may be missing. */
export interface FeedJson {
  /** The stream id: `feed/` and the address of the feed. */
  id?: string
  /** The same, on what somebody follows. */
  feedId?: string
  title?: string
  description?: string
  website?: string
  language?: string
  /** Missing while it is alive. */
  state?: FeedState
  subscribers?: number
  /** Articles a week. */
  velocity?: number
  /** What it writes about, in words. */
  topics?: string[]
  categories?: { id: string; label?: string }[]
  /** Only its follower may read it. */
  private?: boolean
  /** How well a search hit fits, in per cent. */
  relevanceScore?: number
  iconUrl?: string
  visualUrl?: string
  coverUrl?: string
  created?: number
  updated?: number

  /** The cloud makes it itself: the public board of somebody, or what an AI feed finds. */
  isTandroFeed?: boolean
  tandroFeedType?: 'PublicBoard' | 'WebAlert'
  /** Picture of whoever owns the public board. */
  ownerPicture?: string
  /** The AI feed behind it. */
  alertId?: string
  /** A newsletter that comes by e-mail. */
  isEmailFeed?: boolean
  /** The source that stands for this one. */
  canonicalFeedId?: string

  numLongReadEntriesPastMonth?: number
  numLongReadEntriesPastWeek?: number
  numReadEntriesPastMonth?: number
  numReadEntriesPastWeek?: number
  numTaggedEntriesPastMonth?: number
  numTaggedEntriesPastWeek?: number
  totalReadingTimePastMonth?: number
  totalReadingTimePastWeek?: number
}

/** A source on its way into a folder, where it may have a title of its own. */
export type FiledFeed = FeedJson & { id: string }

export type FeedState = 'alive' | 'dormant' | 'dead' | `dead.${string}`

/** A source that can be followed, completed by `normalizeFeeds`. */
export interface Feed extends FeedJson {
  id: string
  /** The same as `id`. */
  streamId: string
  /** The route of its page. */
  uri: string
  title: string
  description: string
  state: FeedState
  subscribers: number
  velocity: number
  categories: { id: string; label?: string }[]
  following: boolean
  /** How its articles open. */
  navigation: string

  /** The site's own icon, where there is one. */
  favicon?: string
  /** Stands in for an icon that does not load. */
  fallbackIconUrl?: string

  isGoogleNews?: boolean
  googleNewsQuery?: string
  googleNewsKeyword?: string
  /** The only site that is searched for the keyword; empty when all are. */
  googleNewsDomain?: string
  googleNewsLanguage?: string
  /** What a keyword alert is called unless somebody renames it. */
  defaultTitle?: string

  numLongReadEntriesPastMonth: number
  numLongReadEntriesPastWeek: number
  numReadEntriesPastMonth: number
  numReadEntriesPastWeek: number
  numTaggedEntriesPastMonth: number
  numTaggedEntriesPastWeek: number
  totalReadingTimePastMonth: number
  totalReadingTimePastWeek: number
}

/** What the card of a source shows. */
export type FeedShape = Pick<
  FeedJson,
  | 'description'
  | 'id'
  | 'private'
  | 'relevanceScore'
  | 'state'
  | 'subscribers'
  | 'title'
  | 'topics'
  | 'velocity'
  | 'visualUrl'
  | 'website'
>
