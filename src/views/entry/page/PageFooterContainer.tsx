/*
 * The children are drawn through a portal, away from the place of this component, where only an
 * empty block stays. An observer copies their height to that block directly, without another
 * render.
 */
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import type { PageManager } from '../../../navigation/page-manager'
import { PortalTo } from '../../../ui/kit/base/PortalTo'

interface PageFooterContainerProps {
  children: ReactNode
  pageManager: PageManager
}

/** Draws the children in the bar below the page, and leaves room for it at the page's end. */
export function PageFooterContainer({ children, pageManager }: PageFooterContainerProps) {
  // Read once, at the first render, so the bar must exist by then; one that replaces it later is
  // not noticed.
  const [container] = useState(() => pageManager.pageFooterContainerRef.current)
  const footerRef = useRef<HTMLDivElement>(null)
  const roomRef = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    if (!footerRef.current) return
    const resizes = new ResizeObserver(([footer]) => {
      if (footer && roomRef.current) roomRef.current.style.height = `${footer.contentRect.height}px`
    })
    resizes.observe(footerRef.current)
    return () => resizes.disconnect()
  }, [])

  return (
    <>
      <div ref={roomRef} />
      <PortalTo target={container}>
        <div ref={footerRef}>{children}</div>
      </PortalTo>
    </>
  )
}
