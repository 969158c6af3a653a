import { randomUUID } from 'node:crypto'
import { crowd, stock } from './crowd.ts'
import { createWorld, type World } from './world.ts'

/** The world of a page that nobody opened one for. */
const homeWorld = 'home'

/** What some worlds hold besides. Their ids begin with its name, so that they can be made anew. */
const fillings = { crowded: crowd, stocked: stock }

export type Filling = keyof typeof fillings

export const fillingNames = Object.keys(fillings) as Filling[]

/** The worlds that are open. They never see each other. */
export class Worlds {
  private readonly open = new Map<string, World>()

  /** A world that a token or a cookie names from before a restart is made anew, as it was at first. */
  find(id = homeWorld): World {
    const known = this.open.get(id)
    if (known) return known
    const now = Date.now()
    const world = createWorld(id, now)
    const filling = fillingNames.find((name) => id.startsWith(`${name}-`))
    if (filling) fillings[filling](world, now)
    this.open.set(id, world)
    return world
  }

  openNew(filling?: Filling): World {
    const name = randomUUID().slice(0, 8)
    return this.find(filling ? `${filling}-${name}` : name)
  }
}
