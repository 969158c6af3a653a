/*
 * A button of the share bar that opens a menu of Evernote notebooks and saves the article to the
 * one chosen. `useOutsideCopy` keeps track of whether the menu is open and whether a copy exists,
 * and `save` marks the button as busy while the request runs.
 */
import { useState } from 'react'
import { ReadLaterIntegrations } from '../../../model/account/integrations'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Notebook } from '../../../services/integrations/evernote'
import { EvernoteSign } from '../../../ui/icons'
import { DropdownMenu } from '../../../ui/kit/menu/DropdownMenu'
import { EvernoteNotebooks } from './EvernoteNotebooks'
import { ShareBarButton } from './ShareBarButton'
import { useOutsideCopy } from './use-outside-copy'

/** Saves an article to a notebook. If that was done before, it opens the saved note. */
export function EvernoteButton({ entry }: { entry: JSONEntry }) {
  const evernote = corvane.service('evernote')
  // `onOpenChange` from this hook is not handed to the menu directly but wrapped below: while a
  // save is running, requests to open or close the menu are ignored.
  const { hasCopy, isOpen, onOpenChange } = useOutsideCopy(entry, ReadLaterIntegrations.evernote, () =>
    evernote.setUpSharing(),
  )
  const [isSaving, setIsSaving] = useState(false)
  const save = async (notebook: Notebook) => {
    setIsSaving(true)
    // The service has shown the error to the user.
    await evernote
      .askSaveEntry(entry.id, notebook)
      .catch((error) => console.warn('[evernote] not saved', error))
    // Also reached after a failure, because the `catch` above absorbs the error. Otherwise the
    // menu would stay locked.
    setIsSaving(false)
  }
  return (
    <DropdownMenu
      caret
      open={isOpen}
      onOpenChange={(willOpen) => isSaving || onOpenChange(willOpen)}
      tooltipContent="Save to Evernote"
      trigger={
        <ShareBarButton aria-busy={isSaving} glyph={EvernoteSign} isOn={hasCopy} label="Save to Evernote" />
      }
    >
      <EvernoteNotebooks onSelect={(notebook) => void save(notebook)} />
    </DropdownMenu>
  )
}
