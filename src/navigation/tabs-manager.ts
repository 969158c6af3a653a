import { askWithin } from '../core/base/ask-within'
import { hear } from '../core/base/hear'
import { Observable } from '../core/base/observable'
import { uiStore } from '../core/base/ui-store'
import { exitApp, openUrl } from '../core/shell/shell'
import { ProductWebOrigin } from '../model/stream/stream-id'
import { closeWhatFloats } from '../ui/kit/overlay/what-floats'
import type { PageData, PageManager, PageOptions } from './page-manager'
import { type PageComponent, pageRegistry } from './page-registry'
import { type PageInfo, parseRoute } from './route'
import { askStartPageUrl, getReadLaterUrl, readStartLink } from './start-page'
import { TabManager } from './tab-manager'
import { TABS, type Tab } from './tabs'
import { Wish } from './wish'

export interface PageEntry {
  options: PageOptions
  pageData: PageData
  pageManager: PageManager
}

/** The pages of each tab, its first page first. The same object as long as nothing has changed. */
export interface TabsState {
  activeTabId?: string
  tabPages: Record<string, PageEntry[]>
}

export interface OpenTab extends Tab {
  tabManager: TabManager
}

/** A page whose file is there, for the tab that suits it. */
interface FirstPage {
  component: PageComponent
  pageInfo: PageInfo
  tab: OpenTab
}

interface TabsEvents {
  onStateUpdated: []
  /** The app has come to the front, or left it. */
  onAppStateChange: [isActive: boolean]
}

/** Where the user is: in one of the tabs, each with a stack of pages that lasts until the tab is left. */
export class TabsManager extends Observable<TabsEvents> {
  private tabs: OpenTab[] = []
  private activeTabId?: string
  private state?: TabsState
  private lastWish?: Wish
  /** Until it has its first page, a tab can't take another one on top. */
  private opening: Promise<unknown> = Promise.resolve()
  private openingTabId?: string
  private startPageRequest?: Promise<string>
  private stops: (() => void)[] = []

  load() {
    const lastTabs = this.tabs
    this.tabs = TABS.map((tab) => ({
      ...tab,
      tabManager: new TabManager(tab.id, () => this.signalChange()),
    }))
    this.activeTabId = undefined
    this.openingTabId = undefined
    this.state = undefined
    // Whatever was still opening belonged to the last identity.
    this.makeWish(Promise.resolve())
    // They are no longer drawn, so a page that was closing would never report that it has closed.
    for (const { tabManager } of lastTabs) tabManager.removeAllPages()
    uiStore.set({ pageWidthClasses: {} })
    this.stops = [
      hear('preferences', {
        onPreferencesReady: () => {
          this.setUrl('read-later', getReadLaterUrl())
          void this.askUpdateStartPageUrl()
        },
        onPreferenceChanged: (name) => {
          if (name === 'defaultStartPageURI') void this.askUpdateStartPageUrl()
        },
      }),
      hear('profile', { onProfileChanged: () => this.leaveWhenSignedOut() }),
    ]
  }

  /** The pages stay until the next `load`: they are still on screen while the identity changes. */
  unload() {
    for (const stop of this.stops) stop()
  }

  /** Opens a route as the first page of the tab that suits it. Answers whether it did; a failure is shown. */
  askOpenPage(route: string | undefined, options: PageOptions = {}): Promise<boolean> {
    return this.askOpenRoute(async () => route, options)
  }

  askOpenDefaultStartPage(options: PageOptions = {}): Promise<boolean> {
    return this.askOpenRoute(() => this.askUpdateStartPageUrl(), options)
  }

  /** Opens the page to which a link or a sign-in leads, or without one the start page. */
  askOpenStartPage(link?: string): Promise<boolean> {
    const route = link && readStartLink(link)
    const startPageUrl = this.askUpdateStartPageUrl()
    return this.askOpenRoute(async () => route || startPageUrl)
  }

  /** Opens a route on top of the current page. */
  async askOpenNewPage(route: string, options: PageOptions = {}): Promise<void> {
    const pageInfo = parseRoute(route)
    if (!this.getActiveTab()?.tabManager.getPageCount()) await this.opening
    const tabManager = this.getActiveTab()?.tabManager
    if (!tabManager?.getPageCount()) throw new Error('No root page available')

    const file = pageRegistry.askPage(pageInfo.type)
    const wish = this.makeWish(file)
    await tabManager.askClosed()
    const pageBelow = tabManager.getCurrentPage()?.pageManager
    const component = await file.catch((error: unknown) => {
      // Told here, because rows and buttons that open a page don't wait for it.
      corvane.service('toast').showError(error)
      throw error
    })
    if ((await wish.isWanted()) && pageBelow?.isCurrent()) tabManager.push(component, pageInfo, options)
  }

  async askOpenExternalUrl(url: string | undefined): Promise<void> {
    if (!url) return corvane.service('toast').showError('Invalid url')
    if (url.includes('reddit.com/')) corvane.service('analytics').incrementDashboardEvent('REDDIT:clicks')
    await openUrl(url)
  }

  /** The phone's back button. A question or a menu that lies over the page goes first, and alone. */
  async onBackButton(): Promise<void> {
    if (!closeWhatFloats()) await this.askBack()
  }

  /** From a page to the one below it, to the drawer, and out of the app. */
  async askBack({ skipAnimation = false } = {}): Promise<void> {
    const tabManager = this.getActiveTab()?.tabManager
    if (!tabManager) return
    if (tabManager.getPageCount() > 1) return tabManager.askClosePage({ skipAnimation })
    const leftnav = corvane.service('mobileleftnav')
    if (leftnav.isOpen()) await exitApp()
    else leftnav.open()
  }

