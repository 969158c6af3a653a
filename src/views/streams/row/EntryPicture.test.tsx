/*
 * Lets a picture fail twice, to show that `EntryPicture` tries again once the browser reports a
 * connection.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { EntryPicture } from './EntryPicture'

test('a picture that can’t be had leaves its room empty, and is asked for again with the connection', async () => {
  const onError = vi.fn()
  // Error events of images do not bubble, so the document hears them in the capture phase alone.
  document.addEventListener('error', onError, { capture: true })
  const { container } = await render(<EntryPicture url="data:image/png,none" />)
  for (const attempt of [1, 2]) {
    await expect.poll(() => onError).toHaveBeenCalledTimes(attempt)
    // The empty place must be there before `online` is sent, as it is what listens for it.
    await expect.poll(() => container.firstElementChild?.tagName).toBe('DIV')
    dispatchEvent(new Event('online'))
  }
  document.removeEventListener('error', onError, { capture: true })
})
