/*
 * Checks the phrases for lists of different lengths; "more" counts as a piece of its own, so two
 * items with a limit of 1 read "a and more", without a comma, and it gets no quotes.
 */
import { expect, test } from 'vitest'
import { joinList } from './joined-list'

test.each([
  [['a'], {}, 'a'],
  [['a', 'b'], { conjunction: 'or' }, 'a or b'],
  [['a', 'b', 'c'], {}, 'a, b, and c'],
  [['a', 'b', 'c', 'd', 'e'], { limit: 3, showLimitCount: true }, 'a, b, c, and 2 more'],
  [['a', 'b'], { limit: 1 }, 'a and more'],
  [['a', 'b', 'c'], { addQuotes: true, noQuotesIndex: 0, limit: 2 }, 'a, "b", and more'],
  [[], {}, ''],
])('%j with %j reads %s', (items, options, phrase) => {
  expect(joinList(items, options)).toBe(phrase)
})
