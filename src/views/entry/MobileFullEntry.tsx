import type { JSONEntry } from '../../model/entry/entry'
import type { EntryFeedback } from '../../model/entry/entry-json'
import type { PageManager } from '../../navigation/page-manager'

interface MobileFullEntryProps {
  entry: JSONEntry
  /** Another one draws the article anew. */
  feedback?: EntryFeedback
  pageManager: PageManager
}

/** An article to read. */
export function MobileFullEntry(_props: MobileFullEntryProps) {
  return null
}
