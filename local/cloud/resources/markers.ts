/*
 * Answers how much a reader has left to read and records what has been read. A posted marker names
 * single articles, which mark handles, or whole streams, which markStream reads through to find
 * what is still unmarked. Both change the account's reads in place, but articles marked by stream
 * are not added to history.
 */
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { type Fields, readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { readerOf, requireOwn } from '../stream-answers.ts'
import { countUnread, type Reader, readStream } from '../streams.ts'

/** In which field a marker names its streams. */
const idFields: Partial<Record<string, string>> = {
  categories: 'categoryIds',
  feeds: 'feedIds',
  tags: 'tagIds',
}

/** Beyond this many unread articles nobody wants to know exactly. */
const mostCounted = 1000

/** What has been read. */
export const markers = new Hono<CloudEnv>()
  .get('/v3/markers/counts', (context) => {
    // A count of 1000 is sent as it is; 1001 becomes 1000 with capped set.
    const unreadcounts = countUnread(readerOf(context)).map(({ id, count }) =>
      count > mostCounted ? { id, count: mostCounted, capped: true } : { id, count },
    )
    return context.json({ unreadcounts })
  })
  .post('/v3/markers', async (context) => {
    const reader = readerOf(context)
    const marker = await readRecord(context)
    const field = idFields[String(marker.type)]
    if (marker.type === 'entries') {
      // For single articles, an action other than keepUnread counts as reading.
      for (const id of textsIn(marker, 'entryIds')) mark(reader, id, marker.action === 'keepUnread')
    } else if (field && marker.action === 'markAsRead') {
      for (const id of textsIn(marker, field)) markStream(reader, id, marker)
    } else {
      throw new HTTPException(400, { message: 'unknown marker' })
    }
    return context.json({})
  })
  /** The articles stay read; only the list of them is emptied. */
  .delete('/v3/markers/reads', (context) => {
    readerOf(context).account.history.clear()
    return context.json({})
  })

function mark({ account, world }: Reader, entryId: string, isKeptUnread: boolean) {
  // Ids that the world doesn't know are passed over, and the request still succeeds.
  if (!world.entries.has(entryId)) return
  if (isKeptUnread) {
    // An article put in keptUnread leaves reads, and the other way round below, so marking never
    // leaves it in both.
    account.keptUnread.add(entryId)
    account.reads.delete(entryId)
    account.history.delete(entryId)
  } else {
    account.keptUnread.delete(entryId)
    account.reads.set(entryId, Date.now())
    account.history.set(entryId, Date.now())
  }
}

/** Up to an article, or what came before a time. What somebody has kept unread stays so. */
function markStream(reader: Reader, streamId: string, { asOf, lastReadEntryId }: Fields) {
  requireOwn(reader, streamId)
  const { account } = reader
  const listed = readStream(reader, streamId, { showMuted: true })
  // Without lastReadEntryId nothing matches, and the slice below takes the whole stream. Found at
  // index 3, the article itself and those listed after it are marked, and the three before it are
  // left.
  const last = listed.findIndex(({ entry }) => entry.id === lastReadEntryId)
  if (lastReadEntryId !== undefined && last < 0)
    throw new HTTPException(404, { message: 'no such article in it' })
  // Without a numeric asOf there is no time limit. An article whose since equals asOf is left
  // alone.
  const before = typeof asOf === 'number' ? asOf : Number.POSITIVE_INFINITY
  for (const { entry, since } of listed.slice(Math.max(last, 0))) {
    if (since < before && !account.reads.has(entry.id) && !account.keptUnread.has(entry.id)) {
      account.reads.set(entry.id, Date.now())
    }
  }
}

function textsIn(marker: Fields, field: string): string[] {
  const list = marker[field]
  if (Array.isArray(list)) return list.map(String)
  throw new HTTPException(400, { message: `${field} is required` })
}
