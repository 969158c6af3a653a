import { type ReactNode, useContext, useEffect } from 'react'
import { usePreference, useServiceValue } from '../../../core/base/service-hooks'
import type { PageManager } from '../../../navigation/page-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'

interface MarkAsReadOnScrollProps {
  children: ReactNode
  /** Where the articles are read. */
  contextStream?: string
  pageManager: PageManager
}

/** What stays visible of a list when its last article is at the header. */
const LEFT_IN_VIEW = 250

/** Marks articles as read as they pass the page's header, when the reader wants it so. */
export function MarkAsReadOnScroll({ children, contextStream, pageManager }: MarkAsReadOnScrollProps) {
  const pageElement = useContext(PageScrollElementContext)
  const [isChosen] = usePreference('autoSelectOnScroll.mobile')
  const isMarking = isChosen === 'yes'
  const height = useServiceValue('resize', 'onDisplayResized', (resize) => resize.getAvailableHeight())
  const navigo = pageManager.getNavigo()

  useEffect(() => {
    if (!isMarking || !pageElement) return
    const observer = {
      onNavigoFocusChanged(id: string, idsAbove: string[] = []) {
        const options = { contextStream, skipKeptUnread: true, forceFlush: false }
        void corvane.service('reader').askMarkEntriesAsRead([...idsAbove, id], options)
      },
    }
    navigo.registerObserver(observer)
    navigo.startFocusTracking(pageElement)
    return () => {
      navigo.unregisterObserver(observer)
      navigo.stopFocusTracking()
    }
  }, [contextStream, isMarking, navigo, pageElement])

  // Room to scroll the last articles up to the header.
  return <div style={{ paddingBottom: isMarking ? height - LEFT_IN_VIEW : undefined }}>{children}</div>
}
