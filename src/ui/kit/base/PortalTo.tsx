import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'
import { ThemeScope } from './ThemeScope'

interface PortalToProps {
  children: ReactNode
  className?: string
  /** An element or a selector. */
  target: Element | string | null | undefined
}

/** Draws the children inside the target, in the theme of their own place; nothing where the target is missing. */
export function PortalTo({ children, className, target }: PortalToProps) {
  const host = typeof target === 'string' ? document.querySelector(target) : target
  if (!host) return null
  return createPortal(
    <ThemeScope theme="contextual" className={className}>
      {children}
    </ThemeScope>,
    host,
  )
}
