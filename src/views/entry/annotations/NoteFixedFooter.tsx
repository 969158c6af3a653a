/*
 * Lets the reader write a note, mention people in it and send it. The text lives in the draft that
 * useNoteDraft gives for the entry id, while caret, focus and the state of sending belong to the
 * component. Typing and the mention buttons both end in changeText, which stores the text along
 * with the mentions found in it; insert gets there through an input event. askAdd sends the draft
 * and, on success, takes the sent words out of it.
 */
import { type FocusEvent, type MouseEvent, useId, useRef, useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { useAsked } from '../../../core/base/service-hooks'
import { tellWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import { Button } from '../../../ui/kit/base/Button'
import { classNames } from '../../../ui/kit/base/class-names'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { AutoGrowTextArea } from '../../../ui/kit/form/AutoGrowTextArea'
import { askCandidates } from './candidates'
import { MentionButtons } from './MentionButtons'
import { findMentionAt, listMentions } from './mentions'
import './NoteFixedFooter.css'
import { askAddNote, useNoteDraft } from './note-drafts'

interface NoteFixedFooterProps {
  /** Where the article was opened from. Notes are written for it. */
  contextStream?: string
  /** Missing while it loads: then no note can be added. */
  entry?: JSONEntry
  entryId: string
  onInputFocusChanged: (isFocused: boolean) => void
}

/** The field for a note, below an article. */
export function NoteFixedFooter({
  contextStream,
  entry,
  entryId,
  onInputFocusChanged,
}: NoteFixedFooterProps) {
  const [draft, changeDraft] = useNoteDraft(entryId)
  const [caret, setCaret] = useState(0)
  const [isFocused, setIsFocused] = useState(false)
  const [isAdding, setIsAdding] = useState(false)
  const fieldId = useId()
  const areaRef = useRef<HTMLTextAreaElement>(null)
  // Empty until the names have come: till then there are no mention buttons, and describe has no
  // names to go by.
  const { answer: candidates = {} } = useAsked(askCandidates, {}, '')
  const user = corvane.service('profile').getUserInfo()
  const text = draft?.comment ?? ''

  // The edit gets the text of the draft at the time of the change, which after a wait can be newer
  // than the text of this render.
  function changeText(edit: (written: string) => string) {
    changeDraft((written) => describe(edit(written?.comment ?? '')))
  }

  // Used on each change and once more before sending, so that mentions written before the
  // candidates came are listed too.
  function describe(comment: string) {
    return { comment, ...listMentions(comment, candidates) }
  }

  function changeFocus(event: FocusEvent<HTMLElement>) {
    // Going from the field to a button of the footer blurs as well, but then relatedTarget is
    // within. It is null when nothing else takes the focus, and contains(null) is false.
    const isWithin = event.type === 'focus' || event.currentTarget.contains(event.relatedTarget)
    if (isWithin === isFocused) return
    setIsFocused(isWithin)
    onInputFocusChanged(isWithin)
  }

  function insert(words: string, start: number, end: number) {
    const area = areaRef.current
    if (!area) return
    area.focus()
    area.setRangeText(words, start, end, 'end')
    // React hears of a change by this event only.
    area.dispatchEvent(new InputEvent('input', { bubbles: true }))
    setCaret(area.selectionEnd)
  }

  async function askAdd() {
    // isAdding keeps a second tap from sending the note twice while the first is on its way.
    if (!entry || isAdding || !text.trim()) return
    if (!corvane.getUserId()) return askSignup()
    // From here on, text is what is being sent: if "Look" has become "Look again" when the answer
    // comes, "again" remains.
    setIsAdding(true)
    const toast = corvane.service('toast')
    try {
      await tellWhenSlow(askAddNote(entry, describe(text), contextStream))
      // What has been written meanwhile stays.
      changeText((written) => written.replace(text, '').trimStart())
      toast.showMessage('Note successfully added')
    } catch (error) {
      // The draft is still whole, so the note can be sent again.
      toast.showError(error)
    }
    // Reached after success and failure alike, since the catch does not throw the error on.
    setIsAdding(false)
    // After a swipe the field has gone, and the focus belongs to another article.
    if (areaRef.current && document.activeElement instanceof HTMLElement) document.activeElement.blur()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the field in it is the control
    <div
      className={classNames('NoteFixedFooter', isFocused && 'NoteFixedFooter--focused')}
      onMouseDown={keepFocus}
      onFocus={changeFocus}
      onBlur={changeFocus}
    >
      <div className="NoteFixedFooter__input-wrapper">
        <label htmlFor={fieldId} className="NoteFixedFooter__field">
          <Avatar className="NoteFixedFooter__picture" alt={user.fullName || user.email} url={user.picture} />
          <AutoGrowTextArea
            ref={areaRef}
            id={fieldId}
            className="NoteFixedFooter__textarea"
            aria-label="Add a note"
            placeholder="Add a note"
            rows={1}
            extraRows={2}
            value={text}
            onChange={(written) => changeText(() => written)}
            onSelect={({ currentTarget }) => setCaret(currentTarget.selectionEnd)}
          />
        </label>
        {(isFocused || text.trim()) && (
          <Button
            size="small"
            className="NoteFixedFooter__add"
            disabled={!entry}
            loading={isAdding}
            onClick={() => void askAdd()}
          >
            Add
          </Button>
        )}
      </div>
      {isFocused && (
        <MentionButtons
          candidates={candidates}
          mention={findMentionAt(text, caret, candidates)}
          onBegin={(sign) => insert(/\S$/.test(text.slice(0, caret)) ? ` ${sign}` : sign, caret, caret)}
          onChoose={({ start, end }, name) => insert(`${name} `, start, end)}
        />
      )}
    </div>
  )
}

/** Keeps the focus in the field, and so the phone's keyboard open, when something beside it is tapped. */
function keepFocus(event: MouseEvent) {
  // The text area is left out, as a tap there has to set the caret.
  if (!(event.target instanceof HTMLTextAreaElement)) event.preventDefault()
}
