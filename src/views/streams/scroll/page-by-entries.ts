import { scheduler } from '../../../core/base/scheduler'
import type { PageManager } from '../../../navigation/page-manager'
import { askAnimateScroll, EasingFunctions } from '../../../ui/motion/animate-scroll'
import { type FingerMove, followFinger } from '../../../ui/motion/follow-finger'
import { getScrollDeltaToBottom, getScrollDeltaToTop } from '../../../ui/motion/scroll-delta'

/** An article that a swipe has brought to the top. */
interface Anchor {
  element: Element
  /** It has just left the screen above, so that what follows the list is in view. */
  isPassed: boolean
}

/** Each swipe brings the next article that is not wholly in view to the top, or goes back to the last one. */
export function pageByEntries(page: HTMLElement, pageManager: PageManager): () => void {
  let anchors: Anchor[] = []
  let isAnimating = false
  let isAtEnd = false
  let startTop = 0
  let lastDy = 0
  /** The finger has turned back. */
  let isRevoked = false

  const observer = {
    onScrollToTop() {
      anchors = []
    },
  }
  pageManager.registerObserver(observer)

  const drag = ({ dy, event }: FingerMove) => {
    claim(event)
    page.scrollTop = startTop - dy
  }

  const settle = async () => {
    const delta = chooseDelta(startTop - page.scrollTop)
    isAnimating = true
    try {
      const time = getSettleDuration(corvane.service('resize').getAvailableHeight())
      await askAnimateScroll(page, delta, time, EasingFunctions.easeOutCubic)
    } finally {
      isAnimating = false
      pageManager.unmuteScrollEvents()
    }
  }

  /** How far to go on from here, after a swipe that has moved the list by so much; forward is negative. */
  const chooseDelta = (moved: number): number => {
    if (moved === 0 || isRevoked) return moved
    if (moved < 0) {
      const next = findNext(moved)
      if (!next) return moved
      anchors.push(next)
    } else anchors.pop()

    const anchor = anchors.at(-1)
    if (!anchor) return -page.scrollTop
    const getDelta = anchor.isPassed ? getScrollDeltaToBottom : getScrollDeltaToTop
    return getDelta(anchor.element, page)
  }

  const findNext = (moved: number): Anchor | undefined => {
    const rows = [...page.getElementsByClassName('MobileEntry')]
    const last = rows.at(-1)
    if (!last) return undefined
    const current = anchors.at(-1)?.element
    const { bottom } = page.getBoundingClientRect()
    const next = rows
      .slice(Math.max(current ? rows.indexOf(current) : 0, 0) + 1)
      .find((row) => row.getBoundingClientRect().bottom - moved > bottom)
    return { element: next ?? last, isPassed: !next }
  }

  const { stop } = followFinger(page, {
    canStart(_, event) {
      if (isAnimating) {
        claim(event)
        return false
      }
      // Rows may have left the list.
      anchors = anchors.filter(({ element }) => element.isConnected)
      const isLast = anchors.at(-1)?.element === [...page.getElementsByClassName('MobileEntry')].at(-1)
      isAtEnd = (isLast && anchors.length > 0) || page.scrollHeight - page.offsetHeight - page.scrollTop < 1
      startTop = page.scrollTop
      lastDy = 0
      isRevoked = false
      return pageManager.getNavigo().getEntries().length > 0
    },
    onEarlyMove: drag,
    begins(direction, { dy }) {
      // Beyond the end the page scrolls by itself, and can be pulled up to the next stream.
      if (direction === 'horizontal' || (isAtEnd && dy < 0)) return false
      pageManager.muteScrollEvents()
      return true
    },
    onMove(move) {
      isRevoked = (move.dy - lastDy) * move.dy < -1
      lastDy = move.dy
      drag(move)
      scheduler.extendPriority()
    },
    onRelease: () => void settle(),
    onCancel() {
      isRevoked = true
      void settle()
    },
  })
  return () => {
    stop()
    pageManager.unregisterObserver(observer)
  }
}

function getSettleDuration(availableHeight: number): number {
  return Math.min(Math.max(Math.floor((availableHeight / 800) * 200), 180), 350)
}

function claim(event: TouchEvent) {
  event.stopPropagation()
  if (event.cancelable) event.preventDefault()
}
