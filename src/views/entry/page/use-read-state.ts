import { useEffect, useRef } from 'react'
import { useObserver, useServiceObserver } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'

interface ReadStateOptions {
  entryId: string
  /** Missing while it loads: then there is nothing to tell. */
  entry?: JSONEntry
  contextStream?: string
  pageManager: PageManager
}

/** Rows and counts change with an article that has been read. The page that takes its place comes first. In ms. */
const NEXT_PAGE_TIME = 100

/** Tells the reader service that the article has been read, and for how long, when somebody leaves it. */
export function useReadState({ contextStream, entry, entryId, pageManager }: ReadStateOptions) {
  const visit = useRef({ openedAt: 0, isKeptUnread: false })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each article is opened anew
  useEffect(() => {
    visit.current = { openedAt: Date.now(), isKeptUnread: false }
  }, [entryId])

  const findUnread = () => {
    const known = corvane.service('reader').lookupEntry(entryId) ?? entry
    if (!known || known.isRead()) return
    known.readTime = Date.now() - visit.current.openedAt
    return known
  }
  const markAsRead = (known = findUnread()) => {
    if (known) void corvane.service('reader').askMarkEntryAsRead(entryId, { contextStream, entry: known })
  }
  const settle = () => {
    if (visit.current.isKeptUnread && entry) {
      corvane.service('reader').askKeepEntriesAsUnread([entryId])
      return
    }
    const known = findUnread()
    if (known) setTimeout(() => markAsRead(known), NEXT_PAGE_TIME)
  }

  useObserver(pageManager, { onBeforeClose: settle })
  useServiceObserver('tabsManager', {
    onAppStateChange(isActive) {
      if (!isActive) markAsRead()
    },
  })

  return {
    settle,
    keepUnread() {
      visit.current.isKeptUnread = true
    },
  }
}
