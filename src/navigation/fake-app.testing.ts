/*
 * Sets up navigation for tests that run without a browser page. `startApp` registers empty pages,
 * puts a real `TabsManager` among fake services, and opens the start page; `listShownPages` then
 * tells where the user would be. The services are returned, so a test can change what a fake
 * answers or check how it was called.
 */
import { vi } from 'vitest'
import { fakeServices } from '../core/base/fake-services.testing'
import { type PageComponent, pageRegistry } from './page-registry'
import { TabsManager } from './tabs-manager'

/**
 * Draws nothing, as the tests look at the stack of pages and not at their content.
 */
const Page: PageComponent = () => null
const pageNames = [
  'Discover',
  'Entry',
  'Feed',
  'PersonalCollection',
  'PersonalTag',
  'Search',
  'Settings',
  'Today',
  'Welcome',
]

/** Starts navigation in Node, with the services around it replaced and its start page open. */
export async function startApp({
  isSignedIn = true,
  startPage = 'my',
  askFolders = async (): Promise<{ id: string }[]> => [],
} = {}) {
  // The keys have the form of module paths, such as `../TodayPage.tsx`, and each loader resolves
  // to the same empty page. This comes before the start page is opened, which needs a filled
  // registry.
  pageRegistry.fill(Object.fromEntries(pageNames.map((name) => [`../${name}Page.tsx`, async () => Page])))
  const services = fakeServices(
    {
      tabsManager: new TabsManager('tabsManager'),
      analytics: { incrementDashboardEvent: vi.fn() },
      auth: { continueFlow: vi.fn(), processCallbackUrl: vi.fn() },
      inAppReview: { showInAppReview: vi.fn() },
      mobileleftnav: { isOpen: vi.fn(() => false), open: vi.fn() },
      personalcollections: { askListRankedCollections: askFolders },
      preferences: { getPreference: () => startPage },
      profile: {},
      reader: {
        askCompact: vi.fn(async () => {}),
        askMarkEntriesAsRead: vi.fn(async () => {}),
        askMarkStreamAsRead: vi.fn(async () => {}),
        getStreamUnreadCount: vi.fn(() => 0),
      },
      resize: { getDisplayMode: () => 'phone' },
      toast: { showError: vi.fn(), showMessage: vi.fn() },
    },
    { getUserId: () => (isSignedIn ? 'ada' : undefined), hasBusinessAccess: () => false },
  )
  services.tabsManager.load()
  // The fake preferences load nothing, so the test setup itself announces that they are ready.
  services.preferences.fire('onPreferencesReady')
  // Awaited, so that callers find the page in the `start` tab at once.
  await services.tabsManager.askOpenStartPage()
  return services
}

/** The active tab, and what its pages show, the top page last. */
export function listShownPages(tabsManager: TabsManager): string[] {
  // With the start page open this gives `['start', 'my']`; without an active tab the list begins
  // with "none".
  const { activeTabId = 'none', tabPages } = tabsManager.getState()
  return [activeTabId, ...(tabPages[activeTabId] ?? []).map(({ pageData }) => pageData.pageInfo.uri)]
}
