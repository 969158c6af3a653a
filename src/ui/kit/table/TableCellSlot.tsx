import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './TableCellSlot.module.css'

interface TableCellSlotProps {
  children: ReactNode
  verticalAlign: 'top' | 'center'
}

/** A small raised place at the end of a cell. */
export function TableCellSlot({ children, verticalAlign }: TableCellSlotProps) {
  return (
    <span className={classNames('floating', styles.slot, styles[`verticalAlign--${verticalAlign}`])}>
      {children}
    </span>
  )
}
