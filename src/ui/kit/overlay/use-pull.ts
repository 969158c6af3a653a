import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import type { DisplayMode } from '../../../model/display-mode'
import { followFinger } from '../../motion/follow-finger'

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
    // Kept from one pull to the next: two moves tell whether the finger goes up or down, and a pull may have one only.
    let lastDistance = Number.NaN
    let secondToLastDistance = Number.NaN
    const rest = () => setTransform(undefined)

    return followFinger(sheet, {
      // Only a finger that goes down, over content that is scrolled to its top. Any other one scrolls the content.
      begins: (direction, { dy, event }) =>
        direction !== 'horizontal' && dy > 0 && isScrolledToTop(event.target, sheet),
      onMove({ dy }) {
        const pulled = Math.max(dy, 0)
        // Only the card in the middle of a tablet's screen follows the finger; it rests half its height higher.
        const isCard = displayMode === 'tablet' && matchMedia('(min-width: 768px)').matches
        secondToLastDistance = lastDistance
        lastDistance = isCard ? pulled - sheet.offsetHeight / 2 : pulled
        if (isCard) setTransform(`translate(-50%, ${lastDistance}px)`)
      },
      onRelease() {
        if (lastDistance >= CLOSING_DISTANCE && lastDistance >= secondToLastDistance) finish()
        else rest()
      },
      onCancel: rest,
    }).stop
  }, [sheetRef, displayMode, isEnabled])

  return transform
}

/** Whether a finger that goes down has nothing left to scroll, from what it touches up to the sheet. */
export function isScrolledToTop(target: EventTarget | null, sheet: Element) {
  for (let element = target; element instanceof Element; element = element.parentElement) {
    if (element.scrollTop > 0) return false
    if (element === sheet) break
  }
  return true
}
