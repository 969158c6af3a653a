import { type ReactNode, useState } from 'react'
import type { PageManager } from '../../../navigation/page-manager'
import { PortalTo } from '../../../ui/kit/base/PortalTo'

interface PageFooterContainerProps {
  children: ReactNode
  pageManager: PageManager
}

/** Draws the children in the bar below the page. */
export function PageFooterContainer({ children, pageManager }: PageFooterContainerProps) {
  const [container] = useState(() => pageManager.pageFooterContainerRef.current)
  return <PortalTo target={container}>{children}</PortalTo>
}
