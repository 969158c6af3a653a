/*
 * Checks which kinds of rows accept a dragged one, including pairs that work in one direction
 * only, such as personal boards onto team boards.
 */
import { expect, test } from 'vitest'
import { canLandOn, LeftnavSectionKeys as keys } from './section-keys'

test.each([
  [keys.feeds, keys.teamCollections, true],
  [keys.feeds, keys.feeds, false],
  [keys.personalBoards, keys.teamBoards, true],
  [keys.teamBoards, keys.personalBoards, false],
  [keys.favorites, keys.favorites, true],
  [keys.favorites, keys.priorities, false],
])('%s may land on %s: %j', (dragged, target, expected) => {
  expect(canLandOn(dragged, target)).toBe(expected)
})
