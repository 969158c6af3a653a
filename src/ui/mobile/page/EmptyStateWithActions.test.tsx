/*
 * Clicks through three kinds of action in an empty page: one with a route, one with a settings
 * section and one with only a handler. Fake services record which page is asked for, and a single
 * `onClick` spy shared by the three shows which of them calls it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import { EmptyStateWithActions } from './EmptyStateWithActions'

test('an action leads to its page, or does what it is for', async () => {
  const onClick = vi.fn()
  const tabsManager = { askOpenNewPage: vi.fn(async () => {}), askOpenPage: vi.fn(async () => true) }
  fakeServices({ mobileTheme: { getTheme: () => 'white' }, tabsManager })
  // The slashes, "?" and "=" in `_splat` must be encoded, so that the whole value stays one path
  // segment.
  const feed = { tabId: 'my', _splat: 'feed/https://a.example/rss?n=1' }
  await render(
    <EmptyStateWithActions
      header="No articles"
      actions={[
        { label: 'Open the source', to: '/subscription/$tabId/$', params: feed, onClick },
        { label: 'Change it', preferencesSection: 'General', onClick },
        { label: 'Reload', onClick },
      ]}
    />,
  )

  await page.getByRole('link', { name: 'Open the source' }).click()
  expect(tabsManager.askOpenNewPage).toHaveBeenCalledWith(
    `${ProductWebOrigin}/i/subscription/my/${encodeURIComponent(feed._splat)}`,
  )
  await page.getByRole('button', { name: 'Change it' }).click()
  expect(tabsManager.askOpenPage).toHaveBeenCalledWith('settings')
  // A route or a settings section takes precedence over the action's own handler.
  expect(onClick).not.toHaveBeenCalled()
  await page.getByRole('button', { name: 'Reload' }).click()
  expect(onClick).toHaveBeenCalledOnce()
})
