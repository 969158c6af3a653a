/*
 * Holds back the answer about the connection to see the notice before and after it arrives, once
 * for each answer.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { TwitterRetiredNotice } from './TwitterRetiredNotice'

test('a Twitter feed says how it comes back, once it is known whether the account is connected', async () => {
  let answer = (_isConnected: boolean) => {}
  // Each question puts its own `resolve` into `answer`, so calling `answer` settles the latest
  // one.
  const askIsConnected = vi.fn(() => new Promise<boolean>((resolve) => (answer = resolve)))
  const askOpenNewPage = vi.fn()
  fakeServices({ integrations: { askIsConnected }, tabsManager: { askOpenNewPage } })

  const { container, unmount } = await render(<TwitterRetiredNotice isFeed />)
  // Nothing shows while the answer is pending.
  expect(container).toBeEmptyDOMElement()
  answer(false)
  await page.getByRole('button', { name: 'reconnect to Twitter' }).click()
  expect(askOpenNewPage).toHaveBeenCalledExactlyOnceWith('integrations')
  // Otherwise the reconnect button of the first notice would still be there for the last check.
  await unmount()

  await render(<TwitterRetiredNotice isFeed />)
  answer(true)
  await expect.element(page.getByRole('link')).toHaveTextContent('Learn how to reactivate the feed')
  await expect.element(page.getByRole('button')).not.toBeInTheDocument()
})
