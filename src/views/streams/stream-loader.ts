import { Observable } from '../../core/base/observable'
import { LoadedPages, type PagesOptions } from './loaded-pages'

export interface StreamOptions extends PagesOptions {
  /** Nothing is loaded meanwhile. */
  skipUpdate?: boolean
  onStreamUpdating?: () => void
  scrollToTop?: () => void
}

interface StreamLoaderEvents {
  onStreamLoaded: []
}

/** Loads the stream of one view, and loads it anew when something about it has changed. */
export class StreamLoader extends Observable<StreamLoaderEvents> {
  private options: StreamOptions
  private pages = new LoadedPages({ streamId: '' }, () => undefined)
  /** Its articles come back when the same stream can't be loaded anew. */
  private lastPages?: LoadedPages
  /** Who waits until nothing is left to load. */
  private waiting: (() => void)[] = []

  constructor(options: StreamOptions) {
    super()
    this.options = options
  }

  setOptions(options: StreamOptions) {
    this.options = options
  }

  getLoaded = () => this.pages.getLoaded()

  askMoreEntries = () => this.pages.askMore()

  /** For who has waited long for the first articles. */
  askAgain = () => this.askFirst(this.pages)

  /** For another stream, or another choice from this one. */
  askStart(): Promise<void> {
    this.stop()
    return this.resetStream()
  }

  /** Resolves when nothing is left to load. An earlier call that hangs then resolves, too. */
  resetStream = (): Promise<void> =>
    new Promise((resolve) => {
      this.waiting.push(resolve)
      void this.load()
    })

  stop() {
    this.pages = new LoadedPages({ streamId: '' }, () => undefined)
    this.lastPages = undefined
    this.endWaiting()
  }

  remove(entryId: string) {
    this.pages.remove(entryId)
    this.lastPages?.remove(entryId)
  }

  async askFollowBoard(entryIds: string[], tagId: string): Promise<void> {
    const { lastPages, pages } = this
    await Promise.all([pages, lastPages].map((each) => each?.askFollowBoard(entryIds, tagId)))
  }

  private async load() {
    const { onStreamUpdating, scrollToTop, skipUpdate } = this.options
    if (skipUpdate) return this.endWaiting()
    onStreamUpdating?.()
    scrollToTop?.()

    if (hasArticles(this.pages)) this.lastPages = this.pages
    const pages: LoadedPages = new LoadedPages(this.options, () => {
      if (pages === this.pages) this.fire('onStreamLoaded')
    })
    this.pages = pages
    await this.askFirst(pages)
  }

  private async askFirst(pages: LoadedPages) {
    await pages.askFirst()
    const { error, isLoadingEntries } = pages.getLoaded()
    // They may have been asked for again.
    if (pages !== this.pages || isLoadingEntries) return

    if (error && this.lastPages) {
      this.pages = this.lastPages
      this.fire('onStreamLoaded')
      corvane.service('toast').showError(error)
    }
    this.lastPages = undefined
    this.endWaiting()
  }

  private endWaiting() {
    for (const resolve of this.waiting.splice(0)) resolve()
  }
}

function hasArticles(pages: LoadedPages): boolean {
  const { entries, featuredEntries } = pages.getLoaded()
  return Boolean(entries?.length || featuredEntries?.length)
}
