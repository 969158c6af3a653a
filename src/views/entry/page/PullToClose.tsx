import { useContext, useEffect, useEffectEvent } from 'react'
import { getSelectedText } from '../../../model/dom/selection'
import type { PageManager } from '../../../navigation/page-manager'
import { askAnimate, EaseOutSineCurve } from '../../../ui/motion/animate'
import { followFinger } from '../../../ui/motion/follow-finger'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'

/** So close to an end of the page, in px, a pull may start. */
const PULL_EDGE = 20
const PullToCloseDistance = 120

interface PullToCloseProps {
  onClose: () => Promise<unknown>
  pageManager: PageManager
}

/** Shrinks the page while it is pulled beyond its top or its end, and closes it after a long pull. */
export function PullToClose({ onClose, pageManager }: PullToCloseProps) {
  const page = useContext(PageScrollElementContext)
  const askClose = useEffectEvent(onClose)

  useEffect(() => {
    if (!page) return
    let isAnimating = false
    /** From the place of the page to its top and to its end. */
    let room = { top: 0, bottom: 0 }
    let edge: 'top' | 'bottom' = 'top'
    let pullHeight = 0

    const springBack = async () => {
      isAnimating = true
      await askAnimate(page, {
        transform: 'translateY(0)',
        transition: `transform 180ms ${EaseOutSineCurve}`,
      })
      Object.assign(page.style, { transform: '', transition: '', willChange: '' })
      isAnimating = false
    }
    const closePage = async () => {
      isAnimating = true
      try {
        await askClose()
      } catch (error) {
        console.error('[pull to close] the page did not close', error)
      }
      isAnimating = false
      if (pageManager.isCurrent()) await springBack()
    }

    return followFinger(page, {
      canStart() {
        if (isAnimating || getSelectedText()) return false
        const { clientHeight, scrollHeight, scrollTop } = page
        room = { top: Math.max(scrollTop, 0), bottom: Math.max(scrollHeight - clientHeight - scrollTop, 0) }
        return room.top < PULL_EDGE || room.bottom < PULL_EDGE
      },
      begins(direction, { dy }) {
        edge = dy > 0 ? 'top' : 'bottom'
        return direction === 'vertical' && room[edge] < PULL_EDGE
      },
      onMove({ dy }) {
        const direction = edge === 'top' ? 1 : -1
        const way = direction * dy
        // What is left of the way to the edge is scrolled by the finger; only the rest pulls.
        const scrolled = Math.min(way, room[edge])
        pullHeight = way - scrolled
        const part = Math.min(pullHeight / corvane.service('resize').getAvailableHeight(), 0.99)
        Object.assign(page.style, {
          transform: `scale(${1 - 0.5 * part}) translateY(${direction * scrolled}px)`,
          willChange: 'transform',
        })
      },
      onRelease() {
        void (pullHeight > PullToCloseDistance + 2 * room[edge] ? closePage() : springBack())
      },
      onCancel: () => void springBack(),
    }).stop
  }, [page, pageManager])

  return null
}
