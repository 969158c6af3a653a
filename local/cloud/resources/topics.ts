import { Hono } from 'hono'
import type { CloudEnv } from '../caller.ts'
import { findSourcesAbout } from './topic-words.ts'

/** The topic catalogue is open to people who have not signed in yet. */
export const topics = new Hono<CloudEnv>().get('/v3/topics/discover/:keys', (context) => {
  const keys = context.req.param('keys').split(',')
  return context.json(
    keys.map((key) => {
      const [language, topicId = ''] = key.split(':')
      const [topFeedInfo = findSourcesAbout(topicId)[0]] = findSourcesAbout(topicId, language)
      return { topicId, label: topicId, language, topFeedInfo }
    }),
  )
})
