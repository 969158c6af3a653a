import { Comment } from './Comment'
import { NotesPanel } from './NotesPanel'
import { useNotes } from './use-notes'

/** What the team has noted on an article. */
export function NotesList({ entryId }: { entryId: string }) {
  const notes = useNotes(entryId)
  if (notes.length === 0) return null
  return (
    <NotesPanel>
      {notes.map((note) => (
        <Comment key={note.id} note={note} />
      ))}
    </NotesPanel>
  )
}
