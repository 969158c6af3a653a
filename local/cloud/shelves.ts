import { randomUUID } from 'node:crypto'
import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { Fields } from './body.ts'
import { type CloudEnv, signedIn } from './caller.ts'
import type { Board } from './resources/board-seeds.ts'
import type { Folder } from './resources/folder-seeds.ts'
import { teamOf } from './teams.ts'

/** A folder of sources, or a board of articles. People have their own, and so do teams. */
export type Shelf = Folder | Board

/** Returns the owner of the shelves that a request is about, as the beginning of their ids. */
export type SpaceIn = (context: Context<CloudEnv>) => string

export const ownSpaceIn: SpaceIn = (context) => `user/${signedIn(context).id}`

/** Viewers of a team read what it has; they change nothing. */
export const teamSpaceIn: SpaceIn = (context) => {
  const team = teamOf(context)
  if (context.req.method !== 'GET' && signedIn(context).role === 'viewer') {
    throw new HTTPException(403, { message: 'viewers may not change what the team has' })
  }
  return `enterprise/${team.id}`
}

/** The shelf that the path names. */
export function shelfIn<Kind extends Shelf>(
  context: Context<CloudEnv>,
  shelves: Map<string, Kind>,
  space: string,
): Kind {
  return requireShelf(shelves, space, context.req.param('id') ?? '')
}

export function requireShelf<Kind extends Shelf>(
  shelves: Map<string, Kind>,
  space: string,
  id: string,
): Kind {
  const shelf = id.startsWith(`${space}/`) ? shelves.get(id) : undefined
  if (!shelf) throw new HTTPException(404, { message: `no such folder or board: ${id}` })
  return shelf
}

/** The id and the label for a shelf that is saved: its own, or new ones. No two shelves of a space share a label. */
export function nameShelf(shelves: Map<string, Shelf>, prefix: string, { id, label }: Fields) {
  if (typeof label !== 'string' || label.trim() === '')
    throw new HTTPException(400, { message: 'label is required' })
  const isTaken = [...shelves.values()].some(
    (other) => other.id.startsWith(prefix) && other.id !== id && other.label === label,
  )
  if (isTaken) throw new HTTPException(400, { message: 'duplicate label' })
  return { id: typeof id === 'string' ? id : prefix + randomUUID(), label }
}

/** What a client may set of a record; all else in it follows from other things. */
export function pickFields(fields: Fields, names: readonly string[]): Fields {
  return Object.fromEntries(Object.entries(fields).filter(([name]) => names.includes(name)))
}

/** The picture that a form brings. */
export async function readCover(context: Context): Promise<string> {
  const { cover } = await context.req.parseBody()
  if (!(cover instanceof File)) throw new HTTPException(400, { message: 'expected a cover' })
  return `data:${cover.type};base64,${Buffer.from(await cover.arrayBuffer()).toString('base64')}`
}
