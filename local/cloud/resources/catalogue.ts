/*
 * Answers requests for ready-made things to follow: pages of topics, kits of sources per industry,
 * and sources made for web pages. Topics and kits are derived from the seeded publishers and are
 * the same for each account. The routes that make or remove a source change the world of the
 * request, and a new source is also put into one of the caller's folders. The cover is kept in the
 * account's details.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { EntryJson } from '../../../src/model/entry/entry-json'
import { industryCategories } from '../../../src/model/industries/industry-categories.ts'
import type { FeedJson } from '../../../src/model/library/feed'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { hash } from '../pictures/random.ts'
import { requireShelf } from '../shelves.ts'
import { webOrigin } from '../web-origin.ts'
import { drawbridge, publishers, service } from './source-seeds.ts'

const papers = Object.values(publishers)
/**
 * The set drops topics that several sources share and keeps the order of first appearance, so page
 * borders stay put between requests.
 */
const words = [...new Set([...papers, drawbridge].flatMap(({ topics }) => topics))]
const pageSize = 20

/** What the cloud has put together: topics, kits of sources for an industry, and sources made of web pages. */
export const catalogue = new Hono<CloudEnv>()
  .get('/v3/topics', (context) => {
    // A missing or unreadable index becomes NaN and then 0. With 20 words to a page, index 1 gives
    // words 20 to 39, and an index past the end gives an empty list.
    const pageIndex = Number(context.req.query('pageIndex')) || 0
    const page = words.slice(pageIndex * pageSize, (pageIndex + 1) * pageSize)
    return context.json({
      pageIndex,
      pageTotal: Math.ceil(words.length / pageSize),
      topics: page.map(describeTopic),
    })
  })
  .get('/v3/topics/top', (context) => {
    // Any language but English, or none at all, gets an empty list and no error.
    return context.json(context.req.query('language') === 'en' ? words.slice(0, 10).map(describeTopic) : [])
  })

  .get('/v3/library/:id', (context) => {
    const id = context.req.param('id')
    if (!isLibrary(id)) throw new HTTPException(404, { message: `no such library: ${id}` })
    const kits = Object.entries(industryCategories[id]).map(([industry, category]) => ({
      id: `alias/${id}/category/${category}`,
      label: industry === 'all' ? 'The best of all' : labelOf(industry),
      description:
        industry === 'all'
          ? 'What people in every industry read.'
          : `Four sources to begin with, chosen by people who work in ${wordsOf(industry)}.`,
      feeds: industry === 'all' ? papers.slice(0, 5) : chooseSources(industry),
    }))
    return context.json({ collections: kits })
  })
  /** A folder that everybody may look at. */
  .put('/v3/library/acl/:id/:tag', async (context) => {
    const { world } = context.var
    requireShelf(world.folders, `user/${signedIn(context).id}`, context.req.param('id'))
    return context.json(await readRecord(context))
  })
  .post('/v3/library/cover', async (context) => {
    const account = signedIn(context)
    account.details = { ...account.details, libraryCover: await readRecord(context) }
    return context.json({})
  })

  /** A web page that has no feed of its own gets one here. Nothing is fetched: it stays empty. */
  .post('/v3/websiteFeeds', async (context) => {
    const { world } = context.var
    const { categoryId, title, url } = await readRecord(context)
    const space = `user/${signedIn(context).id}`
    const folder = requireShelf(world.folders, space, String(categoryId))
    // The delete route below rebuilds the key from the same "/web/" address and the last part of
    // the path, so the two patterns have to change together.
    const source = service(`${webOrigin}/web/${randomUUID()}`, {
      title: String(title ?? url ?? 'Web page'),
      website: String(url ?? ''),
    })
    // The folder keeps nothing but the id, so the source itself has to be in the world's map to be
    // found.
    world.sources.set(source.id, source)
    folder.feeds.push({ id: source.id })
    return context.json({ feedId: source.id })
  })
  .post('/v3/websiteFeeds/preview', async (context) => {
    signedIn(context)
    await readRecord(context)
    // The preview does not depend on the page asked for: it is the first three entries of the
    // world, or fewer if it has fewer.
    const items: EntryJson[] = [...context.var.world.entries.values()].slice(0, 3)
    return context.json({ items })
  })
  .get('/v3/websiteFeeds/proxy', (context) => {
    signedIn(context)
    return context.json({
      html: '<html><body><h1>News</h1><ul><li><a href="/1">The first</a></li></ul></body></html>',
    })
  })
  .delete('/v3/websiteFeeds/:id', (context) => {
    signedIn(context)
    context.var.world.sources.delete(`feed/${webOrigin}/web/${context.req.param('id')}`)
    return context.json({})
  })

function describeTopic(word: string) {
  // The first paper with the topic wins. Drawbridge is not among the papers, so a topic that it
  // alone has gets undefined here, and JSON leaves the field out.
  const topFeedInfo: FeedJson | undefined = papers.find(({ topics }) => topics.includes(word))
  return { topicId: word, topicName: labelOf(word), topFeedInfo }
}

function isLibrary(id: string): id is keyof typeof industryCategories {
  // Own keys only: an id such as "toString" is inherited by every object and would otherwise pass
  // as a library.
  return Object.hasOwn(industryCategories, id)
}

/** Four papers for each industry. */
function chooseSources(industry: string): FeedJson[] {
  // Mixing the industry into the hash gives each industry its own order of the same papers. The
  // sort works on a copy, because the "all" kit takes its first five from the shared list.
  return papers.toSorted((one, other) => hash(industry + one.id) - hash(industry + other.id)).slice(0, 4)
}

/** "cleanTech" and "private-equity" are written "Clean tech" and "Private equity". */
function labelOf(word: string): string {
  const text = wordsOf(word)
  return text.charAt(0).toUpperCase() + text.slice(1)
}

/**
 * Puts a space before each capital, then turns hyphens into spaces and lowers the case:
 * "cleanTech" becomes "clean Tech", then "clean tech". The capitals mark the borders, so lowering
 * has to come last. Words should begin in lower case, or the result begins with a space.
 */
function wordsOf(word: string): string {
  return word
    .replace(/([A-Z])/g, ' $1')
    .replaceAll('-', ' ')
    .toLowerCase()
}
