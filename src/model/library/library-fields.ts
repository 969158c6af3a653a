/*
 * Describes how each record of the library is read from untyped data. Each reader is a table from
 * field names to the readers of their values, which `readRecordOf` turns into one function, and
 * tables nest: a collection reads its feeds with `readFeed`. Fields wrapped in `needed` are those
 * that identify the record. A new field has to be added both to its type and to the table here.
 */
import { readTeamMember } from '../account/team'
import { readLayer } from '../ai/layer'
import {
  needed,
  readDescription,
  readFlag,
  readLabel,
  readLabelled,
  readListOf,
  readNumber,
  readPicture,
  readRecordOf,
  readText,
  readTexts,
  readWord,
} from '../field-readers'
import { isRecord } from '../is-record'
import type { CollectionJson } from './collection'
import type { FeedJson } from './feed'
import type { FilterJson } from './filter'
import { type MuteFilterJson, readMuteTerm } from './mute-filter'
import type { PriorityJson } from './priority'
import type { TagJson } from './tag'

/** For settings that this app only keeps, so that they are saved again with their record. */
const readSettings = <Settings extends object>(value: unknown) =>
  isRecord(value) ? (value as Settings) : undefined

/**
 * Neither id is marked as needed, in line with `FeedJson`, where a source may carry `id`, `feedId`
 * or both. Code that takes a feed from here has to allow for a missing id.
 */
export const readFeed = readRecordOf<FeedJson>({
  id: readText,
  feedId: readText,
  title: readLabel,
  description: readDescription,
  // The host is shown as a name.
  website: readLabel,
  language: readText,
  state: readWord,
  subscribers: readNumber,
  velocity: readNumber,
  topics: readTexts,
  categories: readListOf(readLabelled),
  private: readFlag,
  relevanceScore: readNumber,
  iconUrl: readPicture,
  visualUrl: readPicture,
  coverUrl: readPicture,
  created: readNumber,
  updated: readNumber,
  isTandroFeed: readFlag,
  tandroFeedType: readWord,
  ownerPicture: readPicture,
  alertId: readText,
  isEmailFeed: readFlag,
  canonicalFeedId: readText,
  numLongReadEntriesPastMonth: readNumber,
  numLongReadEntriesPastWeek: readNumber,
  numReadEntriesPastMonth: readNumber,
  numReadEntriesPastWeek: readNumber,
  numTaggedEntriesPastMonth: readNumber,
  numTaggedEntriesPastWeek: readNumber,
  totalReadingTimePastMonth: readNumber,
  totalReadingTimePastWeek: readNumber,
})

/**
 * `readFeed` is passed as a value while the module loads, so it has to be declared above this
 * table.
 */
export const readCollection = readRecordOf<CollectionJson>({
  id: needed(readText),
  label: readLabel,
  description: readText,
  created: readNumber,
  feeds: readListOf(readFeed),
  cover: readText,
  users: readListOf(readTeamMember),
  emailSettings: readSettings,
  collectionArchived: readFlag,
})

/**
 * `readSettings` checks only that the three settings are records and then casts them, so their
 * types promise more about the contents than has been verified.
 */
export const readTag = readRecordOf<TagJson>({
  id: needed(readText),
  label: readLabel,
  description: readText,
  created: readNumber,
  cover: readText,
  isPublic: readFlag,
  showHighlights: readFlag,
  showNotes: readFlag,
  lastEntryAdded: readNumber,
  users: readListOf(readTeamMember),
  emailSettings: readSettings,
  bufferSettings: readSettings,
  microsoftTeamsSettings: readSettings,
  tagArchived: readFlag,
})

/**
 * The label and the number of entries may be missing here, although `Filter` requires both; they
 * have to be filled in before a record is used as one.
 */
export const readFilter = readRecordOf<FilterJson>({
  id: needed(readText),
  label: readLabel,
  searchQuery: readText,
  streamIds: readTexts,
  active: readFlag,
  created: readNumber,
  createdBy: readText,
  numEntries: readNumber,
})

/**
 * Without an id of its own, a mute filter is identified by its stream and term, from which
 * `formatMuteFilterId` makes one. That is why both are needed.
 */
export const readMuteFilter = readRecordOf<MuteFilterJson>({
  streamId: needed(readText),
  term: needed(readMuteTerm),
  salience: readWord,
  active: readFlag,
  duration: readWord,
  created: readNumber,
  createdBy: readText,
  numEntries: readNumber,
})

/**
 * Only the id is marked as needed, so a priority may arrive without layers or training figures.
 */
export const readPriority = readRecordOf<PriorityJson>({
  id: needed(readText),
  label: readLabel,
  streamIds: readTexts,
  layers: readListOf(readLayer),
  active: readFlag,
  created: readNumber,
  createdBy: readText,
  trainingStatus: readWord,
  trainingScore: readNumber,
  numEntriesMatching: readNumber,
})
