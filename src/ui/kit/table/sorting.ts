import { isRecord } from '../../../model/is-record'

export const SortDirection = Object.freeze({ asc: 'asc', desc: 'desc' })
export type SortDirection = keyof typeof SortDirection

export type SortBehavior = Readonly<Record<SortDirection | 'default', SortDirection>>

/** Which direction comes first, and which one after each. */
export const standardSortBehavior: SortBehavior = { asc: 'desc', desc: 'asc', default: 'asc' }
export const descendingFirstSortBehavior: SortBehavior = { asc: 'desc', desc: 'asc', default: 'desc' }

/** What rows are sorted by: a property, "a.b" for one of a record in the row, or what a function answers. */
export type SortProperty<Row> = string | ((row: Row) => unknown)

/** Rows of the same key stay as they were. Those without one are the last in ascending order. */
export function sortRows<Row>(
  rows: readonly Row[],
  property: SortProperty<Row>,
  direction: SortDirection,
): Row[] {
  const sign = direction === SortDirection.asc ? 1 : -1
  return rows
    .map((row) => ({ row, key: readKey(row, property) }))
    .sort((one, other) => sign * compareKeys(one.key, other.key))
    .map(({ row }) => row)
}

function readKey<Row>(row: Row, property: SortProperty<Row>): unknown {
  if (typeof property === 'function') return property(row)
  return property
    .split('.')
    .reduce<unknown>((value, name) => (isRecord(value) ? value[name] : undefined), row)
}

function compareKeys(one: unknown, other: unknown): number {
  const areMissing = [isMissing(one), isMissing(other)]
  if (areMissing.includes(true)) return Number(areMissing[0]) - Number(areMissing[1])
  // Letters with accents stand beside those without, and capitals beside small ones.
  if (typeof one === 'string' && typeof other === 'string') {
    return one.localeCompare(other, undefined, { sensitivity: 'base' })
  }
  return Number(one) - Number(other)
}

function isMissing(key: unknown) {
  return key === undefined || key === null
}
