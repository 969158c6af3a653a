import type { IocCounts, IocMention } from '../ai/indicators'
import type { LayerPart, Salience } from '../ai/layer'

/**
 * An article as the cloud sends it. Much of it comes from publishers and strangers: only `id` is certain, and texts
 * marked as HTML may hold anything. `readEntry` makes an `EntryInfo` of it, which the app may trust.
 */
export interface EntryJson {
  id: string
  /** HTML. One that runs right to left stands in a division of that direction. */
  title?: string
  /** ISO 639-1 code. */
  language?: string
  /** Missing counts as unread. */
  unread?: boolean

  /** Milliseconds since the epoch, like all times here. */
  crawled?: number
  published?: number
  updated?: number
  /** When the user put it where it is listed: on a board or into Read later. */
  actionTimestamp?: number

  origin?: EntryOrigin
  canonicalFeed?: { streamId?: string }[]
  /** The publisher's own id; often an address, for Reddit the page of comments. */
  originId?: string
  /** Media type of the document behind the entry. */
  originContentType?: string
  alternate?: EntryLink[]
  canonical?: EntryLink[]
  canonicalUrl?: string

  content?: EntryText
  summary?: EntryText
  /** HTML of the whole article, which the cloud has fetched from its page. */
  fullContent?: string
  /** The feed's own content was completed. */
  expandedInline?: boolean
  /** What the publisher declares about the feed: whether it holds less than the articles. */
  rarozare?: { partial?: boolean }
  /** The cloud has already taken title, link and source of a search service's entry apart. */
  cleaned?: boolean
  translation?: { title?: string; content?: string }
  /** The articles that a post links to. */
  linked?: LinkedArticle[]

  enclosure?: Enclosure[]
  thumbnail?: { url?: string; width?: number; height?: number }[]
  visual?: Visual

  /** HTML; several authors are separated by commas. */
  author?: string
  authorDetails?: AuthorDetails

  /** The folders of its source. */
  categories?: EntryCategory[]
  /** The boards that hold it. */
  tags?: EntryTag[]
  /** Addresses of copies in other services, by the service's name. */
  decorations?: Record<string, string>
  annotations?: Annotation[]
  feedback?: EntryFeedback

  priorities?: PriorityMatch[]
  sources?: SourceMatch[]
  /** What matched of a search, and of a rule that is being previewed. */
  searchTerms?: SearchTerms
  previewSearchTerms?: SearchTerms

  entities?: EntityMention[]
  commonTopics?: TopicMention[]
  businessEvents?: EntryAnnotation[]
  cyberAttacks?: { id: string }[]
  indicatorsOfCompromise?: IndicatorsOfCompromise
  attackNavigator?: Record<string, unknown>
  /** An older cloud sends a plain list. */
  procedures?: Procedures | unknown[]
  references?: { items?: EntryReference[] }

  clusters?: { id?: string }[]
  duplicates?: DuplicateEntry[]
  related?: RelatedEntry[]
  numRelatedEntries?: number
  featuredMeme?: EntryMeme
  ixoSummary?: { sentences?: { text: string }[] }
  /** The mute filters that have removed it; the second name is the older one. */
  filters?: MatchedFilter[]
  mutedTerms?: MatchedFilter[]
  /** Only documents that a user has uploaded have one. */
  createdBy?: { fileId?: string; application?: string }
  analysisFeedbackPrompt?: AnalysisFeedbackPromptInfo
}

export interface EntryOrigin {
  streamId?: string
  title?: string
  htmlUrl?: string
}

export interface EntryLink {
  href: string
  type?: string
}

export interface EntryText {
  /** HTML. */
  content?: string
  direction?: 'ltr' | 'rtl'
}

/** What the cloud found behind a link of a post. */
export interface LinkedArticle
  extends Pick<
    EntryJson,
    | 'title'
    | 'author'
    | 'originContentType'
    | 'content'
    | 'fullContent'
    | 'visual'
    | 'translation'
    | 'entities'
    | 'commonTopics'
    | 'clusters'
    | 'featuredMeme'
    | 'indicatorsOfCompromise'
    | 'attackNavigator'
    | 'procedures'
  > {
  origin?: { title?: string }
}

export interface Enclosure {
  href: string
  type?: string
  /** Bytes. */
  length?: number
  width?: number
  height?: number
  /** The publisher's picture of the article. */
  featured?: boolean
}

/** A picture of an article. The cloud sends its choice; the app adds those that it finds itself. */
export interface Visual {
  /** "none" when the cloud has found no picture. */
  url?: string
  width?: number
  height?: number
  /** Serves copies of any size until the date of expiration. */
  edgeCacheUrl?: string
  expirationDate?: number
  animated?: boolean
}

