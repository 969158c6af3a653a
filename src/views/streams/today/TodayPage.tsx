/*
 * Puts the Today page together: header, tabs, list and drawers. The active tab goes into
 * `useToday`, and what comes back feeds the list, the header and pull to refresh. The tab is state
 * of the page, yet two checks during rendering can change it: one when the tab no longer exists,
 * one when the team has no news at the start. Marking as read, refreshing and the choices of the
 * layout drawer all come together here.
 */
import { useState } from 'react'
import { usePreference } from '../../../core/base/service-hooks'
import { ShortcutKeys } from '../../../core/device/shortcut-keys'
import type { PageProps } from '../../../navigation/page-manager'
import { KeyboardShortcutsDrawer } from '../../../ui/mobile/drawer/KeyboardShortcutsDrawer'
import { MobileHeader } from '../../../ui/mobile/header/MobileHeader'
import { MoreOptionsButton } from '../../../ui/mobile/header/MoreOptionsButton'
import { NavigationButton } from '../../../ui/mobile/header/NavigationButton'
import { PageHeaderContainer } from '../../../ui/mobile/header/PageHeaderContainer'
import { PhoneTabs } from '../../../ui/mobile/tabs/PhoneTabs'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import { usePageShortcut } from '../../article/use-page-shortcut'
import { MarkAsReadButton } from '../header/MarkAsReadButton'
import { StatsButton } from '../header/StatsButton'
import { CustomScroller } from '../scroll/CustomScroller'
import { PullToRefresh } from '../scroll/PullToRefresh'
import { usePagePreferences } from '../use-page-preferences'
import { useStreamTransitions } from '../use-stream-transitions'
import { TodayLayoutDrawer } from './TodayLayoutDrawer'
import { TodayStream } from './TodayStream'
import { type TodayTab, TodayTabs } from './today-tabs'
import { useToday } from './use-today'

/** Where the day begins: what is new in the folders of the team and of the reader, and everywhere. */
export function TodayPage(page: PageProps) {
  const { pageInfo, pageManager } = page
  const { density, displayMode, layout } = usePagePreferences(page)
  // One value for both drawers, so that at most one of them is open.
  const [drawer, setDrawer] = useState<'layout' | 'shortcuts'>()

  const isMember = corvane.hasBusinessAccess()
  const [exploreStream] = usePreference('exploreStream')
  // `personal` is there for everybody, which makes it the tab to fall back to. Without a team and
  // with Explore switched off it is the only one, and the row of tabs is not drawn.
  const tabs: TodayTab[] = [
    ...(isMember ? (['team'] as const) : []),
    'personal',
    ...(exploreStream === 'on' ? (['explore'] as const) : []),
  ]
  // Both values live in one state, so that they change together. Picking a tab sets `mayGiveWay`
  // to false, and later results no longer move the reader. It starts as true only for members, as
  // nobody else begins with Team.
  const [{ activeTab, mayGiveWay }, setTab] = useState<{ activeTab: TodayTab; mayGiveWay: boolean }>({
    activeTab: isMember ? 'team' : 'personal',
    mayGiveWay: isMember,
  })
  // The settings of the website can take a tab away.
  if (!tabs.includes(activeTab)) setTab({ activeTab: 'personal', mayGiveWay: false })
  // Called in every render, also in one that has just set another tab: hooks need the same order
  // each time. React then renders again with the new tab before it draws the children.
  const today = useToday(activeTab, page)
  // A team without news gives way to the reader's own, but only at the start.
  if (mayGiveWay && (today.isEmpty || today.filled.length > 0)) {
    // With articles the state becomes team and false, without news personal and false. While
    // neither is known, the question stays open. Were `mayGiveWay` left true, the condition would
    // hold again in the next render, and setting state during rendering would never end.
    setTab({ activeTab: today.isEmpty ? 'personal' : activeTab, mayGiveWay: false })
  }

  const { contextStream } = TodayTabs[activeTab]
  // Explore has nothing to start over with: the refresh shortcut does nothing there, and marking
  // as read only scrolls to the top. Pulling to refresh does not go through this and works on each
  // tab.
  const startOver = activeTab === 'explore' ? undefined : () => void today.askStartOver()
  usePageShortcut(pageManager, ShortcutKeys.refresh, () => startOver?.())
  usePageShortcut(pageManager, ShortcutKeys.openShortcutMenu, () => setDrawer('shortcuts'))
  useStreamTransitions({
    pageManager,
    streamId: undefined,
    onNavigateToStream: ({ uri }) => void corvane.service('tabsManager').askOpenPage(uri),
  })

  const markAsRead = () => {
    const navigo = pageManager.getNavigo()
    // With an empty list the reader gets a message, and neither the request nor the callback below
    // happens.
    if (navigo.listEntryIds().length === 0) {
      return corvane.service('toast').showError('No articles to mark as read')
    }
    // The list starts over in the callback and not after this call, so navigo decides when the old
    // articles may go.
    void navigo.askMarkAllAsRead(() => {
      startOver?.()
      pageManager.scrollToTop()
    }, contextStream)
  }
  // `prefContext` keeps the choice to this page; a plain `setPreference` would change the general
  // value.
  const setPreference = (name: string, value: string) => {
    corvane.service('preferences').setPagePreference(name, value, pageInfo.prefContext)
    pageManager.scrollToTop()
  }

  const content = (
    <>
      <PageHeaderContainer pageManager={pageManager}>
        <MobileHeader
          title="Today"
          onScrollBackToTop={() => void pageManager.askAnimateToTop()}
          actionsLeft={
            pageManager.hasParentPage() ? (
              <NavigationButton
                displayMode={displayMode}
                pageManager={pageManager}
                onClick={() => void pageManager.askClose()}
              />
            ) : (
              <StatsButton maxEntryCount={today.maxEntryCount} pageManager={pageManager} />
            )
          }
          actionsRight={
            <>
              <MarkAsReadButton onClick={markAsRead} />
              <MoreOptionsButton onClick={() => setDrawer('layout')} />
            </>
          }
        />
      </PageHeaderContainer>
      {tabs.length > 1 && (
        <PhoneTabs
          active={activeTab}
          items={tabs.map((id) => ({ id, label: TodayTabs[id].label }))}
          onChange={(id) => setTab({ activeTab: id as TodayTab, mayGiveWay: false })}
        />
      )}
      <PullToRefresh onRefresh={today.askRefresh}>
        <CustomScroller pageManager={pageManager}>
          <TodayStream {...{ activeTab, density, displayMode, layout, pageManager, today }} />
        </CustomScroller>
      </PullToRefresh>
      {drawer === 'layout' && (
        <TodayLayoutDrawer
          density={density}
          layout={layout}
          onClose={() => setDrawer(undefined)}
          onDensityChange={(chosen) => setPreference('density.mobile', chosen)}
          onLayoutChange={(chosen) => setPreference('entryOverviewSize.mobile', chosen)}
        />
      )}
      {drawer === 'shortcuts' && <KeyboardShortcutsDrawer onClose={() => setDrawer(undefined)} />}
    </>
  )
  // A page without a parent has nothing to go back to. It can't be swiped away, and its header has
  // statistics in the place of the back button.
  if (!pageManager.hasParentPage()) return content
  return <SwipeToClose onClose={() => pageManager.askClose()}>{content}</SwipeToClose>
}
