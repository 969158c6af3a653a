/*
 * Runs animated scrolls on a faked clock and checks their place halfway and at the end.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { askScrollTo } from './animate-scroll'

afterEach(() => {
  vi.useRealTimers()
})

// 1999 is just under the 2000 px limit for the short time; the way up has a negative distance and
// so is under it too.
test.each([
  { from: 0, to: 1999, lasts: 350 },
  { from: 0, to: 2500, lasts: 700 },
  { from: 5000, to: 0, lasts: 350 },
])('scrolling from $from to $to takes $lasts ms', async ({ from, to, lasts }) => {
  vi.useFakeTimers({ toFake: ['performance', 'requestAnimationFrame'] })
  document.body.innerHTML = '<div style="height: 100px; overflow: auto"><p style="height: 9000px"></p></div>'
  const page = document.body.firstElementChild as HTMLElement
  page.scrollTop = from

  const hasArrived = askScrollTo(page, to)
  vi.advanceTimersByTime(lasts / 2)
  expect(Math.abs(page.scrollTop - (from + to) / 2)).toBeLessThan(Math.abs(from - to) / 4)
  // The extra 16 ms let the frame run that falls just after the end.
  vi.advanceTimersByTime(lasts / 2 + 16)
  await hasArrived
  expect(page.scrollTop).toBe(to)
})
