import { useEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { untilIdle } from '../core/base/quiet'
import { pageRoute } from '../model/address/page-route'
import { type PageComponent, pageRegistry } from '../navigation/page-registry'
import { parseRoute } from '../navigation/route'
import { TabManager } from '../navigation/tab-manager'
import type { PageEntry } from '../navigation/tabs-manager'
import { PageContainer } from './PageContainer'

/**
 * Draws the first article of the start page once, unseen, while nobody waits: what runs for the first time takes twice
 * as long, and the reader's first tap would pay for it.
 */
export function Rehearsal() {
  const [page, setPage] = useState<PageEntry>()
  const stageRef = useRef<HTMLDivElement>(null)

  useEffect(() => {
    let isGone = false
    const play = async () => {
      const component = await pageRegistry.askPage('entry')
      await untilIdle()
      const page = isGone ? undefined : createArticlePage(component)
      if (!page) return
      // All in one task, so that nobody ever finds the page in the document.
      flushSync(() => setPage(page))
      stageRef.current?.getBoundingClientRect()
      flushSync(() => setPage(undefined))
      page.pageManager.unload()
    }
    play().catch((error) => console.warn('the first article will take its time', error))
    return () => {
      isGone = true
    }
  }, [])

  return (
    page && (
      <div ref={stageRef} className="Rehearsal">
        <PageContainer tabId="rehearsal" index={0} isTop page={page} />
      </div>
    )
  )
}

function createArticlePage(component: PageComponent): PageEntry | undefined {
  const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
  const entry = tabPages[activeTabId]?.[0]?.pageManager.getNavigo().getNextEntry(undefined)
  // On a tablet the page would change the width of the list.
  if (!entry || corvane.service('resize').getDisplayMode() === 'tablet') return undefined
  const stack = new TabManager('rehearsal', () => {})
  stack.push(component, parseRoute(pageRoute('entry', entry.id)), { props: { initialEntry: entry } })
  const [page] = stack.pages
  return page && { ...page, pageData: page.pageManager.pageData }
}
