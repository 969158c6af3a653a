/*
 * Measures real browser viewports and compares the results with sizes worked out by hand. The last
 * test follows a turn of the phone, from the early notice to the classes and events.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { Resize } from './resize'

afterEach(async () => {
  vi.useRealTimers()
  // Removes the inset that a row may have set, which would otherwise shrink the next row's tab
  // bar.
  document.documentElement.removeAttribute('style')
  await page.viewport(390, 844)
})

// At 700 px, centring 640 would leave 30 at each side, less than the 40 a tablet needs, so the
// column shrinks to 620. An inset in `em` counts as none, and a height of 640 is too low for the
// taller tab bar.
test.each([
  { width: 400, height: 700, mode: 'phone', tabBar: 57, column: 368, padding: 16 },
  { width: 400, height: 700, bottom: '20px', mode: 'phone', tabBar: 49, column: 368, padding: 16 },
  { width: 400, height: 700, bottom: '2em', mode: 'phone', tabBar: 57, column: 368, padding: 16 },
  { width: 400, height: 640, mode: 'phone', tabBar: 49, column: 368, padding: 16 },
  { width: 600, height: 960, mode: 'phone', tabBar: 57, column: 568, padding: 16 },
  { width: 700, height: 960, mode: 'tablet', tabBar: 57, column: 620, padding: 40 },
  { width: 1024, height: 768, mode: 'tablet', tabBar: 57, column: 640, padding: 192 },
])('$width × $height with $bottom below is a $mode', async ({ width, height, bottom, ...expected }) => {
  await page.viewport(width, height)
  if (bottom) document.documentElement.style.setProperty('--inset-bottom', bottom)
  const resize = new Resize()
  resize.load()
  expect({
    mode: resize.getDisplayMode(),
    tabBar: resize.getTabBarHeight(),
    column: resize.getFullEntryWidth(),
    padding: resize.getFullEntryPadding(),
  }).toEqual(expected)
})

test('turning the phone swaps the classes and tells it', async () => {
  const resize = new Resize()
  resize.load()
  const onEvent = vi.fn()
  // Registered after `load`, so the events of the first measurement are not recorded.
  resize.registerObserver({ onEvent })
  vi.useFakeTimers()
  // Comes before the new viewport, as on a phone: the size must be read when the delay ends, not
  // now.
  resize.onResize()
  await page.viewport(844, 390)
  vi.advanceTimersByTime(150)
  expect([...document.body.classList].sort()).toEqual(['display--phone', 'landscape'])
  expect(onEvent.mock.calls).toEqual([['onDisplayOrientationChanged', 'landscape'], ['onDisplayResized']])
})
