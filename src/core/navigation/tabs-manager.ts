import { Observable } from '../base/observable'
import type { PageData, PageManager, PageOptions } from './page-manager'
import type { TabManager } from './tab-manager'
import type { Tab } from './tabs'

export interface PageEntry {
  options: PageOptions
  pageData: PageData
  pageManager: PageManager
}

/** The stacks of all tabs, root first; the same object as long as nothing has changed. */
export interface TabsState {
  activeTabId?: string
  tabPages: Record<string, PageEntry[]>
}

export interface OpenTab extends Tab {
  url?: string
  tabManager: TabManager
}

/** Tabs and their stacks of pages. */
export class TabsManager extends Observable {
  private state: TabsState = { tabPages: {} }

  getState(): TabsState {
    return this.state
  }

  subscribe(_callback: () => void): () => void {
    return () => {}
  }

  /** Opens a route as the only page of the tab that suits it. */
  async askOpenPage(_route: string, _options: PageOptions = {}): Promise<boolean> {
    return true
  }

  /** Opens a route on top of the current page. */
  async askOpenNewPage(_route: string, _options: PageOptions = {}): Promise<void> {}

  async askOpenDefaultStartPage(_options: PageOptions = {}): Promise<boolean> {
    return true
  }

  /** Opens the start page, or the link with which the app was opened. */
  async askOpenStartPage(_url?: string): Promise<void> {}

  async askOpenExternalUrl(_url: string): Promise<void> {}

  async askBack(_options: { skipAnimation?: boolean } = {}): Promise<void> {}

  async askSelectTab(_tabId: string): Promise<void> {}

  async _onTabChange(_tabId: string): Promise<void> {}

  _findTab(_tabId: string): OpenTab | undefined {
    return undefined
  }

  /** A pushed page covers the tab bar. */
  isTabBarVisible(): boolean {
    return true
  }

  getReadLaterPageUrl(): string | undefined {
    return undefined
  }

  setDefaultStartPageUrl(_url: string) {}

  setReadLaterPageUrl(_url: string) {}

  /** The phone reports that the app came to the front or left it. */
  broadcastAppStateChange(_isActive: boolean) {}
}
