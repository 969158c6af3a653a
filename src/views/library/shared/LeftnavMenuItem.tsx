/*
 * Draws a menu row with an icon before its content and passes taps on to the caller.
 */
import type { LucideIcon } from 'lucide-react'
import type { ReactNode } from 'react'
import { Icon } from '../../../ui/icons'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'

interface LeftnavMenuItemProps {
  /** The text. */
  children: ReactNode
  /**
   * Affects both parts: the menu item gets the flag, and the icon changes from secondary to
   * danger.
   */
  danger?: boolean
  glyph: LucideIcon
  onClick: () => void
}

export function LeftnavMenuItem({ children, danger, glyph, onClick }: LeftnavMenuItemProps) {
  return (
    <MobileMenuItem danger={danger} onClick={onClick}>
      <Icon glyph={glyph} color={danger ? 'danger' : 'secondary'} />
      {children}
    </MobileMenuItem>
  )
}