  /** For a page that somebody brings along from another app: nothing that they have left open may hide it. */
  uncoverPage() {
    closeWhatFloats()
    corvane.service('mobileleftnav').close()
  }

  /** Leaves the current tab and its pages, and shows the other one, which is still empty. */
  async askSelectTab(tabId: string): Promise<void> {
    const previous = this.getActiveTab()
    this.activeTabId = tabId
    if (!previous) return this.signalChange()
    previous.tabManager.removeAllPages()
    // This empties the cache of articles, which the next page is about to fill.
    await askWithin(2000, corvane.service('reader').askCompact())
  }

  /** A tab was tapped. */
  async _onTabChange(tabId: string): Promise<void> {
    const tab = this._findTab(tabId)
    if (tab?.action) return tab.action()
    const currentPage = tab?.tabManager.getCurrentPage()?.pageManager
    if (currentPage) return currentPage.askAnimateToTop()
    // An impatient tap would only start its wait anew.
    if (!tab || tabId === this.openingTabId) return
    try {
      // The first folder may have gone or moved since, and the start page with it.
      const url = tab.id === 'start' ? this.askUpdateStartPageUrl() : Promise.resolve(tab.url)
      await this.askOpenFirstPage(url.then((route) => this.askFirstPage(tab, route)))
    } catch (error) {
      corvane.service('toast').showError(error)
    }
  }

  _findTab(tabId: string | undefined): OpenTab | undefined {
    return this.tabs.find(({ id }) => id === tabId)
  }

  /** A pushed page covers the tab bar. */
  isTabBarVisible(): boolean {
    return (this.getActiveTab()?.tabManager.getPageCount() ?? 0) <= 1
  }

  getState = (): TabsState => {
    this.state ??= {
      activeTabId: this.activeTabId,
      tabPages: Object.fromEntries(this.tabs.map(({ id, tabManager }) => [id, listPages(tabManager)])),
    }
    return this.state
  }

  subscribe = (callback: () => void): (() => void) => {
    const observer = { onStateUpdated: () => callback() }
    this.registerObserver(observer)
    return () => this.unregisterObserver(observer)
  }

  /** The phone reports that the app came to the front or left it. */
  broadcastAppStateChange(isActive: boolean) {
    this.fire('onAppStateChange', isActive)
  }

  /** Nobody is signed in any more: back to the welcome page, unless it stands there already. */
  private leaveWhenSignedOut() {
    const firstPage = this.getActiveTab()?.tabManager.pages[0]?.pageManager
    if (!corvane.getUserId() && firstPage?.getPageType() !== 'welcome') void this.askOpenStartPage()
  }

  private async askOpenRoute(
    askRoute: () => Promise<string | undefined>,
    options?: PageOptions,
  ): Promise<boolean> {
    let route: string | undefined
    const askPage = async () => {
      route = await askRoute()
      return this.askFirstPage(this.findBestTab(route), route)
    }
    try {
      return await this.askOpenFirstPage(askPage(), options)
    } catch (error) {
      corvane.service('toast').showError(`Failed to load ${route}: ${error}`)
      // Without any page, there is nothing on the screen with which to try again.
      if (!this.activeTabId) globalThis.askShowOfflineEmptyState?.()
      return false
    }
  }

  /** Leaves everything as it is when the page cannot be had. */
  private askOpenFirstPage(page: Promise<FirstPage>, options: PageOptions = {}): Promise<boolean> {
    const opening = this.openFirstPage(page, options)
    this.opening = Promise.allSettled([this.opening, opening])
    return opening
  }

  private async openFirstPage(page: Promise<FirstPage>, options: PageOptions): Promise<boolean> {
    const wish = this.makeWish(page)
    const { component, pageInfo, tab } = await page
    if (!(await wish.isWanted())) return false
    this.openingTabId = tab.id
    await this.askSelectTab(tab.id)
    // Another tab may be opening by now.
    if (this.openingTabId === tab.id) this.openingTabId = undefined
    if (!(await wish.isWanted())) return false
    tab.tabManager.push(component, pageInfo, options)
    return true
  }

  private async askFirstPage(tab: OpenTab, route: string | undefined): Promise<FirstPage> {
    const pageInfo = parseRoute(route)
    return { component: await pageRegistry.askPage(pageInfo.type), pageInfo, tab }
  }

  private findBestTab(route = ''): OpenTab {
    const isWebLink = route.startsWith(`${ProductWebOrigin}/i`)
    const tab = this.tabs.find(({ id, url }) => (isWebLink ? url && route.startsWith(url) : id === route))
    return tab ?? (this.tabs[0] as OpenTab)
  }

  private makeWish(need: Promise<unknown>): Wish {
    this.lastWish = new Wish(this.lastWish, need)
    return this.lastWish
  }

  private async askUpdateStartPageUrl(): Promise<string> {
    const request = askStartPageUrl()
    this.startPageRequest = request
    const url = await request
    if (request === this.startPageRequest) this.setUrl('start', url)
    return url
  }

  private setUrl(tabId: string, url: string) {
    const tab = this._findTab(tabId)
    if (tab) tab.url = url
  }

  private getActiveTab(): OpenTab | undefined {
    return this._findTab(this.activeTabId)
  }

  private signalChange() {
    this.state = undefined
    this.fire('onStateUpdated')
  }
}

function listPages({ pages }: TabManager): PageEntry[] {
  return pages.map(({ options, pageManager }) => ({ options, pageData: pageManager.pageData, pageManager }))
}
