/*
 * Sorts the rows it is given and passes them to `TableWrapper`, with the sort state in a context
 * for the header cells and their menus. A choice in a menu comes back through `sortBy`, which
 * changes the state; the rows are then sorted anew and reported to the owner.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { type Column, readColumns } from './columns'
import { TableSortContext } from './header-context'
import { type SortDirection, type SortProperty, sortRows } from './sorting'
import { TableWrapper, type TableWrapperProps } from './TableWrapper'

interface SortableTableProps<Row> extends TableWrapperProps<Row> {
  data: readonly Row[]
  onSortedDataChange?: (rows: readonly Row[]) => void
  /** Stand above the others, in their own order. */
  staticRows?: readonly Row[]
}

interface Sort {
  columnId: string
  direction: SortDirection
  /** Missing where the owner of the rows sorts them. */
  property?: SortProperty<never>
}

/** A table that its reader can sort, by the columns that say by what. */
export function SortableTable<Row extends object>({
  data,
  onSortedDataChange,
  staticRows = [],
  ...props
}: SortableTableProps<Row>) {
  const columns = readColumns(props.children)
  /** Unknown until there are columns; from then on it is the reader's. */
  const [sort, setSort] = useState<Sort | null>()
  // Set while rendering, so React renders again at once with the initial sort. Without one it
  // becomes null, not undefined, so this runs no second time.
  if (sort === undefined && columns.length > 0) setSort(getInitialSort(columns))

  const { columnId, direction, property } = sort ?? {}
  const sortedData = useMemo(
    () => (property && direction ? sortRows(data, property as SortProperty<Row>, direction) : data),
    [data, property, direction],
  )
  // An effect event, so a new callback from the owner does not cause a report; only new rows do,
  // the first ones included.
  const tell = useEffectEvent((rows: readonly Row[]) => onSortedDataChange?.(rows))
  useEffect(() => void tell(sortedData), [sortedData])

  function sortBy(id: string, chosen: SortDirection) {
    const column = columns.find((candidate) => candidate.id === id)
    // An unknown id ends here too, as neither field can then be found.
    if (!column?.sortProperty && !column?.onSortColumn) return
    column.onSortColumn?.(chosen)
    setSort(toSort(column, chosen))
    column.onColumnSorted?.(chosen)
  }

  return (
    <TableSortContext value={{ onSort: sortBy, selectedColumnId: columnId, sortDirection: direction }}>
      <TableWrapper {...props} data={[...staticRows, ...sortedData]} />
    </TableSortContext>
  )
}

function getInitialSort(columns: readonly Column[]): Sort | null {
  const column = columns.find(({ initialSortDirection }) => initialSortDirection)
  return column?.initialSortDirection ? toSort(column, column.initialSortDirection) : null
}

function toSort({ id, onSortColumn, sortProperty }: Column, direction: SortDirection): Sort {
  // `onSortColumn` wins where a column has both: without a property the table leaves the rows in
  // the order given.
  return { columnId: id, direction, property: onSortColumn ? undefined : sortProperty }
}
