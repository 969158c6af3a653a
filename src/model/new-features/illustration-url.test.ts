/*
 * Checks that an address under the resizing base gets its size parameters and that one outside it
 * comes back unchanged.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '../../core/base/settings'
import { getIllustrationUrl } from './illustration-url'

afterEach(() => {
  vi.unstubAllGlobals()
})

test('only pictures of the resizing server are asked for by size, in the pixels of the device', () => {
  // 329 CSS pixels at a ratio of 2 make w=658, which replaces the old w=9.
  vi.stubGlobal('devicePixelRatio', 2)
  settings.resizingImageBase = 'https://images.example/site/'
  expect(getIllustrationUrl('https://images.example/site/a.png?w=9', 329)).toBe(
    'https://images.example/site/a.png?w=658&auto=format&fit=max',
  )
  expect(getIllustrationUrl('https://images.example/other/a.png', 329)).toBe(
    'https://images.example/other/a.png',
  )
})
