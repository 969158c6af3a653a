/*
 * Chooses between a sticky header, for a table that scrolls sideways with the page, and a plain
 * `thead`. `isSideScroller` is used up here; both receive the remaining props.
 */
import { StickyTableHeader } from './StickyTableHeader'
import { TableHeaderRow, type TableHeaderRowProps } from './TableHeaderRow'
import { tableRoles } from './table-roles'

interface TableHeaderProps extends TableHeaderRowProps {
  isSideScroller: boolean
}

export function TableHeader({ isSideScroller, ...props }: TableHeaderProps) {
  if (isSideScroller) return <StickyTableHeader {...props} />
  return (
    <thead {...tableRoles.rowGroup}>
      <TableHeaderRow {...props} />
    </thead>
  )
}
