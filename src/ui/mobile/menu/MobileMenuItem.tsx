import type { CSSProperties, MouseEventHandler, ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import './MobileMenuItem.css'

export interface MobileMenuItemProps {
  active?: boolean
  /** A glyph, followed by a text. */
  children?: ReactNode
  className?: string
  danger?: boolean
  onClick?: MouseEventHandler<HTMLElement>
  style?: CSSProperties
}

/** A row of the phone's menus, in drawers and on pages. */
export function MobileMenuItem({
  active = false,
  children,
  className,
  danger = false,
  onClick,
  style,
}: MobileMenuItemProps) {
  const row = {
    className: classNames(
      'MobileMenuItem',
      className,
      active && 'MobileMenuItem--active',
      danger && 'MobileMenuItem--danger',
    ),
    style,
  }
  if (!onClick) return <div {...row}>{children}</div>
  return (
    <button type="button" {...row} aria-current={active || undefined} onClick={onClick}>
      {children}
    </button>
  )
}
