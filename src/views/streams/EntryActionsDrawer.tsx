import type { JSONEntry } from '../../model/entry/entry'
import type { PageManager } from '../../navigation/page-manager'

interface EntryActionsDrawerProps {
  entry: JSONEntry
  contextStream?: string
  isEvernoteConnected?: boolean
  isInstapaperConnected?: boolean
  /** Its list tells which articles stand above and below. */
  pageManager?: PageManager
  onOpenFeedbackDrawer: () => void
  onClose: () => void
}

/** Everything that can be done with an article of a list. */
export function EntryActionsDrawer(_props: EntryActionsDrawerProps) {
  return null
}
