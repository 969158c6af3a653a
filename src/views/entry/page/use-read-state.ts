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

/** Rows and counts change with an article that has been read, and would hold up the next one. In ms. */
const NEXT_ARTICLE_TIME = 100

/** Tells the reader service that the article has been read, and for how long, when somebody leaves it. */
export function useReadState({ contextStream, entry, entryId, pageManager }: ReadStateOptions) {
  const visit = useRef({ openedAt: 0, isKeptUnread: false, isSettled: false })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each article is opened anew
  useEffect(() => {
    visit.current = { openedAt: Date.now(), isKeptUnread: false, isSettled: false }
  }, [entryId])

  const markAsRead = (delay = 0) => {
    const reader = corvane.service('reader')
    const known = reader.lookupEntry(entryId) ?? entry
    if (!known || known.isRead()) return
    // Somebody may have set the clock back meanwhile.
    known.readTime = Math.max(0, Date.now() - visit.current.openedAt)
    const tell = () => void reader.askMarkEntryAsRead(entryId, { contextStream, entry: known })
    if (delay) setTimeout(tell, delay)
    else tell()
  }
  const settle = (delay?: number) => {
    if (visit.current.isSettled) return
    visit.current.isSettled = true
    if (visit.current.isKeptUnread && entry) corvane.service('reader').askKeepEntriesAsUnread([entryId])
    else markAsRead(delay)
  }

  useObserver(pageManager, { onBeforeClose: () => settle() })
  useServiceObserver('tabsManager', {
    onAppStateChange(isActive) {
      if (isActive) return
      if (visit.current.isKeptUnread) settle()
      else markAsRead()
    },
  })

  return {
    /** Another article takes its place, and comes first. */
    moveOn: () => settle(NEXT_ARTICLE_TIME),
    keepUnread() {
      visit.current.isKeptUnread = true
      visit.current.isSettled = false
    },
  }
}
