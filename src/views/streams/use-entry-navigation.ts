/*
 * Keeps the navigator of a page in step with a stream's list. Three things flow to it separately:
 * the stream with its sorting, the suggested next stream, and the rows as listRows arranges them
 * from articles, featured articles and prompt. Each is passed on again only when its own inputs
 * change. The rows go through a layout effect, thus before the other two when all change in one
 * render.
 */
import { useEffect, useMemo } from 'react'
import { useAsked } from '../../core/base/service-hooks'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntrySort } from '../../model/preferences/values'
import { getStreamRank } from '../../model/stream/stream-batches'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import type { PageManager } from '../../navigation/page-manager'
import { type ListLook, listRows } from './prompts/prompt-place'
import { useListedEntries } from './use-listed-entries'

interface NavigationOptions {
  /** Exactly what the list shows. */
  entries?: JSONEntry[]
  entrySort?: EntrySort
  featuredEntries?: JSONEntry[]
  importantOnly?: boolean
  look: ListLook
  pageManager: PageManager
  prompt?: StreamPrompt
  streamId: string
}

/** Tells the page's navigator what the list shows, so that other pages can go on from it. */
export function useEntryNavigation({
  entries,
  entrySort,
  featuredEntries,
  importantOnly = false,
  look: { displayMode, layout },
  pageManager,
  prompt,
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
  // As long as there is no answer, the navigator is told that no next stream is known.
  useEffect(() => navigo.setNextStreamInfo(nextStream), [navigo, nextStream])

  // It depends on the two fields of the look, not on the object, which a caller may build anew for
  // each render. An unchanged list stays the same array, as useListedEntries expects.
  const listed = useMemo(
    () => listRows({ entries, featuredEntries, prompt }, { displayMode, layout }),
    [displayMode, entries, featuredEntries, layout, prompt],
  )
  useListedEntries({ contextStream: streamId, entries: listed, pageManager })
}
