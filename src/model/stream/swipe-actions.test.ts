/*
 * Checks that stored swipe preferences become complete sets of slots and that an action is
 * described for the article at hand. The parsers get plain values and the article is a small stub,
 * so no preferences service is needed.
 */
import { expect, test } from 'vitest'
import { getSwipeActionDisplay, parseQuickBoards, parseSwipeGestures } from './swipe-actions'

test('a slot without a known action has its default', () => {
  const defaults = {
    leftHalf: 'toggleRead',
    leftFull: 'lessLikeThis',
    rightHalf: 'readLater',
    rightFull: 'saveToBoard',
  }
  // "toString" is a string that every object inherits, so it shows that only the table's own names
  // count as actions.
  for (const stored of ['', '{', '[]', undefined, { leftHalf: 'toString' }]) {
    expect(parseSwipeGestures(stored)).toEqual(defaults)
  }
  // Slots are judged one by one: "fly" costs only rightFull its stored value, and leftHalf keeps
  // its own.
  const stored = '{"leftHalf":"saveToBoardQuick","rightFull":"fly"}'
  expect(parseSwipeGestures(stored)).toEqual({ ...defaults, leftHalf: 'saveToBoardQuick' })
})

test('only boards are quick boards', () => {
  const stored = { leftHalf: 'user/u/tag/1', leftFull: 'user/u/category/1', rightHalf: 3 }
  expect(parseQuickBoards(stored)).toEqual({
    leftHalf: 'user/u/tag/1',
    leftFull: '',
    rightHalf: '',
    rightFull: '',
  })
})

test('an action says what it would do to the article', () => {
  const decorations: Record<string, string> = { Instapaper: 'https://a.test' }
  const entry = { getDecoration: (service: string) => decorations[service], isQuicklisted: () => true }
  expect(getSwipeActionDisplay('toggleRead', { isRead: true })?.label).toBe('Mark as unread')
  expect(getSwipeActionDisplay('readLater')?.label).toBe('Read later')
  expect(getSwipeActionDisplay('readLater', { entry })?.label).toBe('Undo save')
  // The same entry is also quicklisted, yet a connected Instapaper decides the label alone.
  expect(getSwipeActionDisplay('readLater', { entry, isInstapaperConnected: true })?.label).toBe('Saved')
  expect(getSwipeActionDisplay('fly')).toBeNull()
})
