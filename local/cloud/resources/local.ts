import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { Hono } from 'hono'
import { setCookie } from 'hono/cookie'
import { HTTPException } from 'hono/http-exception'
import type { Settings } from '../../../src/core/base/settings'
import { findByTitle } from '../articles/entry-seeds.ts'
import { readList } from '../body.ts'
import { type CloudEnv, ownAddress, worldCookie } from '../caller.ts'
import type { Fault } from '../faults.ts'
import { countUnread } from '../streams.ts'
import { openSession, type Session } from '../tokens.ts'
import { webOrigin } from '../web-origin.ts'
import type { World } from '../world.ts'
import { fillingNames } from '../worlds.ts'
import { cast } from './account-seeds.ts'
import { productBlog } from './source-seeds.ts'

const require = createRequire(import.meta.url)

/** The answer of `POST /cloud/local/worlds`. */
export interface OpenedWorld {
  id: string
  sessions: Record<keyof typeof cast, Session>
}

/** What only a local cloud can do: settings for its page, worlds for its tests. */
export const local = new Hono<CloudEnv>()
  .get('/local/settings.js', (context) => {
    const settings: Partial<Settings> = {
      cloudBase: ownAddress(context),
      authBase: ownAddress(context),
      webOrigin,
      mlBase: '',
      signInPassword: context.var.signInPassword,
      newsletterDomain: new URL(webOrigin).hostname,
      meetingLinks: { '': 'https://meetings.example/tandro' },
      crashReportAddress: '',
      imageService: ownAddress(context),
      faviconService: `${ownAddress(context)}/favicons`,
      postEmbedOrigin: new URL(context.req.url).origin,
      allowedFramePrefixes: ['https://www.youtube.com/embed/', `${ownAddress(context)}/player/embed/`],
      youTubePlayer: `${ownAddress(context)}/player/embed/`,
      muteFilterTutorial: findByTitle(context.var.world.entries, 'New: mute a topic').id,
    }
    const script = `globalThis.tandroSettings = ${JSON.stringify(settings)}`
    return context.body(script, 200, { 'Content-Type': 'text/javascript' })
  })
  /** What the website wants the app to announce: the newest article of our blog. */
  .get('/_next/config.json', (context) => {
    const news = [...context.var.world.entries.values()].find(
      ({ origin }) => origin.streamId === productBlog.id,
    )
    if (!news) return context.json({})
    const starFeature = {
      id: news.originId,
      type: 'post',
      title: news.title,
      subTitle: news.summary?.content,
      href: news.originId,
      illustrationUrl: news.visual?.url,
      publishedAt: new Date(news.published).toISOString(),
    }
    return context.json({ starFeatureSettings: { everyone: { starFeature } } })
  })
  /** For the sign-in pages, which are no part of the app's build. */
  .get('/local/fonts/:name', async (context) => {
    const name = context.req.param('name').replace('.woff2', '')
    if (name !== 'inter' && name !== 'merriweather') return context.notFound()
    const file = require.resolve(`@fontsource-variable/${name}/files/${name}-latin-wght-normal.woff2`)
    return context.body(await readFile(file), 200, { 'Content-Type': 'font/woff2' })
  })
  /** The first start of the page: its admin is signed in already. */
  .post('/local/session', (context) => context.json(sessionOf(context.var.world, 'admin')))
  /** A world of one's own. The browser that opened it stays in it, also signed out. */
  .post('/local/worlds', (context) => {
    const filling = fillingNames.find((name) => context.req.query(name) === 'true')
    const world = context.var.worlds.openNew(filling)
    // Every article has been looked at once then: whoever measures the app doesn't measure this.
    if (filling) for (const account of world.accounts.values()) countUnread({ world, account })
    setCookie(context, worldCookie, world.id, { path: '/cloud', sameSite: 'Lax' })
    const names = Object.keys(cast) as (keyof typeof cast)[]
    const sessions = Object.fromEntries(names.map((name) => [name, sessionOf(world, name)]))
    return context.json({ id: world.id, sessions } as OpenedWorld)
  })
  /** Replaces the rules by which the caller's world misbehaves; an empty list heals it. */
  .put('/local/faults', async (context) => {
    context.var.world.faults = (await readList(context)) as Fault[]
    return context.json({})
  })

function sessionOf(world: World, name: keyof typeof cast): Session {
  const account = world.accounts.get(cast[name])
  if (!account) throw new HTTPException(404, { message: 'this account has been erased' })
  return openSession(world, account)
}
