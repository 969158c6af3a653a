import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import type { DisplayMode } from '../../../model/display-mode'
import { classifyGesture } from '../../motion/gesture'
import { SheetOverlay, type SheetOverlayProps } from './SheetOverlay'
import { useExit } from './use-exit'

const CLOSING_DISTANCE = 44

export interface BottomSheetHandle {
  /** Ends in `onClose`, once, however often it is called. */
  close: () => void
  /** It is leaving, whoever sent it off. */
  isClosing: boolean
}

interface BottomSheetProps
  extends Pick<SheetOverlayProps, 'aria-label' | 'aria-labelledby' | 'children' | 'className'> {
  displayMode?: DisplayMode
  /** False while something in the sheet is dragged. */
  isTouchEnabled?: boolean
  /** The sheet has left the screen. */
  onClose: () => void
  ref?: Ref<BottomSheetHandle>
}

/** Can be pulled down with a finger. Whoever shows it takes it away in `onClose`. */
export function BottomSheet({
  displayMode = 'phone',
  isTouchEnabled = true,
  onClose,
  ref,
  ...props
}: BottomSheetProps) {
  const sheetRef = useRef<HTMLDivElement>(null)
  const [isClosing, setIsClosing] = useState(false)
  const [transform, setTransform] = useState<string>()
  useImperativeHandle(ref, () => ({ close: () => setIsClosing(true), isClosing }), [isClosing])
  useExit(isClosing, sheetRef, onClose)

  useEffect(() => {
    const sheet = sheetRef.current
    if (!sheet || !isTouchEnabled) return
    let start: Touch | undefined
    /** Unknown until the finger has shown where it goes; then it stays for the whole gesture. */
    let isPull: boolean | undefined
    let offset = 0
    // One move alone tells no direction, so these outlive a gesture.
    let lastDistance = Number.NaN
    let secondToLastDistance = Number.NaN

    const onTouchStart = (event: TouchEvent) => {
      if (event.touches.length > 1) return
      start = event.targetTouches[0]
      isPull = undefined
    }

    const onTouchMove = (event: TouchEvent) => {
      const finger = event.targetTouches[0]
      if (!start || !finger || event.touches.length > 1) return
      const dy = finger.clientY - start.clientY
      isPull ??= startsPull(finger.clientX - start.clientX, dy, event.target, sheet)
      if (!isPull) return
      if (event.cancelable) event.preventDefault()
      if (dy < 0) return
      const isCentred = displayMode === 'tablet' && matchMedia('(min-width: 768px)').matches
      offset = isCentred ? dy - sheet.offsetHeight / 2 : dy
      secondToLastDistance = lastDistance
      lastDistance = offset
      if (isCentred) setTransform(`translate(-50%, ${offset}px)`)
    }

    const onTouchEnd = () => {
      if (offset >= CLOSING_DISTANCE && lastDistance >= secondToLastDistance) setIsClosing(true)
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
  }, [displayMode, isTouchEnabled])

  return (
    <SheetOverlay
      {...props}
      ref={sheetRef}
      isClosing={isClosing}
      onClose={() => setIsClosing(true)}
      transform={transform}
    />
  )
}

/** Only a finger that goes down where nothing is left to scroll up pulls the sheet; any other scrolls what it touches. */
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
