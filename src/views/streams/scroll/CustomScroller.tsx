/*
 * Wraps a list in the touch handling of its page and draws the children unchanged. One effect
 * claims the scheduler's priority for as long as a finger touches the page; the other hands the
 * page to `pageByEntries` in paged mode and takes it back when the mode changes. Both work on the
 * scroll element from the context, and do nothing to it while there is none.
 */
import { type ReactNode, useContext, useEffect, useRef } from 'react'
import { scheduler } from '../../../core/base/scheduler'
import { usePreference } from '../../../core/base/service-hooks'
import type { PageManager } from '../../../navigation/page-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import { pageByEntries } from './page-by-entries'

interface CustomScrollerProps {
  children: ReactNode
  pageManager: PageManager
}

const TASK = 'CustomScroller'

/** Scrolls a list by whole articles when the reader wants it so; else the web view scrolls. */
export function CustomScroller({ children, pageManager }: CustomScrollerProps) {
  const page = useContext(PageScrollElementContext)
  const [scrollMode] = usePreference('scroll.mobile')
  const drawnMode = useRef(scrollMode)

  // While a finger is down, the scheduler runs no other tasks.
  useEffect(() => {
    if (!page) return
    const hold = () => {
      scheduler.clearPriorities()
      scheduler.requestPriority(TASK)
    }
    const release = () => scheduler.releasePriority(TASK)
    page.addEventListener('touchstart', hold)
    page.addEventListener('touchend', release)
    page.addEventListener('touchcancel', release)
    return () => {
      page.removeEventListener('touchstart', hold)
      page.removeEventListener('touchend', release)
      page.removeEventListener('touchcancel', release)
      // The page can go while a finger is still down, and no `touchend` would then reach
      // `release`.
      release()
    }
  }, [page])

  useEffect(() => {
    // The ref starts out with the first mode, so mounting leaves the scroll position alone and a
    // later change of mode goes to the top.
    if (drawnMode.current !== scrollMode) pageManager.scrollToTop()
    drawnMode.current = scrollMode
    return page && scrollMode === 'paged' ? pageByEntries(page, pageManager) : undefined
  }, [page, pageManager, scrollMode])

  return children
}
