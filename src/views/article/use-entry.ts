import { useCallback, useEffect, useState, useSyncExternalStore } from 'react'
import type { JSONEntry } from '../../model/entry/entry'
import { getEntryNews } from './entry-news'

/**
 * The article as the reader knows it just now. Where the reader has forgotten it, the row keeps the one that it has
 * drawn; one that the reader never knew is asked for.
 */
export function useEntry(entryId: string): JSONEntry | undefined {
  useEntryNews(entryId)
  const known = corvane.service('reader').lookupEntry(entryId)
  const [drawn, setDrawn] = useState(known)
  if (known && known !== drawn) setDrawn(known)
  const entry = known ?? (drawn?.id === entryId ? drawn : undefined)

  const isMissing = !entry
  useEffect(() => {
    if (!isMissing) return
    corvane
      .service('reader')
      .askLookupEntry(entryId)
      .then(
        () => getEntryNews().tell(entryId),
        (error) => console.error('a row has no article', error),
      )
  }, [entryId, isMissing])
  return entry
}

/** Draws the view again whenever something about the article changes. */
export function useEntryNews(entryId: string) {
  const news = getEntryNews()
  const follow = useCallback((listener: () => void) => news.follow(entryId, listener), [news, entryId])
  useSyncExternalStore(follow, () => news.countChanges(entryId))
}
