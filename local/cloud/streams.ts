import type { Layer } from '../../src/model/ai/layer'
import type { SourceItem } from '../../src/model/ai/source-item'
import type { WebAlert } from '../../src/model/ai/web-alert'
import type { PrioritySearchTerms } from '../../src/model/entry/entry-json'
import type { MuteFilterJson } from '../../src/model/library/mute-filter'
import type { Entry } from './articles/entry-seeds.ts'
import { boardsOf, foldersBehind, foldersOf, isFollowedBy, prioritiesOf, type Reader } from './library.ts'
import {
  findMatches,
  findMuted,
  type Listed,
  listStream,
  looksAt,
  withoutMutedIn,
  withoutRepeats,
} from './listings.ts'
import { matchLayers } from './matching.ts'
import type { Board } from './resources/board-seeds.ts'
import type { Folder } from './resources/folder-seeds.ts'
import type { Priority } from './resources/rule-seeds.ts'

export type { Reader } from './library.ts'
export type { Listed } from './listings.ts'

export interface Selection {
  unreadOnly?: boolean
  /** With what mute filters hide. */
  showMuted?: boolean
  /** Only what a priority lifts out. */
  importantOnly?: boolean
  newerThan?: number
  olderThan?: number
  /** Newest first when absent. */
  ranked?: keyof typeof orders
}

/** Where a rule looks, and what it lets through. */
export interface Search {
  layers: Layer[]
  source: { items: Pick<SourceItem, 'id'>[] }
}

/** What identifies a place in a list, also when its article is no longer listed. */
export interface Place {
  entry: { id: string; engagement?: number }
  since: number
}

const newestFirst = (one: Place, other: Place) =>
  other.since - one.since || (one.entry.id < other.entry.id ? -1 : Number(one.entry.id > other.entry.id))

const mostReadFirst = (one: Place, other: Place) =>
  (other.entry.engagement ?? 0) - (one.entry.engagement ?? 0) || newestFirst(one, other)

export const orders = {
  newest: newestFirst,
  oldest: (one: Place, other: Place) => newestFirst(other, one),
  best: mostReadFirst,
  engagement: mostReadFirst,
  topStories: mostReadFirst,
}

/**
 * The articles of a stream: a source, a folder, a board, a priority, a saved search, a topic, a story or an entity.
 * A comma joins the ids of folders that are read as one.
 */
export function readStream(reader: Reader, streamId: string, selection: Selection = {}): Listed[] {
  const { unreadOnly, importantOnly, newerThan = 0, olderThan = Number.POSITIVE_INFINITY } = selection
  const important = importantOnly ? listImportant(reader, streamId) : undefined
  return listStream(reader, streamId, selection.showMuted)
    .filter(
      ({ entry, since }) =>
        since > newerThan &&
        since < olderThan &&
        (!unreadOnly || isUnread(reader, entry.id)) &&
        (!important || important.has(entry.id)),
    )
    .sort(orders[selection.ranked ?? 'newest'])
}

/** What a rule finds, or with `isSearch` what somebody has typed. */
export function searchStreams(
  reader: Reader,
  { layers, source }: Search,
  selection: Selection & { isSearch?: boolean } = {},
): Listed[] {
  const seen = withoutRepeats(source.items.flatMap(({ id }) => readStream(reader, id, selection)))
  return findMatches(reader.world, seen, layers, selection.isSearch).sort(
    orders[selection.ranked ?? 'newest'],
  )
}

/** What a mute filter takes out of its stream. */
export function listMuted(reader: Reader, filter: MuteFilterJson): Listed[] {
  return listStream(reader, filter.streamId, true)
    .filter(({ entry }) => findMuted(reader.world, entry, [filter]).length > 0)
    .sort(orders.newest)
}

export function isUnread({ account }: Reader, entryId: string): boolean {
  return !account.reads.has(entryId)
}

/** How many unread articles each stream has that the reader follows, also when there are none. */
export function countUnread(reader: Reader): { id: string; count: number }[] {
  const { id: userId } = reader.account
  const isFollowed = (shelf: Folder | Board) => shelf.id.startsWith('user/') || isFollowedBy(shelf, userId)
  const folders = foldersOf(reader).filter(isFollowed)
  const boards = boardsOf(reader).filter(isFollowed)
  const ids = new Set([
    `user/${userId}/category/global.all`,
    `user/${userId}/category/global.enterprise`,
    `user/${userId}/category/global.uncategorized`,
    `user/${userId}/tag/global.all`,
    `user/${userId}/tag/global.enterprise`,
    ...[...folders, ...boards, ...prioritiesOf(reader)].map(({ id }) => id),
    ...folders.flatMap(({ feeds }) => feeds.map(({ id }) => id)),
  ])
  return [...ids].map((id) => ({ id, count: readStream(reader, id, { unreadOnly: true }).length }))
}

/** The folders by which an article comes, the reader's own and the team's. One that mutes it is none of them. */
export function foldersHolding(reader: Reader, entry: Entry): Folder[] {
  const found = findAiFeeds(reader, entry).map(({ aiFeed }) => aiFeed.feedId)
  const sources = new Set<string | undefined>([entry.origin.streamId, ...found])
  return foldersOf(reader).filter(
    (folder) =>
      folder.feeds.some(({ id }) => sources.has(id)) &&
      withoutMutedIn(reader.world, folder, [{ entry }]).length > 0,
  )
}

/** Which of the AI feeds that the reader follows have found an article, and by what. */
export function findAiFeeds(
  reader: Reader,
  entry: Entry,
): { aiFeed: WebAlert; match: PrioritySearchTerms }[] {
  const { world } = reader
  const followed = new Set(foldersOf(reader).flatMap(({ feeds }) => feeds.map(({ id }) => id)))
  return [...world.aiFeeds.values()].flatMap((aiFeed) => {
    const isSeen =
      followed.has(aiFeed.feedId) &&
      aiFeed.source.items.some((item) => looksAt(world, item, entry.origin.streamId))
    const match = isSeen ? matchLayers({ world, entry }, aiFeed.layers) : undefined
    return match ? [{ aiFeed, match }] : []
  })
}

/** Which priorities lift an article out, and by what. */
export function findPriorities(
  reader: Reader,
  entry: Entry,
): { priority: Priority; match: PrioritySearchTerms }[] {
  const { world } = reader
  const holders = new Set(foldersHolding(reader, entry))
  return prioritiesOf(reader).flatMap((priority) => {
    const watched = priority.streamIds.flatMap((id) => foldersBehind(world, id))
    const isSeen = priority.active && watched.some((folder) => holders.has(folder))
    const match = isSeen ? matchLayers({ world, entry }, priority.layers) : undefined
    return match ? [{ priority, match }] : []
  })
}

/** What the priorities of a folder lift out; of any other stream, those of all folders. */
function listImportant(reader: Reader, streamId: string): Set<string> {
  const folders = new Set(streamId.split(',').flatMap((id) => foldersBehind(reader.world, id)))
  const priorities = prioritiesOf(reader).filter(
    ({ streamIds }) =>
      folders.size === 0 ||
      streamIds.some((id) => foldersBehind(reader.world, id).some((folder) => folders.has(folder))),
  )
  return new Set(priorities.flatMap(({ id }) => listStream(reader, id).map(({ entry }) => entry.id)))
}
