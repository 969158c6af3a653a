import { useState, useSyncExternalStore } from 'react'
import { expect, onTestFinished } from 'vitest'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { pageRoute } from '../../../model/address/page-route'
import { pageRegistry } from '../../../navigation/page-registry'
import type { PageEntry } from '../../../navigation/tabs-manager'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import '../../../ui/theme/theme.css'
import { EntryPage } from './EntryPage'

/** For tests: opens the article at that place among the newest, as somebody of the local cloud's cast. */
export async function openArticle({
  member = 'admin' as Parameters<typeof startInBrowser>[0],
  place = 1,
} = {}) {
  const cloud = await startInBrowser(member)
  onTestFinished(async () => {
    // An article that another one has followed is told as read a little later.
    await new Promise((resolve) => setTimeout(resolve, 150))
    cloud.stop()
  })
  pageRegistry.fill({ 'BlankPage.tsx': async () => () => 'A list', 'EntryPage.tsx': async () => EntryPage })
  const tabsManager = corvane.service('tabsManager')
  await tabsManager.askOpenPage('blank')
  const [list] = listPages()
  const contextStream = `user/${corvane.getUserId()}/category/global.all`
  const { entries } = await corvane.service('reader').askMoreEntries(contextStream, {}, 10)
  list?.pageManager.getNavigo().setEntries(entries)

  await render(
    <>
      <Pages />
      <div id="drawer-container" />
    </>,
  )
  await tabsManager.askOpenNewPage(pageRoute('entry', entries[place]?.id), { props: { contextStream } })
  return {
    cloud,
    entries,
    listPages,
    /** The list follows a little later. */
    untilSelected: () =>
      expect
        .poll(() => list?.pageManager.getNavigo().getState().selectedEntryId)
        .toBe(listPages().at(-1)?.pageData.pageInfo.key),
  }
}

/** The top page last. */
function listPages(): PageEntry[] {
  const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
  return tabPages[activeTabId] ?? []
}

/** Pages as the app shows them, without the ways in which they come and go. */
function Pages() {
  const { getState, subscribe } = corvane.service('tabsManager')
  useSyncExternalStore(subscribe, getState)
  // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place in the stack
  return listPages().map((page, index) => <Page key={index} page={page} />)
}

function Page({ page: { options, pageData, pageManager } }: { page: PageEntry }) {
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  const { component: Content, pageId, pageInfo } = pageData
  return (
    <div ref={pageManager.pageContainerRef} style={{ position: 'absolute', inset: 0 }}>
      <div ref={pageManager.pageHeaderContainerRef} />
      <div ref={setScroller} style={{ position: 'relative', height: 700, overflow: 'hidden auto' }}>
        <PageScrollElementContext value={scroller}>
          {scroller && (
            <Content key={pageId} {...options.props} pageInfo={pageInfo} pageManager={pageManager} />
          )}
        </PageScrollElementContext>
      </div>
      <div ref={pageManager.pageFooterContainerRef} />
    </div>
  )
}
