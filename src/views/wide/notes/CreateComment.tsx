import type { Editor } from '@tiptap/core'
import { type FocusEvent, type MouseEvent, useEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Annotation } from '../../../model/entry/entry-json'
import { Button } from '../../../ui/kit/base/Button'
import { ButtonRow } from '../../../ui/kit/base/ButtonRow'
import { classNames } from '../../../ui/kit/base/class-names'
import { Text } from '../../../ui/kit/base/Text'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { askCandidates } from '../../entry/annotations/candidates'
import { askAddNote, type NoteDraft, useNoteDraft } from '../../entry/annotations/note-drafts'
import './CreateComment.css'
import { textToMentionDoc } from './mention-document'
import { suppressedMentionEditors } from './mention-extension'
import { collectNoteMentions, listTokens, noteMentions, noteTokenToNode } from './note-mentions'
import { PromptInput } from './PromptInput'

interface CreateCommentProps {
  autoFocus?: boolean
  /** The stream from which the article was opened. It is sent with the note. */
  contextStream?: string
  entry: JSONEntry
  /** The note to change. Without it, a new one is written. */
  note?: Annotation
  /** Called when the note has been saved, and when the user cancels. */
  onClose?: (hadFocus: boolean) => void
  onFocus?: () => void
}

/** The form for writing or changing a note on an article. */
export function CreateComment({
  autoFocus,
  contextStream,
  entry,
  note,
  onClose,
  onFocus,
}: CreateCommentProps) {
  const [draft, changeDraft] = useNoteDraft(entry.id, note?.id)
  const stored: NoteDraft = {
    comment: note?.comment ?? '',
    emailMentions: note?.emailMentions ?? [],
    slackMentions: note?.slackMentions ?? [],
  }
  const written = draft ?? stored
  const isBlank = !written.comment.trim()
  const [isBegun, setIsBegun] = useState(false)
  const isOpen = isBegun || !isBlank
  const [isSaving, setIsSaving] = useState(false)
  const blockRef = useRef<HTMLDivElement>(null)
  const editorRef = useRef<Editor>(null)
  const user = corvane.service('profile').getUserInfo()
  const isMember = corvane.hasBusinessAccess()

  useEffect(() => {
    // Loads the names early. If that fails, the menu for mentions asks again.
    if (isMember) askCandidates().catch(() => undefined)
  }, [isMember])

  function change(editor: Editor) {
    changeDraft((last = stored) => {
      const changed = { comment: editor.getText(), ...collectNoteMentions(editor, last) }
      return isSameNote(changed, stored) ? undefined : changed
    })
  }

  function hasFocus() {
    const { activeElement, body } = document
    // A button loses the focus to `body` when it becomes busy.
    return activeElement === body || Boolean(blockRef.current?.contains(activeElement))
  }

  function close() {
    setIsBegun(false)
    onClose?.(hasFocus())
  }

  function cancel() {
    changeDraft(() => undefined)
    close()
  }

  async function askSaveComment() {
    if (isBlank || isSaving) return
    setIsSaving(true)
    try {
      await tellWhenSlow(note ? askChange(note.id) : askAdd())
      setIsSaving(false)
      close()
    } catch (error) {
      console.error('Failed to save annotation', error)
      corvane.service('toast').showError('Failed to save annotation')
      // The editor can only take the focus once it is editable again.
      flushSync(() => setIsSaving(false))
      const editor = editorRef.current
      if (!editor || !hasFocus()) return
      // Names for a begun mention would come in over the button, just where it is pressed again.
      suppressedMentionEditors.add(editor)
      editor.commands.focus(null, { scrollIntoView: false })
    }
  }

  // While one of the two functions below is saving, the user may leave the article, come back and write on. They keep
  // what was added.

  async function askChange(id: string) {
    await corvane.service('reader').askUpdateAnnotation(entry.id, id, { ...written, contextStream })
    changeDraft((last) => (last && isSameNote(last, written) ? undefined : last))
  }

  async function askAdd() {
    await askAddNote(entry, written, contextStream)
    changeDraft((last) => {
      const comment = last?.comment.replace(written.comment, '').trimStart()
      return last && comment ? { ...last, comment } : undefined
    })
  }

  function closeIfBlank({ currentTarget, relatedTarget }: FocusEvent) {
    if (relatedTarget && !currentTarget.contains(relatedTarget) && isBlank && !note) setIsBegun(false)
  }

  function keepFocus(event: MouseEvent) {
    if (event.target instanceof Element && event.target.closest('button, [role="textbox"]')) return
    event.preventDefault()
    editorRef.current?.commands.focus('end')
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the text field inside is the control
    <div
      ref={blockRef}
      className={classNames('CreateComment', !note && !isOpen && 'CreateComment__new')}
      onBlur={closeIfBlank}
      onFocus={() => {
        setIsBegun(true)
        onFocus?.()
      }}
      onMouseDown={keepFocus}
    >
      <Avatar
        className="CreateComment__avatar"
        size={32}
        alt={user.fullName || user.email}
        url={user.picture}
      />
      <div className="CreateComment__body">
        {isOpen && (
          <Text tagName="span" size="02" bold color="primary" className="CreateComment__item-header">
            You
          </Text>
        )}
        <PromptInput
          ref={editorRef}
          aria-label="Add a note to the article."
          autoFocus={autoFocus}
          className="CreateComment__editor"
          extensions={isMember ? noteMentions : []}
          onChange={change}
          placeholder={isOpen && isMember ? 'mention someone via +email or @slack' : 'Add note'}
          readOnly={isSaving}
          rows={isOpen ? 2 : 1}
          value={written.comment}
          valueToDoc={(text) => textToMentionDoc(text, isMember ? listTokens(written) : [], noteTokenToNode)}
        />
        {isOpen && (
          <ButtonRow className="CreateComment__footer">
            <Button
              size="medium"
              label={note ? 'Update' : 'Add Note'}
              disabled={isBlank}
              loading={isSaving}
              onClick={() => void askSaveComment()}
            />
            <Button
              size="medium"
              importance="secondary"
              label="Cancel"
              disabled={isSaving}
              onClick={cancel}
            />
          </ButtonRow>
        )}
      </div>
    </div>
  )
}

function isSameNote(one: NoteDraft, other: NoteDraft) {
  const isSameList = (some: string[], others: string[]) =>
    some.length === others.length && some.every((mention) => others.includes(mention))
  return (
    one.comment === other.comment &&
    isSameList(one.emailMentions, other.emailMentions) &&
    isSameList(one.slackMentions, other.slackMentions)
  )
}
