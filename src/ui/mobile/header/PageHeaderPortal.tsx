import { type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import type { Observable } from '../../../core/base/observable'
import { useObserver } from '../../../core/base/service-hooks'
import { classNames } from '../../kit/base/class-names'
import { PortalTo } from '../../kit/base/PortalTo'
import './PageHeaderPortal.css'

type ScrollingPage = Observable<{ onPageScroll: [scrollTop: number, ...heights: number[]] }>

export interface PageWithHeader
  extends Pick<ScrollingPage, '_events' | 'registerObserver' | 'unregisterObserver'> {
  pageHeaderContainerRef: RefObject<HTMLElement | null>
}

interface PageHeaderPortalProps {
  children: ReactNode | (() => ReactNode)
  pageManager: PageWithHeader
}

/** The room that every page leaves at its top. */
const BAR_HEIGHT = 44

/** Draws a header above the scrolling page. Where it is higher than a bar, the page begins lower. */
export function PageHeaderPortal({ children, pageManager }: PageHeaderPortalProps) {
  const [container] = useState(() => pageManager.pageHeaderContainerRef.current)
  const headerRef = useRef<HTMLDivElement>(null)
  const roomRef = useRef<HTMLDivElement>(null)
  const [isScrolled, setIsScrolled] = useState(false)

  useObserver(pageManager, { onPageScroll: (scrollTop) => setIsScrolled(scrollTop > 0) })

  useLayoutEffect(() => {
    if (!headerRef.current) return
    // Written at once instead of kept as state: the page must not be seen in the wrong place.
    const resizes = new ResizeObserver(([header]) => {
      if (header && roomRef.current) {
        roomRef.current.style.height = `${Math.max(0, header.contentRect.height - BAR_HEIGHT)}px`
      }
    })
    resizes.observe(headerRef.current)
    return () => resizes.disconnect()
  }, [])

  return (
    <>
      <div ref={roomRef} />
      <PortalTo target={container}>
        <div
          ref={headerRef}
          className={classNames('PageHeaderPortal', isScrolled && 'border-bottom-secondary')}
        >
          {typeof children === 'function' ? children() : children}
        </div>
      </PortalTo>
    </>
  )
}
