import { useSyncExternalStore } from 'react'

/** Whether the rows of the drawer are being put in order. */
export function useLeftnavEditMode(): boolean {
  return useSyncExternalStore(observeEditMode, () => corvane.service('mobileleftnav').isEditModeOn())
}

function observeEditMode(onLeftnavEditModeChanged: () => void) {
  const leftnav = corvane.service('mobileleftnav')
  const observer = { onLeftnavEditModeChanged }
  leftnav.registerObserver(observer)
  return () => leftnav.unregisterObserver(observer)
}
