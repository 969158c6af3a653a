import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'

/**
 * Calls back when the closing animation of an element has ended, at once where it has none.
 * Nothing is called after the view has gone.
 */
export function useExit(isClosing: boolean, element: RefObject<Element | null>, onExited: () => void) {
  const exit = useEffectEvent(onExited)
  useLayoutEffect(() => {
    if (!isClosing) return
    let isGone = false
    const animations = element.current?.getAnimations() ?? []
    void Promise.allSettled(animations.map(({ finished }) => finished)).then(() => {
      if (!isGone) exit()
    })
    return () => {
      isGone = true
    }
  }, [isClosing, element])
}
