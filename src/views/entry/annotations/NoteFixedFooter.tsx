import type { JSONEntry } from '../../../model/entry/entry'

interface NoteFixedFooterProps {
  /** Where the article was opened from. Notes are written for it. */
  contextStream?: string
  /** Missing while it loads: then no note can be added. */
  entry?: JSONEntry
  onInputFocusChanged: (isFocused: boolean) => void
}

/** The field for a note, below an article. */
export function NoteFixedFooter(_props: NoteFixedFooterProps) {
  return null
}
