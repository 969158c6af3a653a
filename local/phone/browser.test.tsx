/*
 * Checks that a link message counts only when it comes from the frame of the open page.
 */
import { expect, test, vi } from 'vitest'
import { app } from './app'
import { Browser } from './browser'

test('only the page shown inside the app can open links into it', async () => {
  const onLink = vi.fn()
  await app.addListener('appUrlOpen', onLink)
  await Browser.open({ url: '/cloud/' })
  const message = { type: 'tandro-open-url', url: 'tandro://oauth?code=1' }

  // Right origin, wrong source: this window sends it, so it must be ignored.
  postMessage(message, location.origin)
  const frame = document.querySelector('iframe')?.contentWindow as (Window & typeof globalThis) | undefined
  // Run inside the frame, so that the frame is the source.
  frame?.eval(`parent.postMessage(${JSON.stringify(message)}, '*')`)
  await vi.waitFor(() => expect(onLink).toHaveBeenCalled())
  expect(onLink.mock.calls).toEqual([[{ url: message.url }]])
})
