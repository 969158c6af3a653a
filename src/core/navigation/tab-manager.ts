import { Observable } from '../base/observable'
import type { PageManager, PageOptions, PageState } from './page-manager'

export interface StackedPage {
  options: PageOptions
  pageManager: PageManager
}

/** The stack of pages of one tab, root first. */
export class TabManager extends Observable {
  pages: StackedPage[] = []

  async askClosePage(_options: { skipAnimation?: boolean } = {}): Promise<void> {}

  /** -1 means the top page. Only the top page can become "closed", which takes it off the stack. */
  updateState(_index: number, _state: PageState) {}

  getPageCount(): number {
    return this.pages.length
  }

  getCurrentPage(): StackedPage | undefined {
    return this.pages.at(-1)
  }
}
