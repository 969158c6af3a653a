import { useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Annotation } from '../../../model/entry/entry-json'
import { Button } from '../../../ui/kit/base/Button'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'
import { Comment } from '../../entry/annotations/Comment'
import { NotesPanel } from '../../entry/annotations/NotesPanel'
import { useNoteDraft } from '../../entry/annotations/note-drafts'
import { useNotes } from '../../entry/annotations/use-notes'
import { CreateComment } from './CreateComment'
import './EditableNotes.css'

interface EditableNotesProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
}

/** What the team has noted on an article, and what one has to add. */
export function EditableNotes({ contextStream, entry }: EditableNotesProps) {
  const notes = useNotes(entry.id)
  const [deletedId, setDeletedId] = useState<string>()
  return (
    <NotesPanel>
      {notes.map((note) => (
        <EditableNote
          key={note.id}
          contextStream={contextStream}
          entry={entry}
          note={note}
          onDelete={() => setDeletedId(note.id)}
        />
      ))}
      <CreateComment contextStream={contextStream} entry={entry} />
      <AnimateModal>
        {deletedId && (
          <DeleteNoteDialog entryId={entry.id} noteId={deletedId} onClose={() => setDeletedId(undefined)} />
        )}
      </AnimateModal>
    </NotesPanel>
  )
}

interface EditableNoteProps extends EditableNotesProps {
  note: Annotation
  onDelete: () => void
}

function EditableNote({ contextStream, entry, note, onDelete }: EditableNoteProps) {
  const [draft, changeDraft] = useNoteDraft(entry.id, note.id)
  // A begun change is still there when its article is opened again.
  const [state, setState] = useState<'begun' | 'edited' | 'read' | undefined>(
    draft?.comment.trim() ? 'begun' : undefined,
  )
  const isOwn = note.author === corvane.getUserId()

  if (state === 'begun' || state === 'edited') {
    return (
      <CreateComment
        autoFocus={state === 'edited'}
        contextStream={contextStream}
        entry={entry}
        note={note}
        onClose={() => setState('read')}
      />
    )
  }

  function edit() {
    // What was emptied and left is there as before.
    changeDraft(() => undefined)
    setState('edited')
  }

  return (
    <Comment
      note={note}
      actions={
        <div className="EditableNotes__actions">
          {isOwn && (
            // Whoever has edited the note goes on from here.
            <Button
              importance="tertiary"
              size="small"
              label="Edit"
              autoFocus={state === 'read'}
              onClick={edit}
            />
          )}
          {(isOwn || corvane.hasAdminBusinessAccess()) && (
            <Button importance="tertiary" size="small" label="Delete" onClick={onDelete} />
          )}
        </div>
      }
    />
  )
}

interface DeleteNoteDialogProps {
  entryId: string
  noteId: string
  onClose: () => void
}

function DeleteNoteDialog({ entryId, noteId, onClose }: DeleteNoteDialogProps) {
  const [isDeleting, setIsDeleting] = useState(false)

  async function askDelete() {
    setIsDeleting(true)
    try {
      await tellWhenSlow(corvane.service('reader').askDeleteAnnotation(entryId, noteId))
      onClose()
    } catch (error) {
      corvane.service('toast').showError(error)
      setIsDeleting(false)
    }
  }

  return (
    <ConfirmDialog
      danger
      small
      title="Delete note?"
      description="Are you sure you want to delete this note? It will be permanently lost."
      successLabel="Delete"
      cancelLabel="Cancel"
      isLoading={isDeleting}
      onSuccess={() => void askDelete()}
      onCancel={onClose}
    />
  )
}
