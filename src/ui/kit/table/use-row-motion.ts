/*
 * Animates the height of a table row when it is added or taken away, starting before the browser
 * paints so that the row doesn't flash at its full height first.
 */
import { type RefObject, useLayoutEffect, useState } from 'react'
import { playKeyframes } from '../../motion/animate'

const timing = { duration: 250, easing: 'cubic-bezier(0.5, 0, 0.88, 0.77)' }

/** A row that arrives grows to its height, one that leaves shrinks and fades. Both are tinted meanwhile. */
export function useRowMotion(rowRef: RefObject<HTMLElement | null>, isArriving: boolean, isLeaving: boolean) {
  // Kept from the first drawing. `useLeavingRows` later reports every row as arriving, and rows
  // that were there from the start must not grow then.
  const [arrives] = useState(isArriving)
  useLayoutEffect(() => {
    const row = rowRef.current
    if (!row || (!arrives && !isLeaving)) return
    const clipped = { overflow: 'hidden' }
    const tinted = { backgroundColor: 'var(--background-light)' }
    const none = { ...clipped, height: '0px' }
    const whole = { ...clipped, height: `${row.offsetHeight}px` }
    // A leaving row holds its last keyframe, or it would spring back to full height until it is
    // removed.
    const motion = isLeaving
      ? playKeyframes(
          row,
          [
            { ...whole, ...tinted },
            { ...none, opacity: 0 },
          ],
          { ...timing, fill: 'forwards' },
        )
      : playKeyframes(row, [{ ...none, ...tinted }, whole], timing)
    // Also runs when an arriving row starts to leave, so that its full height is measured next,
    // not a half-grown one. For a row that comes back, it lifts the held end state.
    return () => motion.cancel()
  }, [rowRef, arrives, isLeaving])
}
