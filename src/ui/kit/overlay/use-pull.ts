import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import type { DisplayMode } from '../../../model/display-mode'
import { classifyGesture } from '../../motion/gesture'

const CLOSING_DISTANCE = 44

interface Options {
  displayMode: DisplayMode
  isEnabled: boolean
  /** The finger was lifted far enough down, and not on its way back up. */
  onPulledDown: () => void
}

/** Lets a finger pull a sheet down, and tells where it holds the sheet. On a phone the sheet stays until it leaves. */
export function usePull(
  sheetRef: RefObject<HTMLElement | null>,
  { displayMode, isEnabled, onPulledDown }: Options,
) {
  const [transform, setTransform] = useState<string>()
  const finish = useEffectEvent(onPulledDown)

  useEffect(() => {
    const sheet = sheetRef.current
    if (!sheet || !isEnabled) return
    let start: { x: number; y: number } | undefined
    /** Unknown until the finger has shown where it goes; then it holds for the whole gesture. */
    let isPull: boolean | undefined
    let offset = 0
    // One move alone tells no direction, so these outlive a gesture.
    let lastDistance = Number.NaN
    let secondToLastDistance = Number.NaN

    const onTouchStart = ({ targetTouches: [finger], touches }: TouchEvent) => {
      const isAlone = finger && touches.length === 1
      start = isAlone ? { x: finger.clientX, y: finger.clientY } : undefined
      isPull = undefined
      // A second finger ends the pull of the first.
      if (!isAlone) rest()
    }

    const onTouchMove = (event: TouchEvent) => {
      const finger = event.targetTouches[0]
      if (!start || !finger || event.touches.length > 1) return
      const distance = finger.clientY - start.y
      isPull ??= startsPull(finger.clientX - start.x, distance, event.target, sheet)
      if (!isPull) return
      if (event.cancelable) event.preventDefault()
      const pulled = Math.max(distance, 0)
      // Only the card in the middle of a tablet's screen follows the finger; it rests half its height higher.
      const isCard = displayMode === 'tablet' && matchMedia('(min-width: 768px)').matches
      offset = isCard ? pulled - sheet.offsetHeight / 2 : pulled
      secondToLastDistance = lastDistance
      lastDistance = offset
      if (isCard) setTransform(`translate(-50%, ${offset}px)`)
    }

    const onTouchEnd = () => {
      if (offset >= CLOSING_DISTANCE && lastDistance >= secondToLastDistance) finish()
      else rest()
    }

    const rest = () => {
      offset = 0
      setTransform(undefined)
    }

    sheet.addEventListener('touchstart', onTouchStart)
    sheet.addEventListener('touchmove', onTouchMove, { passive: false })
    sheet.addEventListener('touchend', onTouchEnd)
    sheet.addEventListener('touchcancel', rest)
    return () => {
      rest()
      sheet.removeEventListener('touchstart', onTouchStart)
      sheet.removeEventListener('touchmove', onTouchMove)
      sheet.removeEventListener('touchend', onTouchEnd)
      sheet.removeEventListener('touchcancel', rest)
    }
  }, [sheetRef, displayMode, isEnabled])

  return transform
}

/** A finger that goes down where nothing is left to scroll up. Any other scrolls what it touches. */
function startsPull(dx: number, dy: number, target: EventTarget | null, sheet: Element) {
  const direction = classifyGesture(dx, dy)
  if (direction === 'tooEarly') return undefined
  return direction !== 'horizontal' && dy > 0 && isScrolledToTop(target, sheet)
}

function isScrolledToTop(target: EventTarget | null, sheet: Element) {
  for (let element = target; element instanceof Element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
    if (element === sheet) break
  }
  return true
}
