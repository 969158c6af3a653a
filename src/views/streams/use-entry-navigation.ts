import { useEffect, useMemo } from 'react'
import { useAsked } from '../../core/base/service-hooks'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntrySort } from '../../model/preferences/values'
import { getStreamRank } from '../../model/stream/stream-batches'
import type { PageManager } from '../../navigation/page-manager'
import { useListedEntries } from './use-listed-entries'

interface NavigationOptions {
  /** Exactly what the list shows: its rows are counted. */
  entries?: JSONEntry[]
  entrySort?: EntrySort
  featuredEntries?: JSONEntry[]
  importantOnly?: boolean
  pageManager: PageManager
  streamId: string
}

/** Tells the page's navigator what the list shows, so that other pages can go on from it. */
export function useEntryNavigation({
  entries,
  entrySort,
  featuredEntries,
  importantOnly = false,
  pageManager,
  streamId,
}: NavigationOptions) {
  const navigo = pageManager.getNavigo()
  useEffect(() => {
    navigo.setStreamInfo({ streamId, sort: getStreamRank(entrySort), importantOnly })
  }, [navigo, streamId, entrySort, importantOnly])

  const { answer: nextStream } = useAsked(
    () => corvane.service('transitions').askSuggestNextStream(streamId),
    { transitions: ['onStreamTransitionsChanged'] },
    streamId,
  )
  useEffect(() => navigo.setNextStreamInfo(nextStream), [navigo, nextStream])

  const listed = useMemo(() => [...(featuredEntries ?? []), ...(entries ?? [])], [entries, featuredEntries])
  useListedEntries({ contextStream: streamId, entries: listed, pageManager })
}
