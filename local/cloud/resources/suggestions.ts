/*
 * Serves suggestions to signed-in people over HTTP: topics to mute in their folders, and entities
 * that fit a keyword or resemble given parts. Mute suggestions are worked out afresh on each
 * request from the entries in a folder, so the only state kept is the set of answered ids on the
 * account. The feedback route fills that set and the first route filters by it. Both entity
 * searches go through findParts and differ only in their predicate.
 */
import { Hono } from 'hono'
import type { LayerPart } from '../../../src/model/ai/layer'
import type { IxoSuggestion } from '../../../src/model/stream/stream-prompt'
import { Durations } from '../../../src/model/time/durations.ts'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { foldersOf } from '../library.ts'
import { readerOf } from '../stream-answers.ts'
import { type Reader, readStream } from '../streams.ts'
import { entities } from './entity-seeds.ts'

const { day } = Durations

/** What the assistant would do for somebody, and what else their rules could look for. */
export const suggestions = new Hono<CloudEnv>()
  .get('/v3/suggestions', (context) => {
    const reader = readerOf(context)
    // A folder whose entries carry no topics yields undefined, which the empty array turns into no
    // suggestion at all.
    const open = foldersOf(reader)
      .flatMap(({ id }) => suggestMute(reader, id) ?? [])
      .filter(({ id }) => !reader.account.answeredSuggestions.has(id))
    return context.json({ suggestions: open, expirationDate: Date.now() + day })
  })
  .post('/v3/suggestions/:id/feedback', (context) => {
    signedIn(context).answeredSuggestions.add(context.req.param('id'))
    return context.json({})
  })
  .get('/v3/suggestions/keyword', (context) => {
    signedIn(context)
    // Without a keyword this is the empty string, which every label includes, so the answer is the
    // first ten labelled entities.
    const keyword = (context.req.query('keyword') ?? '').trim().toLowerCase()
    return context.json({ suggestions: findParts(({ label }) => label.toLowerCase().includes(keyword)) })
  })
  /** More of the same kinds. */
  .post('/v3/suggestions/layer', async (context) => {
    signedIn(context)
    const { parts = [] } = (await readRecord(context)) as { parts?: LayerPart[] }
    // Parts without a type put undefined in this set, and then entities without a type match too.
    // With no parts the set is empty and nothing is suggested.
    const types = new Set(parts.map(({ type }) => type))
    const known = new Set(parts.map(({ id }) => id))
    return context.json({ suggestions: findParts(({ id, type }) => types.has(type) && !known.has(id)) })
  })

/**
 * Entities without a label are dropped before isMeant runs, so a predicate may use the label
 * unchecked. The cut to ten comes last and therefore counts matches only.
 */
function findParts(isMeant: (part: { id: string; label: string; type?: string }) => boolean): LayerPart[] {
  return [...entities.values()]
    .flatMap(({ id, label, type, description }) => (label ? [{ id, label, type, description }] : []))
    .filter(isMeant)
    .slice(0, 10)
}

/** To hide the topic that takes up most of a folder. */
function suggestMute(reader: Reader, streamId: string): IxoSuggestion | undefined {
  const topics = readStream(reader, streamId).flatMap(({ entry }) => entry.commonTopics ?? [])
  const counts = new Map<string, number>()
  for (const { id } of topics) counts.set(id, (counts.get(id) ?? 0) + 1)
  // Without topics this is -Infinity, but then there is nothing to find either and the function
  // returns undefined.
  const most = Math.max(...counts.values())
  // On a tie the topic met first in the stream wins: for a, b, b, a both count 2 and a is chosen.
  const first = topics.find(({ id }) => counts.get(id) === most)
  if (!first) return undefined
  const { id, label, type } = first
  // The id is built from topic and folder alone, so the same suggestion has the same id on the
  // next request and an answer to it still counts.
  return { id: `mute ${id} in ${streamId}`, type: 'muteFilter', streamId, term: { id, label, type } }
}
