import { type Context, Hono } from 'hono'
import type { CloudEnv } from '../caller.ts'
import { palettes } from '../pictures/colours.ts'
import { type Picture, type Size, showPicture } from '../pictures/gallery.ts'
import { pick } from '../pictures/random.ts'
import { drawSign, type SignName } from '../pictures/signs.ts'
import { drawbridge, publishers } from './source-seeds.ts'

const colours = Object.keys(palettes)

export const pictures = new Hono<CloudEnv>()
  /** The address may end in a size: `=s200` is the longest side, `=s200-c` a square. */
  .get('/pictures/:path{.+}', (context) => {
    const [, path = '', side, isSquare] = /^(.*?)(?:=s(\d+)(-c)?)?$/.exec(context.req.param('path')) ?? []
    const longest = limit(Number(side))
    const size = { width: longest, height: isSquare ? longest : Math.round(longest * 0.625) }
    return answer(context, showPicture(path, side ? size : undefined))
  })
  /** A copy in the size that is asked for, cut where the shape differs. Nothing is fetched: what isn't ours is made up. */
  .get('/v1/resize', (context) => {
    const [, across, down] = /^(\d+)x(\d*)/.exec(context.req.query('sizes') ?? '') ?? []
    const size: Size | undefined = across
      ? { width: limit(Number(across)), height: limit(Number(down || Number(across) * 0.625)) }
      : undefined
    const url = context.req.query('url') ?? context.req.query('pageUrl') ?? ''
    const [, path] = /\/cloud\/pictures\/(.+)$/.exec(url) ?? []
    const elsewhere = `photographs/${pick(colours, url)}/${encodeURIComponent(url)}`
    return answer(context, showPicture(path ? decodeURI(path) : elsewhere, size))
  })
  /** The sign of a site. */
  .get('/favicons', (context) => {
    const domain = context.req.query('domain') ?? ''
    const names = Object.entries({ ...publishers, drawbridge }) as [SignName, { website: string }][]
    const [name = pick(names, domain)[0]] =
      names.find(([, { website }]) => website.includes(`/${domain}/`)) ?? []
    return answer(context, drawSign(name))
  })

/** Nobody has a screen with more points than this. */
function limit(points: number): number {
  return Math.round(Math.min(Math.max(points, 1), 4000))
}

function answer(context: Context, picture: Picture | undefined) {
  if (!picture) return context.notFound()
  return context.body(picture, 200, {
    'Content-Type': typeof picture === 'string' ? 'image/svg+xml' : 'image/jpeg',
    'Cache-Control': 'public, max-age=86400',
  })
}
