/*
 * Draws one tab as a button with just an icon, and reports a tap with the tab's id. Whether it is
 * active shows in the icon's colour and, for screen readers, in `aria-current`.
 */
import type { LucideIcon } from 'lucide-react'
import { Icon } from '../ui/icons'
import { Button } from '../ui/kit/base/Button'
import { classNames } from '../ui/kit/base/class-names'
import './MobileTabBarTab.css'

export interface MobileTabBarTabProps {
  id: string
  /** Read aloud, not shown. */
  label?: string
  /**
   * Without one, the button stays empty.
   */
  iconComponent?: LucideIcon
  active?: boolean
  className?: string
  /**
   * Left out where an element around the tab handles the taps, as in `MobileTabBarStart`.
   */
  onClick?: (tabId: string) => void
}

export function MobileTabBarTab({
  id,
  label,
  iconComponent,
  active = false,
  className,
  onClick,
}: MobileTabBarTabProps) {
  const glyph = iconComponent && <Icon glyph={iconComponent} color={active ? 'accent' : 'tertiary'} fromUI />
  return (
    <div className={classNames('MobileTabBarTab', className)}>
      <Button
        className="MobileTabBarTab__button"
        importance="tertiary"
        iconStart={glyph}
        aria-label={label}
        aria-current={active ? 'page' : undefined}
        onClick={() => onClick?.(id)}
      />
    </div>
  )
}
