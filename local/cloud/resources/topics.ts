import { Hono } from 'hono'
import type { CloudEnv } from '../caller.ts'
import { pick } from '../pictures/random.ts'
import { drawbridge, publishers } from './source-seeds.ts'

const papers = Object.values(publishers)

/** The topic catalogue is open to people who have not signed in yet. */
export const topics = new Hono<CloudEnv>().get('/v3/topics/discover/:keys', (context) => {
  const keys = context.req.param('keys').split(',')
  return context.json(
    keys.map((key) => {
      const [language, topicId = ''] = key.split(':')
      const featured = [...papers, drawbridge].find(({ topics }) => topics.includes(topicId))
      return { topicId, label: topicId, language, topFeedInfo: featured ?? pick(papers, topicId) }
    }),
  )
})
