import { Children, type CSSProperties, isValidElement, type ReactElement, type ReactNode } from 'react'
import type { SortBehavior, SortDirection, SortProperty } from './sorting'
import type { TableCellProps } from './TableCell'

/** In pixels, or in hundredths of the table's width. */
export type ColumnWidth = number | `${number}%`

export interface TableColumnProps<Row> {
  id: string
  header?: ReactNode
  /** Explained by a tooltip beside the header. */
  headerInfo?: ReactNode
  /** A `Menu`, in place of the one that the header would have. */
  headerMenu?: ReactElement<HeaderMenuProps>
  onHeaderMenuDismissedOutside?: () => void
  /** Answers a `TableCell`, or a cell that is built on it. */
  cellRenderer: (row: Row) => ReactElement<TableCellProps>
  width?: ColumnWidth
  minWidth?: ColumnWidth
  nonPrintable?: boolean
  /** Of the cells that stand there while the rows are loading. */
  style?: CSSProperties
}

export interface HeaderMenuProps {
  minWidth?: number | string
  onClose?: () => void
}

export interface SortableTableColumnProps<Row> extends TableColumnProps<Row> {
  sortProperty?: SortProperty<Row>
  /** The first column that has one is the one that the table is sorted by at first. */
  initialSortDirection?: SortDirection
  sortBehavior?: SortBehavior
  /** Whoever gives the rows sorts them: the table doesn't. */
  onSortColumn?: (direction: SortDirection) => void
  onColumnSorted?: (direction: SortDirection) => void
}

/** Declares a column. Draws nothing: the table around reads it. */
export function TableColumn<Row>(_props: TableColumnProps<Row>): null {
  return null
}

/** A column by which the table can be sorted. */
export function SortableTableColumn<Row>(_props: SortableTableColumnProps<Row>): null {
  return null
}

/** What is declared of a column. Its functions are only ever given rows of its own table. */
export interface Column extends SortableTableColumnProps<never> {
  isSortable: boolean
}

/** The declared columns, in the given order: without it as they are declared, with it only those that it names. */
export function readColumns(children: ReactNode, order?: readonly string[]): Column[] {
  const columns = Children.toArray(children)
    .filter(isValidElement<SortableTableColumnProps<never>>)
    .map(({ props, type }) => ({ ...props, isSortable: type === SortableTableColumn }))
  if (!order) return columns
  return [...new Set(order)].flatMap((id) => columns.find((column) => column.id === id) ?? [])
}
