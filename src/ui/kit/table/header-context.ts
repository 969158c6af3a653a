import { createContext, type RefObject } from 'react'
import type { SortDirection } from './sorting'

/** How the table is sorted, for the headers of its columns. */
export const TableSortContext = createContext<{
  onSort: (columnId: string, direction: SortDirection) => void
  selectedColumnId?: string
  sortDirection?: SortDirection
}>({ onSort: () => {} })

/** For the rows of a header's menu. */
export const HeaderCellMenuContext = createContext({ closeMenu: () => {}, columnId: '' })

/** Where columns can change places. */
export const ColumnReorderContext = createContext<{
  columnOrder: readonly string[]
  onColumnOrderChange: (order: string[], movedColumnId: string) => void
  pinnedIndex: number
}>({ columnOrder: [], onColumnOrderChange: () => {}, pinnedIndex: -1 })

/** What scrolls the page around a table, for a header that stays in sight below `offsetTop`. */
export const TableScrollContext = createContext<{
  offsetTop: number
  scrollElement: RefObject<HTMLElement | null>
}>({ offsetTop: 0, scrollElement: { current: null } })
