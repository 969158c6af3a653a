import { useContext, useEffect, useMemo } from 'react'
import { useAsked } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import { pageRoute } from '../../model/address/page-route'
import { findElementByData } from '../../model/dom/find-element'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntrySort } from '../../model/preferences/values'
import { getStreamRank } from '../../model/stream/stream-batches'
import type { PageManager } from '../../navigation/page-manager'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'
import { getScrollIntoViewDelta } from '../../ui/motion/scroll-delta'
import { usePageShortcut } from './use-page-shortcut'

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
  const scrollElement = useContext(PageScrollElementContext)

  useEffect(() => {
    const observer = {
      onNavigationChanged({ selectedEntryId }: { selectedEntryId?: string }) {
        if (!selectedEntryId || !scrollElement) return
        const data = { className: 'MobileEntry', 'data-entry-id': selectedEntryId }
        const row = findElementByData(scrollElement, data)
        if (row) scrollElement.scrollTop += getScrollIntoViewDelta(row, scrollElement)
      },
    }
    navigo.registerObserver(observer)
    return () => navigo.unregisterObserver(observer)
  }, [navigo, scrollElement])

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
  useEffect(() => {
    const { selectedEntryId } = navigo.getState()
    if (selectedEntryId && !listed.some(({ id }) => id === selectedEntryId)) {
      navigo.selectEntry(navigo.getPreviousEntry(selectedEntryId)?.id)
    }
    navigo.setEntries(listed)
  }, [navigo, listed])

  const openEntry = (entry: JSONEntry | undefined) => {
    if (!entry) return
    const options = { props: { contextStream: streamId } }
    void corvane.service('tabsManager').askOpenNewPage(pageRoute('entry', entry.id), options)
  }
  const openNext = () => openEntry(navigo.lookupNextEntry())
  const openPrevious = () => openEntry(navigo.lookupPreviousEntry())
  usePageShortcut(pageManager, ShortcutKeys.nextEntry, openNext)
  usePageShortcut(pageManager, ShortcutKeys.nextEntryAlt, openNext)
  usePageShortcut(pageManager, ShortcutKeys.previousEntry, openPrevious)
  usePageShortcut(pageManager, ShortcutKeys.previousEntryAlt, openPrevious)
  usePageShortcut(pageManager, ShortcutKeys.viewOriginal, () => void navigo.viewOriginalEntry())
}
