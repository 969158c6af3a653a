import type { ReactNode } from 'react'
import { LoadingIcon } from '../../kit/base/LoadingIcon'
import './MobileAddRemoveMenuItem.css'
import { MobileMenuItem, type MobileMenuItemProps } from './MobileMenuItem'

interface MobileAddRemoveMenuItemProps extends MobileMenuItemProps {
  loading?: boolean
  /** A `MobileMenuItemMarker`, for what has been added. */
  marker?: ReactNode
  /** A glyph or a person's picture. */
  visual?: ReactNode
}

/** A row that a tap adds to something, or takes away again. */
export function MobileAddRemoveMenuItem({
  children,
  loading = false,
  marker,
  onClick,
  visual,
  ...props
}: MobileAddRemoveMenuItemProps) {
  return (
    // A row that waits does nothing, but it stays a button: it may have the focus.
    <MobileMenuItem {...props} onClick={onClick ?? (loading ? () => {} : undefined)}>
      <span className="MobileAddRemoveMenuItem__visual">{visual}</span>
      <span className="MobileAddRemoveMenuItem__content">{children}</span>
      {loading ? <LoadingIcon /> : <span className="MobileAddRemoveMenuItem__marker">{marker}</span>}
    </MobileMenuItem>
  )
}
