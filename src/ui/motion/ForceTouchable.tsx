import { type MouseEvent, type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react'
import type { Observable } from '../../core/base/observable'
import './ForceTouchable.css'
import { EdgeGestureZone, isTouchMoved, nonPassiveListenerOptions } from './gesture'
import { PageScrollElementContext } from './page-scroll-element'

const DeepPressDelay = 550
/** The click that belongs to a cancelled press comes just after the finger has lifted. */
const CANCELLED_CLICK_HOLD = 10

interface Props {
  children: ReactNode
  className?: string
  /** The left 45 px answer too: for what lies over the page, where no edge gesture waits. */
  isEdgeTappable?: boolean
  onClick?: () => void
  onDeepPress?: () => void
  pageManager?: Observable
}

/** Tells a tap from a deep press, a long or a hard one, on a row or a card. */
export function ForceTouchable({
  children,
  className = '',
  isEdgeTappable = false,
  onClick,
  onDeepPress,
  pageManager,
}: Props) {
  const elementRef = useRef<HTMLDivElement>(null)
  const pressRef = useRef({ isDeep: false, isCancelled: false })
  const scrollElement = useContext(PageScrollElementContext)
  const fireDeepPress = useEffectEvent(() => onDeepPress?.())

  useEffect(() => {
    const element = elementRef.current
    if (!element) return
    const press = pressRef.current
    let start = { x: 0, y: 0, scrollTop: scrollElement?.scrollTop }
    let tracking: AbortController | undefined
    let holdTimer: ReturnType<typeof setTimeout>
    let releaseTimer: ReturnType<typeof setTimeout>

    const onTouchStart = (event: TouchEvent) => {
      const finger = event.targetTouches[0]
      if (!finger || event.touches.length > 1) {
        cancelPress()
        return
      }
      clearTimeout(releaseTimer)
      press.isCancelled = !isEdgeTappable && finger.clientX < EdgeGestureZone
      if (press.isCancelled) return
      press.isDeep = false
      start = { x: finger.clientX, y: finger.clientY, scrollTop: scrollElement?.scrollTop }
      tracking = new AbortController()
      const { signal } = tracking
      element.addEventListener('touchmove', onTouchMove, { ...nonPassiveListenerOptions, signal })
      element.addEventListener('touchforcechange', onForceChange, { signal })
      element.addEventListener('contextmenu', preventPhoneMenu, { signal })
      element.addEventListener('touchend', onRelease)
      element.addEventListener('touchcancel', onRelease)
      pageManager?.registerObserver(pageObserver)
      holdTimer = setTimeout(pressDeeply, DeepPressDelay)
    }

    const onTouchMove = (event: TouchEvent) => {
      const finger = event.targetTouches[0]
      if (!finger || event.touches.length > 1) cancelPress()
      else if (press.isDeep) claim(event)
      else if (isTouchMoved(finger.clientX - start.x, finger.clientY - start.y)) cancelPress()
    }

    // Only a change of force counts: Android reports full force for every touch that starts.
    const onForceChange = (event: Event) => {
      const force = (event as TouchEvent).touches[0]?.force ?? 0
      if (force < 1) return
      pressDeeply()
      claim(event)
    }

    const pageObserver = {
      onPageScroll(scrollTop: number) {
        if (scrollTop !== start.scrollTop) cancelPress()
      },
    }

    const pressDeeply = () => {
      if (press.isDeep) return
      press.isDeep = true
      fireDeepPress()
    }

    const cancelPress = () => {
      press.isCancelled = true
      stopTracking()
    }

    const onRelease = (event: Event) => {
      // Or a click would follow, on whatever the deep press has opened under the finger.
      if (press.isDeep) event.preventDefault()
      stopTracking()
      stopWaitingForRelease()
      releaseTimer = setTimeout(() => {
        press.isCancelled = false
      }, CANCELLED_CLICK_HOLD)
    }

    const stopTracking = () => {
      clearTimeout(holdTimer)
      tracking?.abort()
      pageManager?.unregisterObserver(pageObserver)
    }

    const stopWaitingForRelease = () => {
      element.removeEventListener('touchend', onRelease)
      element.removeEventListener('touchcancel', onRelease)
    }

    element.addEventListener('touchstart', onTouchStart)
    return () => {
      element.removeEventListener('touchstart', onTouchStart)
      stopTracking()
      stopWaitingForRelease()
      clearTimeout(releaseTimer)
    }
  }, [isEdgeTappable, pageManager, scrollElement])

  const onElementClick = (event: MouseEvent) => {
    const press = pressRef.current
    // A key or a screen reader clicks without a finger, whatever the last one did.
    const isByFinger = event.detail > 0
    if (!onClick || (isByFinger && (press.isDeep || press.isCancelled))) return
    // React also bubbles clicks from a drawer that the row has opened in a portal.
    if (!event.currentTarget.contains(event.target as Node)) return
    event.preventDefault()
    onClick()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a row holds buttons and links, so it can't be one itself
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keys are shortcuts of the list
    <div ref={elementRef} className={`ForceTouchable ${className}`} onClick={onElementClick}>
      {children}
    </div>
  )
}

function claim(event: Event) {
  if (event.cancelable) event.preventDefault()
  event.stopPropagation()
}

/** The phone's own long-press menu would take the touch away before it is a deep press. */
function preventPhoneMenu(event: Event) {
  event.preventDefault()
}
