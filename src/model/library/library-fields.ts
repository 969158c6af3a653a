import type { TeamMember } from '../account/team'
import type { Layer } from '../ai/layer'
import { readPart } from '../entry/entry-fields'
import {
  needed,
  type Reader,
  readFlag,
  readLabel,
  readListOf,
  readNumber,
  readRecordOf,
  readText,
} from '../field-readers'
import { isRecord } from '../is-record'
import type { CollectionJson } from './collection'
import type { FeedJson } from './feed'
import type { FilterJson } from './filter'
import type { MuteFilterJson, MuteTerm } from './mute-filter'
import type { PriorityJson } from './priority'
import type { TagJson } from './tag'

// Some of these fields are filled by publishers and colleagues, also with other apps, so their types have to be
// checked.

/** For texts with a fixed set of values. The value isn't checked, because newer apps may know more of them. */
const readWord = readText as Reader<never>
const readTexts = readListOf(readText)
const readLabelled = readRecordOf<{ id: string; label?: string }>({ id: needed(readText), label: readLabel })

/** For records whose fields are checked elsewhere, or are only written by this app. */
const readAnyRecord = ((value) => (isRecord(value) ? value : undefined)) as Reader<never>

export const readMember = readRecordOf<TeamMember>({
  userId: needed(readText),
  name: readLabel,
  email: readText,
  picture: readText,
})

export const readFeed = inPlace(
  readRecordOf<FeedJson>({
    id: readText,
    feedId: readText,
    title: readLabel,
    description: readText,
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
    iconUrl: readText,
    visualUrl: readText,
    coverUrl: readText,
    created: readNumber,
    updated: readNumber,
    isTandroFeed: readFlag,
    tandroFeedType: readWord,
    ownerPicture: readText,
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
  }),
)

export const readCollection = inPlace(
  readRecordOf<CollectionJson>({
    id: needed(readText),
    label: readLabel,
    description: readText,
    created: readNumber,
    feeds: readListOf(readAnyRecord),
    cover: readText,
    users: readListOf(readMember),
    emailSettings: readAnyRecord,
    collectionArchived: readFlag,
  }),
)

export const readTag = inPlace(
  readRecordOf<TagJson>({
    id: needed(readText),
    label: readLabel,
    description: readText,
    created: readNumber,
    cover: readText,
    isPublic: readFlag,
    showHighlights: readFlag,
    showNotes: readFlag,
    lastEntryAdded: readNumber,
    users: readListOf(readMember),
    emailSettings: readAnyRecord,
    bufferSettings: readAnyRecord,
    microsoftTeamsSettings: readAnyRecord,
    tagArchived: readFlag,
  }),
)

export const readFilter = inPlace(
  readRecordOf<FilterJson>({
    id: needed(readText),
    label: readLabel,
    searchQuery: readText,
    streamIds: readTexts,
    active: readFlag,
    created: readNumber,
    createdBy: readText,
    numEntries: readNumber,
  }),
)

export const readMuteFilter = inPlace(
  readRecordOf<MuteFilterJson>({
    streamId: needed(readText),
    term: needed(readRecordOf<MuteTerm>({ id: readText, text: readText, label: readLabel, type: readText })),
    salience: readWord,
    active: readFlag,
    duration: readWord,
    created: readNumber,
    createdBy: readText,
    numEntries: readNumber,
  }),
)

const readLayer = readRecordOf<Layer>({
  type: needed(readWord),
  parts: readListOf((value) => readPart(value) ?? readWord(value)),
  salience: readWord,
  negate: readFlag,
  severities: readListOf(readWord),
  prompt: readText,
  languages: readTexts,
  boards: readListOf(readLabelled),
})

export const readPriority = inPlace(
  readRecordOf<PriorityJson>({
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
  }),
)

/** Changes the given record instead of copying it, because the services keep it and change it later. */
function inPlace<Value extends object>(read: Reader<Value>): Reader<Value> {
  return (value) => {
    const sound = read(value)
    if (!sound || sound === value || !isRecord(value)) return sound
    for (const name of Object.keys(value)) if (!(name in sound)) delete value[name]
    return Object.assign(value, sound)
  }
}