export interface AuthorDetails {
  username?: string
  fullname?: string
  icon?: string
  /** A social network, as "reddit". */
  source?: string
}

export interface EntryCategory {
  id: string
  label?: string
}

export interface EntryTag {
  id: string
  label?: string
  actionTimestamp?: number
  /** A user's id. */
  addedBy?: string
  /** Filled in by the reader. */
  addedByUser?: EntryUser
}

/** A note or a highlight. */
export interface Annotation {
  id: string
  entryId?: string
  streamId?: string
  created?: number
  /** Only notes have one. */
  comment?: string
  highlight?: Highlight
  emailMentions?: string[]
  slackMentions?: string[]
  /** A user's id. Authors without one only have a name and a picture. */
  author?: string
  authorName?: string
  authorPicture?: string
  /** Filled in by the reader. */
  authorUser?: EntryUser
}

/** A passage, counted over the article's text without its markup. */
export interface Highlight {
  text: string
  start: number
  end: number
  version?: number
}

/** Who saved or noted something. */
export interface EntryUser {
  userId?: string
  name?: string
  email?: string
  picture?: string
}

/** "Less like this": what the user did not want to see. */
export interface EntryFeedback {
  description?: string
  reason?: string
  addedBy?: string
}

/** What a rule looked for and found. */
export interface SearchTerms {
  parts?: LayerPart[]
  /** The rule asks for more than one thing at once. */
  isComplexFilter?: boolean
}

/** A priority that has flagged the article. */
export interface PriorityMatch {
  id?: string
  label?: string
  text?: string
  /** The priority's stream, and the label of the folder that it watches; filled in by the reader. */
  streamId?: string
  streamLabel?: string
  searchTerms?: PrioritySearchTerms
}

export interface PrioritySearchTerms extends SearchTerms {
  /** Boards from which the priority learns. */
  likeBoards?: { id: string; label?: string }[]
  /** How bad a vulnerability is: "LOW", "MEDIUM" or "HIGH". */
  severity?: string
}

/** A source that the user follows, by which the article has come. */
export interface SourceMatch {
  streamId?: string
  title?: string
  /** "WebAlert" for an AI feed, "PublicBoard" for a public board. */
  tandroFeedType?: string
  searchTerms?: SearchTerms
}

/** Something that the AI has found in the article: an entity, a topic or a business event. */
export interface EntryAnnotation {
  id: string
  label?: string
  type?: string
  /** The words of the article. */
  mentions?: { text: string; translatedText?: string }[]
  /** Topics from which it follows. */
  causes?: { id: string }[]
  /** Whether the article is about it. */
  salienceLevel?: Salience
}

export interface EntityMention extends EntryAnnotation {
  /** The words can only mean this one. */
  disambiguated?: boolean
  enterpriseFeatures?: string[]
  vulnerabilityInfo?: {
    cvssScore?: number
    /** A severity, for vulnerabilities without a score. */
    cvssCategoryEstimate?: string
    hasExploit?: boolean
  }
}

export interface TopicMention extends EntryAnnotation {
  score?: number
}

/** Traces that an attack leaves. */
export interface IndicatorsOfCompromise {
  mentions?: IndicatorMention[]
  mentionCounts?: IocCounts
  /** Formats in which they can be exported. */
  exports?: string[]
  huntingQueries?: { query: string; type?: string }[]
  yaraRules?: { count?: number }
  sigmaRules?: { count?: number }
  snortRules?: { count?: number }
  suricataRules?: { count?: number }
}

export interface IndicatorMention extends IocMention {
  id?: string
  /** As the article writes it. */
  text: string
}

/** How an attack was done, step by step. */
export interface Procedures {
  items: { procedures?: { text: string }[] }[]
}

export interface EntryReference {
  entryId?: string
  feedTitle?: string
  crawled?: number
}

/** The same article from another source. */
export interface DuplicateEntry {
  entryId: string
  unread?: boolean
  feedId?: string
}

export interface RelatedEntry {
  entryId: string
  feedId?: string
  feedTitle?: string
}

/** A story that many sources tell. */
export interface EntryMeme {
  id?: string
  label?: string
}

export interface MatchedFilter {
  searchQuery?: string
  label?: string
  text?: string
}

/** The AI asks whether it was right. */
export interface AnalysisFeedbackPromptInfo {
  type?: string
  topic?: { id: string; label?: string }
  predictedTarget?: { text?: string }
  /** From 0 to 1. */
  confidence?: number
  confidenceLevel?: string
}
