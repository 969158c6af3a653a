/*
 * Mounts a row, swipes it and compares its shift, the names of the actions that ran and the number
 * of haptic ticks. showRow sets the shared `row`, so it comes before any touch or measurement.
 * `ran` and `ticks` outlive a test and are emptied before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import '../theme/theme.css'
import { finger } from './finger.testing'
import { Swipeable } from './Swipeable'
import { SwipeableAction } from './SwipeableAction'

const ran: string[] = []
const ticks = vi.fn()
let row: HTMLElement

beforeEach(() => {
  // Emptied in place, because the actions push into this same array.
  ran.length = 0
  ticks.mockClear()
  globalThis.standIns = { ...globalThis.standIns, Haptics: { impact: async () => ticks() } }
})

async function showRow({ demo = false, hasRight = true } = {}) {
  const action = (name: string) => <SwipeableAction onSwipe={() => ran.push(name)}>{name}</SwipeableAction>
  const { container } = await render(
    <Swipeable
      demo={demo}
      leftAction={action('save')}
      leftActionLevel2={action('file')}
      rightAction={hasRight ? action('read') : undefined}
    >
      <div style={{ height: 100, width: 390, background: 'white' }}>Row</div>
    </Swipeable>,
  )
  row = container.querySelector('.Swipeable__mover') as HTMLElement
}

const left = () => Math.round(row.getBoundingClientRect().left)

// The distances stand on both sides of the limits: 70 px already arms, 200 px still means the
// first action, 201 px the second. The right side has no second action, so 250 px still runs the
// first.
test.each([
  ['69 px right', 69, []],
  ['70 px right', 70, ['save']],
  ['200 px right', 200, ['save']],
  ['201 px right', 201, ['file']],
  ['250 px left, where one action is all there is', -250, ['read']],
])('a swipe of %s', async (_case, distance, expected) => {
  await showRow()
  // 60 lies outside the 45 px edge zone, and 350 leaves room for 250 px to the left.
  const start = distance > 0 ? 60 : 350
  await finger.down(start, 50)
  await finger.move(start + distance, 55)
  expect(left()).toBe(distance)
  await finger.up()
  expect(ran).toEqual(expected)
  await expect.poll(left).toBe(0)
})

test('the phone ticks whenever another action would run; drawn back, none does', async () => {
  await showRow()
  await finger.down(60, 50)
  await finger.move(140, 52)
  await finger.move(280, 52)
  await vi.waitFor(() => expect(ticks).toHaveBeenCalledTimes(2))
  // Drawn back in steps of 34 px, the row passes 186 px, where the first action takes over again
  // with a third tick, and stops at 50 px, where nothing is armed.
  await finger.move(110, 52)
  await finger.up()
  await expect.poll(left).toBe(0)
  expect(ran).toEqual([])
  expect(ticks).toHaveBeenCalledTimes(3)
})

// 44 is inside the edge zone, so that touch is refused. To the side without an action the row
// stays put, and the last two are cancelled, which springs back without running anything.
test.each([
  ['from the left edge', 44, 200, finger.up],
  ['to a side without an action', 350, 150, finger.up],
  ['that the phone takes away', 60, 200, finger.cancel],
  ['with a second finger', 60, 200, () => finger.addSecond(300, 80).then(finger.up)],
])('a swipe %s does nothing', async (_case, from, to, end) => {
  await showRow({ hasRight: false })
  await finger.down(from, 50)
  await finger.move(to, 50)
  await end()
  await expect.poll(left).toBe(0)
  expect(ran).toEqual([])
})

test('the demonstration closes by itself and runs nothing', async () => {
  await showRow({ demo: true })
  // No polling here: the row is moved in a layout effect, before it is first painted.
  expect(left()).toBe(160)
  await expect.poll(left).toBe(0)
  expect(ran).toEqual([])
})
