/*
 * Wraps its children in a focusable viewport and gives them, through a context, the measured room
 * and the scroll position. A resize observer fills the first, the scroll handler the second, and
 * whether the beginning is gone is derived from both on each render. The handler is attached only
 * while some descendant is registered through `startReading`, so `onScrollPastContentStart` hears
 * of scrolling only then, too.
 */
import { useMergeRefs } from '@floating-ui/react'
import { type ReactNode, type Ref, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react'
import styles from './SideScroller.module.css'
import { SideScrollContext } from './use-side-scroller'

interface SideScrollerProps {
  children: ReactNode
  className?: string
  /** How many pixels of the content's padding still show when its beginning counts as gone. */
  contentStartOffset?: number
  onScrollPastContentStart?: (isPast: boolean) => void
  ref?: Ref<HTMLDivElement>
}

/** Scrolls sideways what is wider than the page. What stands in it reads `useSideScroller`. */
export function SideScroller({
  children,
  className,
  contentStartOffset = 0,
  onScrollPastContentStart,
  ref,
}: SideScrollerProps) {
  const outerRef = useRef<HTMLDivElement>(null)
  const viewportRef = useRef<HTMLDivElement>(null)
  const contentRef = useRef<HTMLDivElement>(null)
  const [room, setRoom] = useState<{ minWidth?: number; paddingLeft: number }>({ paddingLeft: 0 })
  const [scrollLeft, setScrollLeft] = useState(0)
  const [readerCount, setReaderCount] = useState(0)

  useEffect(() => {
    const viewport = viewportRef.current
    const content = contentRef.current
    if (!viewport || !content) return
    // The observer also reports once after it starts, which gives the first measurement. A
    // viewport of 300 with paddings of 16 on both sides leaves a `minWidth` of 268.
    const observer = new ResizeObserver(() => {
      const style = getComputedStyle(content)
      const paddingLeft = Number.parseFloat(style.paddingLeft)
      const paddingRight = Number.parseFloat(style.paddingRight)
      setRoom({ minWidth: viewport.clientWidth - paddingLeft - paddingRight, paddingLeft })
    })
    observer.observe(viewport)
    return () => observer.disconnect()
  }, [])

  const follow = useCallback(() => setScrollLeft(viewportRef.current?.scrollLeft ?? 0), [])
  // Reads the position at once, because scrolling before the first reader went unheard. A count,
  // not a flag, keeps the handler until the last of several readers has left. The function must
  // stay the same between renders: readers have it as an effect dependency and would otherwise
  // leave and register again each time.
  const startReading = useCallback(() => {
    follow()
    setReaderCount((count) => count + 1)
    return () => setReaderCount((count) => count - 1)
  }, [follow])

  // With a padding of 16 and an offset of 4, a scroll of 12 is still `false` and 13 is `true`.
  const isPastContentStart = scrollLeft > room.paddingLeft - contentStartOffset
  // Calls the newest callback without being a dependency, so a parent that passes a new function
  // on each render isn't told the same value again.
  const tell = useEffectEvent((isPast: boolean) => onScrollPastContentStart?.(isPast))
  useEffect(() => void tell(isPastContentStart), [isPastContentStart])

  return (
    <div ref={useMergeRefs([outerRef, ref])} className={className}>
      <div
        ref={viewportRef}
        className={styles.viewport}
        // Only while a component uses the scroll position.
        onScroll={readerCount > 0 ? follow : undefined}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll what has the focus
        tabIndex={0}
      >
        <div ref={contentRef} className={styles.content}>
          <SideScrollContext
            value={{ ...room, isPastContentStart, scrollLeft, sideScrollerElement: outerRef, startReading }}
          >
            {children}
          </SideScrollContext>
        </div>
      </div>
    </div>
  )
}
