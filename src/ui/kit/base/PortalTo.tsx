import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'

interface PortalToProps {
  children: ReactNode
  className?: string
  /** An element or a selector. */
  target: Element | string | null | undefined
}

/** Draws the children inside the target; nothing where the target is missing. */
export function PortalTo({ children, className, target }: PortalToProps) {
  const host = typeof target === 'string' ? document.querySelector(target) : target
  return host ? createPortal(<div className={className}>{children}</div>, host) : null
}
