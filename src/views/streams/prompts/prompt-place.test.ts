/*
 * Checks where `listRows` puts a sponsor, by writing a list as a string of one-letter ids in which
 * `$` is the sponsor.
 */
import { expect, test } from 'vitest'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { type ListLook, listRows } from './prompt-place'

const phone: ListLook = { displayMode: 'phone', layout: 'cards' }
const grid: ListLook = { displayMode: 'tablet', layout: 'cards' }
/**
 * One entry for each letter; an empty string gives an empty list.
 */
const list = (ids: string) => [...ids].map((id) => makeEntry({ id }))

// In the fourth case the grid ignores `position`: min(2, 4) = 2 after the 3 featured ones is index
// 5. In the last, exactly three entries leave the sponsor out.
test.each([
  { look: phone, featured: '', entries: 'abcdef', position: 3, rows: 'abc$def' },
  { look: phone, featured: '', entries: 'ab', position: 3, rows: 'ab$' },
  { look: phone, featured: 'xyz', entries: 'abc', position: 4, rows: 'xyz$abc' },
  { look: grid, featured: 'xyz', entries: 'abcd', position: 0, rows: 'xyzab$cd' },
  { look: grid, featured: '', entries: 'abc', position: 0, rows: 'abc' },
])('a sponsor among $featured $entries stands as in $rows', ({ look, featured, entries, position, rows }) => {
  // Without both `company` and `clickUrl` the sponsor would not be listed at all.
  const data = { id: 'bsa-ad', company: 'Acme', clickUrl: '//acme.example' } as const
  const lists = { featuredEntries: list(featured), entries: list(entries) }
  const listed = listRows({ ...lists, prompt: { type: 'sponsor', position, data } }, look)
  expect(listed.map(({ id }) => (id === data.id ? '$' : id)).join('')).toBe(rows)
})
