/*
 * Checks `sortRows` with one small set of rows, sorted by plain properties, by a nested one and by
 * a function, and compares the names in the order that comes out.
 */
import { expect, test } from 'vitest'
import { type SortDirection, type SortProperty, sortRows } from './sorting'

interface Row {
  name: string
  board?: { label?: string }
  count?: number
}

/**
 * Gaps are on purpose: é and d have no count, and c has a board without a label, which must count
 * as missing just like no board.
 */
const rows: Row[] = [
  { name: 'b', count: 2 },
  { name: 'A', board: { label: 'Ideas' }, count: 10 },
  { name: 'é' },
  { name: 'c', board: {}, count: 10 },
  { name: 'd', board: { label: 'archive' } },
]

// By count, A and c tie at 10 and keep their order in both directions, while é and d move from the
// end to the front when descending. The function turns a missing count into 0, so there é and d
// come last, after b with 2.
test.each<[SortProperty<Row>, SortDirection, string]>([
  ['name', 'asc', 'A b c d é'],
  ['name', 'desc', 'é d c b A'],
  ['count', 'asc', 'b A c é d'],
  ['count', 'desc', 'é d A c b'],
  ['board.label', 'asc', 'd A b é c'],
  [({ count = 0 }) => count, 'desc', 'A c b é d'],
])('by %s, %s', (property, direction, names) => {
  expect(sortRows(rows, property, direction).map(({ name }) => name)).toEqual(names.split(' '))
})
