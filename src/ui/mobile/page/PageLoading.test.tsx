/*
 * Checks that a page whose request never settles offers a reload once patience runs out, and goes
 * back to waiting after each one. The `asked` prop stays the same throughout, so the change
 * between the two views comes from `PageLoading` itself.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { KeptAnswers } from '../../../core/base/kept-answers'
import { PageLoading } from './PageLoading'

afterEach(() => vi.useRealTimers())

test('who waits for a cloud that hangs can ask again, and again', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  fakeServices({ mobileTheme: { getTheme: () => 'white' } })
  const kept = new KeptAnswers<{ folders: string[] }>()
  // Never settles, so no answer or error can end the wait.
  const hang = vi.fn(() => new Promise<string[]>(() => {}))
  const askAgain = () => void kept.ask('folders', hang)
  askAgain()
  await render(<PageLoading asked={{ askAgain, isAsking: true }} />)
  // Starts at 2 because the first request was made before rendering.
  for (const count of [2, 3]) {
    await expect.element(page.getByText('Loading...')).toBeVisible()
    vi.advanceTimersByTime(10_000)
    await page.getByRole('alert').getByRole('button', { name: 'Reload' }).click()
    expect(hang).toHaveBeenCalledTimes(count)
  }
})
