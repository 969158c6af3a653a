import type { JSONEntry } from '../../../model/entry/entry'
import { AddToDatasetButton } from '../datasets/AddToDatasetButton'

interface ShareBarProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
  /** Of the articles that are open in a list, the one that keys are for. */
  isSelected: boolean
  onKeepUnread: () => void
}

/** What can be done with an article: save it, file it, send it elsewhere. */
export function ShareBar({ entry }: ShareBarProps) {
  return <AddToDatasetButton entry={entry} />
}
