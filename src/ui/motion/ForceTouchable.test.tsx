/*
 * Puts real touches on a `ForceTouchable` and checks which of them end as a click, a deep press or
 * neither. Time is faked, so each test moves the clock itself while the finger is down. Since a
 * click comes only after the finger lifts, the tests wait a few frames before they count.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Observable } from '../../core/base/observable'
import { ForceTouchable } from './ForceTouchable'
import { finger } from './finger.testing'

const onClick = vi.fn()
const onDeepPress = vi.fn()
/**
 * Stands for the page, so that a test can report scrolling without any.
 */
const pageManager = new Observable<{ onPageScroll: [scrollTop: number] }>()

beforeEach(() => {
  // Only these two are faked: `waitForClick` needs real animation frames.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.clearAllMocks()
})

afterEach(() => {
  vi.useRealTimers()
})

async function showRow(isEdgeTappable = false) {
  await render(
    <ForceTouchable {...{ isEdgeTappable, onClick, onDeepPress, pageManager }}>
      <div style={{ height: 200 }}>Row</div>
    </ForceTouchable>,
  )
}

async function tap(x: number) {
  await finger.down(x, 100)
  await finger.up()
}

/** A click follows the finger at once, if at all. */
async function waitForClick() {
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
}

test('a tap clicks; a held finger presses deeply, once, and clicks no more', async () => {
  await showRow()
  await finger.down(100, 100)
  // One millisecond short of the 550 that make a deep press.
  vi.advanceTimersByTime(549)
  await finger.up()
  await waitForClick()
  expect(onClick).toHaveBeenCalledOnce()
  expect(onDeepPress).not.toHaveBeenCalled()

  await finger.down(100, 100)
  // Far beyond the delay, to show that a longer hold doesn't press a second time.
  vi.advanceTimersByTime(2000)
  await finger.up()
  await waitForClick()
  expect(onClick).toHaveBeenCalledOnce()
  expect(onDeepPress).toHaveBeenCalledOnce()
})

// The deep press stays noted until the next touch starts, so a click by key has to be let through
// by its lack of a finger.
test('a key clicks, whatever the last finger did', async () => {
  await render(
    <ForceTouchable onClick={onClick}>
      <button type="button" style={{ width: 200 }}>
        Row
      </button>
    </ForceTouchable>,
  )
  await finger.down(100, 15)
  vi.advanceTimersByTime(600)
  await finger.up()
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(onClick).toHaveBeenCalledOnce()
})

test('the finger does not click what its deep press has opened under it', async () => {
  const opened = document.createElement('div')
  // Covers the whole screen, so a click after the lift would land here and count in the same mock.
  opened.style.cssText = 'position: fixed; inset: 0'
  opened.onclick = onClick
  onDeepPress.mockImplementationOnce(() => document.body.append(opened))
  await showRow()
  await finger.down(100, 100)
  vi.advanceTimersByTime(550)
  await finger.up()
  await waitForClick()
  expect(onClick).not.toHaveBeenCalled()
  // It was added to the body by hand, so it has to be taken away by hand.
  opened.remove()
})

// Each case has its disturbance and the way the touch then ends; a cancelled touch is over
// already, so its end does nothing.
test.each([
  ['the finger moves', () => finger.move(100, 118), finger.up],
  ['a second finger lands', () => finger.addSecond(200, 150), finger.up],
  ['the page scrolls', async () => pageManager.fire('onPageScroll', 30), finger.up],
  ['the phone takes the touch away', finger.cancel, async () => {}],
])('%s: neither a click nor a deep press, and the next tap clicks again', async (_, disturb, end) => {
  await showRow()
  await finger.down(100, 100)
  await disturb()
  // Long enough for a deep press, had the disturbance not stopped the timer.
  vi.advanceTimersByTime(600)
  await end()
  await waitForClick()
  expect(onClick).not.toHaveBeenCalled()
  expect(onDeepPress).not.toHaveBeenCalled()

  // The clock stands still after the lift, so the timer that forgets the cancelled press hasn't
  // run; the new touch itself must clear it.
  await tap(100)
  await waitForClick()
  expect(onClick).toHaveBeenCalledOnce()
})

test('the page scrolls under a finger, but lies still under a deep press', async () => {
  const { container } = await render(
    <div style={{ height: 200, overflow: 'auto' }}>
      <ForceTouchable onDeepPress={onDeepPress}>
        <div style={{ height: 2000 }}>Row</div>
      </ForceTouchable>
    </div>,
  )
  const page = container.firstElementChild as HTMLElement
  await finger.down(100, 150)
  // The press is deep before the finger moves, so the move is claimed and the page can't scroll.
  vi.advanceTimersByTime(550)
  await finger.move(100, 50)
  await finger.up()
  expect(page.scrollTop).toBe(0)

  // Now the finger moves at once, which cancels the press and leaves the touch to the page.
  await finger.down(100, 150)
  await finger.move(100, 50)
  await finger.up()
  await expect.poll(() => page.scrollTop).toBeGreaterThan(50)
})

test('the left 45 px are left to the edge gestures, but not in what lies over the page', async () => {
  await showRow()
  // The zone ends before 45: a touch at 44 is ignored, one at 45 counts.
  await tap(44)
  await waitForClick()
  expect(onClick).not.toHaveBeenCalled()
  await tap(45)
  await waitForClick()
  expect(onClick).toHaveBeenCalledOnce()

  // The first row is still there, 200 px high, so the touch at 300 down lands on this second one.
  await showRow(true)
  await finger.down(10, 300)
  await finger.up()
  await waitForClick()
  expect(onClick).toHaveBeenCalledTimes(2)
})
