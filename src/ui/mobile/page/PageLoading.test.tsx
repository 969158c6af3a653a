import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { PageLoading } from './PageLoading'

afterEach(() => vi.useRealTimers())

test('who waits for a cloud that hangs can ask again, and again', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  fakeServices({ mobileTheme: { getTheme: () => 'white' } })
  const askAgain = vi.fn()
  await render(<PageLoading asked={{ askAgain, isAsking: true }} />)
  for (const count of [1, 2]) {
    await expect.element(page.getByText('Loading...')).toBeVisible()
    vi.advanceTimersByTime(10_000)
    await page.getByRole('button', { name: 'Reload' }).click()
    expect(askAgain).toHaveBeenCalledTimes(count)
  }
})
