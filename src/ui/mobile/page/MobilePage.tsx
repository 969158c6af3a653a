import type { ReactNode } from 'react'
import { classNames } from '../../kit/base/class-names'
import { SwipeToClose } from '../../motion/SwipeToClose'
import { MobileHeader } from '../header/MobileHeader'
import { NavigationButton, type StackedPage } from '../header/NavigationButton'
import { PageHeaderPortal, type PageWithHeader } from '../header/PageHeaderPortal'

interface MobilePageProps {
  /** In place of the arrow that leads back. */
  actionsLeft?: ReactNode
  actionsRight?: ReactNode
  children: ReactNode
  /** False for what runs from edge to edge. */
  isPadded?: boolean
  /** What the arrow and the swipe from the edge do, if not only closing the page. */
  onClose?: () => Promise<unknown>
  pageManager: PageWithHeader & StackedPage & PageControls
  title: ReactNode
}

interface PageControls {
  askAnimateToTop: () => Promise<void>
  askClose: () => Promise<void>
  hasParentPage: () => boolean
}

/** What most pages stand in: a header with the way back, and the swipe from the edge on a page that lies over another. */
export function MobilePage({
  actionsLeft,
  actionsRight,
  children,
  isPadded = true,
  pageManager,
  onClose = () => pageManager.askClose(),
  title,
}: MobilePageProps) {
  const page = (
    <>
      <PageHeaderPortal pageManager={pageManager}>
        <MobileHeader
          actionsLeft={actionsLeft ?? <NavigationButton pageManager={pageManager} onClick={onClose} />}
          actionsRight={actionsRight}
          onScrollBackToTop={() => pageManager.askAnimateToTop()}
          title={title}
        />
      </PageHeaderPortal>
      <div className={classNames('Page', isPadded ? 'Page--white-padded' : 'Page--white')}>{children}</div>
    </>
  )
  return pageManager.hasParentPage() ? <SwipeToClose onClose={onClose}>{page}</SwipeToClose> : page
}
