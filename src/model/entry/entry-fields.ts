/*
 * Turns the untyped data of an article into an `EntryJson` by combining small readers into larger
 * ones, from single values through links, notes and findings up to the whole entry. Tables of
 * fields that several records share are spread into each of their readers, so a change there
 * reaches all of those records. The readers are built while the module loads, so a constant must
 * stand above the ones that use it, or loading fails with a ReferenceError.
 */
import { toWebAddress } from '../address/web-address'
import { readParts, type Salience } from '../ai/layer'
import {
  needed,
  type Reader,
  readFlag,
  readKey,
  readLabel,
  readLabelled,
  readListOf,
  readNumber,
  readOneOf,
  readPicture,
  readRecordOf,
  readTableOf,
  readText,
  readTexts,
} from '../field-readers'
import { isRecord } from '../is-record'
import type {
  AnalysisFeedbackPromptInfo,
  Annotation,
  AuthorDetails,
  DuplicateEntry,
  Enclosure,
  EntityMention,
  EntryAnnotation,
  EntryFeedback,
  EntryJson,
  EntryLink,
  EntryMeme,
  EntryOrigin,
  EntryReference,
  EntryTag,
  EntryText,
  EntryUser,
  Highlight,
  IndicatorMention,
  IndicatorsOfCompromise,
  LinkedArticle,
  MatchedFilter,
  PriorityMatch,
  PrioritySearchTerms,
  Procedures,
  RelatedEntry,
  SearchTerms,
  SourceMatch,
  TopicMention,
  Visual,
} from './entry-json'

/**
 * `toWebAddress` gets the result of `readText`, not the raw value. Links, enclosures, the origin's
 * page and decorations share this reader, while most pictures go through `readPicture`.
 */
const readAddress: Reader<string> = (value) => toWebAddress(readText(value))

const readLink = readRecordOf<EntryLink>({ href: needed(readAddress), type: readText })
/**
 * `EntryContent` compares the direction with "rtl" exactly, so only the two known values are
 * accepted here.
 */
const readHtml = readRecordOf<EntryText>({ content: readText, direction: readOneOf('ltr', 'rtl') })
/**
 * The address is what identifies an enclosure: `collectVisuals` compares it with the pictures in
 * the content. Sizes may be missing, and `isCandidate` rejects a picture as too small only for a
 * side that is known.
 */
const readEnclosure = readRecordOf<Enclosure>({
  href: needed(readAddress),
  type: readText,
  length: readNumber,
  width: readNumber,
  height: readNumber,
  featured: readFlag,
})
const readVisual = readRecordOf<Visual>({
  url: readPicture,
  width: readNumber,
  height: readNumber,
  edgeCacheUrl: readPicture,
  expirationDate: readNumber,
  animated: readFlag,
})
const readTranslation = readRecordOf<NonNullable<EntryJson['translation']>>({
  title: readText,
  content: readText,
})

const readUser = readRecordOf<EntryUser>({
  userId: readText,
  name: readText,
  email: readText,
  picture: readText,
})
const readTag = readRecordOf<EntryTag>({
  id: needed(readText),
  label: readLabel,
  actionTimestamp: readNumber,
  addedBy: readText,
  addedByUser: readUser,
})
/**
 * A passage needs its text and both of its offsets; the version may be missing.
 */
const readHighlight = readRecordOf<Highlight>({
  text: needed(readText),
  start: needed(readNumber),
  end: needed(readNumber),
  version: readNumber,
})
/**
 * Exported so that a note can also be read by itself, outside an article. Only the id is needed,
 * since a highlight may come without a comment and a note without a highlight. The author's name
 * and picture are read beside the id because some authors have no user id.
 */
export const readNote = readRecordOf<Annotation>({
  id: needed(readKey),
  entryId: readText,
  streamId: readText,
  created: readNumber,
  comment: readText,
  highlight: readHighlight,
  emailMentions: readTexts,
  slackMentions: readTexts,
  author: readText,
  authorName: readText,
  authorPicture: readText,
  authorUser: readUser,
})

const readSearchTerms = readRecordOf<SearchTerms>({ parts: readParts, isComplexFilter: readFlag })
/**
 * The search terms of a priority have two fields more than `readSearchTerms`, and the two common
 * ones are repeated here. A field added to one of these readers doesn't reach the other.
 */
const readPriority = readRecordOf<PriorityMatch>({
  id: readText,
  label: readLabel,
  text: readText,
  streamId: readText,
  streamLabel: readText,
  searchTerms: readRecordOf<PrioritySearchTerms>({
    parts: readParts,
    isComplexFilter: readFlag,
    likeBoards: readListOf(readLabelled),
    severity: readText,
  }),
})
const readSource = readRecordOf<SourceMatch>({
  streamId: readText,
  title: readText,
  tandroFeedType: readText,
  searchTerms: readSearchTerms,
})

/**
 * A plain table and not yet a reader, so that entities and topics can spread it and add fields of
 * their own. The ids of the causes matter most: `getAnnotationMentions` uses them to find the
 * topics.
 */
const annotationFields = {
  id: needed(readText),
  label: readLabel,
  type: readText,
  mentions: readListOf(readRecordOf({ text: needed(readText), translatedText: readText })),
  causes: readListOf(readLabelled),
  salienceLevel: readOneOf<Salience>('about', 'mention'),
}
const readBusinessEvent = readRecordOf<EntryAnnotation>(annotationFields)
/**
 * Score and estimate are both optional. `showCVSS` accepts either one, and there a score of 0
 * still counts as a score.
 */
