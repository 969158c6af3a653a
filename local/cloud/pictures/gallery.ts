import { height, width } from './canvas.ts'
import { palettes } from './colours.ts'
import { drawPerson, people } from './people.ts'
import { takePhotograph } from './photograph.ts'
import { drawPicture } from './picture.ts'
import { scenes } from './scenes.ts'
import { drawSign, signs } from './signs.ts'
import { drawTimeline } from './timeline.ts'

export interface Size {
  width: number
  height: number
}

/** As it lies on a page: markup, or the bytes of a JPEG. */
export type Picture = string | Buffer<ArrayBuffer>

/**
 * The picture at a path, always the same one: `people/<name>`, `signs/<source>`, `timelines/<anything>`,
 * `articles/<source>/<scene>/<anything>` or `photographs/<source>/<anything>`. An ending `.svg` changes nothing.
 */
export function showPicture(path: string, size: Size = { width, height }): Picture | undefined {
  const [kind = '', name = '', ...rest] = path.replace(/\.svg$/, '').split('/')
  if (kind === 'people' && isOneOf(people, name)) return drawPerson(name)
  if (kind === 'signs' && isOneOf(signs, name)) return drawSign(name)
  if (kind === 'timelines') return drawTimeline(name)
  if (!isOneOf(palettes, name)) return undefined
  const [scene = '', ...seed] = rest
  if (kind === 'articles' && isOneOf(scenes, scene)) return drawPicture(scene, name, seed.join('/'), size)
  return kind === 'photographs' ? takePhotograph(name, rest.join('/'), size.width, size.height) : undefined
}

function isOneOf<Names extends object>(names: Names, name: PropertyKey): name is keyof Names {
  return Object.hasOwn(names, name)
}
