import type { ColumnWidth, TableColumnProps } from './columns'

export const LEAST_COLUMN_WIDTH = 96

type SizedColumn = Pick<TableColumnProps<never>, 'id' | 'minWidth' | 'width'>

/**
 * The widths of all columns in pixels. What the columns of a fixed width leave is shared evenly by the others;
 * those that need more than their share have what they need.
 */
export function computeColumnWidths(
  columns: readonly SizedColumn[],
  available: number,
): Record<string, number> {
  const isFixed = ({ width }: SizedColumn) => Boolean(width)
  const getLeast = ({ minWidth = LEAST_COLUMN_WIDTH }: SizedColumn) => toPixelWidth(minWidth, available)

  let remaining = available
  for (const { width = 0 } of columns) remaining -= toPixelWidth(width, available)

  let share = 0
  const sharing = columns
    .filter((column) => !isFixed(column))
    .map(getLeast)
    .sort((one, other) => one - other)
  while (remaining > 0 && sharing.length > 0) {
    share = Math.floor(remaining / sharing.length)
    const largest = sharing.at(-1) ?? 0
    if (largest < share) break
    sharing.pop()
    remaining -= largest
  }

  return Object.fromEntries(
    columns.map((column) => [
      column.id,
      column.width ? toPixelWidth(column.width, available) : Math.max(getLeast(column), share),
    ]),
  )
}

function toPixelWidth(width: ColumnWidth, available: number) {
  return typeof width === 'number' ? width : Math.floor((available * Number.parseInt(width, 10)) / 100)
}
