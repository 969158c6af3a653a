/*
 * Renders the box that `Modal` and `InlineModal` share. Attributes, the ref among them, pass
 * through to the `div`, while a caller's class joins the panel's own.
 */
import type { HTMLAttributes, Ref } from 'react'
import { classNames } from '../base/class-names'
import styles from './ModalPanel.module.css'

interface ModalPanelProps extends HTMLAttributes<HTMLDivElement> {
  ref?: Ref<HTMLDivElement>
  small?: boolean
}

export function ModalPanel({ small = false, className, ...attributes }: ModalPanelProps) {
  return (
    <div {...attributes} className={classNames('floating', styles.panel, small && styles.small, className)} />
  )
}
