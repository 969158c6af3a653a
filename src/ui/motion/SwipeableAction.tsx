/*
 * Draws the icon and label behind a swiped row, hidden from assistive technology. It handles no
 * touch itself: the row reads `onSwipe` and `activeColor` from this element's props and clones it
 * to set `active` and `alignRight`.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import type { ActionColor } from '../../model/stream/swipe-actions'
import { Icon } from '../icons'
import { classNames } from '../kit/base/class-names'

export interface SwipeableActionProps {
  /** Behind the row while the action is armed. */
  activeColor?: ActionColor
  children: ReactNode
  /**
   * Changes only the class; the icon stays first in the markup.
   */
  iconAfter?: boolean
  iconComponent?: LucideIcon
  onSwipe: () => void
  // Set by the row.
  active?: boolean
  alignRight?: boolean
}

/** What a swiped row uncovers. */
export function SwipeableAction({
  active = false,
  alignRight = false,
  children,
  iconAfter = false,
  iconComponent,
}: SwipeableActionProps) {
  return (
    <div
      aria-hidden="true"
      className={classNames(
        'SwipeableAction',
        active && 'SwipeableAction--active',
        alignRight && 'SwipeableAction--align-right',
        iconAfter && 'SwipeableAction--iconAfter',
      )}
    >
      {iconComponent && <Icon glyph={iconComponent} />}
      {children}
    </div>
  )
}
