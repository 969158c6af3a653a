import { randomUUID } from 'node:crypto'
import { createWorld, type World } from './world.ts'

/** The world of a page that nobody opened one for. */
const homeWorld = 'home'

/** The worlds that are open. They never see each other. */
export class Worlds {
  private readonly open = new Map<string, World>()

  /** A world that a token or a cookie names from before a restart is made anew, as it was at first. */
  find(id = homeWorld): World {
    const world = this.open.get(id) ?? createWorld(id, Date.now())
    this.open.set(id, world)
    return world
  }

  openNew(): World {
    return this.find(randomUUID().slice(0, 8))
  }
}
