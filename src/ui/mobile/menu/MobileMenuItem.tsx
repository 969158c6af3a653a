import type { AriaRole, CSSProperties, MouseEventHandler, ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import './MobileMenuItem.css'

export interface MobileMenuItemProps {
  active?: boolean
  /** A glyph, followed by a text. */
  children?: ReactNode
  className?: string
  danger?: boolean
  /** Given by a list, like `role`. */
  id?: string
  onClick?: MouseEventHandler<HTMLElement>
  /** Given by a list that has the focus itself and leads from row to row. */
  role?: AriaRole
  style?: CSSProperties
}

/** A row of the phone's menus, in drawers and on pages. */
export function MobileMenuItem({
  active = false,
  children,
  className,
  danger = false,
  id,
  onClick,
  role,
  style,
}: MobileMenuItemProps) {
  const row = {
    id,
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
    <button
      type="button"
      {...row}
      {...(role ? { role, tabIndex: -1 } : { 'aria-current': active || undefined })}
      onClick={onClick}
    >
      {children}
    </button>
  )
}
