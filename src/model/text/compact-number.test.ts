/*
 * Pins the rounding: thousands are floored, so 1999 is "1K" and -1500 is "-2K", while millions
 * round to one decimal.
 */
import { expect, test } from 'vitest'
import { formatCompactNumber } from './compact-number'

test.each([
  [999, 999],
  [1999, '1K'],
  [-1500, '-2K'],
  [1_250_000, '1.3M'],
  [2_000_000, '2M'],
  [null, undefined],
])('%j is shown as %j', (value, text) => {
  expect(formatCompactNumber(value)).toBe(text)
})
