interface NotesListProps {
  entryId: string
  /** Where the article was opened from. Notes are written for it. */
  contextStream?: string
  readOnly?: boolean
}

export function NotesList(_props: NotesListProps) {
  return null
}
