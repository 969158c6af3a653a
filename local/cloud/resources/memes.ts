/*
 * Groups articles into stories and describes each by its most engaging article. Both routes get
 * the stories from listStories: one looks up a single story by id and answers null when there is
 * none, the other filters them by topic and language. Both end in describeStory.
 */
import { Hono } from 'hono'
import type { Meme } from '../../../src/ai/services/meme'
import type { Entry } from '../articles/entry-seeds.ts'
import type { CloudEnv } from '../caller.ts'
import { listStories } from '../listings.ts'
import { readerOf } from '../stream-answers.ts'
import { readStream } from '../streams.ts'

/** Stories that several sources tell. */
export const memes = new Hono<CloudEnv>()
  .get('/v3/memes/contents/:id', (context) => {
    const articles = listStories(readerOf(context).world).get(context.req.param('id'))
    return context.json(articles ? describeStory(context.req.param('id'), articles) : null)
  })
  /** Those of a topic, the latest first. */
  .get('/v3/memes/:topic/:locale', (context) => {
    const { topic, locale } = context.req.param()
    const reader = readerOf(context)
    // The set holds the entry objects themselves, so the test below matches by identity and not by
    // id.
    const ofTopic = new Set(readStream(reader, `topic/${topic}`).map(({ entry }) => entry))
    // One and the same article must be in the language and in the topic; two articles that each
    // meet one condition don't qualify the story.
    const trending = [...listStories(reader.world)].filter(([, articles]) =>
      articles.some((entry) => entry.language === locale && ofTopic.has(entry)),
    )
    // A missing count, text that is no number and 0 all give 5.
    const count = Number(context.req.query('count')) || 5
    return context.json({
      memes: trending.slice(0, count).map(([id, articles]) => describeStory(id, articles)),
    })
  })

/** The article that most people read stands for the story. */
function describeStory(id: string, articles: Entry[]): Meme {
  // Missing engagement counts as 0, and of equals the earlier one wins. Sorting a copy leaves
  // items in the order of the story.
  const [reference] = articles.toSorted((one, other) => (other.engagement ?? 0) - (one.engagement ?? 0))
  return {
    id,
    title: reference?.title,
    referenceId: reference?.id,
    items: articles.map(({ id }) => ({ id })),
  }
}
