/*
 * Answers which articles a stream id holds for a reader. The id is taken apart and sent to one
 * branch: source, bucket, topic or story, folder, board, saved search or rule. Rules and saved
 * searches call back into `listStream` for the streams they name, then keep what matches their
 * layers. Sources, topics and stories read one index per world, built on first use. Lists on the
 * way may hold an article twice; `listStream` removes the repeats last. Items are shared with the
 * index, so they must be copied and not changed.
 */
import type { Layer, LayerPart } from '../../src/model/ai/layer'
import type { SourceItem } from '../../src/model/ai/source-item'
import type { PrioritySearchTerms } from '../../src/model/entry/entry-json'
import type { MuteFilterJson } from '../../src/model/library/mute-filter'
import { Durations } from '../../src/model/time/durations.ts'
import type { Entry } from './articles/entry-seeds.ts'
import {
  annotationsBy,
  boardsBehind,
  foldersBehind,
  ownerOf,
  prioritiesOf,
  type Reader,
  spacesOf,
} from './library.ts'
import { matchLayers, matchPart } from './matching.ts'
import { parseQuery } from './query.ts'
import { buckets } from './resources/bucket-seeds.ts'
import type { Folder } from './resources/folder-seeds.ts'
import type { Filter, MuteFilter, Priority } from './resources/rule-seeds.ts'
import { keywordOf } from './sources.ts'
import type { World } from './world.ts'

/** An article in a stream, and when it came there: on a board that is when somebody saved it. */
export interface Listed {
  entry: Entry
  since: number
  /** What it has of the rule that found it. */
  match?: PrioritySearchTerms
}

/** All that is in a stream, in no order. A comma joins the ids of folders that are read as one. */
export function listStream(reader: Reader, streamIds: string, showMuted = false): Listed[] {
  // A comma splits only where `user/` or `enterprise/` follows, so one inside a label stays:
  // `user/-/category/a,b` is a single id. The dash becomes the reader's account id first, because
  // the later lookups compare full ids.
  const ids = streamIds
    .replaceAll('user/-/', `user/${reader.account.id}/`)
    .split(/,(?=(?:user|enterprise)\/)/)
  return withoutRepeats(ids.flatMap((id) => listOne(reader, id, showMuted)))
}

function listOne(reader: Reader, id: string, showMuted: boolean): Listed[] {
  const { world } = reader
  const [owner, , kind] = id.split('/')
  if (owner === 'feed') {
    const everywhere = spacesOf(reader).map((space) => `${space}/category/global.all`)
    // A source opened by itself obeys filters on itself and on all folders of the reader or the
    // team, but not those on one single folder.
    return withoutMuted(world, listSource(world, id), showMuted ? [] : [id, ...everywhere])
  }
  // This must come before the check of the owner, which would take a bucket id with another
  // beginning for a topic or story.
  const bucket = buckets.find((bucket) => bucket.id === id)
  if (bucket) return bucket.sources.flatMap((source) => listSource(world, source.id))
  if (owner !== 'user' && owner !== 'enterprise') {
    return indexOf(world).all.filter(({ entry }) => isAbout(world, entry, id))
  }
  switch (kind) {
    case 'category':
      return foldersBehind(world, id).flatMap((folder) => listFolder(world, folder, showMuted))
    case 'tag':
      return listBoard(world, id)
    case 'filter':
      return listSavedSearch(reader, world.filters.get(id))
    case 'important':
      // An article that two rules find is here twice; `listStream` then keeps the match of the
      // later rule.
      return prioritiesOf(reader).flatMap((priority) => listPriority(reader, priority))
    default:
      return listPriority(reader, world.priorities.get(id))
  }
}

function listFolder(world: World, folder: Folder, showMuted: boolean): Listed[] {
  const listed = folder.feeds.flatMap((feed) => listSource(world, feed.id))
  return showMuted ? listed : withoutMutedIn(world, folder, listed)
}

/** Without what the filters on the folder, or on all folders of its owner, hide. */
export function withoutMutedIn<Item extends Pick<Listed, 'entry'>>(
  world: World,
  { id }: Folder,
  listed: Item[],
): Item[] {
  return withoutMuted(world, listed, [id, `${ownerOf(id)}/category/global.all`])
}

function listSource(world: World, feedId: string): Listed[] {
  const aiFeed = [...world.aiFeeds.values()].find((feed) => feed.feedId === feedId)
  const { all, bySource } = indexOf(world)
  if (!aiFeed) {
    // Articles that came from the source win. Only when there are none is the id tried as a
    // keyword, and then all articles of the world are searched.
    const keyword = keywordOf(feedId)
    return bySource.get(feedId) ?? (keyword ? findMatches(world, all, parseQuery(keyword)) : [])
  }
  // The keys are sources that have at least one article, so `looksAt` is asked once for a source
  // and not for each of its articles.
  const seen = [...bySource].filter(([id]) => aiFeed.source.items.some((item) => looksAt(world, item, id)))
  return findMatches(
    world,
    seen.flatMap(([, listed]) => listed),
    aiFeed.layers,
  )
}

function listBoard(world: World, id: string): Listed[] {
  const [, ownerId = '', , label] = id.split('/')
  // An id whose article is not in this world gives an empty list, so it drops out of the `flatMap`
  // around it.
  const place = (entryId: string, since: number): Listed[] => {
    const entry = world.entries.get(entryId)
    return entry ? [{ entry, since }] : []
  }
  if (label === 'global.read') {
    const history = world.accounts.get(ownerId)?.history ?? []
    return [...history].flatMap(([entryId, since]) => place(entryId, since))
  }
  if (label === 'global.annotated') {
    // Two annotations on one article give two items, and the time of the last one listed survives
    // in `listStream`.
    return annotationsBy(world, ownerOf(id)).flatMap(({ entryId, created }) => place(entryId, created))
  }
  const saved = boardsBehind(world, id).flatMap(({ entries }) => entries)
  return saved.flatMap(({ entryId, actionTimestamp }) => place(entryId, actionTimestamp))
}

