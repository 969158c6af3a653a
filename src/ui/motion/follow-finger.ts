import { classifyGesture, type GestureDirection, nonPassiveListenerOptions } from './gesture'

/** How far the finger is from where it landed, in px. */
export interface FingerMove {
  dx: number
  dy: number
  event: TouchEvent
}

export interface Gesture {
  /** Whether the finger that lands here may become this gesture. */
  canStart?: (finger: Touch, event: TouchEvent) => boolean
  /** A move that shows no direction yet. */
  onEarlyMove?: (move: FingerMove) => void
  /**
   * Asked once, when the finger shows its direction. True begins the gesture, and the page scrolls no more;
   * false leaves this touch to others.
   */
  begins: (direction: Exclude<GestureDirection, 'tooEarly'>, move: FingerMove) => boolean
  /** From the move that began it. */
  onMove: (move: FingerMove) => void
  /** The finger was lifted. What it meant is decided here. */
  onRelease: (lastMove: FingerMove) => void
  /** A second finger has joined, or the phone has taken the touch away: everything goes back to its place. */
  onCancel: () => void
}

export interface FollowedFinger {
  /** Cancels the gesture under way. */
  letGo: () => void
  stop: () => void
}

/** The one way to follow a finger. Gestures around the same spot each decide by themselves, from the same moves. */
export function followFinger(element: HTMLElement, gesture: Gesture): FollowedFinger {
  let start = { x: 0, y: 0 }
  /** There is one while the gesture is under way. */
  let lastMove: FingerMove | undefined
  /** Made when a finger lands: a long list has more rows than are ever touched. */
  let touch: AbortController | undefined

  const onTouchStart = (event: TouchEvent) => {
    letGo()
    const finger = event.targetTouches[0]
    if (!finger || event.touches.length > 1) return
    if (gesture.canStart && !gesture.canStart(finger, event)) return
    start = { x: finger.clientX, y: finger.clientY }
    touch = new AbortController()
    const { signal } = touch
    element.addEventListener('touchmove', onTouchMove, { ...nonPassiveListenerOptions, signal })
    // What was touched may leave the page meanwhile, and its events no longer pass by the element then.
    finger.target.addEventListener('touchend', (event) => onTouchEnd(event as TouchEvent), { signal })
    finger.target.addEventListener('touchcancel', letGo, { signal })
  }

  const onTouchMove = (event: TouchEvent) => {
    const finger = event.targetTouches[0]
    if (!finger || event.touches.length > 1) {
      letGo()
      return
    }
    const move = { dx: finger.clientX - start.x, dy: finger.clientY - start.y, event }
    if (!lastMove) {
      const direction = classifyGesture(move.dx, move.dy)
      if (direction === 'tooEarly') {
        gesture.onEarlyMove?.(move)
        return
      }
      if (!gesture.begins(direction, move)) {
        touch?.abort()
        return
      }
    }
    lastMove = move
    if (event.cancelable) event.preventDefault()
    gesture.onMove(move)
  }

  const onTouchEnd = (event: TouchEvent) => {
    const move = lastMove
    lastMove = undefined
    touch?.abort()
    if (!move) return
    // No click follows, on whatever is under the finger by now.
    if (event.cancelable) event.preventDefault()
    gesture.onRelease(move)
  }

  const letGo = () => {
    const isUnderWay = lastMove !== undefined
    lastMove = undefined
    touch?.abort()
    if (isUnderWay) gesture.onCancel()
  }

  element.addEventListener('touchstart', onTouchStart)
  return {
    letGo,
    stop() {
      element.removeEventListener('touchstart', onTouchStart)
      letGo()
    },
  }
}
