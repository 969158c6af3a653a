import type { ReactNode } from 'react'
import type { Observable } from '../../core/base/observable'

interface Props {
  children: ReactNode
  className?: string
  /** The left 45 px answer too: for what lies over the page, where no edge gesture waits. */
  isEdgeTappable?: boolean
  onClick?: () => void
  onDeepPress?: () => void
  pageManager?: Observable
}

/** Tells a tap from a deep press, a long or a hard one, on a row or a card. */
export function ForceTouchable({ children, className = '' }: Props) {
  return <div className={`ForceTouchable ${className}`}>{children}</div>
}
