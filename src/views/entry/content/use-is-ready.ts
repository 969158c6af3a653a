import { useEffect, useState } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { isLong } from './prepare-article'

const PAGE_OPENING_TIME = 400

/** The page stands first, and what is long comes after it. */
export function useIsReady(entry: JSONEntry): boolean {
  const [isReady, setIsReady] = useState(() => !isLong(entry))
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), PAGE_OPENING_TIME)
    return () => clearTimeout(timer)
  }, [])
  return isReady
}
