/*
 * Answers questions about what a set of articles has in common: how many name an entity, what else
 * they name, and on which days they appeared. Nothing is precomputed; each request filters the
 * articles of the reader's world again. Articles are found in two ways, by an entity named in them
 * or by a search sent in the body. The ids or dates taken from them are then tallied by `count`,
 * and some of the tallies can also be had as CSV.
 */
import { type Context, Hono } from 'hono'
import type { InsightInterval } from '../../../src/model/ai/insight-card'
import type { Layer } from '../../../src/model/ai/layer'
import type { WebAlert } from '../../../src/model/ai/web-alert'
import { Durations } from '../../../src/model/time/durations.ts'
import type { Entry } from '../articles/entry-seeds.ts'
import { readList, readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { readerOf } from '../stream-answers.ts'
import { searchStreams } from '../streams.ts'
import { type Entity, entities } from './entity-seeds.ts'

const { day } = Durations

/**
 * Months are taken as 30 days. For `FOREVER` the earliest time becomes minus infinity, which any
 * date of publication is later than.
 */
const daysIn: Record<InsightInterval, number> = {
  LAST_7_DAYS: 7,
  LAST_30_DAYS: 30,
  LAST_3_MONTHS: 90,
  LAST_6_MONTHS: 180,
  LAST_1_YEAR: 365,
  FOREVER: Number.POSITIVE_INFINITY,
}

/** What the articles say together about a company, a topic or a threat. */
export const insightCards = new Hono<CloudEnv>()
  .get('/v3/ml/memes/trending-news', (context) => {
    const articles = articlesAbout(context, context.req.query('resourceId'))
    // Articles without a figure for engagement count as zero and come last.
    const mostRead = articles.toSorted((one, other) => (other.engagement ?? 0) - (one.engagement ?? 0))
    return context.json({
      entryIds: mostRead.slice(0, Number(context.req.query('size'))).map(({ id }) => id),
    })
  })
  .get('/v3/ml/memes/header/:id', (context) => {
    const id = context.req.param('id')
    return context.json({ entity: entities.get(id), articleCount: articlesAbout(context, id).length })
  })
  .post('/v3/ml/memes/article-count-graphs', async (context) => {
    // The day is that of UTC: an article from half past midnight in Berlin falls on the day
    // before. Days without articles don't appear, and the busiest day comes first, not the
    // earliest.
    const dates = (await searchArticles(context)).map(({ published }) =>
      new Date(published).toISOString().slice(0, 10),
    )
    return answerCounts(
      context,
      'graph',
      count(dates, (date) => ({ date })),
    )
  })
  .post('/v3/ml/ner-gazetteer/resource-count', async (context) => {
    const named = (await searchArticles(context)).flatMap(listNamed)
    const technologies = named.filter(({ type }) => type === 'technology').map(({ id }) => id)
    return answerCounts(context, 'technologies', count(technologies, describeById))
  })
  .get('/v3/ml/insight-cards/:kind', (context) => {
    const articles = articlesAbout(context, context.req.query('resourceId'))
    // One point for each article, whatever the kind in the path.
    return context.json({
      dataPoints: articles.map(({ id, title, published }) => ({ date: published, entryId: id, text: title })),
    })
  })
  .get('/v3/ml/entity-trends/:kind/:id', (context) =>
    context.json({ articleCount: articlesAbout(context, context.req.param('id')).length }),
  )

  .get('/v3/ml/relationships/articles', (context) => {
    const { entityId1, entityId2 = '' } = context.req.query()
    const items = articlesAbout(context, entityId1).flatMap((entry) => {
      // The article has to name both entities, and the salience given is that of the second.
      // Articles naming just the first are left out.
      const other = listNamed(entry).find(({ id }) => id === entityId2)
      return other ? [{ id: entry.id, salience: other.salienceLevel }] : []
    })
    return context.json({ items })
  })
  .get('/v3/ml/relationships/malware/trending', (context) => {
    // Looks at all articles of the world, whatever interval the request asks for.
    const named = [...readerOf(context).world.entries.values()].flatMap(listNamed)
    const malware = named.filter(({ type }) => type === 'malwareFamily').map(({ id }) => id)
    return context.json({ items: count(malware, describeById) })
  })
  .get('/v3/ml/relationships/mitre-navigator/:id', answerNavigatorUrl)
  .get('/v3/ml/relationships/cyber-attacks/:id', answerNavigatorUrl)
  /** Whoever is named beside a threat. Nothing is known of their country and their industry. */
  .get('/v3/ml/relationships/:type/:id', (context) => {
    // This route has to stay behind the more specific ones above. Its pattern fits their paths
    // too, and Hono lets the handler registered first answer.
    const named = articlesAbout(context, context.req.param('id')).flatMap(listNamed)
    const idsOf = (wanted: string) => named.filter(({ type }) => type === wanted).map(({ id }) => id)
    const industries = [{ id: 'nlp/f/topic/unknown-industry', label: 'Unknown' }]
    return context.json({
      targets: count(idsOf('org'), describeById).map(({ entity, count }) => ({
        label: entity.label,
        articleCount: count,
        industries,
      })),
      vulnerabilities: count(idsOf('vulnerability'), (id) => ({ entity: { id } })),
    })
  })

  .post('/v3/vulns/.mget', async (context) => {
    readerOf(context)
    // Ids that aren't known are left out, so the answer can be shorter than the request and
    // positions don't correspond.
    return context.json((await readList(context)).flatMap((id) => entities.get(String(id)) ?? []))
  })
  /** All that we know are of one vendor or another. */
  .post('/v3/vulns/top-vulnerability', (context) => {
    readerOf(context)
    const known = [...entities.values()].filter(({ id }) => id.startsWith('vulnerability/'))
    // Highest score first, and `null` when no vulnerability is known.
    return context.json(known.toSorted((one, other) => scoreOf(other) - scoreOf(one))[0] ?? null)
  })

function articlesAbout(context: Context<CloudEnv>, resourceId = ''): Entry[] {
  const { lastNDays, intervalType = 'FOREVER' } = context.req.query()
  // A number of days beats the named interval: with `lastNDays=7` and `LAST_1_YEAR`, articles of
  // the last seven days are taken. Zero or a missing number falls back to the interval, and
  // without either all articles count.
  const days = Number(lastNDays) || daysIn[intervalType as InsightInterval]
  return [...readerOf(context).world.entries.values()].filter(
    (entry) =>
      entry.published > Date.now() - days * day && listNamed(entry).some(({ id }) => id === resourceId),
  )
}

async function searchArticles(context: Context<CloudEnv>): Promise<Entry[]> {
  const { searchLayers = [], source } = (await readRecord(context)) as {
    searchLayers?: Layer[]
    source?: WebAlert['source']
  }
  const newerThan =
    Date.now() - daysIn[(context.req.query('intervalType') ?? 'FOREVER') as InsightInterval] * day
  // Missing layers or a missing source are replaced by empty ones, so an empty body is still a
  // complete query.
  const query = { layers: searchLayers, source: source ?? { items: [] } }
  return searchStreams(readerOf(context), query, { newerThan }).map(({ entry }) => entry)
}

/**
 * Entities and topics are kept apart on an article but treated alike here, and either list may be
 * missing.
 */
function listNamed({ entities = [], commonTopics = [] }: Entry) {
  return [...entities, ...commonTopics]
}

/** How often each id is there, the most frequent first. */
function count<Thing>(ids: string[], describe: (id: string) => Thing): (Thing & { count: number })[] {
  const counts = new Map<string, number>()
  for (const id of ids) counts.set(id, (counts.get(id) ?? 0) + 1)
  return [...counts]
    .sort(([, one], [, other]) => other - one)
    .map(([id, count]) => ({ ...describe(id), count }))
}

/**
 * An entity that isn't known is still listed, with nothing but its id.
 */
function describeById(id: string): { entity: Entity } {
  return { entity: entities.get(id) ?? { id } }
}

function answerCounts(context: Context<CloudEnv>, name: string, counts: { count: number }[]) {
  if (context.req.query('format') !== 'csv') return context.json({ [name]: counts })
  // The first field of what was counted becomes the label, so the order of fields in the
  // describing function matters: a date with a count of 4 gives the row `"2025-03-09",4`.
  const rows = counts.map(({ count, ...thing }) => [JSON.stringify(Object.values(thing)[0]), count].join())
  return context.text([`${name},count`, ...rows].join('\n'))
}

function answerNavigatorUrl(context: Context<CloudEnv>) {
  readerOf(context)
  const id = encodeURIComponent(context.req.param('id') ?? '')
  return context.json({ url: `https://attack.example/navigator?layer=${id}` })
}

function scoreOf({ cvssV3 }: Entity): number {
  // Without a score it counts as zero and is ranked behind those that have one.
  return (cvssV3 as { baseScore?: number } | undefined)?.baseScore ?? 0
}
