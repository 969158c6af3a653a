import { useRef, useState } from 'react'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Annotation } from '../../../model/entry/entry-json'
import { Button } from '../../../ui/kit/base/Button'
import { AnimateModal } from '../../../ui/kit/overlay/AnimateModal'
import { ConfirmDialog } from '../../../ui/kit/overlay/ConfirmDialog'
import { rememberOpener } from '../../../ui/kit/overlay/focus-return'
import { Comment } from '../../entry/annotations/Comment'
import { NotesPanel } from '../../entry/annotations/NotesPanel'
import { useNoteDraft } from '../../entry/annotations/note-drafts'
import { useNotes } from '../../entry/annotations/use-notes'
import { CreateComment } from './CreateComment'
import './EditableNotes.css'

interface EditableNotesProps {
  /** The stream from which the article was opened. */
  contextStream?: string
  entry: JSONEntry
}

/** The team's notes on an article, and a field to add one. */
export function EditableNotes({ contextStream, entry }: EditableNotesProps) {
  const notes = useNotes(entry.id)
  const [openIds, setOpenIds] = useState<string[]>([])
  const [focusedId, setFocusedId] = useState<string>()
  const [deletedId, setDeletedId] = useState<string>()
  const listRef = useRef<HTMLDivElement>(null)

  function edit(noteId: string) {
    setOpenIds([noteId])
    setFocusedId(noteId)
  }

  function keepOpen(noteId: string) {
    setOpenIds((ids) => (ids.includes(noteId) ? ids : [...ids, noteId]))
  }

  function close(noteId: string, hadFocus: boolean) {
    setOpenIds((ids) => ids.filter((id) => id !== noteId))
    setFocusedId(hadFocus ? noteId : undefined)
  }

  function confirmDelete(noteId: string) {
    // The button that opened the dialog is removed with its note, so the list gets the focus back.
    rememberOpener(listRef.current)
    setDeletedId(noteId)
  }

  return (
    <NotesPanel>
      <div ref={listRef} className="EditableNotes" tabIndex={-1}>
        {notes.map((note) => (
          <EditableNote
            key={note.id}
            autoFocus={note.id === focusedId}
            contextStream={contextStream}
            entry={entry}
            isOpen={openIds.includes(note.id)}
            note={note}
            onClose={(hadFocus) => close(note.id, hadFocus)}
            onDelete={() => confirmDelete(note.id)}
            onEdit={() => edit(note.id)}
            onFocus={() => keepOpen(note.id)}
          />
        ))}
        <CreateComment contextStream={contextStream} entry={entry} />
      </div>
      <AnimateModal>
        {deletedId && (
          <DeleteNoteDialog
            entryId={entry.id}
            noteId={deletedId}
            // A slow deletion, whose dialog was cancelled, must not close the dialog for the next note.
            onClose={() => setDeletedId((id) => (id === deletedId ? undefined : id))}
          />
        )}
      </AnimateModal>
    </NotesPanel>
  )
}

interface EditableNoteProps extends EditableNotesProps {
  /** The user has just opened or closed the editor: the text field or the "Edit" button takes the focus. */
  autoFocus: boolean
  isOpen: boolean
  note: Annotation
  onClose: (hadFocus: boolean) => void
  onDelete: () => void
  onEdit: () => void
  onFocus: () => void
}

function EditableNote({ isOpen, onDelete, onEdit, ...editor }: EditableNoteProps) {
  const { autoFocus, entry, note } = editor
  const [draft, changeDraft] = useNoteDraft(entry.id, note.id)
  const isOwn = note.author === corvane.getUserId()
  // Unsaved changes stay in sight, also those from another view of the article.
  if (isOpen || draft?.comment.trim()) return <CreateComment {...editor} />

  function edit() {
    // Drops an abandoned draft, so that the editor begins with the saved text.
    changeDraft(() => undefined)
    onEdit()
  }

  return (
    <Comment
      note={note}
      actions={
        <div className="EditableNotes__actions">
          {isOwn && (
            <Button importance="tertiary" size="small" label="Edit" autoFocus={autoFocus} onClick={edit} />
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
