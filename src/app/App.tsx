/*
 * Draws the tabs with what lies over them, and runs what surrounds the start. Once `startPage`
 * settles the splash screen goes; after a success the signed-out notice, the remaining pages and
 * the rehearsal follow in that order. `hasStarted` turns true when that sequence settles, which
 * lets the drawer's code load. While there is no user id, the `online` event, a timer and the
 * app's return to the foreground all lead to the same reconnect attempt.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { type ComponentType, startTransition, useEffect, useState, useSyncExternalStore } from 'react'
import { AuthDrawerHost } from '../auth/AuthDrawerHost'
import { askWithin } from '../core/base/ask-within'
import { untilIdle, untilQuiet } from '../core/base/quiet'
import { useServiceObserver, useServiceValue } from '../core/base/service-hooks'
import { SessionCache, takeSessionEnd } from '../core/base/session'
import { hideSplashScreen } from '../core/shell/shell'
import { MobileTabBar } from '../navigation/MobileTabBar'
import { pageRegistry } from '../navigation/page-registry'
import { TABS } from '../navigation/tabs'
import { queryClient } from '../services/queries/query-client'
import { OverlayRoot } from '../ui/kit/overlay/OverlayRoot'
import { waitFrames } from '../ui/motion/animate'
import { MobileToastContainer } from './MobileToastContainer'
import { StarFeaturePopupHost } from './new-features/StarFeaturePopupHost'
import { TabContainer } from './TabContainer'
import './App.css'
import './offline-notice.css'

const RETRY_DELAY = 30_000

/** The whole screen: tabs with their pages, and what lies over them. */
export function App({ startPage }: { startPage?: Promise<unknown> }) {
  // Nothing of the services can be trusted when they did not start.
  return startPage ? <Tabs startPage={startPage} /> : <Offline />
}

function Offline() {
  useEffect(() => {
    // The hook on `globalThis` is optional; without it only the log line and the removal of the
    // splash screen remain.
    globalThis.askShowOfflineEmptyState?.()
    console.log('No internet access')
    void hideSplashScreen()
  }, [])
  return null
}

function Tabs({ startPage }: { startPage: Promise<unknown> }) {
  const tabsManager = corvane.service('tabsManager')
  // Both functions are passed without their object, so they have to work unbound. `getState` must
  // return the same object until something changes, or React would draw again without end.
  const { activeTabId, tabPages } = useSyncExternalStore(tabsManager.subscribe, tabsManager.getState)
  const arePreferencesReady = useServiceValue('preferences', 'onPreferencesReady', (service) =>
    service.isReady(),
  )
  const hasStarted = useStart(startPage)
  const MobileLeftnav = useLeftnav(arePreferencesReady, hasStarted)
  useServiceObserver('tabsManager', returnObserver)
  useEffect(() => {
    addEventListener('online', askReconnect)
    // Nobody tells when a cloud in trouble is well again.
    const timer = setInterval(askReconnect, RETRY_DELAY)
    return () => {
      removeEventListener('online', askReconnect)
      clearInterval(timer)
    }
  }, [])

  return (
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <div className="TabsContainer">
          {TABS.map(({ id }) => (
            <TabContainer key={id} tabId={id} isActive={id === activeTabId} pages={tabPages[id] ?? []} />
          ))}
          <div className="MobileTabBarContainer" inert={!tabsManager.isTabBarVisible()}>
            <MobileTabBar
              activeTabId={activeTabId}
              tabs={TABS}
              onChange={(id) => tabsManager._onTabChange(id)}
            />
          </div>
        </div>
        {MobileLeftnav && (
          <nav id="leftnav-container" aria-label="Library">
            <MobileLeftnav />
          </nav>
        )}
        <div id="drawer-container" />
        <AuthDrawerHost />
        <MobileToastContainer />
        <div id="bsaPlaceholder" />
        <StarFeaturePopupHost />
      </OverlayRoot>
    </QueryClientProvider>
  )
}

