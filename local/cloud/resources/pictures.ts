import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { CloudEnv } from '../caller.ts'
import { palettes } from '../pictures/colours.ts'
import { drawPerson, people } from '../pictures/people.ts'
import { drawPicture } from '../pictures/picture.ts'
import { scenes } from '../pictures/scenes.ts'
import { drawSign, signs } from '../pictures/signs.ts'

/** Every address ends in `.svg` and always gives the same picture. */
export const pictures = new Hono<CloudEnv>()
  .get('/pictures/articles/:source/:scene/:seed{.+\\.svg}', (context) => {
    const { source, scene, seed } = context.req.param()
    return svg(context, drawPicture(oneOf(scenes, scene), oneOf(palettes, source), seed))
  })
  .get('/pictures/signs/:file{.+\\.svg}', (context) => svg(context, drawSign(oneOf(signs, nameOf(context)))))
  .get('/pictures/people/:file{.+\\.svg}', (context) =>
    svg(context, drawPerson(oneOf(people, nameOf(context)))),
  )

function nameOf(context: Context): string {
  return context.req.param('file')?.replace(/\.svg$/, '') ?? ''
}

function oneOf<Names extends object>(names: Names, name: string): keyof Names {
  if (Object.hasOwn(names, name)) return name as keyof Names
  throw new HTTPException(404, { message: `no such picture: ${name}` })
}

function svg(context: Context, drawing: string) {
  return context.body(drawing, 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=86400',
  })
}
