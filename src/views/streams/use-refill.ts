import { type RefObject, useContext, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { useObserver } from '../../core/base/service-hooks'
import type { PageManager } from '../../navigation/page-manager'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'

/** So many screens of articles are loaded ahead. */
const SCREENS_AHEAD = 5

/** So many pages without news are nothing unusual. Before each further one the cloud gets a longer rest, in seconds. */
const EMPTY_PAGES = 3
const LONGEST_REST = 30

/**
 * Asks for more when the end of a list is near, or in sight. It is called again whenever the list has been drawn or
 * scrolled: the callback decides whether there is more to load, and asks for nothing after a failure. `emptyPages` is
 * how many of the last pages have brought nothing new. The ref belongs to the list's element.
 */
export function useRefill(
  pageManager: PageManager,
  onRefillNeeded: () => void,
  emptyPages = 0,
): RefObject<HTMLDivElement | null> {
  const scrollElement = useContext(PageScrollElementContext)
  const listRef = useRef<HTMLDivElement>(null)

  useObserver(pageManager, {
    onPageScroll(scrollTop, clientHeight, scrollHeight) {
      const isNearEnd = scrollTop + clientHeight > scrollHeight - SCREENS_AHEAD * clientHeight
      if (scrollTop > 0 && isNearEnd) onRefillNeeded()
    },
  })

  // A list that ends in sight never scrolls, so nobody would ask for the rest.
  const refillInSight = () => {
    const end = listRef.current?.getBoundingClientRect().bottom
    if (scrollElement && end !== undefined && end < scrollElement.getBoundingClientRect().bottom)
      onRefillNeeded()
  }
  // Before paint, so that no frame shows the list as if it had ended.
  useLayoutEffect(() => {
    if (emptyPages < EMPTY_PAGES) refillInSight()
  })

  const refillLater = useEffectEvent(refillInSight)
  useEffect(() => {
    if (emptyPages < EMPTY_PAGES) return
    const goOn = () => {
      if (!document.hidden) refillLater()
    }
    const rest = Math.min(2 ** (emptyPages - EMPTY_PAGES), LONGEST_REST) * 1000
    const timer = setTimeout(() => {
      goOn()
      document.addEventListener('visibilitychange', goOn)
    }, rest)
    return () => {
      clearTimeout(timer)
      document.removeEventListener('visibilitychange', goOn)
    }
  }, [emptyPages])
  return listRef
}
