/*
 * Draws a `tr` with the shared row role. The caller's attributes come after the role and could
 * replace it, whereas `className` is joined with the row's own classes.
 */
import type { HTMLAttributes, Ref } from 'react'
import { classNames } from '../base/class-names'
import styles from './TableRow.module.css'
import { tableRoles } from './table-roles'

interface TableRowProps extends HTMLAttributes<HTMLTableRowElement> {
  /**
   * Reaches the `tr` among the other attributes.
   */
  ref?: Ref<HTMLTableRowElement>
  selected?: boolean
}

export function TableRow({ className, selected = false, ...attributes }: TableRowProps) {
  return (
    <tr
      {...tableRoles.row}
      {...attributes}
      className={classNames(styles.row, selected && styles.selected, className)}
    />
  )
}
