/*
 * Joins a toolbar button to a popover that lists the OneNote sections. `useOutsideCopy` supplies
 * both the open state and `hasCopy`, which colours the button. Choosing a section closes the
 * popover through the same `onOpenChange` that the popover itself uses, so the hook is told of
 * both. If the service isn't found, the setup callback answers false.
 */
import { ReadLaterIntegrations } from '../../../model/account/integrations'
import type { JSONEntry } from '../../../model/entry/entry'
import { OneNoteSign } from '../../../ui/icons'
import { Popover } from '../../../ui/kit/overlay/Popover'
import { findWideService } from '../services'
import { OneNoteSections } from './OneNoteSections'
import { ShareBarButton } from './ShareBarButton'
import { useOutsideCopy } from './use-outside-copy'

/** Saves an article to OneNote. If that was done before, it opens the saved page. */
export function OneNoteButton({ entry }: { entry: JSONEntry }) {
  const { hasCopy, isOpen, onOpenChange } = useOutsideCopy(
    entry,
    ReadLaterIntegrations.oneNote,
    () => findWideService('oneNote')?.setUpSharing() ?? false,
  )
  return (
    <Popover
      button={<ShareBarButton glyph={OneNoteSign} isOn={hasCopy} label="Save to OneNote" />}
      caret
      isOpen={isOpen}
      onOpenChange={onOpenChange}
      placement="bottom-end"
      tooltipContent="Save to OneNote"
    >
      <OneNoteSections entryId={entry.id} onSelect={() => onOpenChange(false)} />
    </Popover>
  )
}
