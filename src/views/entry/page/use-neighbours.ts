import { useEffect, useRef, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Navigo } from '../../../navigation/navigo'

export interface Neighbours {
  previous?: JSONEntry
  next?: JSONEntry
}

const SELECTION_DELAY = 1200

/** The articles before and after this one in the list from which it was opened. Lists change: `update` looks again. */
export function useNeighbours(entryId: string, navigo: Navigo | undefined) {
  const [neighbours, setNeighbours] = useState<Neighbours>({})
  /** The list goes on from another place when the article has left it. */
  const place = useRef<string>(undefined)

  useEffect(() => {
    if (!navigo) return
    const observer = {
      onNavigationChanged({ selectedEntryId }: { selectedEntryId?: string }) {
        place.current = selectedEntryId
      },
    }
    navigo.registerObserver(observer)
    return () => navigo.unregisterObserver(observer)
  }, [navigo])

  useEffect(() => {
    place.current = undefined
    const timer = setTimeout(() => navigo?.selectEntry(entryId), SELECTION_DELAY)
    return () => clearTimeout(timer)
  }, [navigo, entryId])

  const update = () => {
    const from = place.current ?? entryId
    const previous = navigo?.getPreviousEntry(from)
    const next = navigo?.getNextEntry(from)
    setNeighbours((last) => (last.previous === previous && last.next === next ? last : { previous, next }))
  }
  return { neighbours, update }
}
