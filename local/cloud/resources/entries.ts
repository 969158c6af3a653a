/*
 * Serves articles by id, alone or in batches, and keeps what a reader says about them. An article
 * is looked up in the reader's world and then described for that reader, so the same id can be
 * answered differently. An address shared with the app is first turned into an entry and then
 * takes the same path.
 */
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { EntryFeedback } from '../../../src/model/entry/entry-json'
import { readList, readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { describeEntry } from '../entry-answers.ts'
import { shareAddress } from '../shared-addresses.ts'
import { readerOf, visitorOf } from '../stream-answers.ts'
import type { Reader } from '../streams.ts'

/** Single articles. */
export const entries = new Hono<CloudEnv>()
  .post('/v3/entries/.mget', async (context) => {
    const reader = visitorOf(context)
    const ids = await readList(context)
    if (ids.length > 1000) throw new HTTPException(400, { message: 'at most 1000 articles at a time' })
    // Unknown ids are dropped, so the answer can be shorter than the list and has to be matched by
    // id, not by position.
    return context.json(ids.flatMap((id) => lookUp(reader, String(id))))
  })
  .post('/v3/entries/feedback/:id', async (context) => {
    const { account } = readerOf(context)
    const { type, reason, description } = await readRecord(context)
    // All other kinds are about what the AI found in the article; they only teach it.
    if (type === 'less-like-this') {
      // Kept by article, so new feedback replaces the old.
      account.feedback.set(context.req.param('id'), {
        reason,
        description,
        addedBy: account.id,
      } as EntryFeedback)
    }
    return context.json({})
  })
  .delete('/v3/entries/feedback/:id', (context) => {
    readerOf(context).account.feedback.delete(context.req.param('id'))
    return context.json({})
  })
  .get('/v3/entries/:id', (context) => context.json(lookUp(visitorOf(context), context.req.param('id'))))
  /** The article behind an address that somebody shares with the app. */
  .post('/v3/entries', async (context) => {
    const { alternate } = await readRecord(context)
    // Anything but a list counts as no links.
    const links = Array.isArray(alternate) ? alternate : []
    const reader = readerOf(context)
    const entry = shareAddress(reader.world, String(links[0]?.href))
    return context.json({ items: entry ? lookUp(reader, entry.id) : [] })
  })

/**
 * Gives a list of one or none, so a batch can be flattened and a single unknown id is answered
 * with an empty list instead of an error.
 */
function lookUp(reader: Reader, id: string) {
  const entry = reader.world.entries.get(id)
  // No stream is involved here, so the time of crawling serves as the time since when it is
  // listed.
  return entry ? [describeEntry(reader, { entry, since: entry.crawled })] : []
}
