import { useContext, useLayoutEffect } from 'react'
import { useObserver } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import { pageRoute } from '../../model/address/page-route'
import { findElementByData } from '../../model/dom/find-element'
import type { JSONEntry } from '../../model/entry/entry'
import type { ListedRow } from '../../navigation/navigo'
import type { PageManager } from '../../navigation/page-manager'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'
import { getScrollIntoViewDelta } from '../../ui/motion/scroll-delta'
import { usePageShortcut } from '../article/use-page-shortcut'

interface ListedEntriesOptions {
  /** What somebody reads here: a stream, or a page such as "search". */
  contextStream: string
  /** Exactly what the page shows, in this order. The same list as long as nothing has changed. */
  entries: ListedRow[]
  pageManager: PageManager
}

/** Tells the page's navigator which articles are listed; its keys go from one to the next. */
export function useListedEntries({ contextStream, entries, pageManager }: ListedEntriesOptions) {
  const navigo = pageManager.getNavigo()
  const scrollElement = useContext(PageScrollElementContext)

  useObserver(navigo, {
    onNavigationChanged({ selectedEntryId }) {
      if (!selectedEntryId || !scrollElement) return
      const data = { className: 'MobileEntry', 'data-entry-id': selectedEntryId }
      const row = findElementByData(scrollElement, data)
      if (row) scrollElement.scrollTop += getScrollIntoViewDelta(row, scrollElement)
    },
  })

  // Together with the rows: whoever has scrolled past one must find its article.
  useLayoutEffect(() => {
    const { selectedEntryId } = navigo.getState()
    if (selectedEntryId && !entries.some(({ id }) => id === selectedEntryId)) {
      navigo.selectEntry(navigo.getPreviousEntry(selectedEntryId)?.id)
    }
    const list = () => navigo.setEntries(entries)
    list()
    // A page that begins anew still shows the old articles until others come, or none can be had.
    const observer = { onNavigoFocusReset: list }
    navigo.registerObserver(observer)
    return () => navigo.unregisterObserver(observer)
  }, [navigo, entries])

  const openEntry = (entry: JSONEntry | undefined) => {
    if (!entry) return
    const options = { props: { contextStream } }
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
