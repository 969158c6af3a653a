import type { ReactNode } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'

interface InlineEntityProps {
  /** The words of the article. */
  children: ReactNode
  entityId: string
  entry: JSONEntry
  hasIxoHighlight?: boolean
  /** The folder for which it can be muted. */
  streamId?: string
}

/** A company, threat or technique that an article names. */
export function InlineEntity({ children }: InlineEntityProps) {
  return children
}
