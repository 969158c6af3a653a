/*
 * Renders a `ul` that scripts can focus, with its role and size limits taken from props. The
 * caller's attributes are spread first, so they can replace the `tabIndex` of -1 but not the role,
 * the merged class or the limits.
 */
import type { HTMLAttributes, Ref } from 'react'
import { classNames } from '../base/class-names'
import styles from './MenuList.module.css'

export interface ListboxListProps extends HTMLAttributes<HTMLElement> {
  ref?: Ref<HTMLUListElement>
  maxHeight?: number | string
  maxWidth?: number | string
  minWidth?: number | string
}

/** Holds the rows of a `Listbox`, or others that have their own keys. */
export function ListboxList({
  className,
  maxHeight,
  maxWidth,
  minWidth,
  role = 'menu',
  style,
  ...attributes
}: ListboxListProps) {
  return (
    <ul
      tabIndex={-1}
      {...attributes}
      role={role}
      className={classNames(styles.list, className)}
      style={{ ...style, maxHeight, maxWidth, minWidth }}
    />
  )
}
