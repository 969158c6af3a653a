import type { ComponentType } from 'react'
import { Observable } from '../base/observable'
import type { Navigo } from './navigo'
import type { PageInfo } from './route'
import type { TabManager } from './tab-manager'

export type PageState = 'opening' | 'open' | 'closing' | 'closed'

/** What is shown in one place of a tab's stack. */
export interface PageData {
  /** New for every opened route, so that the page's component is made anew. */
  pageId: string
  component: ComponentType<PageProps>
  pageInfo: PageInfo
  state: PageState
}

export interface PageOptions {
  /** Handed to the page's component beside `pageInfo` and `pageManager`. */
  props?: Record<string, unknown>
  /** Opened for one task: shown as a panel from the side or from below. */
  helperPage?: boolean
  onClose?: () => void
}

/** What every page's component receives, besides the `props` of its options. */
export interface PageProps {
  pageInfo: PageInfo
  pageManager: PageManager
}

/** Steers one page of a tab's stack. */
export class PageManager extends Observable {
  tabManager?: TabManager
  index = 0
  parentPageManager?: PageManager
  pageData?: PageData

  /** Filled by the page's container; pages render their header and footer into these elements. */
  pageContainerRef: { current: HTMLDivElement | null } = { current: null }
  pageHeaderContainerRef: { current: HTMLDivElement | null } = { current: null }
  pageFooterContainerRef: { current: HTMLDivElement | null } = { current: null }
  pageBackRef: { current: HTMLDivElement | null } = { current: null }

  async askReplaceLocation(_route: string, _options: PageOptions = {}): Promise<void> {}

  async askClose(): Promise<void> {}

  scrollToTop() {}

  async askAnimateToTop(): Promise<void> {}

  getNavigo(): Navigo | undefined {
    return undefined
  }

  getParentPageManager(): PageManager | undefined {
    return this.parentPageManager
  }

  hasParentPage(): boolean {
    return this.index > 0
  }

  getPageType(): string | undefined {
    return this.pageData?.pageInfo.type
  }

  muteScrollEvents() {}

  unmuteScrollEvents() {}

  /** "stretched" or "full-width"; nothing gives the page its normal width back. */
  overrideWidth(_widthClass?: string) {}

  _onPageScroll = (_scrollTop: number, _clientHeight: number, _scrollHeight: number) => {}
}
