import type { EntryVisual } from './entry-visual'
import type { KeywordTable } from './keyword-table'

/** What whoever makes an entry knows beside the cloud's record. */
export interface GivenMetadata {
  /** Title and content are shown translated unless somebody asks for the original. */
  autotranslateEnabled?: boolean
  /** Pixels of the display for one of the page; 1 when absent. */
  devicePixelRatio?: number
  /** Words to mark, as those of a search. When absent, those of the user's rules are marked; an empty table marks none. */
  highlightableKeywords?: KeywordTable
  shouldProxyImages?: boolean
  userId?: string
  /** The stream in which the article was found, and the AI feeds of the folder that it is. */
  viaStreamId?: string
  viaStreamAiFeeds?: { streamId?: string }[]
  /** What the user calls the source. */
  sourceTitle?: string
}

/** What the app knows of an article beside the cloud's record. */
export interface EntryMetadata extends GivenMetadata, SourceTraits {
  /** The article is a post about another one, which is shown in its place. */
  hasLinkedArticle: boolean
  /** Whether the user follows its source. */
  subscribed: boolean
  isRecentlyRead?: boolean
  navigation?: NavigationMode
  substitutedAuthor?: string

  /** The picture that was chosen for the article. */
  featuredVisual?: EntryVisual
  /** There is no picture at all, or none that may be shown. */
  noVisual?: boolean
  /** The first picture of the article; known once its pictures have been listed. */
  firstVisual?: EntryVisual
  greatThumbnail?: EntryVisual
}

/** Whether a tap opens the article in the app, or its page in the browser. */
export type NavigationMode = 'inline' | 'visit'

/** What follows from the kind of source: a search service, a social network, a newsletter, a video channel. */
export interface SourceTraits {
  googleAlerts?: boolean
  googleNews?: boolean
  baiduNews?: boolean
  /** What was searched for. */
  googleTerm?: string
  /** The same as the reader knows it. */
  prettyTerm?: string
  defaultNavigation?: NavigationMode

  /** Address, title and source of the article itself, in place of those of the service that has found it. */
  substitutedAlternateLink?: string
  substitutedTitle?: string
  substitutedSourceTitle?: string

  isNewsletter?: boolean
  isWellFormattedNewsletter?: boolean
  /** Its layout tables have empty rows that only take room. */
  removeEmptyTrNodes?: boolean
  /** The content begins with the publisher's own title block. */
  hasCustomHeader?: boolean

  isTwitterFeed?: boolean
  tweet?: Tweet
  blueskyPost?: BlueskyPost
  isRedditFeed?: boolean
  redditPost?: RedditPost
  isLinkedinFeed?: boolean
  /** Id of a video. */
  youtube?: string
}

export interface Tweet {
  authorName?: string
  authorHandle?: string
  icon?: string
  /** Only posts about an article have text and link. */
  content?: string
  link?: string
  isRetweet?: boolean
  /** Who has passed it on. */
  twitterFeedAuthorHandle?: string
}

export interface BlueskyPost {
  authorName: string
  authorHandle: string
  content: string
  link: string
}

export interface RedditPost {
  commentsLink?: string
  subredditName?: string
  userName?: string
}
