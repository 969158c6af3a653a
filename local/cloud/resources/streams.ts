/*
 * Answers requests for lists of articles. Most routes read the query or body, have a list made by
 * `readStream`, `searchStreams` or `listMuted`, and give it to `answerPage` along with a function
 * that describes an article. Searches and previews need a `Reader` from `readerOf` and check with
 * `requireOwn` each stream that the caller names; streams and mixes use `visitorOf`. The mixes put
 * their page together themselves and return no continuation.
 */
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { Layer } from '../../../src/model/ai/layer'
import type { SourceItem } from '../../../src/model/ai/source-item'
import type { MuteFilterJson } from '../../../src/model/library/mute-filter'
import type { PriorityJson } from '../../../src/model/library/priority'
import { Durations } from '../../../src/model/time/durations.ts'
import { readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { describeEntry } from '../entry-answers.ts'
import { parseQuery } from '../query.ts'
import { answerPage, readerOf, requireOwn, selectionIn, streamIdIn, visitorOf } from '../stream-answers.ts'
import { type Listed, listMuted, type Reader, readStream, searchStreams } from '../streams.ts'
import { isSameFilter } from './rule-seeds.ts'

const { day } = Durations

/** Articles by the page: of streams, of searches, of the cloud's own choice, and of rules that are being written. */
export const streams = new Hono<CloudEnv>()
  .get('/v3/streams/contents', (context) => {
    const id = streamIdIn(context)
    return context.json(answerPage(context, id, readStream(visitorOf(context), id, selectionIn(context))))
  })
  .get('/v3/streams/ids', (context) => {
    // Reads exactly as the contents do, so both give the same articles for the same query. The id
    // is empty because only the ids and the continuation are passed on.
    const listed = readStream(visitorOf(context), streamIdIn(context), selectionIn(context))
    const { items, continuation } = answerPage(context, '', listed, (_reader, { entry }) => entry)
    return context.json({ ids: items.map(({ id }) => id), continuation })
  })

  .get('/v3/search/contents', (context) => {
    const id = streamIdIn(context)
    // The stream is the sole source of the search, and so is checked for ownership like those in a
    // posted body.
    return answerSearch(context, id, parseQuery(context.req.query('q') ?? ''), [{ type: 'stream', id }])
  })
  .post('/v3/search/contents', async (context) => {
    const { layers, source } = (await readRecord(context)) as {
      layers?: Layer[]
      source?: { items?: SourceItem[] }
    }
    // The body is cast, not checked; missing parts count as empty lists.
    return answerSearch(context, 'search', layers ?? [], source?.items ?? [])
  })

  /** What many have read lately. Older articles only fill up a page that asks for them. */
  .get('/v3/mixes/contents', (context) => {
    const id = streamIdIn(context)
    const { unreadOnly, newerThan = Date.now() - 7 * day } = selectionIn(context)
    // The limit in time is not handed on here, since older articles are still needed for filling
    // up.
    const listed = readStream(visitorOf(context), id, { unreadOnly, ranked: 'best' })
    const locale = context.req.query('locale')
    const readable = locale ? listed.filter(({ entry }) => entry.language === locale) : listed
    // Two passes over one list, each keeping its ranking. An article exactly as old as the limit
    // counts as older.
    const [recent, older] = [true, false].map((isRecent) =>
      readable.filter(({ since }) => since > newerThan === isRecent),
    )
    // A locale switches the filling on by itself, without `backfill`.
    const isBackfilled = context.req.query('backfill') === 'true' || locale !== undefined
    // Recent articles come first, however well an older one ranks. With 12 recent and 30 older
    // ones, a page of 20 shows all 12 and then 8 older.
    const mix = [...(recent ?? []), ...(isBackfilled ? (older ?? []) : [])]
    // A count that is missing, zero or no number becomes 20.
    const count = Number(context.req.query('count')) || 20
    const reader = visitorOf(context)
    return context.json({ id, items: mix.slice(0, count).map((item) => describeEntry(reader, item)) })
  })

  /**
   * What a filter would hide, also in folders of the team. With `filteredOnly` it is one that exists, and has hidden
   * these.
   */
  .post('/v3/mutefilters/preview', async (context) => {
    const filter = (await readRecord(context)) as unknown as MuteFilterJson & { filteredOnly?: boolean }
    if (!filter.streamId || !filter.term) {
      throw new HTTPException(400, { message: 'streamId and term are required' })
    }
    const reader = readerOf(context)
    requireOwn(reader, filter.streamId)
    // With `filteredOnly`, a filter that is not among the existing ones has hidden nothing, so the
    // page is empty.
    const isIdle =
      filter.filteredOnly && !reader.world.muteFilters.some((known) => isSameFilter(filter, known))
    return answerPreview(context, isIdle ? [] : listMuted(reader, filter))
  })
  .post('/v3/priorities/preview', previewPriority)
  .post('/v3/enterprise/priorities/preview', previewPriority)

function answerSearch(context: Context<CloudEnv>, id: string, layers: Layer[], items: SourceItem[]) {
  const reader = readerOf(context)
  // Every stream is checked before the search begins.
  for (const item of items) requireOwn(reader, item.id)
  // `isSearch` follows the spread, so the query cannot change it.
  const found = searchStreams(
    reader,
    { layers, source: { items } },
    { ...selectionIn(context), isSearch: true },
  )
  const describe = (reader: Reader, listed: Listed) => ({
    ...describeEntry(reader, listed),
    searchTerms: listed.match,
  })
  return context.json(answerPage(context, id, found, describe))
}

/**
 * Serves the personal and the team route alike. Unlike `answerSearch` it gives the search no
 * selection from the query.
 */
async function previewPriority(context: Context<CloudEnv>) {
  const { layers = [], streamIds = [] } = (await readRecord(context)) as unknown as PriorityJson
  const reader = readerOf(context)
  for (const id of streamIds) requireOwn(reader, id)
  return answerPreview(
    context,
    searchStreams(reader, { layers, source: { items: streamIds.map((id) => ({ id })) } }),
  )
}

/**
 * Differs from `answerSearch` in the field for the matches, `previewSearchTerms`, and in the fixed
 * id.
 */
function answerPreview(context: Context<CloudEnv>, found: Listed[]) {
  const describe = (reader: Reader, listed: Listed) => ({
    ...describeEntry(reader, listed),
    previewSearchTerms: listed.match,
  })
  return context.json(answerPage(context, 'preview', found, describe))
}
