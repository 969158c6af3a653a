/*
 * Follows the age in a DateLabel as faked time passes, both in a visible page and in one that is
 * hidden and shown again.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Durations } from '../../../model/time/durations'
import { DateLabel } from './DateLabel'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('an age grows while it is in sight, and is right at once for who comes back', async () => {
  // Only the clock and intervals are faked; setTimeout stays real, so that the awaited assertions
  // can still retry.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'] })
  await render(<DateLabel date={new Date()} />)
  const label = page.getByText(/^(now|\d+\w+)$/)
  await expect.element(label).toHaveTextContent('now')
  vi.advanceTimersByTime(3 * Durations.minute)
  await expect.element(label).toHaveTextContent('3min')

  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  // A hidden page must leave no interval running.
  expect(vi.getTimerCount()).toBe(0)
  vi.advanceTimersByTime(2 * Durations.hour)
  hidden.mockReturnValue(false)
  document.dispatchEvent(new Event('visibilitychange'))
  // 3 minutes and 2 hours have passed, which reads "2h".
  await expect.element(label).toHaveTextContent('2h')
})
