import { randomBytes, randomUUID } from 'node:crypto'
import { Hono, type MiddlewareHandler } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { type CloudEnv, ownAddress, recogniseCaller } from './caller.ts'
import { misbehave } from './faults.ts'
import { alerts } from './resources/alerts.ts'
import { assets } from './resources/assets.ts'
import { assistant } from './resources/assistant.ts'
import { boards } from './resources/boards.ts'
import { catalogue } from './resources/catalogue.ts'
import { connections } from './resources/connections.ts'
import { counters } from './resources/counters.ts'
import { entities } from './resources/entities.ts'
import { entries } from './resources/entries.ts'
import { feeds } from './resources/feeds.ts'
import { folders } from './resources/folders.ts'
import { followers } from './resources/followers.ts'
import { indicators } from './resources/indicators.ts'
import { insightCards } from './resources/insight-cards.ts'
import { invitations } from './resources/invitations.ts'
import { local } from './resources/local.ts'
import { markers } from './resources/markers.ts'
import { media } from './resources/media.ts'
import { memes } from './resources/memes.ts'
import { pictures } from './resources/pictures.ts'
import { preferences } from './resources/preferences.ts'
import { profile } from './resources/profile.ts'
import { rules } from './resources/rules.ts'
import { saving } from './resources/saving.ts'
import { sessions } from './resources/sessions.ts'
import { signIn } from './resources/sign-in.ts'
import { slack } from './resources/slack.ts'
import { streams } from './resources/streams.ts'
import { suggestions } from './resources/suggestions.ts'
import { team } from './resources/team.ts'
import { topicDatasets } from './resources/topic-datasets.ts'
import { topics } from './resources/topics.ts'
import { Worlds } from './worlds.ts'

/**
 * Mounted in this order. Hono tries handlers in the order of registration, so where two resources
 * match the same request, the earlier one comes first.
 */
const resources = [
  local,
  pictures,
  media,
  signIn,
  sessions,
  profile,
  preferences,
  team,
  invitations,
  slack,
  entities,
  topics,
  counters,
  streams,
  entries,
  markers,
  saving,
  feeds,
  followers,
  folders,
  boards,
  rules,
  connections,
  catalogue,
  indicators,
  assets,
  alerts,
  assistant,
  memes,
  insightCards,
  suggestions,
  topicDatasets,
]

/** The cloud API over seeded worlds, below `/cloud/`. */
export function createCloud(): Hono<CloudEnv> {
  const cloud = new Hono<CloudEnv>({ strict: false }).basePath('/cloud')
  const worlds = new Worlds()
  const signInPassword = randomBytes(12).toString('base64url')

  cloud.onError((error, context) => {
    // An `HTTPException` keeps the status it was thrown with; anything else counts as 500. Only
    // 500 is logged, so ordinary refusals such as 403 stay out of the console.
    const status = error instanceof HTTPException ? error.status : 500
    if (status === 500) console.error(error)
    return context.json({ errorCode: status, errorMessage: error.message, errorId: randomUUID() }, status)
  })
  cloud.notFound((context) => {
    const errorMessage = `no such resource: ${context.req.method} ${context.req.path}`
    return context.json({ errorCode: 404, errorMessage, errorId: randomUUID() }, 404)
  })

  cloud.use(recogniseCaller(worlds, signInPassword))
  // The order matters: `misbehave` reads the world from the context, so the caller must be
  // recognised before. It also wraps `carryOrigin`, so a fault that cuts an answer cuts the text
  // with its final addresses.
  cloud.use('/v3/*', misbehave, carryOrigin)
  for (const resource of resources) cloud.route('/', resource)
  return cloud
}

/**
 * Seeds name what this cloud serves itself as `local-cloud:/...`. Answers carry it as an address on the
 * page's own origin, whatever name and port the page was opened by.
 */
const carryOrigin: MiddlewareHandler<CloudEnv> = async (context, next) => {
  await next()
  if (!context.res.headers.get('Content-Type')?.startsWith('application/json')) return
  // Reading the text uses up the body, hence the new response, which takes status and headers from
  // the old one.
  const text = await context.res.text()
  context.res = new Response(text.replaceAll('local-cloud:', ownAddress(context)), context.res)
}
