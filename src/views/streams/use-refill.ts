import { type RefObject, useContext, useLayoutEffect, useRef } from 'react'
import { useObserver } from '../../core/base/service-hooks'
import type { PageManager } from '../../navigation/page-manager'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'

/** So many screens of articles are loaded ahead. */
const SCREENS_AHEAD = 5

/**
 * Asks for more when the end of a list is near, or in sight. It is called again whenever the list has been drawn or
 * scrolled: the callback decides whether there is more to load, and asks for nothing after a failure. The ref belongs
 * to the list's element.
 */
export function useRefill(
  pageManager: PageManager,
  onRefillNeeded: () => void,
): RefObject<HTMLDivElement | null> {
  const scrollElement = useContext(PageScrollElementContext)
  const listRef = useRef<HTMLDivElement>(null)

  useObserver(pageManager, {
    onPageScroll(scrollTop, clientHeight, scrollHeight) {
      const isNearEnd = scrollTop + clientHeight > scrollHeight - SCREENS_AHEAD * clientHeight
      if (scrollTop > 0 && isNearEnd) onRefillNeeded()
    },
  })

  // A list that ends in sight never scrolls, so nobody would ask for the rest. Before paint: then no frame looks done.
  useLayoutEffect(() => {
    const end = listRef.current?.getBoundingClientRect().bottom
    if (scrollElement && end !== undefined && end < scrollElement.getBoundingClientRect().bottom)
      onRefillNeeded()
  })
  return listRef
}
