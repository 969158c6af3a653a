/*
 * Runs the copy function against a fake clipboard plugin, once succeeding and once failing, and
 * compares the returned boolean with the toast that was shown.
 */
import { expect, test, vi } from 'vitest'
import { fakeServices } from '../base/fake-services.testing'
import { copyToClipboardWithToast } from './copy-with-toast'

const write = vi.fn()
// Vitest moves this call above the imports, so the arrow function reads `write` only when
// something is copied.
vi.mock('../shell/plugins', () => ({ Clipboard: { write: (...given: unknown[]) => write(...given) } }))

test('tells user and caller whether the text was copied', async () => {
  const toast = { showMessage: vi.fn(), showError: vi.fn() }
  fakeServices({ toast })

  write.mockResolvedValueOnce(undefined)
  expect(await copyToClipboardWithToast('text')).toBe(true)
  expect(toast.showMessage).toHaveBeenCalledWith('Copied to clipboard')

  write.mockRejectedValueOnce(new Error('no permission'))
  expect(await copyToClipboardWithToast('text')).toBe(false)
  expect(toast.showError).toHaveBeenCalledWith('Could not copy to clipboard')
  // Still one call, the one from the first copy: a failure must not also report success.
  expect(toast.showMessage).toHaveBeenCalledTimes(1)
})
