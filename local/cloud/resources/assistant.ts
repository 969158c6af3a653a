import { Hono } from 'hono'
import type { Entity } from '../../../src/model/ai/entity'
import { readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { entities } from './entity-seeds.ts'
import { findSourcesAbout, findTopicWord, listTopicNames } from './topic-words.ts'

/** What the AI knows, for those who look for it. */
export const assistant = new Hono<CloudEnv>()
  .get('/v3/search/entities', (context) => {
    signedIn(context)
    const { query = '', count = '10', type, boostType = '' } = context.req.query()
    const isOf = (types: string | undefined, entity: Entity) =>
      types ? types.split(',').includes(entity.type ?? '') : entity.type !== 'publicationBucket'
    const found = [...entities.values()]
      .map((entity) => ({ entity: withLabel(entity), place: findInNames(withLabel(entity), query) }))
      .filter(({ entity, place }) => place >= 0 && !entity.supersededBy && isOf(type, entity))
      .sort((one, other) => one.place - other.place)
      .sort((one, other) => Number(isOf(boostType, other.entity)) - Number(isOf(boostType, one.entity)))
    return context.json({ entities: found.slice(0, Number(count)).map(({ entity }) => entity) })
  })

  /** Topics to explore. Nobody needs to be signed in for them. */
  .get('/v3/search/discovery', (context) => {
    const { query = '', count = '10', locale } = context.req.query()
    const found = listTopicNames(locale)
      .filter((word) => word.startsWith(query.toLowerCase()))
      .sort(shortestFirst)
    return context.json(found.slice(0, Number(count)).map((word) => ({ id: word, label: word })))
  })
  .get('/v3/recommendations/topics/:id', (context) => {
    const name = context.req.param('id')
    const topic = findTopicWord(name)
    const found = findSourcesAbout(name, context.req.query('locale'))
    if (found.length === 0) return context.json(null)
    const related = new Set(found.flatMap(({ topics }) => topics))
    related.delete(topic)
    return context.json({
      topicId: topic,
      topic,
      // What a source names first, it writes most about.
      feedInfos: found.map((source) => ({
        ...source,
        relevanceScore: Math.max(20, 96 - 14 * source.topics.indexOf(topic)),
      })),
      relatedTopics: [...related].map((topic) => ({ topic })),
    })
  })
  /** Which suggestions people take only teaches the AI. */
  .post('/v3/recommendations/analytics', async (context) => {
    signedIn(context)
    await readRecord(context)
    return context.json({})
  })

/** Vulnerabilities are kept without what is the same for all of them. */
function withLabel(entity: Entity): Entity {
  return entity.label ? entity : { ...entity, label: entity.id.split('/').at(-1), type: 'vulnerability' }
}

/** Where the words stand in the thing's names, as early as in any; -1 when in none. */
function findInNames({ label = '', aliases = [] }: Entity, words: string): number {
  const places = [label, ...aliases].map((name) => name.toLowerCase().indexOf(words.trim().toLowerCase()))
  const found = places.filter((place) => place >= 0)
  return found.length > 0 ? Math.min(...found) : -1
}

function shortestFirst(one: string, other: string) {
  return one.length - other.length
}
