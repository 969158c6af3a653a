import { useEffect, useRef, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import type { Navigo } from '../../../navigation/navigo'

export interface Neighbours {
  previous?: JSONEntry
  next?: JSONEntry
}

const SELECTION_DELAY = 1200
/** So many articles before its end the list follows soon, and loads more in time for somebody who hurries through it. */
const END_OF_LIST = 6
const HURRIED_DELAY = 300

/** The articles before and after this one in the list from which it was opened. Lists change: `update` looks again. */
export function useNeighbours(entryId: string, navigo: Navigo | undefined) {
  const [neighbours, setNeighbours] = useState<Neighbours>({})
  /** The article before this one. When this one is taken off the list, the next one is found by it. */
  const before = useRef<JSONEntry>(undefined)

  useEffect(() => {
    if (!navigo) return
    before.current = navigo.getPreviousEntry(entryId)
    const isNearEnd = navigo.listEntryIdsAfter(entryId).length <= END_OF_LIST
    const delay = isNearEnd ? HURRIED_DELAY : SELECTION_DELAY
    const timer = setTimeout(() => navigo.selectEntry(entryId), delay)
    return () => clearTimeout(timer)
  }, [navigo, entryId])

  const update = () => {
    const isListed = Boolean(navigo?.lookupEntry(entryId))
    if (isListed) before.current = navigo?.getPreviousEntry(entryId)
    const previous = before.current
    const next = navigo?.getNextEntry(isListed ? entryId : previous?.id)
    setNeighbours((last) => (last.previous === previous && last.next === next ? last : { previous, next }))
  }
  return { neighbours, update }
}
