import type { RefObject } from 'react'
import { muteInPickedFolder, openForm } from '../../../ai/mute-filters/rule-actions'
import { useServiceObserver } from '../../../core/base/service-hooks'
import { stripQuotes } from '../../../model/ai/part-query'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryCollectionId } from '../../../model/entry/entry-labels'

/** The phone's menu on selected text offers to mute it: in the article's folder, else in one that the reader picks. */
export function useMuteSelection(bodyRef: RefObject<HTMLElement | null>, entry: JSONEntry) {
  useServiceObserver('sharedMenu', {
    onSharedMenuMute(text) {
      // Other articles may lie open below this one.
      if (text && bodyRef.current?.contains(getSelection()?.anchorNode ?? null)) mute(text, entry)
    },
  })
}

function mute(selected: string, entry: JSONEntry) {
  const text = stripQuotes(selected).trim()
  const term = { text: text.includes(' ') ? `"${text}"` : text }
  const streamId = getEntryCollectionId(entry)
  if (!streamId) return muteInPickedFolder(term)
  const folder = entry.listCollections().find(({ id }) => id === streamId)
  openForm({ streamId, streamLabel: folder?.label, term })
}
