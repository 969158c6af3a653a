/*
 * Answers requests that create, try out, change and delete AI feeds, and lists the bundles of
 * sources that they can search. Bodies pass through readAlert and stored feeds are looked up by
 * findAlert, so bad input ends in a 400 and an unknown id in a 404. An AI feed lives in two maps
 * of the caller's world, as itself and as a source; save writes both and deleting removes both. A
 * preview searches without saving the query.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { NewWebAlert } from '../../../src/ai/services/alerts/alerts'
import type { WebAlert } from '../../../src/model/ai/web-alert'
import { readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { describeEntry } from '../entry-answers.ts'
import { answerPage, readerOf, requireOwn, selectionIn } from '../stream-answers.ts'
import { searchStreams } from '../streams.ts'
import { feedIdOf } from './ai-feed-seeds.ts'
import { buckets } from './bucket-seeds.ts'
import { publishAiFeed } from './source-seeds.ts'

/** AI feeds, and where they can look. */
export const alerts = new Hono<CloudEnv>()
  .post('/v3/alerts', async (context) => {
    const { title, layers, source, categoryId = '' } = await readAlert(context)
    const reader = readerOf(context)
    requireOwn(reader, categoryId)
    const folder = reader.world.folders.get(categoryId)
    if (!folder) throw new HTTPException(404, { message: `no such folder: ${categoryId}` })

    const id = randomUUID()
    const alert: WebAlert = { id, feedId: feedIdOf(id), title, layers, source }
    // Saved before the folder names it, so that the folder does not point to a source that is not
    // there yet.
    save(context, alert)
    folder.feeds.push({ id: alert.feedId })
    return context.json(alert)
  })
  .post('/v3/alerts/autocorrect', async (context) => context.json(await readAlert(context)))
  .post('/v3/alerts/preview', async (context) => {
    const query = await readAlert(context)
    const reader = readerOf(context)
    // The query names its sources itself, so each is checked against the reader before the search
    // touches them.
    for (const { id } of query.source.items) requireOwn(reader, id)
    const found = searchStreams(reader, query, selectionIn(context))
    return context.json(answerPage(context, 'preview', found, describeEntry))
  })

  .get('/v3/alerts/:id', (context) => context.json(findAlert(context)))
  .put('/v3/alerts/:id', async (context) => {
    // Both ids come from the stored feed and not from the body, so folders that list the feedId
    // still find it. The other fields are replaced as a whole: what the body leaves out is gone.
    const { id, feedId } = findAlert(context)
    const { title, layers, source } = await readAlert(context)
    return context.json(save(context, { id, feedId, title, layers, source }))
  })
  .delete('/v3/alerts/:id', (context) => {
    const { id, feedId } = findAlert(context)
    const { aiFeeds, sources } = context.var.world
    aiFeeds.delete(id)
    sources.delete(feedId)
    return context.json({})
  })

  /** What the app has made of an AI feed for one entity; the cloud only keeps it. */
  .put('/v3/alerts/:id/use-cases', async (context) => {
    const { id } = findAlert(context)
    context.var.world.useCases.set(id, await readRecord(context))
    return context.json({})
  })
  .get('/v3/alerts/:id/use-cases', (context) => {
    // An AI feed without use cases answers null, as undefined has no form in JSON.
    return context.json(context.var.world.useCases.get(findAlert(context).id) ?? null)
  })

  .get('/v3/search/publicationBuckets', (context) => {
    readerOf(context)
    const { query = '', count = '3' } = context.req.query()
    // An empty query is part of any label, so it finds all buckets, of which the first three are
    // sent unless count says otherwise.
    const found = buckets.filter(({ label }) => label.toLowerCase().includes(query.toLowerCase()))
    const publicationBuckets = found.slice(0, Number(count)).map(({ sources: _, ...bucket }) => bucket)
    return context.json({ publicationBuckets })
  })

function findAlert(context: Context<CloudEnv>): WebAlert {
  const id = context.req.param('id') ?? ''
  const alert = readerOf(context).world.aiFeeds.get(id)
  if (!alert) throw new HTTPException(404, { message: `no such AI feed: ${id}` })
  return alert
}

async function readAlert(context: Context<CloudEnv>): Promise<WebAlert & Partial<NewWebAlert>> {
  const alert = (await readRecord(context)) as unknown as WebAlert
  // The question mark sends a body without a source to the 400 below instead of failing with a
  // TypeError.
  if (Array.isArray(alert.layers) && Array.isArray(alert.source?.items)) return alert
  throw new HTTPException(400, { message: 'layers and source are required' })
}

/** What an AI feed finds can be followed, so it is a source too. */
function save(context: Context<CloudEnv>, alert: WebAlert): WebAlert {
  const { aiFeeds, sources } = context.var.world
  // Deleting looks for the source by the alert's feedId, so the published source must carry that
  // same id. Saving again under the same ids replaces both entries.
  const source = publishAiFeed(alert)
  aiFeeds.set(alert.id, alert)
  sources.set(source.id, source)
  return alert
}
