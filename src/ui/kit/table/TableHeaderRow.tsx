/*
 * Lays out the headers in the order of `columns` and picks the sortable or the plain kind for
 * each. What a header looks like comes from `getCellLook`, as it does for the data cells below, so
 * widths and pins agree. When dragging is allowed, the whole row is wrapped in a sortable context
 * that leaves out the pinned columns.
 */
import { horizontalListSortingStrategy, SortableContext } from '@dnd-kit/sortable'
import { type CSSProperties, useContext } from 'react'
import { classNames } from '../base/class-names'
import { ColumnReorderContext } from './header-context'
import { getCellLook, type PlacedColumn } from './placed-column'
import { SortableTableHeaderCell } from './SortableTableHeaderCell'
import { TableHeaderCell, type TableHeaderCellProps } from './TableHeaderCell'
import styles from './TableHeaderRow.module.css'
import { TableRow } from './TableRow'

export interface TableHeaderRowProps extends Pick<TableHeaderCellProps, 'onResize'> {
  className?: string
  columns: readonly PlacedColumn[]
  draggable: boolean
  style?: CSSProperties
}

/** One header for each column. Pinned columns keep their width and their place. */
export function TableHeaderRow({ className, columns, draggable, onResize, style }: TableHeaderRowProps) {
  const { columnOrder, pinnedIndex } = useContext(ColumnReorderContext)
  const row = (
    <TableRow className={classNames(styles.headerRow, className)} style={style}>
      {columns.map((placedColumn) => {
        const { column, pin, width } = placedColumn
        const HeaderCell = column.isSortable ? SortableTableHeaderCell : TableHeaderCell
        // A pinned column is neither draggable nor resizable, whatever the row allows. `menu` is
        // left out when the column declares none, which leaves the header cell to its own default.
        return (
          <HeaderCell
            key={column.id}
            {...getCellLook(placedColumn)}
            columnId={column.id}
            draggable={draggable && !pin}
            headerInfo={column.headerInfo}
            nonPrintable={column.nonPrintable}
            onHeaderMenuDismissedOutside={column.onHeaderMenuDismissedOutside}
            onResize={pin ? undefined : onResize}
            width={width}
            {...(column.headerMenu && { menu: column.headerMenu })}
          >
            {column.header}
          </HeaderCell>
        )
      })}
    </TableRow>
  )
  if (!draggable) return row
  // The sortable items have to be the headers that can move, in the order in which they are drawn.
  // With the order a, b, c, d and a `pinnedIndex` of 1, the items are c and d; with -1, where
  // nothing is pinned, the slice starts at 0 and holds them all.
  return (
    <SortableContext items={columnOrder.slice(pinnedIndex + 1)} strategy={horizontalListSortingStrategy}>
      {row}
    </SortableContext>
  )
}
