import type { JSONEntry } from '../../../model/entry/entry'
import { NotesList } from '../../entry/annotations/NotesList'

interface EditableNotesProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
}

/** What the team has noted on an article. */
export function EditableNotes({ entry }: EditableNotesProps) {
  return <NotesList entryId={entry.id} />
}
