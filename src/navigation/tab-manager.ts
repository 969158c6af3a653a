import { Observable } from '../core/base/observable'
import { PageManager, type PageOptions, type PageState } from './page-manager'
import type { PageComponent } from './page-registry'
import type { PageInfo } from './route'

export interface StackedPage {
  options: PageOptions
  pageManager: PageManager
}

/** The stack of pages of one tab, the tab's own page first. Only the top page can close. */
export class TabManager extends Observable {
  readonly pages: StackedPage[] = []
  private readonly onChange: () => void
  private afterClose: (() => void)[] = []

  constructor(tabId: string, onChange: () => void) {
    super(tabId)
    this.onChange = onChange
  }

  push(component: PageComponent, pageInfo: PageInfo, options: PageOptions) {
    this.pages.push({ options, pageManager: new PageManager(this, component, pageInfo) })
    this.onChange()
  }

  /** Closes the top page, unless it is the tab's own or closing already. */
  async askClosePage({ skipAnimation = false } = {}): Promise<void> {
    const top = this.getCurrentPage()?.pageManager
    if (!top?.hasParentPage() || !top.isCurrent()) return
    top.onBeforeClose()
    this.updateState(-1, skipAnimation ? 'closed' : 'closing')
  }

  /** -1 means the top page. A page that has "closed" leaves the stack. */
  updateState(index: number, state: PageState) {
    const page = this.pages.at(index)
    if (state !== 'closed') page?.pageManager.setState(state)
    else if (page && page === this.getCurrentPage()) this.removeTopPage()
    else throw new Error('only last open page can be closed')
    this.onChange()
  }

  removeAllPages() {
    while (this.pages.length > 0) this.removeTopPage()
    this.onChange()
  }

  /** Waits while the top page is closing. */
  askClosed(): Promise<void> {
    const isClosing = this.getCurrentPage()?.pageManager.pageData.state === 'closing'
    return isClosing ? new Promise((resolve) => this.afterClose.push(resolve)) : Promise.resolve()
  }

  setCurrentOptions(options: PageOptions) {
    const page = this.getCurrentPage()
    if (page) page.options = options
    this.onChange()
  }

  getPageCount(): number {
    return this.pages.length
  }

  getCurrentPage(): StackedPage | undefined {
    return this.pages.at(-1)
  }

  private removeTopPage() {
    const page = this.pages.pop()
    page?.options.onClose?.()
    page?.pageManager.unload()
    for (const resolve of this.afterClose.splice(0)) resolve()
  }
}
