/*
 * Serves the same set of routes twice, once for the reader's own space and once for the team's.
 * The space, worked out anew for each request, decides which rules are listed and which may be
 * changed. Rules live in the shared world, so a change is seen by whatever reads them next. Lists
 * add to each rule the number of articles it finds now, which is counted on request and not
 * stored.
 */
import { randomUUID } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { MuteTerm } from '../../../src/model/library/mute-filter'
import { type Fields, readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { ownedBy, ownerOf } from '../library.ts'
import { ownSpaceIn, pickFields, type SpaceIn, teamSpaceIn } from '../shelves.ts'
import { readerOf } from '../stream-answers.ts'
import { listMuted, readStream } from '../streams.ts'
import { isSameFilter, type MuteFilter, type Priority } from './rule-seeds.ts'

/** Saved searches, mute filters and priorities, one's own and the team's. */
export const rules = new Hono<CloudEnv>()
  .route('/v3', rulesIn(ownSpaceIn))
  .route('/v3/enterprise', rulesIn(teamSpaceIn))

/**
 * Only spaceIn differs between the two uses, so a route added here appears under both paths.
 */
function rulesIn(spaceIn: SpaceIn) {
  return (
    new Hono<CloudEnv>()
      .get('/filters', (context) => {
        const reader = readerOf(context)
        const filters = ownedBy(reader.world.filters, spaceIn(context))
        return context.json(
          filters.map((filter) => ({ ...filter, numEntries: readStream(reader, filter.id).length })),
        )
      })
      .delete('/filters/:id', (context) => {
        const id = context.req.param('id')
        // The slash matters: without it, user/mira would also match ids of user/mira2. An id from
        // another space is left alone, and the answer is the same.
        if (id.startsWith(`${spaceIn(context)}/`)) context.var.world.filters.delete(id)
        return context.json({})
      })

      .get('/mutefilters', (context) => {
        const reader = readerOf(context)
        // Mute filters carry no id of their own, so their owner is read from the stream they work
        // on.
        const filters = reader.world.muteFilters.filter(
          ({ streamId }) => ownerOf(streamId) === spaceIn(context),
        )
        return context.json(
          filters.map((filter) => ({ ...filter, numEntries: listMuted(reader, filter).length })),
        )
      })
      /** The same filter again replaces the first, or deletes it. */
      .put('/mutefilters', async (context) => {
        const fields = await readRecord(context)
        const { streamId, term } = fields as { streamId?: string; term?: MuteTerm }
        // Checked before deleting too, because stream and term are all that identifies a filter.
        if (!streamId || !(term?.id || term?.text)) {
          throw new HTTPException(400, { message: 'streamId and term are required' })
        }
        if (ownerOf(streamId) !== spaceIn(context))
          throw new HTTPException(403, { message: 'not your folder' })
        const { world } = context.var
        const isSame = (filter: MuteFilter) => isSameFilter({ streamId, term }, filter)
        // Looked up before the list is filtered, since the old filter's created and createdBy are
        // needed for its replacement.
        const known = world.muteFilters.find(isSame)
        // The old filter goes in either case. Unless delete is exactly true, the new one is then
        // added at the end.
        world.muteFilters = world.muteFilters.filter((filter) => !isSame(filter))
        if (fields.delete !== true) {
          // Defaults come first so that sent fields can override them, while stream, term and
          // origin come last and can't be overridden by the body.
          world.muteFilters.push({
            salience: 'mention',
            active: true,
            ...pickFields(fields, ['active', 'duration', 'salience']),
            streamId,
            term,
            created: known?.created ?? Date.now(),
            createdBy: known?.createdBy ?? signedIn(context).id,
          })
        }
        return context.json({})
      })

      .get('/priorities', (context) => {
        const reader = readerOf(context)
        const priorities = ownedBy(reader.world.priorities, spaceIn(context))
        return context.json(
          priorities.map((priority) => ({
            ...priority,
            numEntriesMatching: readStream(reader, priority.id).length,
          })),
        )
      })
      /** With an id it changes a priority. One just like another is not made twice. */
      .post('/priorities', async (context) => {
        const space = spaceIn(context)
        const { priorities } = context.var.world
        const fields = pickFields(await readRecord(context), ['id', 'label', 'streamIds', 'layers', 'active'])
        const own = ownedBy(priorities, space)
        // The search covers only this space, so the id of somebody else's priority gives a 404,
        // just as an unknown one does.
        const known = own.find(({ id }) => id === fields.id)
        if (fields.id !== undefined && !known) throw new HTTPException(404, { message: 'no such priority' })
        // Changing a priority needs its layers as well, even if only the label is new.
        if (!Array.isArray(fields.layers)) throw new HTTPException(400, { message: 'layers are required' })
        // What makes two priorities alike. A body without active equals a stored priority that is
        // active, because that is what it would become.
        const ruleOf = ({ label, streamIds, layers, active = true }: Fields | Priority) => [
          label,
          streamIds,
          layers,
          active,
        ]
        // Skipped when changing, as a priority sent back unchanged would otherwise be reported as
        // a duplicate of itself.
        const same = known ? undefined : own.find((other) => isDeepStrictEqual(ruleOf(other), ruleOf(fields)))
        if (same) return context.json([{ id: same.id, status: 'duplicate' }])
        // Later spreads win: a known priority keeps its created and createdBy, sent fields replace
        // the old ones, and the id is settled last.
        const priority = {
          active: true,
          created: Date.now(),
          createdBy: signedIn(context).id,
          ...known,
          ...fields,
          id: known?.id ?? `${space}/priority/${randomUUID()}`,
        } as Priority
        priorities.set(priority.id, priority)
        return context.json([{ id: priority.id, status: known ? 'updated' : 'created' }])
      })
      .delete('/priorities/:id', (context) => {
        const id = context.req.param('id')
        if (id.startsWith(`${spaceIn(context)}/`)) context.var.world.priorities.delete(id)
        return context.json({})
      })
  )
}
