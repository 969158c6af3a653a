import { type ReactNode, useContext, useEffect, useEffectEvent } from 'react'
import { getSelectedText } from '../../model/dom/selection'
import { askAnimate } from './animate'
import { followFinger } from './follow-finger'
import { EdgeGestureZone } from './gesture'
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
    let isAnimating = false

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
      // Even `translateX(0)` would make the page the containing block of its `position: fixed` elements.
      Object.assign(page.style, { transform: '', transition: '', willChange: '' })
      isAnimating = false
    }

    return followFinger(page, {
      canStart: ({ clientX }) =>
        !isAnimating && clientX >= 0 && clientX <= EdgeGestureZone && !getSelectedText(),
      begins: (direction) => direction === 'horizontal',
      onMove({ dx }) {
        // Or all of a long page would be painted anew at every move.
        Object.assign(page.style, {
          transform: `translateX(${FOLLOW_RATIO * dx}px)`,
          willChange: 'transform',
        })
      },
      onRelease: ({ dx }) => void (Math.abs(dx) >= EdgeSwipeCommitDistance ? closePage() : springBack()),
      onCancel: () => void springBack(),
    }).stop
  }, [page])

  return children
}
