import { createRef } from 'react'
import { Observable } from '../core/base/observable'
import { uiStore } from '../core/base/ui-store'
import type { PageWidthOverride } from '../model/preferences/entry-layouts'
import { Navigo } from './navigo'
import { type PageComponent, pageRegistry } from './page-registry'
import { type PageInfo, parseRoute } from './route'
import type { TabManager } from './tab-manager'

export type PageState = 'opening' | 'open' | 'closing' | 'closed'

/** What a page shows. Every change makes a new record, so that views can keep the one they drew. */
export interface PageData {
  /** New for every opened route, so that the page's component is made anew. */
  pageId: string
  component: PageComponent
  pageInfo: PageInfo
  state: PageState
}

export interface PageOptions {
  /** Handed to the page's component beside `pageInfo` and `pageManager`. */
  props?: Record<string, unknown>
  /** Opened for one task: shown as a panel from the side or from below. */
  helperPage?: boolean
  /** In the place of a page of the same type: the component that is there takes the new route by itself. */
  keepsComponent?: boolean
  onClose?: () => void
}

/** What every page's component receives, besides the `props` of its options. */
export interface PageProps {
  pageInfo: PageInfo
  pageManager: PageManager
}

let openedPages = 0

interface PageEvents {
  onBeforeClose: []
  onPageScroll: [scrollTop: number, clientHeight: number, scrollHeight: number]
  // What the page's container does for it.
  onScrollToTop: []
  onAnimateToTop: []
  onMuteScrollEvents: []
  onUnmuteScrollEvents: []
}

/** Steers one page of a tab's stack. */
export class PageManager extends Observable<PageEvents> {
  /** Filled by the page's container; pages draw their header and footer into its bars. */
  readonly pageContainerRef = createRef<HTMLDivElement>()
  readonly pageHeaderContainerRef = createRef<HTMLDivElement>()
  readonly pageFooterContainerRef = createRef<HTMLDivElement>()
  readonly pageBackRef = createRef<HTMLDivElement>()

  readonly tabManager: TabManager
  /** Position in the stack; 0 is the tab's own page. */
  readonly index: number
  pageData: PageData
  private readonly parentPageManager?: PageManager
  private navigo: Navigo

  constructor(tabManager: TabManager, component: PageComponent, pageInfo: PageInfo) {
    const parentPageManager = tabManager.getCurrentPage()?.pageManager
    const index = tabManager.getPageCount()
    super(`page-${index}`)
    this.tabManager = tabManager
    this.parentPageManager = parentPageManager
    this.index = index
    this.pageData = createPageData(component, pageInfo, index === 0 ? 'open' : 'opening')
    this.navigo = new Navigo(this)
  }

  /** Shows another route in this page's place, without a transition. */
  async askReplaceLocation(route: string, options: PageOptions = {}): Promise<void> {
    const pageInfo = parseRoute(route)
    const component = await pageRegistry.askPage(pageInfo.type)
    if (!this.isCurrent()) return
    this.onBeforeClose()
    this.navigo.unload()
    this.navigo = new Navigo(this)
    const { pageId } = this.pageData
    this.pageData = {
      ...createPageData(component, pageInfo, 'open'),
      ...(options.keepsComponent && { pageId }),
    }
    this.tabManager.setCurrentOptions(options)
  }

  /** Closes the top page of the tab, also when this one lies below it. */
  async askClose(): Promise<void> {
    if (this.pageData.state !== 'closed') await this.tabManager.askClosePage()
  }

  /** As `askClose`. Below a page that a link has opened there is none, so it makes way for the start page. */
  async askLeave(): Promise<void> {
    if (this.hasParentPage()) await this.askClose()
    else if (this.isCurrent()) await corvane.service('tabsManager').askOpenDefaultStartPage()
  }

  /** On top of its tab's stack, and not on its way out. */
  isCurrent(): boolean {
    return this.tabManager.getCurrentPage()?.pageManager === this && this.pageData.state !== 'closing'
  }

  setState(state: PageState) {
    this.pageData = { ...this.pageData, state }
  }

  /** Called when the page has left its stack. */
  unload() {
    this.setState('closed')
    this.overrideWidth()
    this.navigo.unload()
  }

  /** The articles that the page lists. Each opened route has its own. */
  getNavigo(): Navigo {
    return this.navigo
  }

  getParentPageManager(): PageManager | undefined {
    return this.parentPageManager
  }

  hasParentPage(): boolean {
    return this.index > 0
  }

  getPageType(): string {
    return this.pageData.pageInfo.type
  }

  scrollToTop() {
    this.fire('onScrollToTop')
  }

  async askAnimateToTop(): Promise<void> {
    this.fire('onAnimateToTop')
    // Observers that remember a place in the page begin at its top, too.
    this.fire('onScrollToTop')
  }

  muteScrollEvents() {
    this.fire('onMuteScrollEvents')
  }

  unmuteScrollEvents() {
    this.fire('onUnmuteScrollEvents')
  }

  onBeforeClose() {
    this.fire('onBeforeClose')
  }

  /** Called without a width, it gives the page its normal one back. */
  overrideWidth(width?: PageWidthOverride) {
    const { pageWidthClasses } = uiStore.get()
    uiStore.set({ pageWidthClasses: { ...pageWidthClasses, [this.index]: width } })
  }

  _onPageScroll = (scrollTop: number, clientHeight: number, scrollHeight: number) => {
    this.fire('onPageScroll', scrollTop, clientHeight, scrollHeight)
  }
}

function createPageData(component: PageComponent, pageInfo: PageInfo, state: PageState): PageData {
  openedPages += 1
  return { pageId: `page-${openedPages}`, component, pageInfo, state }
}
