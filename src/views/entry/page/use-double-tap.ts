import { type TouchEvent, useContext, useEffect, useRef } from 'react'
import { getSelectedText } from '../../../model/dom/selection'
import { isAndroid } from '../../../model/platform'
import type { PageManager } from '../../../navigation/page-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'

const DoubleTapInterval = 500
const SCROLL_SLOP = 10
/** A finger that moves further, in px, swipes: two quick swipes must not close the page. */
const TAP_SLOP = 10
/** In ms. Android selects a word by a double tap, and has done so by then. */
const ANDROID_CLOSE_DELAY = 600
const CLICK_BLOCK = 500

interface Tap {
  at: number
  x: number
  y: number
  scrollTop: number
}

/**
 * Closes the page at a second tap on the article that hits no button and no player. Answers what the article does with
 * touches.
 */
export function useDoubleTap(entryId: string, pageManager: PageManager, onClose: () => void) {
  const scroller = useContext(PageScrollElementContext)
  const lastTap = useRef<Tap>(undefined)
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a tap on one article is none on the next
  useEffect(
    () => () => {
      clearTimeout(closeTimer.current)
      closeTimer.current = undefined
      lastTap.current = undefined
    },
    [entryId],
  )

  const onTouchStart = ({ currentTarget, target, timeStamp, touches }: TouchEvent) => {
    // React also bubbles touches from drawers that the article has opened in a portal.
    const isInArticle = target instanceof Element && currentTarget.contains(target)
    if (!isInArticle || target.closest('button, [role="button"], audio, video')) {
      lastTap.current = undefined
      return
    }
    const { clientX: x = 0, clientY: y = 0 } = touches[0] ?? {}
    // The event's own time, because a slow phone dispatches the second tap late.
    const tap = { at: timeStamp, x, y, scrollTop: scroller?.scrollTop ?? 0 }
    const first = lastTap.current
    const isDouble = first && tap.at - first.at < DoubleTapInterval && isSamePlace(first, scroller)
    lastTap.current = isDouble ? undefined : tap
    if (!isDouble) return

    if (!isAndroid()) {
      ignoreClicks(pageManager.getParentPageManager()?.pageContainerRef.current)
      onClose()
    } else if (closeTimer.current === undefined) {
      closeTimer.current = setTimeout(() => {
        closeTimer.current = undefined
        if (!getSelectedText() && isSamePlace(tap, scroller)) onClose()
      }, ANDROID_CLOSE_DELAY)
    }
  }
  const onTouchMoveCapture = ({ touches }: TouchEvent) => {
    const [tap, finger] = [lastTap.current, touches[0]]
    if (tap && finger && Math.hypot(finger.clientX - tap.x, finger.clientY - tap.y) > TAP_SLOP) {
      lastTap.current = undefined
    }
  }
  return { onTouchStart, onTouchMoveCapture }
}

function isSamePlace({ scrollTop }: Tap, scroller: HTMLElement | null) {
  return Math.abs((scroller?.scrollTop ?? 0) - scrollTop) < SCROLL_SLOP
}

/** The click that follows the second tap would hit the page below. */
function ignoreClicks(page: HTMLElement | null | undefined) {
  if (!page) return
  page.style.pointerEvents = 'none'
  setTimeout(() => {
    page.style.pointerEvents = ''
  }, CLICK_BLOCK)
}
