/*
 * Checks that split texts lose nothing when joined again and that no piece reaches the length
 * given in its row.
 */
import { expect, test } from 'vitest'
import { splitLongWords } from './long-words'

test.each([
  ['a word without end', 'x'.repeat(30_000), 501],
  ['a text of many pages', '\u0627 \n'.repeat(10_000), 4010],
])('%s is laid out in pieces, and nothing is lost', (_case, text, length) => {
  const pieces = splitLongWords(text)
  expect(pieces.join('')).toBe(text)
  expect(Math.max(...pieces.map((piece) => piece.length))).toBeLessThan(length)
})
