import type { Placement } from '@floating-ui/react'
import type { Ref } from 'react'
import { classNames } from '../base/class-names'
import styles from './Caret.module.css'

interface CaretProps {
  ref: Ref<HTMLSpanElement>
  /** Where the panel lies. */
  placement: Placement
  /** Where along the panel's edge the anchor is. */
  position: { x?: number; y?: number } | undefined
}

/** Points from a panel at its anchor, in the panel's colour and with its shadow. */
export function Caret({ ref, placement, position }: CaretProps) {
  const [side] = placement.split('-')
  return (
    <span
      ref={ref}
      className={classNames(styles.caret, styles[`panel--${side}`])}
      style={{ left: position?.x, top: position?.y }}
    />
  )
}
