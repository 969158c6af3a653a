/*
 * Adds to a plain header cell the sort arrow, the `aria-sort` value and a menu, all read from the
 * context that `SortableTable` provides.
 */
import { useContext } from 'react'
import { Down, Icon, Up } from '../../icons'
import { IconPlaceholder } from '../display/IconPlaceholder'
import { Menu } from '../menu/Menu'
import { TableSortContext } from './header-context'
import { MoveColumnOptions } from './MoveColumnOptions'
import styles from './SortableTableHeaderCell.module.css'
import { SortMenu } from './SortMenu'
import { SortDirection } from './sorting'
import { TableHeaderCell, type TableHeaderCellProps } from './TableHeaderCell'

/** Shows whether the table is sorted by its column, and has the menu that does it. */
export function SortableTableHeaderCell(props: Omit<TableHeaderCellProps, 'aria-sort' | 'icon'>) {
  const { selectedColumnId, sortDirection } = useContext(TableSortContext)
  const isAscending = sortDirection === SortDirection.asc
  // The direction is checked as well, since both the selected column and the direction are
  // undefined as long as nothing is sorted.
  const isSorted = selectedColumnId === props.columnId && sortDirection !== undefined
  // The menu stands before the spread props, so a caller can replace it; `aria-sort` and the icon
  // stand after them and cannot be replaced. An unsorted column gets a placeholder where the arrow
  // would be.
  return (
    <TableHeaderCell
      menu={
        <Menu>
          <SortMenu />
          {props.draggable && <MoveColumnOptions />}
        </Menu>
      }
      {...props}
      aria-sort={isSorted ? (isAscending ? 'ascending' : 'descending') : undefined}
      icon={
        isSorted ? (
          <Icon glyph={isAscending ? Up : Down} color="secondary" tiny />
        ) : (
          <IconPlaceholder marginless className={styles.arrowRoom} />
        )
      }
    />
  )
}
