import { type RefObject, useEffect, useState } from 'react'

/** The room within an element, in pixels; unknown until it has been measured. */
export function useElementWidth(elementRef: RefObject<HTMLElement | null>): number | undefined {
  const [width, setWidth] = useState<number>()
  useEffect(() => {
    const element = elementRef.current
    if (!element) return
    const observer = new ResizeObserver(() => setWidth(element.clientWidth))
    observer.observe(element)
    return () => observer.disconnect()
  }, [elementRef])
  return width
}