/**
 * `showMuted` is not passed on to the inner streams, so a rule never finds an article that is
 * muted there.
 */
function listPriority(reader: Reader, priority: Priority | undefined): Listed[] {
  if (!priority?.active) return []
  return findMatches(
    reader.world,
    priority.streamIds.flatMap((id) => listStream(reader, id)),
    priority.layers,
  )
}

function listSavedSearch(reader: Reader, filter: Filter | undefined): Listed[] {
  if (!filter) return []
  // A search without streams covers all folders of its own owner, not of the reader:
  // `enterprise/t/filter/x` searches `enterprise/t/category/global.all`.
  const streamIds =
    filter.streamIds.length > 0 ? filter.streamIds : [`${ownerOf(filter.id)}/category/global.all`]
  return findMatches(
    reader.world,
    streamIds.flatMap((id) => listStream(reader, id)),
    parseQuery(filter.searchQuery),
  )
}

/** Where an AI feed looks. What other AI feeds have found is no source for it. */
export function looksAt(world: World, { type, id }: SourceItem, feedId = ''): boolean {
  if (id === feedId) return true
  if (type === 'stream')
    return foldersBehind(world, id).some(({ feeds }) => feeds.some((feed) => feed.id === feedId))
  // Every type other than `stream` is tried as a bucket.
  return buckets.some((bucket) => bucket.id === id && bucket.sources.some((source) => source.id === feedId))
}

/** Of a topic of the catalogue, a story that several sources tell, or something that the AI knows. */
function isAbout(world: World, entry: Entry, id: string): boolean {
  if (id === 'topic/global.popular') return true
  if (entry.clusters?.some((cluster) => cluster.id === id)) return true
  if (!id.startsWith('topic/')) return matchPart({ world, entry }, { id }).length > 0
  // `topic/design` fits when the article's source lists `design`, or when the article itself has
  // `nlp/f/topic/design`.
  const topic = id.slice('topic/'.length)
  const isOfSource = world.sources.get(entry.origin.streamId ?? '')?.topics.includes(topic)
  return isOfSource || matchPart({ world, entry }, { id: `nlp/f/topic/${topic}` }).length > 0
}

/**
 * With no layers everything passes, since `matchLayers` then answers an empty object, which counts
 * as true. Each hit is a copy: the new match replaces that of an inner rule without touching the
 * index's item.
 */
export function findMatches(world: World, listed: Listed[], layers: Layer[], isSearch = false): Listed[] {
  return listed.flatMap((item) => {
    const match = matchLayers({ world, entry: item.entry, isSearch }, layers)
    return match ? [{ ...item, match }] : []
  })
}

/**
 * A `Map` keeps the place of the first item with a key but the value of the last. From A saved at
 * 1, B, and A saved at 5 come A at 5, then B.
 */
export function withoutRepeats(listed: Listed[]): Listed[] {
  return [...new Map(listed.map((item) => [item.entry.id, item])).values()]
}

/** Without what the filters on any of these streams hide. */
function withoutMuted<Item extends Pick<Listed, 'entry'>>(
  world: World,
  listed: Item[],
  streamIds: string[],
): Item[] {
  // One filter can name several streams, joined by commas; a single one in common is enough.
  const filters = world.muteFilters.filter(
    (filter) => isInForce(filter) && filter.streamId.split(',').some((id) => streamIds.includes(id)),
  )
  return filters.length === 0
    ? listed
    : listed.filter(({ entry }) => findMuted(world, entry, filters).length === 0)
}

/** What of an article the filters hide. */
export function findMuted(world: World, entry: Entry, filters: MuteFilterJson[]): LayerPart[] {
  return filters.flatMap(({ term, salience }) => matchPart({ world, entry }, term, salience))
}

/**
 * Without a duration a filter holds for as long as it is active. Otherwise it ends once `created`
 * plus the duration in milliseconds is reached.
 */
function isInForce({ active, duration, created }: MuteFilter): boolean {
  return active && (!duration || created + Durations[duration] > Date.now())
}

/** The articles of each story that several sources tell. The newest come first, and so do their stories. */
export function listStories(world: World): ReadonlyMap<string, Entry[]> {
  return indexOf(world).byStory
}

interface Index {
  all: Listed[]
  bySource: Map<string, Listed[]>
  byStory: Map<string, Entry[]>
}

/** No article ever leaves a world, so an index is still valid when their number is the same. */
const indexes = new WeakMap<World, Index>()

/**
 * Origin, clusters and crawl time are read only while building. A changed number of entries brings
 * a full rebuild; a change inside an existing entry does not. All lists follow the order of
 * `world.entries`, which the order of stories rests on.
 */
function indexOf(world: World): Index {
  const known = indexes.get(world)
  if (known?.all.length === world.entries.size) return known
  const all = [...world.entries.values()].map((entry) => ({ entry, since: entry.crawled }))
  const bySource = new Map<string, Listed[]>()
  const byStory = new Map<string, Entry[]>()
  for (const item of all) {
    addTo(bySource, item.entry.origin.streamId, item)
    for (const { id } of item.entry.clusters ?? []) addTo(byStory, id, item.entry)
  }
  const index = { all, bySource, byStory }
  indexes.set(world, index)
  return index
}

/**
 * An undefined key takes the default, so articles without a source id share one list.
 */
function addTo<Item>(lists: Map<string, Item[]>, key = '', item: Item) {
  const list = lists.get(key)
  if (list) list.push(item)
  else lists.set(key, [item])
}
