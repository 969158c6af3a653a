/*
 * Loads the user's OneNote sections and shows them as a list, with a last row that turns into a
 * form for naming a new section. Both ways end in `save`, which gets an existing section with its
 * id or a new one with just a name. `isSaving` is shared by them, so a save that is under way
 * blocks the other way as well. Progress and failure are reported by toasts, and `onSelect` is
 * called only after a save that didn't fail.
 */
import { type FormEvent, useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import { Add, Icon, OneNoteSign } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { Loading } from '../../../ui/kit/display/Loading'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { Listbox } from '../../../ui/kit/menu/Listbox'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'
import { PageFailure } from '../../../ui/mobile/page/PageFailure'
import { findWideService, type OneNoteSection } from '../services'
import './OneNoteSections.css'

interface OneNoteSectionsProps {
  entryId: string
  /** The selected passage as HTML. Without it, the whole article is saved. */
  selection?: string
  /** Called when the article has been saved. */
  onSelect: () => void
}

/** Lets the user choose or create the OneNote section in which an article is saved. */
export function OneNoteSections({ entryId, onSelect, selection }: OneNoteSectionsProps) {
  const oneNote = findWideService('oneNote')
  // Without the service the answer is an empty list, not an error, so just the row for a new
  // section is shown.
  const { answer: sections, askAgain, error } = useAsked(async () => oneNote?.askSections() ?? [], {}, '')
  const [isNaming, setIsNaming] = useState(false)
  const [name, setName] = useState('')
  const [isSaving, setIsSaving] = useState(false)
  // The early returns must stay below all the hooks, because React needs the same hooks in the
  // same order on every render.
  if (error) {
    return (
      <div className="OneNoteSections__message">
        <PageFailure error={error} onReload={askAgain} />
      </div>
    )
  }
  if (!sections) return <Loading details="OneNote sections" />

  const save = async (section: OneNoteSection) => {
    if (isSaving) return
    const toast = corvane.service('toast')
    setIsSaving(true)
    toast.showMessage('Saving to OneNote...')
    try {
      await oneNote?.askSaveEntry(entryId, section, { selection })
      toast.showMessage('Saved to OneNote')
      onSelect()
    } catch (error) {
      // The error itself goes to the console, and the user sees a general message. The list and
      // the typed name stay, so the user can try again.
      console.warn('not saved to OneNote', error)
      toast.showError('Saving to OneNote failed.')
    }
    // Reached after success and failure alike, since the `catch` doesn't throw again.
    setIsSaving(false)
  }
  const create = (event: FormEvent) => {
    event.preventDefault()
    // A name of " Recipes " is sent as "Recipes", and one of blanks alone sends nothing.
    if (name.trim()) void save({ sectionName: name.trim() })
  }

  return (
    <>
      <Listbox aria-label="OneNote sections" deselectable width={300}>
        {[
          ...sections.map((section) => (
            <ListboxItem key={section.id} onClick={() => void save({ ...section, sectionId: section.id })}>
              <Icon glyph={OneNoteSign} color="secondary" />
              {section.name}
            </ListboxItem>
          )),
          !isNaming && (
            <ListboxItem key="new" onClick={() => setIsNaming(true)}>
              <Icon glyph={Add} color="secondary" />
              Create New Section
            </ListboxItem>
          ),
        ]}
      </Listbox>
      {isNaming && (
        <form className="OneNoteSections__form" onSubmit={create}>
          <SearchInput aria-label="Name of the new section" autoFocus value={name} onChange={setName} />
          <Button disabled={!name.trim()} label="Create" loading={isSaving} size="medium" type="submit" />
        </form>
      )}
    </>
  )
}
