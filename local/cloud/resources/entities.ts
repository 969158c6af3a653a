/*
 * Looks up what the AI knows, one entity or a batch, from a map shared by all worlds. The
 * statistics are different: they are counted afresh from the articles in the caller's world.
 * Entity lists come from the caller's team.
 */
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { readList } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { teamOf } from '../teams.ts'
import type { World } from '../world.ts'
import { entities as known } from './entity-seeds.ts'

/** The companies, topics, threats and vulnerabilities that the AI knows. */
export const entities = new Hono<CloudEnv>()
  .post('/v3/entities/.mget', async (context) => {
    signedIn(context)
    const ids = await readList(context)
    if (ids.length > 50) throw new HTTPException(400, { message: 'at most 50 entities at a time' })
    // An unknown id leaves a null in its place, so the answer lines up with the ids asked for.
    return context.json(ids.map((id) => known.get(String(id)) ?? null))
  })
  .get('/v3/entities/:id', (context) => {
    signedIn(context)
    const entity = known.get(context.req.param('id'))
    if (!entity || context.req.query('withStats') !== 'true') return context.json(entity ?? {})
    return context.json({ ...entity, stats: { graph: countByDay(context.var.world, entity.id) } })
  })
  .get('/v3/enterprise/entityLists', (context) => context.json(teamOf(context).entityLists))

/** How many articles named an entity, by day. */
function countByDay(world: World, id: string): Record<string, number> {
  const counts: Record<string, number> = {}
  for (const { published, entities = [], commonTopics = [] } of world.entries.values()) {
    // An article counts once, even if it names the entity in both lists.
    if (![...entities, ...commonTopics].some((mention) => mention.id === id)) continue
    // Days are those of UTC: something published at 23:30 five hours behind UTC counts for the
    // next day.
    const day = new Date(published).toISOString().slice(0, 10)
    counts[day] = (counts[day] ?? 0) + 1
  }
  return counts
}
