import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { EntryJson } from '../../src/model/entry/entry-json'
import { newAccount } from './accounts.ts'
import { type CloudEnv, signedIn } from './caller.ts'
import { describeEntry } from './entry-answers.ts'
import { spacesOf } from './library.ts'
import { type Listed, orders, type Place, type Reader, type Selection } from './streams.ts'

export function readerOf(context: Context<CloudEnv>): Reader {
  return { world: context.var.world, account: signedIn(context) }
}

/** For what is open to everybody: who is signed out gets it like somebody who has never read anything. */
export function visitorOf(context: Context<CloudEnv>): Reader {
  const isSignedIn = context.req.header('Authorization') !== undefined
  return isSignedIn ? readerOf(context) : { world: context.var.world, account: newAccount('', '') }
}

/** The stream that a request names, unless it is somebody else's. Only sources are open to who is signed out. */
export function streamIdIn(context: Context<CloudEnv>): string {
  const streamId = context.req.query('streamId')
  if (!streamId) throw new HTTPException(400, { message: 'streamId is required' })
  const reader = streamId.startsWith('feed/') ? visitorOf(context) : readerOf(context)
  requireOwn(reader, streamId)
  return streamId
}

export function requireOwn(reader: Reader, streamId: string) {
  const [kind, owner] = streamId.split('/')
  const isOwned = kind === 'user' || kind === 'enterprise'
  if (!isOwned || owner === '-' || spacesOf(reader).includes(`${kind}/${owner}`)) return
  throw new HTTPException(403, { message: `not yours: ${streamId}` })
}

/** What the query says of the articles to choose. The app may send the word "undefined". */
export function selectionIn(context: Context<CloudEnv>): Selection {
  const { req } = context
  const time = (name: string) => Number(req.query(name)) || undefined
  const ranked = req.query('ranked') ?? ''
  return {
    unreadOnly: req.query('unreadOnly') === 'true',
    showMuted: req.query('showMuted') === 'true',
    importantOnly: req.query('importantOnly') === 'true',
    newerThan: time('newerThan'),
    olderThan: time('olderThan'),
    ranked: Object.hasOwn(orders, ranked) ? (ranked as keyof typeof orders) : 'newest',
  }
}

export interface StreamAnswer {
  id: string
  items: EntryJson[]
  continuation?: string
}

/**
 * The articles after the last one of the page before. They are found by their place: what was read, saved or came in
 * meanwhile moves none out of sight.
 */
export function answerPage(
  context: Context<CloudEnv>,
  id: string,
  listed: Listed[],
  describe: (reader: Reader, listed: Listed) => EntryJson = describeEntry,
): StreamAnswer {
  const reader = visitorOf(context)
  const count = Math.min(Number(context.req.query('count')) || 20, 1000)
  const order = orders[selectionIn(context).ranked ?? 'newest']
  const last = readPlace(context.req.query('continuation'))
  const rest = last ? listed.filter((item) => order(last, item) < 0) : listed
  const page = rest.slice(0, count)
  const end = rest.length > count ? page.at(-1) : undefined
  return { id, items: page.map((item) => describe(reader, item)), continuation: end && writePlace(end) }
}

/** Only letters, digits, "-" and "_": the app sends it back as it is. */
function writePlace({ since, entry: { id, engagement } }: Listed): string {
  return Buffer.from(JSON.stringify([since, id, engagement])).toString('base64url')
}

function readPlace(continuation: string | undefined): Place | undefined {
  if (!continuation) return undefined
  try {
    const [since, id, engagement] = JSON.parse(Buffer.from(continuation, 'base64url').toString())
    return { since: Number(since), entry: { id: String(id), engagement: Number(engagement ?? 0) } }
  } catch {
    throw new HTTPException(400, { message: 'unknown continuation' })
  }
}
