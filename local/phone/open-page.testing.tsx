import { QueryClientProvider } from '@tanstack/react-query'
import { useSyncExternalStore } from 'react'
import { vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { TabContainer } from '../../src/app/TabContainer'
import '../../src/app/App.css'
import '../../src/ui/theme/theme.css'
import type { PageOptions } from '../../src/navigation/page-manager'
import { type PageComponent, pageRegistry } from '../../src/navigation/page-registry'
import { queryClient } from '../../src/services/queries/query-client'
import { OverlayRoot } from '../../src/ui/kit/overlay/OverlayRoot'

/** For tests in Chromium, after `startInBrowser`: opens a page over an empty one, as the app does. */
export async function openPage(page: PageComponent, route: string, options?: PageOptions) {
  pageRegistry.fill({ 'BlankPage.tsx': async () => () => null, [`${page.name}.tsx`]: async () => page })
  const tabsManager = corvane.service('tabsManager')
  await tabsManager.askOpenPage('blank')
  const container = document.createElement('div')
  container.id = 'app'
  // Without a tab bar, the page would end below the screen by its height.
  container.style.setProperty('--tabbar-height', '0px')
  document.body.append(container)
  await render(<ActiveTab />, { container })
  await tabsManager.askOpenNewPage(route, options)
  await askArrived()
}

/** Taps on a page that is still coming in are dropped. */
export async function askArrived() {
  const isOpen = () => listPages().at(-1)?.pageData.state === 'open'
  await vi.waitUntil(isOpen, { timeout: 5000 })
}

function listPages() {
  const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
  return tabPages[activeTabId] ?? []
}

function ActiveTab() {
  const tabsManager = corvane.service('tabsManager')
  const { activeTabId = '' } = useSyncExternalStore(tabsManager.subscribe, tabsManager.getState)
  return (
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <div className="TabsContainer">
          <TabContainer tabId={activeTabId} isActive pages={listPages()} />
        </div>
        <div id="drawer-container" />
      </OverlayRoot>
    </QueryClientProvider>
  )
}
