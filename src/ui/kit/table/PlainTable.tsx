import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './PlainTable.module.css'

interface PlainTableProps {
  children: ReactNode
  className?: string
  fullWidth?: boolean
}

/** A table as its author has written it, such as one in an article. */
export function PlainTable({ children, className, fullWidth = false }: PlainTableProps) {
  return (
    <table className={classNames(styles.table, fullWidth && styles.fullWidth, className)}>{children}</table>
  )
}
