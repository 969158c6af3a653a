import type { JSONEntry } from '../../../model/entry/entry'

interface EntryStackablePromptsProps {
  entry: JSONEntry
  /** Where the article was opened from. */
  contextStream?: string
  showTranslation?: boolean
  onHighlightAllMitreAttacksClick: () => void
}

/** What the assistant has found in an article, above its text. */
export function EntryStackablePrompts(_props: EntryStackablePromptsProps) {
  return null
}
