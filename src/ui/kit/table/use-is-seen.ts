import { type RefObject, useEffect, useState } from 'react'

/** Whether an element has come into sight, or nearly; always true where nobody waits for it. */
export function useIsSeen(elementRef: RefObject<HTMLElement | null>, isAwaited: boolean): boolean {
  const [isSeen, setIsSeen] = useState(!isAwaited)
  useEffect(() => {
    const element = elementRef.current
    if (isSeen || !element) return
    const observer = new IntersectionObserver(
      (entries) => {
        if (entries.some(({ isIntersecting }) => isIntersecting)) setIsSeen(true)
      },
      { root: element.closest('table')?.parentElement, rootMargin: '30% 0px' },
    )
    observer.observe(element)
    return () => observer.disconnect()
  }, [elementRef, isSeen])
  return isSeen
}
