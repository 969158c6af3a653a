import { startTransition, useState } from 'react'
import { useServiceObserver } from '../../core/base/service-hooks'
import { ShortcutKeys } from '../../core/device/shortcut-keys'
import type { JSONEntry } from '../../model/entry/entry'
import type { PageManager } from '../../navigation/page-manager'
import { usePageShortcut } from '../article/use-page-shortcut'
import type { LoadedStream } from './use-stream'

export interface StreamRefresh {
  /** What is on the screen: until the new articles have come, those that were there before. */
  entries?: JSONEntry[]
  featuredEntries?: JSONEntry[]
  isRefreshing: boolean
  onRefresh: () => Promise<void>
}

type RefreshedStream = Pick<LoadedStream, 'entries' | 'featuredEntries' | 'isEmpty' | 'resetStream'>

/** Loads a stream anew while its old articles stay on the screen. */
export function useStreamRefresh({
  entries,
  featuredEntries,
  isEmpty,
  pageManager,
  resetStream,
}: RefreshedStream & { pageManager: PageManager }): StreamRefresh {
  const [ghosts, setGhosts] = useState<Pick<StreamRefresh, 'entries' | 'featuredEntries'>>()

  const onRefresh = async () => {
    // An earlier refresh hangs. It ends together with this one.
    if (ghosts) return resetStream()
    if (!entries || isEmpty) return void resetStream()
    setGhosts({ entries, featuredEntries })
    await resetStream()
    // Together with the new articles, which are still being drawn.
    startTransition(() => setGhosts(undefined))
    pageManager.scrollToTop()
  }

  // Who presses a key sees at once that something happens.
  usePageShortcut(pageManager, ShortcutKeys.refresh, () => void resetStream())

  useServiceObserver('tabsManager', {
    onAppStateChange(isActive: boolean) {
      if (isActive && isEmpty) void resetStream()
    },
  })
  return { entries, featuredEntries, ...ghosts, isRefreshing: ghosts !== undefined, onRefresh }
}
