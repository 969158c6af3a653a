import type { JSONEntry } from '../../../model/entry/entry'

interface RelatedEntriesSectionProps {
  entry: JSONEntry
  /** The header marks all as read; without it, it sorts. */
  isInlineEntry?: boolean
}

/** Other articles of the same story. */
export function RelatedEntriesSection(_props: RelatedEntriesSectionProps) {
  return null
}
