/*
 * Wraps one element in a holder span and puts the hiding class on the element itself.
 */
import { cloneElement, type ReactElement } from 'react'
import { classNames } from './class-names'
import styles from './VisuallyHidden.module.css'

interface VisuallyHiddenProps {
  children: ReactElement<{ className?: string }>
  excludeFromLayout?: boolean
}

/** For screen readers only. */
export function VisuallyHidden({ children, excludeFromLayout = false }: VisuallyHiddenProps) {
  // The cloned child gets `className` anew: a class it had before is replaced, not joined.
  return (
    <span className={classNames(styles.holder, excludeFromLayout && styles.excluded)}>
      {cloneElement(children, { className: styles.hidden })}
    </span>
  )
}
