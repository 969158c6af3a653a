import { createContext, type RefObject, useContext, useEffect } from 'react'

export interface SideScroll {
  /** The beginning of the content has left the screen. */
  isPastContentStart: boolean
  /** The room between the content's paddings, in pixels; unknown until it has been measured. */
  minWidth?: number
  /** Of the content. */
  paddingLeft: number
  scrollLeft: number
  sideScrollerElement: RefObject<HTMLDivElement | null>
}

interface ReadableSideScroll extends SideScroll {
  /** Has the scroller follow its scrolling, until the returned function is called. */
  startReading?: () => () => void
}

export const SideScrollContext = createContext<ReadableSideScroll>({
  isPastContentStart: false,
  paddingLeft: 0,
  scrollLeft: 0,
  sideScrollerElement: { current: null },
})

/** How far the `SideScroller` around is scrolled. */
export function useSideScroller(): SideScroll {
  const { startReading, ...sideScroll } = useContext(SideScrollContext)
  useEffect(() => startReading?.(), [startReading])
  return sideScroll
}
