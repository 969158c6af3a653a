import type { ReactNode } from 'react'
import './MobilePageMessage.css'

/** What a page says when it has nothing to show, in the middle of the screen. */
export function MobilePageMessage({ children }: { children: ReactNode }) {
  return <div className="MobilePageMessage">{children}</div>
}
