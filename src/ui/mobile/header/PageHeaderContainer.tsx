import { cloneElement, type ReactElement, type ReactNode, useRef, useState } from 'react'
import { useObserver } from '../../../core/base/service-hooks'
import type { DisplayMode } from '../../../model/display-mode'
import { PortalTo } from '../../kit/base/PortalTo'
import { useDisplayMode } from '../use-display'
import './PageHeaderContainer.css'
import { PageHeaderPortal, type PageWithHeader } from './PageHeaderPortal'

interface HeaderPlace {
  displayMode: DisplayMode
  isSticky: boolean
}

interface PageHeaderContainerProps {
  /** On tablets it is told where it stands: in the page, or in the bar above. */
  children: ReactElement<Partial<HeaderPlace>> | ((place?: HeaderPlace) => ReactNode)
  pageManager: PageWithHeader
}

/** Puts a page's header where it belongs: above the page on phones, at its beginning on tablets. */
export function PageHeaderContainer({ children, pageManager }: PageHeaderContainerProps) {
  const displayMode = useDisplayMode()
  if (displayMode === 'phone')
    return <PageHeaderPortal pageManager={pageManager}>{children}</PageHeaderPortal>

  const drawHeader = (isSticky: boolean) => {
    const place = { displayMode, isSticky }
    return typeof children === 'function' ? children(place) : cloneElement(children, place)
  }
  return <TabletHeader drawHeader={drawHeader} pageManager={pageManager} />
}

interface TabletHeaderProps {
  drawHeader: (isSticky: boolean) => ReactNode
  pageManager: PageWithHeader
}

/** Scrolls with the page; once it has gone, a bar above the page stands in for it. */
function TabletHeader({ drawHeader, pageManager }: TabletHeaderProps) {
  const [container] = useState(() => pageManager.pageHeaderContainerRef.current)
  const headerRef = useRef<HTMLDivElement>(null)
  const [isGone, setIsGone] = useState(false)

  useObserver(pageManager, {
    onPageScroll() {
      const bottom = headerRef.current?.getBoundingClientRect().bottom ?? 0
      setIsGone(bottom <= corvane.service('resize').getSafeArea().top)
    },
  })

  return (
    <>
      <div ref={headerRef} className="TabletPageHeader" inert={isGone}>
        {drawHeader(false)}
      </div>
      {isGone && (
        <PortalTo target={container} className="border-bottom-secondary">
          {drawHeader(true)}
        </PortalTo>
      )}
    </>
  )
}
