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

/** Tells the reader service that the article has been read, and for how long, when somebody leaves it. */
export function useReadState({ contextStream, entry, entryId, pageManager }: ReadStateOptions) {
  const visit = useRef({ openedAt: 0, isKeptUnread: false })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each article is opened anew
  useEffect(() => {
    visit.current = { openedAt: Date.now(), isKeptUnread: false }
  }, [entryId])

  const markAsRead = () => {
    const reader = corvane.service('reader')
    const known = reader.lookupEntry(entryId) ?? entry
    if (!known || known.isRead()) return
    known.readTime = Date.now() - visit.current.openedAt
    void reader.askMarkEntryAsRead(entryId, { contextStream, entry: known })
  }
  const settle = () => {
    if (visit.current.isKeptUnread && entry) corvane.service('reader').askKeepEntriesAsUnread([entryId])
    else markAsRead()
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
