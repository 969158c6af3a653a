import { useDeferredValue, useEffect, useMemo, useRef, useSyncExternalStore } from 'react'
import { useServiceObserver } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { Durations } from '../../../model/time/durations'
import type { PageProps } from '../../../navigation/page-manager'
import { useListedEntries } from '../use-listed-entries'
import { SectionLoader } from './section-loader'
import type { LoadedSections } from './section-pass'
import { type TodayTab, TodayTabs } from './today-tabs'

export interface LoadedToday extends LoadedSections {
  /** Those of all sections. */
  entries: JSONEntry[]
  /** There is no news; nothing has failed. */
  isEmpty: boolean
  askMore: () => Promise<void>
  askMissing: () => Promise<void>
  /** What is there stays until the new articles come. */
  askRefresh: () => Promise<void>
  /** For who has waited long for the first articles. */
  askAgain: () => Promise<void>
  /** Begins with an empty page. */
  askStartOver: () => Promise<void>
}

/** Who has been away for so long comes for the news, not for the place where they stopped. */
const NIGHT = 4 * Durations.hour

const RELOADING = ['density.mobile', 'entryNavigation', 'entrySort']

/** The articles of one tab, section by section. */
export function useToday(activeTab: TodayTab, { pageInfo, pageManager }: PageProps): LoadedToday {
  const { askSections, contextStream } = TodayTabs[activeTab]
  const loader = useMemo(() => new SectionLoader(askSections), [askSections])
  const latest = useSyncExternalStore(loader.subscribe, loader.getLoaded)
  const deferred = useDeferredValue(latest)
  // The first articles show at once. The next ones are drawn bit by bit: a cheap phone needs several frames for them.
  const loaded = deferred.filled.length > 0 ? deferred : latest
  const { error, filled, hasAll, isLoading } = loaded
  const isEmpty = hasAll && !error && filled.length === 0

  useEffect(() => {
    const observer = {
      onSectionsReplaced() {
        pageManager.getNavigo().clearEntries()
        pageManager.scrollToTop()
      },
    }
    loader.registerObserver(observer)
    void loader.askReload()
    return () => {
      loader.unregisterObserver(observer)
      loader.stop()
    }
  }, [loader, pageManager])

  const entries = useMemo(() => filled.flatMap((section) => section.entries), [filled])
  useListedEntries({ contextStream, entries, pageManager })

  const { prefContext } = pageInfo
  useServiceObserver('preferences', {
    onPreferenceChanged(name: string, _value: unknown, contextId = prefContext) {
      if (RELOADING.includes(name) && contextId === prefContext) void loader.askReload()
    },
  })

  useServiceObserver('reader', { onEntryBuried: loader.remove })

  const hasNothing = filled.length === 0 && !isLoading
  const leftAt = useRef(Number.POSITIVE_INFINITY)
  useServiceObserver('tabsManager', {
    onAppStateChange(isActive: boolean) {
      const wasAwayFor = Date.now() - leftAt.current
      leftAt.current = isActive ? Number.POSITIVE_INFINITY : Date.now()
      if (isActive && (hasNothing || wasAwayFor >= NIGHT)) void loader.askRefresh()
    },
  })

  const { askAgain, askMissing, askMore, askReload, askRefresh, askStartOver } = loader
  return {
    ...loaded,
    entries,
    isEmpty,
    askMissing,
    askMore,
    // What everybody reads doesn't depend on the account, so the services need no refresh.
    askRefresh: activeTab === 'explore' ? askReload : askRefresh,
    askAgain,
    askStartOver,
  }
}
