import { startTransition, useEffect, useLayoutEffect, useMemo, useState } from 'react'
import { useServiceObserver } from '../../core/base/service-hooks'
import { showsBoard } from './board-stream'
import type { LoadedEntries } from './loaded-pages'
import { StreamLoader, type StreamOptions } from './stream-loader'

export interface LoadedStream extends LoadedEntries {
  isEmpty: boolean
  /** For who has waited long for the first articles. Like the next two it stays the same function, and never fails. */
  askAgain: () => Promise<void>
  /** Tells whether there is yet more. */
  askMoreEntries: () => Promise<boolean>
  resetStream: () => Promise<void>
}

/** The articles of a stream, page by page, kept current while they are saved, muted and buried. */
export function useStream(options: StreamOptions): LoadedStream {
  const [loader] = useState(() => new StreamLoader(options))
  useLayoutEffect(() => loader.setOptions(options))
  const { entryBatchSize, entrySort, featuredEntryCount, importantOnly } = options
  const { showMuted, skipUpdate, streamId, unreadOnly } = options
  // biome-ignore lint/correctness/useExhaustiveDependencies: any other choice of articles is loaded anew
  useEffect(() => {
    void loader.askStart()
    return () => loader.stop()
  }, [
    loader,
    entryBatchSize,
    entrySort,
    featuredEntryCount,
    importantOnly,
    showMuted,
    skipUpdate,
    streamId,
    unreadOnly,
  ])
  useStreamLiveUpdates(loader, streamId)

  const loaded = useLoaded(loader)
  const { entries, featuredEntries, hasAllEntries } = loaded
  return {
    ...loaded,
    // A page may hold nothing but duplicates: the stream is empty only if no other one follows.
    isEmpty: hasAllEntries && entries?.length === 0 && !featuredEntries?.length,
    askAgain: loader.askAgain,
    askMoreEntries: loader.askMoreEntries,
    resetStream: loader.resetStream,
  }
}

/** More would keep a cheap phone from scrolling meanwhile. */
const ROWS_AT_ONCE = 5

/** What is loaded, as far as it is drawn: a new page joins the list row by row. */
function useLoaded(loader: StreamLoader): LoadedEntries {
  const [loaded, setLoaded] = useState(loader.getLoaded)
  useEffect(() => {
    const update = () => startTransition(() => setLoaded(loader.getLoaded()))
    const observer = { onStreamLoaded: update }
    loader.registerObserver(observer)
    update()
    return () => loader.unregisterObserver(observer)
  }, [loader])

  const { entries = [] } = loaded
  const [rowCount, setRowCount] = useState(ROWS_AT_ONCE)
  const isDrawn = entries.length <= rowCount
  useEffect(() => {
    if (!isDrawn) startTransition(() => setRowCount(rowCount + ROWS_AT_ONCE))
  }, [isDrawn, rowCount])
  return useMemo(() => {
    if (isDrawn) return loaded
    return { ...loaded, entries: entries.slice(0, rowCount), hasAllEntries: false, isLoadingEntries: true }
  }, [entries, isDrawn, loaded, rowCount])
}

function useStreamLiveUpdates(loader: StreamLoader, streamId: string) {
  const muteFilterObserver = { onMuteFiltersChanged: loader.resetStream }
  useServiceObserver('personalmutefilters', muteFilterObserver)
  useServiceObserver('enterprisemutefilters', muteFilterObserver)

  useServiceObserver('preferences', {
    onPreferenceChanged(name: string) {
      if (name === 'translationSelectPref') void loader.resetStream()
    },
  })

  const readerObserver = useMemo(() => {
    let turn: Promise<unknown> = Promise.resolve()
    const followBoard = (entryIds: string[], tagId: string) => {
      if (!showsBoard(streamId, tagId)) return
      turn = turn
        .then(() => loader.askFollowBoard(entryIds, tagId))
        .catch((error) => console.warn('[stream] the list does not follow its board', error))
    }
    return {
      onEntriesTagged: followBoard,
      onEntriesUntagged: followBoard,
      onEntryBuried: (entryId: string) => loader.remove(entryId),
    }
  }, [loader, streamId])
  useServiceObserver('reader', readerObserver)
}
