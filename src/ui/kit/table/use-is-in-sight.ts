import { type RefObject, useEffect, useState } from 'react'

/** Whether an element has come into sight, or nearly; always true where nobody waits for it. */
export function useIsInSight(elementRef: RefObject<HTMLElement | null>, isAwaited: boolean): boolean {
  const [isInSight, setIsInSight] = useState(!isAwaited)
  useEffect(() => {
    const element = elementRef.current
    if (isInSight || !element) return
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) setIsInSight(true)
      },
      { root: element.closest('table')?.parentElement, rootMargin: '30% 0px' },
    )
    observer.observe(element)
    return () => observer.disconnect()
  }, [elementRef, isInSight])
  return isInSight
}
