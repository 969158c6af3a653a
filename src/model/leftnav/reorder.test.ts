/*
 * Checks the order that results from a drop in the left navigation, and the texts of unread counts
 * around the limits where they change.
 */
import { expect, test } from 'vitest'
import { reorderIds, reorderItems } from './reorder'
import { formatUnreadCount } from './unread-count'

// The last two rows use ids that the list lacks: an unknown moving id is inserted as a new item,
// and an unknown destination sends the moving item to the end.
test.each([
  ['c', 'b', 'top', 'acb'],
  ['c', 'a', 'bottom', 'acb'],
  ['a', 'c', 'bottom', 'bca'],
  ['x', 'b', 'top', 'axbc'],
  ['a', 'gone', 'top', 'bca'],
] as const)('%s dropped on %s, %s, gives %s', (movingId, destinationId, relation, expected) => {
  expect(reorderIds(['a', 'b', 'c'], movingId, { destinationId, relation }).join('')).toBe(expected)
})

test('a copy of a record takes its place', () => {
  const placeholder = { id: 'a', isPlaceholder: true }
  const items = [
    { id: 'a', isPlaceholder: false },
    { id: 'b', isPlaceholder: false },
  ]
  const position = { destinationId: 'b', relation: 'bottom' } as const
  // Both records have the id `a` and differ only in the flag, so this fails if the old record
  // stays or is moved in place of the new one.
  expect(reorderItems(items, placeholder, position)).toEqual([items[1], placeholder])
})

test.each([
  [0, false, undefined],
  [999, false, '999'],
  [1000, true, '1K+'],
  [20, true, '20+'],
])('%i unread, capped %j, reads %s', (count, capped, text) => {
  expect(formatUnreadCount(count, capped)).toBe(text)
})
