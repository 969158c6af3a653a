/*
 * Wraps its children in a div with the block's own style, to which the caller's class is added.
 */
import type { ReactNode } from 'react'
import { classNames } from '../base/class-names'
import styles from './ContentBlock.module.css'

interface ContentBlockProps {
  children?: ReactNode
  className?: string
}

/** Small print. */
export function ContentBlock({ children, className }: ContentBlockProps) {
  return <div className={classNames(styles.contentBlock, className)}>{children}</div>
}
