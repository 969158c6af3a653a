import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react'
import { getSelectedText } from '../../model/dom/selection'
import { askAnimate } from './animate'
import { classifyGesture, EdgeGestureZone, nonPassiveListenerOptions } from './gesture'
import { PageScrollElementContext } from './page-scroll-element'

const EdgeSwipeCommitDistance = 40
const FOLLOW_RATIO = 0.5

interface Props {
  children: ReactNode
  onClose: () => Promise<unknown>
}

/** Lets the page around it be swiped away from the left screen edge; a short swipe springs back. */
export function SwipeToClose({ children, onClose }: Props) {
  const page = useContext(PageScrollElementContext)
  const askClose = useEffectEvent(onClose)

  useEffect(() => {
    if (!page) return
    let start = { x: 0, y: 0 }
    let isFollowing = false
    /** How far the finger has travelled sideways, from the first move that the page has followed. */
    let travel: number | undefined
    let isAnimating = false

    const onTouchStart = (event: TouchEvent) => {
      if (isAnimating) return
      const finger = event.targetTouches[0]
      if (!finger || event.touches.length > 1) {
        stopFollowing()
        return
      }
      start = { x: finger.clientX, y: finger.clientY }
      if (start.x < 0 || start.x > EdgeGestureZone || getSelectedText()) return
      page.addEventListener('touchmove', onTouchMove, nonPassiveListenerOptions)
      page.addEventListener('touchend', onTouchEnd)
      page.addEventListener('touchcancel', onTouchCancel)
    }

    const onTouchMove = (event: TouchEvent) => {
      const finger = event.targetTouches[0]
      if (!finger || event.touches.length > 1) {
        stopFollowing()
        return
      }
      const dx = finger.clientX - start.x
      if (!isFollowing) {
        const direction = classifyGesture(dx, finger.clientY - start.y)
        if (direction === 'tooEarly') return
        if (direction !== 'horizontal') {
          stopFollowing()
          return
        }
        isFollowing = true
        // Or all of a long page would be painted anew at every move.
        page.style.willChange = 'transform'
      }
      if (event.cancelable) event.preventDefault()
      travel = dx
      page.style.transform = `translateX(${FOLLOW_RATIO * dx}px)`
    }

    const onTouchEnd = () => {
      const isArmed = isFollowing && Math.abs(travel ?? 0) >= EdgeSwipeCommitDistance
      const hasMoved = travel !== undefined
      release()
      if (isArmed) void closePage()
      else if (hasMoved) void springBack()
    }

    const onTouchCancel = () => {
      stopFollowing()
      onTouchEnd()
    }

    const closePage = async () => {
      isAnimating = true
      try {
        await askClose()
        isAnimating = false
      } catch (error) {
        console.error('[swipe to close] the page did not close', error)
        await springBack()
      }
    }

    const springBack = async () => {
      isAnimating = true
      await askAnimate(page, { transform: 'translateX(0)', transition: 'transform .3s ease-in-out' })
      clearStyles()
      isAnimating = false
    }

    const stopFollowing = () => {
      isFollowing = false
      page.removeEventListener('touchmove', onTouchMove, nonPassiveListenerOptions)
    }

    const release = () => {
      stopFollowing()
      travel = undefined
      page.removeEventListener('touchend', onTouchEnd)
      page.removeEventListener('touchcancel', onTouchCancel)
    }

    // Even a translation by nothing would hold what is fixed to the screen to the page instead.
    const clearStyles = () => {
      page.style.transform = ''
      page.style.transition = ''
      page.style.willChange = ''
    }

    page.addEventListener('touchstart', onTouchStart)
    return () => {
      page.removeEventListener('touchstart', onTouchStart)
      if (travel !== undefined) clearStyles()
      release()
    }
  }, [page])

  return children
}
