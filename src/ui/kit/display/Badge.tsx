/*
 * Draws a small label with an optional icon before its content; colour and size are chosen by
 * class name.
 */
import type { LucideIcon } from 'lucide-react'
import { memo, type ReactNode, type Ref } from 'react'
import { Icon } from '../../icons'
import { classNames } from '../base/class-names'
import styles from './Badge.module.css'

interface BadgeProps {
  ref?: Ref<HTMLSpanElement>
  children: ReactNode
  className?: string
  color?: 'accent' | 'danger' | 'gray' | 'warning' | 'yellow'
  iconComponent?: LucideIcon
  /** `inherit` takes the size and the weight of the text around. */
  size?: 'small' | 'medium' | 'large' | 'inherit'
}

/**
 * `memo` skips a render while the props are the same. A plain text as child stays equal, but an
 * element written inline is new each time.
 */
export const Badge = memo(function Badge({
  ref,
  children,
  className,
  color = 'gray',
  iconComponent,
  size = 'medium',
}: BadgeProps) {
  // The icon is tiny at every size but `large`, so also with `inherit`, whatever the size of the
  // text around.
  return (
    <span
      ref={ref}
      className={classNames(styles.badge, styles[`color--${color}`], styles[`size--${size}`], className)}
    >
      {iconComponent && <Icon glyph={iconComponent} tiny={size !== 'large'} fromUI />}
      {children}
    </span>
  )
})
