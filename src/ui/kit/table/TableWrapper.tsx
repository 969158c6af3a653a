import { type ReactNode, useRef, useState } from 'react'
import { classNames } from '../base/class-names'
import { useWindowWidth } from '../base/use-window-width'
import { SideScroller } from '../layout/SideScroller'
import { useElementWidth } from '../layout/use-element-width'
import { readColumns } from './columns'
import { Table, type TableProps, TableWidthContext } from './Table'
import styles from './TableWrapper.module.css'

export interface TableWrapperProps<Row>
  extends Omit<TableProps<Row>, 'columns' | 'isSideScroller' | 'pinnedIndex'> {
  /** `TableColumn`s and `SortableTableColumn`s. */
  children: ReactNode
  className?: string
  margin?: keyof typeof margins
  /** This column and those before it stay in sight, in a wide window whose page clips the table. */
  pinnedColumn?: string
  /** What cuts off a table that is too wide: its own box, or the page's. */
  scrollClipX?: 'parent' | 'main-content'
}

const margins = {
  top: styles.marginTop,
  bottom: styles.marginBottom,
  both: classNames(styles.marginTop, styles.marginBottom),
  none: undefined,
}

/** Room that pinned columns need beside those that scroll. */
const LEAST_WINDOW_WIDTH_FOR_PINS = 1280

/** Draws the rows in the declared columns, and scrolls them where they need more room. */
export function TableWrapper<Row extends object>({
  children,
  className,
  margin = 'both',
  pinnedColumn,
  scrollClipX = 'parent',
  ...props
}: TableWrapperProps<Row>) {
  const windowWidth = useWindowWidth()
  const columns = readColumns(children, props.columnOrder)
  if (columns.length === 0) return null

  const wrapperClass = classNames(margins[margin], className)
  if (scrollClipX === 'parent' || props.height !== undefined) {
    return (
      <TableWidthWrapper className={wrapperClass} height={props.height}>
        <Table {...props} columns={columns} />
      </TableWidthWrapper>
    )
  }
  const arePinsShown = windowWidth >= LEAST_WINDOW_WIDTH_FOR_PINS
  const pinnedIndex = arePinsShown ? columns.findIndex(({ id }) => id === pinnedColumn) : -1
  return (
    <TableSideScrollWrapper className={wrapperClass} hasPins={pinnedIndex >= 0}>
      <Table {...props} columns={columns} isSideScroller pinnedIndex={pinnedIndex} />
    </TableSideScrollWrapper>
  )
}

interface WrapperProps {
  children: ReactNode
  className: string
}

/** Tells the table how wide it may be. */
function TableWidthWrapper({ children, className, height }: WrapperProps & { height?: number | string }) {
  const wrapperRef = useRef<HTMLDivElement>(null)
  return (
    <div ref={wrapperRef} className={classNames(styles.box, className)} style={{ maxHeight: height }}>
      <TableWidthContext value={useElementWidth(wrapperRef)}>{children}</TableWidthContext>
    </div>
  )
}

/** Lets the table reach from edge to edge of the page while it scrolls. */
function TableSideScrollWrapper({ children, className, hasPins }: WrapperProps & { hasPins: boolean }) {
  const [isPastStart, setIsPastStart] = useState(false)
  return (
    <SideScroller
      className={classNames(styles.sideScroller, isPastStart && styles.pastStart, className)}
      contentStartOffset={hasPins ? PINNED_OFFSET : 0}
      onScrollPastContentStart={setIsPastStart}
    >
      {children}
    </SideScroller>
  )
}

/** The room that stays before pinned columns, as in the style sheet. */
const PINNED_OFFSET = 16
