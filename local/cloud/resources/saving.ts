/*
 * Puts articles on boards, takes them off, and keeps the notes written on them. Each route first
 * finds its board or note through boardIn or annotationIn, which also settle whether this account
 * may touch it, and then changes the world. Notes are stored by id in the world and not inside the
 * article.
 */
import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { Entry } from '../articles/entry-seeds.ts'
import { readRecord } from '../body.ts'
import type { CloudEnv } from '../caller.ts'
import { ownSpaceIn, pickFields, requireShelf, teamSpaceIn } from '../shelves.ts'
import { readerOf } from '../stream-answers.ts'
import type { Annotation } from './annotation-seeds.ts'
import type { Board } from './board-seeds.ts'
import { readLaterIn } from './boards.ts'

/** Putting articles on boards, and writing on them. */
export const saving = new Hono<CloudEnv>()
  .put('/v3/tags/:id', async (context) => {
    const { world, account } = readerOf(context)
    const board = boardIn(context)
    const { entryIds, ignoreDuplicates } = await readRecord(context)
    // Unknown articles and those already on the board drop out silently, so saving an article
    // again neither fails nor moves it. A body without a list adds nothing.
    const entries = (Array.isArray(entryIds) ? entryIds : []).flatMap((id) => {
      const entry = world.entries.get(String(id))
      return entry && board.entries.every(({ entryId }) => entryId !== entry.id) ? [entry] : []
    })
    const saved = board.entries.flatMap(({ entryId }) => world.entries.get(entryId) ?? [])
    // Thrown before the board changes: one copy among the new articles turns down the whole
    // request, unless ignoreDuplicates is set.
    if (!ignoreDuplicates && entries.some((entry) => saved.some((other) => areCopies(entry, other)))) {
      throw new HTTPException(409, { message: 'the board holds a copy of this article' })
    }
    const now = Date.now()
    const additions = entries.map(({ id }) => ({ entryId: id, addedBy: account.id, actionTimestamp: now }))
    // New articles go in front, in the order they were sent, and share one timestamp.
    board.entries = [...additions, ...board.entries]
    return context.json({})
  })
  /** The ids of the articles are joined by commas. */
  .delete('/v3/tags/:id/:entryIds', (context) => {
    const board = boardIn(context)
    const removed = context.req.param('entryIds').split(',')
    // Ids that aren't on the board make no difference.
    board.entries = board.entries.filter(({ entryId }) => !removed.includes(entryId))
    return context.json({})
  })

  .post('/v3/annotations', async (context) => {
    const { world, account } = readerOf(context)
    const fields = await readRecord(context)
    const entryId = String(fields.entryId)
    if (!world.entries.has(entryId)) throw new HTTPException(404, { message: 'no such article' })
    // The picked fields come first, so a body can't set the id, author or time of a note.
    const annotation: Annotation = {
      ...pickFields(fields, written),
      id: randomUUID(),
      entryId,
      author: account.id,
      created: Date.now(),
    }
    world.annotations.set(annotation.id, annotation)
    return context.json(annotation)
  })
  .put('/v3/annotations/:id', async (context) => {
    const annotation = annotationIn(context)
    const fields = pickFields(await readRecord(context), written)
    // Fields that aren't sent keep their text, and the author stays even after an edit.
    context.var.world.annotations.set(annotation.id, { ...annotation, ...fields })
    return context.json({})
  })
  .delete('/v3/annotations/:id', (context) => {
    context.var.world.annotations.delete(annotationIn(context).id)
    return context.json({})
  })

/**
 * The fields a writer may set. Declared below the routes, which works because handlers read it
 * only when a request comes in.
 */
const written = ['comment', 'highlight', 'emailMentions', 'slackMentions', 'streamId']

function boardIn(context: Context<CloudEnv>): Board {
  const id = context.req.param('id') ?? ''
  // The id itself tells which space to look in: enterprise/ leads to the team's, anything else to
  // one's own.
  const space = id.startsWith('enterprise/') ? teamSpaceIn(context) : ownSpaceIn(context)
  // The board for reading later has a fixed name in each space and comes from readLaterIn, not
  // from the ordinary lookup.
  if (id === `${space}/tag/global.saved`) return readLaterIn(context.var.world, space)
  return requireShelf(context.var.world.boards, space, id)
}

function areCopies(one: Entry, other: Entry): boolean {
  // Either article may be the one that lists the other, so areCopies asks in both directions.
  const names = (entry: Entry, { id }: Entry) => entry.duplicates?.some(({ entryId }) => entryId === id)
  return Boolean(names(one, other) || names(other, one))
}

/** People change only what they have written themselves. Admins also delete what others in their team have written. */
function annotationIn(context: Context<CloudEnv>): Annotation {
  const { world, account } = readerOf(context)
  const annotation = world.annotations.get(context.req.param('id') ?? '')
  if (!annotation) throw new HTTPException(404, { message: 'no such note' })
  // The method is part of the test, so an admin can delete a teammate's note but not rewrite it.
  const isModerated =
    context.req.method === 'DELETE' &&
    account.role === 'admin' &&
    account.teamId === world.accounts.get(annotation.author)?.teamId
  if (annotation.author !== account.id && !isModerated)
    throw new HTTPException(403, { message: 'not written by you' })
  return annotation
}
