import type { ReactElement } from 'react'
import './MobileMenuItemMarker.css'

interface MobileMenuItemMarkerProps {
  icon?: ReactElement
  label?: string
}

/** Tells at the end of a row that it is added or saved. */
export function MobileMenuItemMarker({ icon, label }: MobileMenuItemMarkerProps) {
  if (!icon && !label) return null
  return (
    <span className="MobileMenuItemMarker">
      {icon}
      {label && <span>{label}</span>}
    </span>
  )
}
