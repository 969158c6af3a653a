import { cdp } from 'vitest/browser'

export interface Point {
  x: number
  y: number
}

interface DevTools {
  send(command: 'Input.dispatchTouchEvent', details: { type: string; touchPoints: Point[] }): Promise<unknown>
}

const STEPS = 5

let place: Point = { x: 0, y: 0 }

/** For tests: a real finger on the screen, so that the browser itself decides on scrolling, taps and clicks. */
export const finger = {
  async down(x: number, y: number) {
    place = { x, y }
    await touch('touchStart', [place])
  },
  /** In steps, because the browser keeps back the first 15 px. */
  async move(x: number, y: number) {
    const start = place
    for (let step = 1; step <= STEPS; step++) {
      const part = step / STEPS
      place = { x: start.x + part * (x - start.x), y: start.y + part * (y - start.y) }
      await touch('touchMove', [place])
    }
  },
  /** A second one beside the first. */
  async addSecond(x: number, y: number) {
    await touch('touchStart', [place, { x, y }])
  },
  async up() {
    await touch('touchEnd', [])
  },
  /** The phone takes the touch away, for a call or a gesture of its own. */
  async cancel() {
    await touch('touchCancel', [])
  },
}

function touch(type: string, touchPoints: Point[]) {
  return (cdp() as unknown as DevTools).send('Input.dispatchTouchEvent', { type, touchPoints })
}
