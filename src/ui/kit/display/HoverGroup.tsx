import { cloneElement, type ReactElement } from 'react'
import { classNames } from '../base/class-names'
import styles from './HoverGroup.module.css'

type Child = ReactElement<{ className?: string }>

/** While it is hovered or holds the focus, the `HoverReveal`s in it show. */
export function HoverGroup({ children, force = false }: { children: Child; force?: boolean }) {
  return addClass(children, styles.group, force && styles.forced)
}

export function HoverReveal({ children }: { children: Child }) {
  return addClass(children, styles.reveal)
}

function addClass(child: Child, ...names: Parameters<typeof classNames>) {
  return cloneElement(child, { className: classNames(child.props.className, ...names) })
}
