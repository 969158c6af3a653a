/*
 * Checks the limits of the two gesture functions with offsets close to them.
 */
import { expect, test } from 'vitest'
import { classifyGesture, isTouchMoved } from './gesture'

// 5, 1 adds up to less than 8, but 5 > 4 × 1 decides at once. 10, 7 stays ambiguous because 1.65 ×
// 7 = 11.55, which 12 exceeds.
test.each([
  [0, 0, 'tooEarly'],
  [3, 3, 'tooEarly'],
  [7, 0, 'tooEarly'],
  [8, 0, 'horizontal'],
  [5, 1, 'horizontal'],
  [-12, 7, 'horizontal'],
  [1, -5, 'vertical'],
  [5, 5, 'ambiguous'],
  [10, 7, 'ambiguous'],
])('a finger that moved by %d, %d is %s', (dx, dy, direction) => {
  expect(classifyGesture(dx, dy)).toBe(direction)
})

test('a press becomes a move beyond 12 px', () => {
  expect(isTouchMoved(12, -12)).toBe(false)
  expect(isTouchMoved(0, -12.5)).toBe(true)
})
