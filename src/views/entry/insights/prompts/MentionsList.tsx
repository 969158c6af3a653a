import type { ReactNode } from 'react'
import './MentionsList.css'

/** Passages of an article that say the same thing. */
export function MentionsList({ children }: { children: ReactNode }) {
  return <ul className="MentionsList">{children}</ul>
}
