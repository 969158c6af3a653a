/*
 * Shows one tab of the discover page at a time. The route's key picks the first tab and its
 * search; it is read once, when the page mounts. After that, `changeTab` replaces the whole state,
 * and the chosen tab receives it as props and reports the next choice through `onTabChange`.
 */
import { type ComponentType, useState } from 'react'
import { flushSync } from 'react-dom'
import type { PageProps } from '../../../navigation/page-manager'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import './DiscoverPage.css'
import { type DiscoverTab, type DiscoverTabProps, readDiscoverKey } from './discover-tab'
import { DiscoverPageNewsletters } from './newsletters/DiscoverPageNewsletters'
import { DiscoverPageReddit } from './social/DiscoverPageReddit'
import { DiscoverPageTwitter } from './social/DiscoverPageTwitter'
import { DiscoverPageSources } from './sources/DiscoverPageSources'

const tabs: Record<DiscoverTab, ComponentType<DiscoverTabProps>> = {
  sources: DiscoverPageSources,
  twitterFeeds: DiscoverPageTwitter,
  redditFeeds: DiscoverPageReddit,
  newsletters: DiscoverPageNewsletters,
}

/** Helps the user to find something to follow. */
export function DiscoverPage({ pageInfo, pageManager }: PageProps) {
  const [opened, setOpened] = useState(() => readDiscoverKey(pageInfo.key))

  function changeTab(id: string) {
    pageManager.scrollToTop()
    // Rendered at once, because the query below must already find the tab list of the new tab. A
    // bare id such as "newsletters" has no mode, so this also drops the search from the route.
    flushSync(() => setOpened(readDiscoverKey(id)))
    // Each tab renders its own list of tabs, so the tab that had the focus was removed from the page.
    const chosen = pageManager.pageContainerRef.current?.querySelector('[role="tab"][aria-selected="true"]')
    if (chosen instanceof HTMLElement) chosen.focus()
  }

  const Tab = tabs[opened.activeTab]
  const tab = <Tab key={opened.activeTab} {...opened} onTabChange={changeTab} pageManager={pageManager} />
  if (!pageManager.hasParentPage()) return tab
  return <SwipeToClose onClose={() => pageManager.askClose()}>{tab}</SwipeToClose>
}
