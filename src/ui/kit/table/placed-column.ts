import type { CSSProperties } from 'react'
import { classNames } from '../base/class-names'
import type { Column } from './columns'
import styles from './placed-column.module.css'

/** A column as it stands in the table. */
export interface PlacedColumn {
  column: Column
  /** In pixels; unknown until the table has been measured. */
  width?: number
  /** Stays in sight while the others scroll sideways. */
  pin?: { isFirst: boolean; isLast: boolean; left: number }
}

/** Columns up to the pinned one are pinned, too. */
export function placeColumns(
  columns: readonly Column[],
  widths: Readonly<Record<string, number>>,
  pinnedIndex: number,
): PlacedColumn[] {
  let left = 0
  return columns.map((column, index) => {
    const width = widths[column.id]
    const pin =
      index <= pinnedIndex ? { isFirst: index === 0, isLast: index === pinnedIndex, left } : undefined
    left += width ?? 0
    return { column, width, pin }
  })
}

/** Class and style of the column's cells. */
export function getCellLook({ pin, width = 0 }: PlacedColumn): { className?: string; style: CSSProperties } {
  if (!pin) return { style: { width } }
  return {
    className: classNames(styles.pinned, pin.isFirst && styles.first, pin.isLast && styles.last),
    style: { width, '--pinned-left': `calc(var(--table-pinned-offset) + ${pin.left}px)` } as CSSProperties,
  }
}
