import type { RefObject } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryCollectionId } from '../../../model/entry/entry-labels'

interface Folder {
  id: string
  label?: string
}

/** The phone's menu on selected text offers to mute it: in the article's folder, else in one that the reader picks. */
export function useMuteSelection(bodyRef: RefObject<HTMLElement | null>, entry: JSONEntry) {
  useServiceObserver('sharedMenu', {
    onSharedMenuMute(text) {
      // Other articles may lie open below this one.
      if (text && bodyRef.current?.contains(getSelection()?.anchorNode ?? null)) mute(text, entry)
    },
  })
}

function mute(text: string, entry: JSONEntry) {
  const folderId = getEntryCollectionId(entry)
  if (!folderId) return pickFolder(text)
  openMuteForm(text, entry.listCollections().find(({ id }) => id === folderId) ?? { id: folderId })
}

function pickFolder(text: string) {
  const tabsManager = corvane.service('tabsManager')
  void tabsManager.askOpenNewPage('selectCollection', {
    helperPage: true,
    props: {
      hasAllOption: true,
      showPersonalCollections: true,
      showTeamCollections: corvane.hasAdminBusinessAccess(),
      async onCollectionSelect(folder: Folder) {
        await tabsManager.askBack({ skipAnimation: true })
        openMuteForm(text, folder)
      },
    },
  })
}

function openMuteForm(text: string, { id, label }: Folder) {
  const term = { text: text.includes(' ') ? `"${text}"` : text }
  const initialFilter = { streamId: id, streamLabel: label, term }
  void corvane.service('tabsManager').askOpenNewPage('muteFilterForm', { props: { initialFilter } })
}
