export type GestureDirection = 'tooEarly' | 'vertical' | 'horizontal' | 'ambiguous'

/** An axis that moved this many times more than the other decides at once. */
const GestureDominantRatio = 4
/** Below this distance, in px of both axes together, nothing else is decided. */
const GestureMinDistance = 8
const GestureLeaningRatio = 1.65
const TouchMoveSlop = 12

/** The strip at the left screen edge, in px, that is left to swiping back and to the drawer. */
export const EdgeGestureZone = 45

/** For touch-move listeners, which may keep the page from scrolling. */
export const nonPassiveListenerOptions = { capture: false, passive: false }

/** Which way a finger moves, from its offsets since the touch began; every custom gesture decides by this. */
export function classifyGesture(dx: number, dy: number): GestureDirection {
  const x = Math.abs(dx)
  const y = Math.abs(dy)
  if (y > 0 && x > GestureDominantRatio * y) return 'horizontal'
  if (x > 0 && y > GestureDominantRatio * x) return 'vertical'
  if (x + y < GestureMinDistance) return 'tooEarly'
  if (x > GestureLeaningRatio * y) return 'horizontal'
  if (y > GestureLeaningRatio * x) return 'vertical'
  return 'ambiguous'
}

/** The finger has left the spot that it pressed. */
export function isTouchMoved(dx: number, dy: number) {
  return Math.abs(dx) > TouchMoveSlop || Math.abs(dy) > TouchMoveSlop
}
