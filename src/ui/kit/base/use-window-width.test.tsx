/*
 * Checks the width that `useWindowWidth` gives before measuring, after it, and after a resize.
 */
import { afterAll, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { renderHook } from 'vitest-browser-react'
import { useWindowWidth } from './use-window-width'

// Puts the viewport back to the size the first check relies on.
afterAll(() => page.viewport(390, 844))

test('a wide window at first, then the true width, also after it has changed', async () => {
  const widths: number[] = []
  await renderHook(() => widths.push(useWindowWidth()))
  expect(widths[0]).toBe(1920)
  // Polls, because the measured width arrives only after the debounce.
  await expect.poll(() => widths.at(-1)).toBe(390)
  await page.viewport(700, 844)
  await expect.poll(() => widths.at(-1)).toBe(700)
})
