import { addClass, type Classed } from '../base/add-class'
import styles from './HoverGroup.module.css'

/** While it is hovered or holds the focus, the `HoverReveal`s in it show. */
export function HoverGroup({ children, force = false }: { children: Classed; force?: boolean }) {
  return addClass(children, styles.group, force && styles.forced)
}

export function HoverReveal({ children }: { children: Classed }) {
  return addClass(children, styles.reveal)
}
