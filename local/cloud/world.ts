import type { WebAlert } from '../../src/model/ai/web-alert'
import type { Account } from './accounts.ts'
import { type Entry, seedEntries } from './articles/entry-seeds.ts'
import type { Fields } from './body.ts'
import type { Fault } from './faults.ts'
import { seedAccounts } from './resources/account-seeds.ts'
import { seedAiFeeds } from './resources/ai-feed-seeds.ts'
import { type Annotation, seedAnnotations } from './resources/annotation-seeds.ts'
import { type Board, seedBoards } from './resources/board-seeds.ts'
import { type Folder, seedFolders } from './resources/folder-seeds.ts'
import { seedSources } from './resources/other-source-seeds.ts'
import {
  type Filter,
  type MuteFilter,
  type Priority,
  seedFilters,
  seedMuteFilters,
  seedPriorities,
} from './resources/rule-seeds.ts'
import type { Source } from './resources/source-seeds.ts'
import { seedTeams } from './resources/team-seeds.ts'
import { seedTopicDatasets, type TopicDataset } from './resources/topic-dataset-seeds.ts'
import type { SignInCode } from './sign-in-codes.ts'
import type { Team } from './teams.ts'

/** All the data of one universe. */
export interface World {
  id: string
  accounts: Map<string, Account>
  teams: Map<string, Team>
  sources: Map<string, Source>
  aiFeeds: Map<string, WebAlert>
  /** What the app has worked out for an AI feed, by its id. */
  useCases: Map<string, Fields>
  /** Newest first. */
  entries: Map<string, Entry>
  folders: Map<string, Folder>
  boards: Map<string, Board>
  annotations: Map<string, Annotation>
  priorities: Map<string, Priority>
  muteFilters: MuteFilter[]
  filters: Map<string, Filter>
  topicDatasets: Map<string, TopicDataset>

  signInCodes: Map<string, SignInCode>
  /** Who asked to connect which outside service, by state key. */
  connectionRequests: Map<string, ConnectionRequest>
  /** Their tokens are dead. */
  endedSessions: Set<string>
  erasedAccounts: Set<string>
  faults: Fault[]
  /** How many bytes have come of each file that was announced. */
  uploads: Map<string, number | undefined>
}

export interface ConnectionRequest {
  account: string
  redirectUri: string
  provider?: string
}

/** Always the same world, with dates relative to `now`. */
export function createWorld(id: string, now: number): World {
  const entries = seedEntries(now)
  return {
    id,
    accounts: seedAccounts(now, entries),
    teams: seedTeams(now),
    sources: seedSources(),
    aiFeeds: seedAiFeeds(),
    useCases: new Map(),
    entries,
    folders: seedFolders(now),
    boards: seedBoards(now, entries),
    annotations: seedAnnotations(now, entries),
    priorities: seedPriorities(now),
    muteFilters: seedMuteFilters(now),
    filters: seedFilters(now),
    topicDatasets: seedTopicDatasets(entries),
    signInCodes: new Map(),
    connectionRequests: new Map(),
    endedSessions: new Set(),
    erasedAccounts: new Set(),
    faults: [],
    uploads: new Map(),
  }
}
