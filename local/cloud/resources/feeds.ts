import { Hono } from 'hono'
import { readList } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { describeEntry } from '../entry-answers.ts'
import { describeSource, findSource } from '../sources.ts'
import { readerOf, visitorOf } from '../stream-answers.ts'
import { readStream } from '../streams.ts'
import { webOrigin } from '../web-origin.ts'
import type { World } from '../world.ts'
import { type Source, service } from './source-seeds.ts'
import { findTopicWord } from './topic-words.ts'

/** What can be followed, and how it is found. Nobody needs to be signed in to look around. */
export const feeds = new Hono<CloudEnv>()
  .post('/v3/feeds/.mget', async (context) => {
    const reader = visitorOf(context)
    const ids = (await readList(context)).map(String).filter((id) => findSource(reader.world, id))
    return context.json(ids.map((id) => describeSource(reader, { id })))
  })
  /** An address of one's own, and the source that collects what is sent there. */
  .post('/v3/feeds/newsletters', (context) => {
    const { world, account } = readerOf(context)
    const name = `${account.id}.${Math.random().toString(36).slice(2, 8)}`
    const source = service(`${webOrigin}/email/${name}`, { title: 'Newsletter', website: '' })
    world.sources.set(source.id, { ...source, isEmailFeed: true, private: true })
    return context.json({ emailAddress: `${name}@${new URL(webOrigin).hostname}`, feedId: source.id })
  })
  .get('/v3/feeds/:id', (context) => {
    const reader = visitorOf(context)
    const id = context.req.param('id')
    if (!findSource(reader.world, id)) return context.json({})
    const recent = readStream(reader, id).slice(0, Number(context.req.query('numRecentEntries')) || 0)
    return context.json({
      ...describeSource(reader, { id }),
      recentEntries: recent.map((listed) => describeEntry(reader, listed)),
    })
  })

  .get('/v3/search/feeds', (context) => {
    const reader = visitorOf(context)
    const query = context.req.query('q') ?? context.req.query('query') ?? ''
    const isWhole = context.req.query('fullTerm') === 'true'
    const found = search(reader.world, query, isWhole).slice(0, Number(context.req.query('n')) || 20)
    const results = found.map(({ id }) => describeSource(reader, { id }))
    const [best] = results
    const isSite = best !== undefined && hostIn(query) === hostIn(best.website ?? '')
    return context.json({
      results,
      websiteHit: isSite && context.req.query('withWebsite') === 'true' ? best : undefined,
    })
  })
  /**
   * Other sources that write about the same. The id may also be that of a topic. For a source that
   * nobody knows it is what most people read.
   */
  .get('/v3/recommendations/feeds/:id', (context) => {
    const reader = visitorOf(context)
    const id = context.req.param('id')
    const source = findSource(reader.world, id)
    const isStranger = !source && id.startsWith('feed/')
    const topics = source?.topics ?? (isStranger ? [] : [findTopicWord(id.replace(/^topic\//, ''))])
    const shared = (other: Source) => other.topics.filter((topic) => topics.includes(topic)).length
    const similar = listPublic(reader.world)
      .filter((other) => other.id !== id && (isStranger || shared(other) > 0))
      .sort((one, other) => shared(other) - shared(one))
      .slice(0, Number(context.req.query('count')) || 20)
    return context.json({
      source: source && describeSource(reader, source),
      recommendations: similar.map((other) => describeSource(reader, other)),
      topics: topics.map((topic) => ({ topic })),
    })
  })

/**
 * By an address, of the source or its website, or by words that it describes itself with. An address that is meant as
 * a whole finds nothing else of its website.
 */
function search(world: World, query: string, isWhole: boolean): Source[] {
  const address = query.replace(twitter, 'https://twitter.com')
  const source = findSource(world, address.startsWith('feed/') ? address : `feed/${address}`)
  if (source) return [source]
  const host = hostIn(query)
  if (host && isWhole) return []
  // Straight quotation marks hold a phrase together.
  const words = [...query.toLowerCase().matchAll(/"([^"]+)"|[^\s"]+/g)].map(
    ([word, phrase]) => phrase ?? word,
  )
  return listPublic(world).filter(({ title, description = '', topics, website }) => {
    if (host) return hostIn(website) === host
    const text = [title, description, ...topics].join(' ').toLowerCase()
    return words.every((word) => text.includes(word))
  })
}

/** Its old name and its new one, however they were typed. */
const twitter = /^(https?:\/\/)?(www\.)?(twitter|x)\.com(?=\/|$)/i

/** Those that everybody can find, the most read first. */
function listPublic({ sources }: World): Source[] {
  return [...sources.values()]
    .filter(
      ({ private: isPrivate, isEmailFeed, isTandroFeed }) => !isPrivate && !isEmailFeed && !isTandroFeed,
    )
    .sort((one, other) => (other.subscribers ?? 0) - (one.subscribers ?? 0))
}

/** Of an address, also one without its beginning. */
function hostIn(text: string): string | undefined {
  const address = text.includes('://') ? text : `https://${text}`
  const host = /^\S+\.\S+$/.test(text) && URL.canParse(address) ? new URL(address).hostname : undefined
  return host?.replace(/^www\./, '')
}
