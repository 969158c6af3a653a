import { classNames } from './class-names'
import styles from './FocusRing.module.css'
import { FocusVisible, type FocusVisibleProps } from './FocusVisible'
import type { FocusRingPlacement } from './scales'

interface FocusRingProps extends Omit<FocusVisibleProps, 'className'> {
  color?: 'default' | 'danger'
  placement?: FocusRingPlacement
}

/** Around one element that can be focused. Shows after the keyboard only, never after a tap. */
export function FocusRing({ color = 'default', placement, focusVisibleClass, ...props }: FocusRingProps) {
  return (
    <FocusVisible
      {...props}
      // Without a ring of its own it keeps the outline of the page.
      className={placement && styles.ring}
      focusVisibleClass={classNames(
        styles[`color--${color}`],
        placement && styles[`placement--${placement}`],
        focusVisibleClass,
      )}
    />
  )
}

/** The ring of links within a text. */
export function TextFocusRing({ focusVisibleClass, ...props }: Omit<FocusVisibleProps, 'className'>) {
  return (
    <FocusVisible
      {...props}
      className={styles.ring}
      focusVisibleClass={classNames(styles.text, focusVisibleClass)}
    />
  )
}
