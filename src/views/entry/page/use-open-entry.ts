import { useAsked } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { useEntryNews } from '../../article/use-entry'

interface OpenEntry {
  entry?: JSONEntry
  /** Why there is none. */
  error?: unknown
  askAgain: () => void
}

/** The article of that id as the reader knows it just now, or the one that whoever opened it has handed over. */
export function useOpenEntry(entryId: string, initialEntry?: JSONEntry): OpenEntry {
  useEntryNews(entryId)
  const reader = corvane.service('reader')
  const { answer, askAgain, error, isAsking } = useAsked(() => reader.askLookupEntry(entryId), {}, entryId)
  const known = [reader.lookupEntry(entryId), answer, initialEntry]
  const entry = known.find((entry) => entry?.id === entryId)
  return { entry, error: entry || isAsking ? undefined : error, askAgain }
}
