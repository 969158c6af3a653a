import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './FormGroup.module.css'

interface FormGroupProps {
  children?: ReactNode
  className?: string
}

/** One field of a form, or one section of a page of settings. */
export function FormGroup({ children, className }: FormGroupProps) {
  return <div className={classNames(styles.formGroup, className)}>{children}</div>
}
