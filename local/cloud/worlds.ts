import { randomUUID } from 'node:crypto'
import { crowd } from './crowd.ts'
import { createWorld, type World } from './world.ts'

/** The world of a page that nobody opened one for. */
const homeWorld = 'home'

/** The ids of crowded worlds begin so. */
const crowded = 'crowded-'

/** The worlds that are open. They never see each other. */
export class Worlds {
  private readonly open = new Map<string, World>()

  /** A world that a token or a cookie names from before a restart is made anew, as it was at first. */
  find(id = homeWorld): World {
    const known = this.open.get(id)
    if (known) return known
    const now = Date.now()
    const world = createWorld(id, now)
    if (id.startsWith(crowded)) crowd(world, now)
    this.open.set(id, world)
    return world
  }

  /** A crowded one holds five thousand more articles. */
  openNew(isCrowded = false): World {
    return this.find((isCrowded ? crowded : '') + randomUUID().slice(0, 8))
  }
}
