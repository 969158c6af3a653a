import { cloneElement, createContext, type ReactElement, useContext } from 'react'
import { classNames } from '../base/class-names'
import { useSideScroller } from '../layout/use-side-scroller'
import { ColumnReorder } from './ColumnReorder'
import { computeColumnWidths } from './column-widths'
import type { Column } from './columns'
import { placeColumns } from './placed-column'
import styles from './Table.module.css'
import { TableBody, type TableBodyProps } from './TableBody'
import { TableHeader } from './TableHeader'
import { tableRoles } from './table-roles'

/** The width that the table may have, in pixels; unknown until it has been measured. */
export const TableWidthContext = createContext<number | undefined>(undefined)

interface HeaderProps {
  className?: string
  draggable?: boolean
  isSideScroller?: boolean
}

export interface TableProps<Row> extends Omit<TableBodyProps<Row>, 'columns'> {
  columns: Column[]
  /** Shows only these columns, in this order. */
  columnOrder?: string[]
  /** In pixels, by column: they win over what the columns declare. */
  columnWidths?: Record<string, number>
  /** Columns change places, where their order and `onColumnOrderChange` are given. */
  draggable?: boolean
  /** In place of the usual header. */
  headerRenderer?: () => ReactElement<HeaderProps>
  hideHeader?: boolean
  isSideScroller?: boolean
  onColumnOrderChange?: (order: string[], movedColumnId: string) => void
  /** Makes columns resizable. Given the widths of all of them, for `columnWidths`. */
  onColumnWidthsChange?: (widths: Record<string, number>) => void
  pinnedIndex?: number
  tableClassName?: string
}

export function Table<Row extends object>({
  columns,
  columnOrder,
  columnWidths,
  draggable = false,
  headerRenderer,
  hideHeader = false,
  isSideScroller = false,
  onColumnOrderChange,
  onColumnWidthsChange,
  pinnedIndex = -1,
  tableClassName,
  ...bodyProps
}: TableProps<Row>) {
  const ownWidth = useContext(TableWidthContext)
  const { minWidth: availableWidth = ownWidth } = useSideScroller()
  const isMeasured = availableWidth !== undefined
  const widths = { ...(isMeasured && computeColumnWidths(columns, availableWidth)), ...columnWidths }
  const placedColumns = placeColumns(columns, widths, pinnedIndex)

  const header = headerRenderer ? (
    cloneElement(headerRenderer(), { className: styles.header, draggable, isSideScroller })
  ) : (
    <TableHeader
      columns={placedColumns}
      draggable={draggable}
      isSideScroller={isSideScroller}
      onResize={
        onColumnWidthsChange && ((columnId, width) => onColumnWidthsChange({ ...widths, [columnId]: width }))
      }
    />
  )
  const table = (
    <table
      {...tableRoles.table}
      className={classNames(styles.table, isSideScroller && styles.sideScrolled, tableClassName)}
      style={{ visibility: isMeasured ? undefined : 'hidden' }}
    >
      {!hideHeader && header}
      <TableBody {...bodyProps} columns={placedColumns} />
    </table>
  )
  if (!draggable || !columnOrder || !onColumnOrderChange) return table
  return (
    <ColumnReorder
      columnOrder={columnOrder}
      pinnedIndex={pinnedIndex}
      onColumnOrderChange={onColumnOrderChange}
    >
      {table}
    </ColumnReorder>
  )
}
