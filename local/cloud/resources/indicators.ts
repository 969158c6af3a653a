/*
 * Collects the indicators and attack techniques noted on articles and hands them out for other
 * tools. Articles are chosen either by a list of ids or by a stream, and both ways are reduced to
 * entry ids before anything is exported. Indicators leave as a JSON bundle or as CSV, techniques
 * as the query of a link.
 */
import { type Context, Hono } from 'hono'
import { readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { readerOf, requireOwn, streamIdIn } from '../stream-answers.ts'
import { readStream } from '../streams.ts'
import { teamOf } from '../teams.ts'

/** The traces of attacks in articles, for the tools of those who look for them. */
export const indicators = new Hono<CloudEnv>()
  .get('/v3/enterprise/ioc', (context) => {
    const listed = readStream(readerOf(context), streamIdIn(context))
    return exportIndicators(
      context,
      listed.map(({ entry }) => entry.id),
    )
  })
  .post('/v3/enterprise/ioc', async (context) => exportIndicators(context, await readEntryIds(context)))
  /** Where the techniques of some articles can be seen together. */
  .post('/v3/ml/relationships/mitre-navigator/aggregate', async (context) => {
    const { entries } = context.var.world
    // Articles that are unknown or have no techniques add nothing. A technique found in two
    // articles is listed twice.
    const techniques = (await readEntryIds(context)).flatMap(
      (id) => entries.get(id)?.attackNavigator?.techniques ?? [],
    )
    const query = new URLSearchParams({
      name: context.req.query('name') ?? '',
      techniques: techniques.join(),
    })
    return context.json({ url: `https://navigator.example/?${query}` })
  })

async function readEntryIds(context: Context<CloudEnv>): Promise<string[]> {
  const { entryIds, streamId } = await readRecord(context)
  // A list of ids takes precedence over a stream. The stream goes through `requireOwn` before it
  // is read.
  if (Array.isArray(entryIds)) return entryIds.map(String)
  const reader = readerOf(context)
  requireOwn(reader, String(streamId))
  return readStream(reader, String(streamId)).map(({ entry }) => entry.id)
}

function exportIndicators(context: Context<CloudEnv>, entryIds: string[]) {
  teamOf(context)
  const { entries } = context.var.world
  // `count` limits the articles, not the indicators: with `count=2` and three mentions in each
  // article, six are exported. A missing count, zero or something that isn't a number means 100.
  const mentions = entryIds
    .slice(0, Number(context.req.query('count')) || 100)
    .flatMap((id) => entries.get(id)?.indicatorsOfCompromise?.mentions ?? [])
  if (context.req.query('format') !== 'csv') {
    return context.json({
      type: 'bundle',
      objects: mentions.map(({ type, canonical }) => ({ type, value: canonical })),
    })
  }
  // Quotes inside a value are doubled, as CSV wants: `a"b` becomes `"a""b"`.
  const rows = mentions.map(({ type, canonical }) => `${type},"${canonical.replaceAll('"', '""')}"`)
  return context.text(['type,value', ...rows].join('\n'))
}