/** Tells whether the start page has what it shows. */
function useStart(startPage: Promise<unknown>) {
  const [hasStarted, setStarted] = useState(false)
  // `void` keeps the promise from React, which takes an effect's return value for a cleanup
  // function. `finally` marks the start as done after a failure too, so that the drawer still
  // loads.
  useEffect(() => void askStart(startPage).finally(() => setStarted(true)), [startPage])
  return hasStarted
}

/** The drawer's long list must not hold up the first page, nor whoever scrolls there already. */
function useLeftnav(isReady: boolean, hasStarted: boolean) {
  const [Leftnav, setLeftnav] = useState<ComponentType>()
  const [isAsked, setAsked] = useState(false)
  useServiceObserver('mobileleftnav', { onOpenMobileLeftNav: () => setAsked(true) })
  // With the preferences ready and the start still running, opening the drawer gives true &&
  // (false || true), so it loads at once. Before the preferences are ready even an opened drawer
  // waits, but `isAsked` stays set and the request is not lost.
  const isWanted = isReady && (hasStarted || isAsked)
  useEffect(() => {
    if (!isWanted) return
    // React calls a function that is given to a state setter, so the component is wrapped in
    // another function to be stored rather than run.
    import('../views/library/leftnav/MobileLeftnav').then(
      ({ MobileLeftnav }) => startTransition(() => setLeftnav(() => MobileLeftnav)),
      (error) => corvane.service('toast').showError(error),
    )
  }, [isWanted])
  return Leftnav
}

/** So long all else waits for the first articles. */
const FIRST_ARTICLES_LIMIT = 5000

async function askStart(startPage: Promise<unknown>) {
  try {
    await startPage
    await waitFrames(1)
  } finally {
    // This also runs when the start page fails, so the splash screen never outlasts it; the error
    // then skips the steps below.
    await hideSplashScreen()
  }
  explainSignedOut()
  await askWithin(FIRST_ARTICLES_LIMIT, untilQuiet())
  void pageRegistry.askOtherPages()
  askRehearse().catch((error) => console.warn('the first article will take its time', error))
}

/** Makes the reader's first tap on an article as quick as the others. */
async function askRehearse() {
  await pageRegistry.askPage('entry')
  const { rehearseArticle } = await import('../views/entry/page/rehearse-article')
  await untilIdle()
  // Read only after the waits, since the reader may have opened a page meanwhile. The stack begins
  // with the tab's own page, so a second entry means that the rehearsal comes too late and is
  // dropped.
  const { activeTabId = '', tabPages } = corvane.service('tabsManager').getState()
  const [startPage, pageAbove] = tabPages[activeTabId] ?? []
  if (!startPage || pageAbove) return
  await rehearseArticle(startPage.pageManager)
}

const returnObserver = {
  onAppStateChange(isActive: boolean) {
    if (isActive) void askReconnect()
  },
}

/**
 * With a user id there is nothing to reconnect, without a cached session there is nothing to
 * resume, and a sign-in under way is left alone.
 */
function canReconnect() {
  return !corvane.getUserId() && SessionCache.load() && !corvane.service('auth').isSigningIn()
}

async function askReconnect() {
  if (!canReconnect()) return
  await corvane.askReconnect()
  explainSignedOut()
}

/** Without a word, the welcome page looks to its owner as if the account were gone. */
function explainSignedOut() {
  if (corvane.getUserId()) return
  const toast = corvane.service('toast')
  if (SessionCache.load()) {
    const text = "Tandro can't be reached. You are still signed in, and the app keeps trying."
    toast.showError(text, { duration: Number.POSITIVE_INFINITY })
  } else if (takeSessionEnd()) {
    // Hiding first makes `MobileToastContainer` forget a lasting toast, which it would otherwise
    // bring back once this ten-second one has left.
    toast.hide()
    toast.showError('Please log in again', { duration: 10_000 })
  }
}