const readEntity = readRecordOf<EntityMention>({
  ...annotationFields,
  disambiguated: readFlag,
  enterpriseFeatures: readTexts,
  vulnerabilityInfo: readRecordOf({
    cvssScore: readNumber,
    cvssCategoryEstimate: readText,
    hasExploit: readFlag,
  }),
})
const readTopic = readRecordOf<TopicMention>({ ...annotationFields, score: readNumber })

const readRules = readRecordOf({ count: readNumber })
/**
 * The id of a mention is optional, unlike its text, type and canonical form, so
 * `getIocMentionById` can't find every mention that is read here.
 */
const readIndicators = readRecordOf<IndicatorsOfCompromise>({
  mentions: readListOf(
    readRecordOf<IndicatorMention>({
      id: readText,
      text: needed(readText),
      type: needed(readText),
      canonical: needed(readText),
    }),
  ),
  mentionCounts: readTableOf(readNumber),
  exports: readTexts,
  huntingQueries: readListOf(readRecordOf({ query: needed(readText), type: readText })),
  yaraRules: readRules,
  sigmaRules: readRules,
  snortRules: readRules,
  suricataRules: readRules,
})

const readQuotes = readListOf(readRecordOf({ text: needed(readText) }))
/**
 * `isItemsResponse` recognizes this form by the presence of `items`, which is why that field is
 * needed while the quotes within an item are not.
 */
const readProcedures = readRecordOf<Procedures>({
  items: needed(readListOf(readRecordOf({ procedures: readQuotes }))),
})

/** The fields that an entry has in common with an article that it links to. */
const articleFields = {
  title: readText,
  author: readText,
  originContentType: readText,
  content: readHtml,
  fullContent: readText,
  visual: readVisual,
  translation: readTranslation,
  entities: readListOf(readEntity),
  commonTopics: readListOf(readTopic),
  clusters: readListOf(readRecordOf({ id: readText })),
  featuredMeme: readRecordOf<EntryMeme>({ id: readText, label: readLabel }),
  indicatorsOfCompromise: readIndicators,
  // Only the outer shape is checked. The values inside stay unknown, and whoever uses them has to
  // check them.
  attackNavigator: (value: unknown) => (isRecord(value) ? value : undefined),
  // The list has to be tested first, because `readProcedures` expects a record with `items`. A
  // list such as `[a, b]` passes through with its elements unchecked, and `getProcedures` later
  // returns undefined for it; `{ items: [] }` goes through the reader.
  procedures: (value: unknown) => (Array.isArray(value) ? value : readProcedures(value)),
}
/**
 * A linked article needs no id, and of its origin only the title is read. It has no `linked` field
 * of its own, so the nesting ends after one level.
 */
const readLinkedArticle = readRecordOf<LinkedArticle>({
  ...articleFields,
  origin: readRecordOf({ title: readText }),
})
/**
 * Serves both the newer and the older name of the mute filters. `listFilters` prefers `filters`
 * even when that list is empty.
 */
const readFilters = readListOf(
  readRecordOf<MatchedFilter>({ searchQuery: readText, label: readLabel, text: readText }),
)

/** Reads an article, which must have an id. Other fields are left out if they have a wrong type. */
export const readEntryFields = readRecordOf<EntryJson>({
  ...articleFields,
  id: needed(readText),
  language: readText,
  unread: readFlag,

  crawled: readNumber,
  published: readNumber,
  updated: readNumber,
  actionTimestamp: readNumber,

  origin: readRecordOf<EntryOrigin>({ streamId: readText, title: readText, htmlUrl: readAddress }),
  canonicalFeed: readListOf(readRecordOf({ streamId: readText })),
  originId: readText,
  alternate: readListOf(readLink),
  canonical: readListOf(readLink),
  canonicalUrl: readAddress,

  summary: readHtml,
  expandedInline: readFlag,
  rarozare: readRecordOf({ partial: readFlag }),
  cleaned: readFlag,
  linked: readListOf(readLinkedArticle),

  enclosure: readListOf(readEnclosure),
  thumbnail: readListOf(readRecordOf({ url: readPicture, width: readNumber, height: readNumber })),
  authorDetails: readRecordOf<AuthorDetails>({
    username: readText,
    fullname: readText,
    icon: readPicture,
    source: readText,
  }),

  categories: readListOf(readLabelled),
  tags: readListOf(readTag),
  decorations: readTableOf(readAddress),
  annotations: readListOf(readNote),
  feedback: readRecordOf<EntryFeedback>({ description: readText, reason: readText, addedBy: readText }),

  priorities: readListOf(readPriority),
  sources: readListOf(readSource),
  searchTerms: readSearchTerms,
  previewSearchTerms: readSearchTerms,
  businessEvents: readListOf(readBusinessEvent),
  cyberAttacks: readListOf(readRecordOf({ id: needed(readText) })),
  references: readRecordOf({
    items: readListOf(
      readRecordOf<EntryReference>({ entryId: readText, feedTitle: readText, crawled: readNumber }),
    ),
  }),

  duplicates: readListOf(
    readRecordOf<DuplicateEntry>({ entryId: needed(readText), unread: readFlag, feedId: readText }),
  ),
  related: readListOf(
    readRecordOf<RelatedEntry>({ entryId: needed(readText), feedId: readText, feedTitle: readText }),
  ),
  numRelatedEntries: readNumber,
  ixoSummary: readRecordOf({ sentences: readQuotes }),
  filters: readFilters,
  mutedTerms: readFilters,
  createdBy: readRecordOf({ fileId: readText, application: readText }),
  analysisFeedbackPrompt: readRecordOf<AnalysisFeedbackPromptInfo>({
    type: readText,
    topic: readLabelled,
    predictedTarget: readRecordOf({ text: readText }),
    confidence: readNumber,
    confidenceLevel: readText,
  }),
})
