import { useEffect, useState } from 'react'

/** Gives the article whose row shows how rows slide. Every user sees that once. */
export function useSwipeDiscovery(isWanted: boolean, firstEntryId: string | undefined): string | undefined {
  const [shownEntryId, setShownEntryId] = useState<string>()
  const preferences = corvane.service('preferences')
  const isDue =
    isWanted && corvane.getUserId() && preferences.getPreference('isSwipeGestureDiscovered.mobile') !== 'yes'
  const dueEntryId = isDue ? firstEntryId : undefined

  useEffect(() => {
    if (!dueEntryId) return
    setShownEntryId(dueEntryId)
    corvane.service('preferences').setPreference('isSwipeGestureDiscovered.mobile', 'yes', true)
  }, [dueEntryId])
  return shownEntryId ?? dueEntryId
}
