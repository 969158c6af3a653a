import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import type { EntryRowOptions } from './MobileEntry'

interface EntryListProps extends EntryRowOptions {
  entries?: readonly JSONEntry[]
  className?: string
  displayMode?: DisplayMode
  selectedEntryId?: string
  /** More articles are on their way. */
  isLoading?: boolean
  showDateHeadings?: boolean
  prompt?: StreamPrompt
  /** The first row may show how rows slide. */
  swipeDiscovery?: boolean
}

export function EntryList(_props: EntryListProps) {
  return null
}
