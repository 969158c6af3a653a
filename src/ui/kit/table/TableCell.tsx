/*
 * Draws a single cell, as a `th` when it names its row and as a `td` otherwise. Attributes and
 * content are put together once and shared by both, so the two differ only in tag and role.
 */
import { type CSSProperties, cloneElement, type ReactElement, type ReactNode } from 'react'
import type { ButtonLookProps } from '../base/BaseButton'
import { classNames } from '../base/class-names'
import styles from './TableCell.module.css'
import { TableCellSlot } from './TableCellSlot'
import { tableRoles } from './table-roles'

export interface TableCellProps {
  align?: 'left' | 'right'
  children?: ReactNode
  className?: string
  colSpan?: number
  /** Floats over the end of the cell; for a mouse only while it is there. */
  hoverButton?: ReactElement<ButtonLookProps>
  /** Collapses the cell to no height. */
  isHidden?: boolean
  isRowHeader?: boolean
  nonPrintable?: boolean
  style?: CSSProperties
  verticalAlign?: 'top' | 'center'
}

export function TableCell({
  align = 'left',
  children,
  className,
  colSpan,
  hoverButton,
  isHidden = false,
  isRowHeader = false,
  nonPrintable = false,
  style,
  verticalAlign = 'top',
}: TableCellProps) {
  // Alignment classes are looked up by a name built from the prop, so a new value of `align` or
  // `verticalAlign` needs a class of that name in the style sheet.
  const cell = {
    colSpan,
    style,
    className: classNames(
      styles.cell,
      styles[`align--${align}`],
      styles[`verticalAlign--${verticalAlign}`],
      isHidden && styles.hidden,
      nonPrintable && styles.nonPrintable,
      className,
    ),
  }
  // The clone replaces whatever `importance` and `size` the button came with. The slot gets the
  // cell's own `verticalAlign`, so that button and content line up.
  const content = (
    <>
      <div className={styles.content}>{children}</div>
      {hoverButton && (
        <TableCellSlot verticalAlign={verticalAlign}>
          {cloneElement(hoverButton, { importance: 'tertiary', size: 'small' })}
        </TableCellSlot>
      )}
    </>
  )
  return isRowHeader ? (
    <th {...tableRoles.rowHeader} {...cell}>
      {content}
    </th>
  ) : (
    <td {...tableRoles.cell} {...cell}>
      {content}
    </td>
  )
}
