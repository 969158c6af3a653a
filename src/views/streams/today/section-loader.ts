import { askWithin } from '../../../core/base/ask-within'
import { Observable } from '../../../core/base/observable'
import { type Section, SectionPass } from './section-pass'

interface SectionLoaderEvents {
  onSectionsLoaded: []
  /** Other articles take the place of those that were there. */
  onSectionsReplaced: []
}

/** So many articles fill a screen. */
const ENOUGH = { desktop: 10, phone: 10, tablet: 40 }

/** In ms. Services that take longer to refresh are not waited for. */
const REFRESH_PATIENCE = 10_000

/** Loads the sections of a page, and loads them anew while the old ones stay. */
export class SectionLoader extends Observable<SectionLoaderEvents> {
  private readonly askSections: () => Promise<Section[]>
  /** Those that have nothing to read yet: several when somebody has waited long and asks again. */
  private readonly awaited = new Set<SectionPass>()
  private shown: SectionPass
  /** What somebody was done with. It comes back when nothing new can be had. */
  private cleared?: SectionPass
  /** The one whose failure the reader has been told. */
  private toldPass?: SectionPass

  constructor(askSections: () => Promise<Section[]>) {
    super()
    this.askSections = askSections
    this.shown = this.makePass(askSections)
  }

  getLoaded = () => this.shown.getLoaded()

  subscribe = (onSectionsLoaded: () => void) => {
    const observer = { onSectionsLoaded }
    this.registerObserver(observer)
    return () => this.unregisterObserver(observer)
  }

  askMore = () => this.shown.askMore()

  askMissing = () => this.shown.askMissing()

  remove = (entryId: string) => this.shown.remove(entryId)

  /** Resolves when there is something new to read, or nothing to wait for. Until then the old articles stay. */
  askReload = (): Promise<void> => {
    this.stopLoading()
    return this.load(this.askSections)
  }

  /** As `askReload`, with what is new in the account. */
  askRefresh = (): Promise<void> => {
    this.stopLoading()
    return this.askAgain()
  }

  /** For who has waited long for the first articles: an earlier answer still counts. */
  askAgain = (): Promise<void> =>
    this.load(async () => {
      await askWithin(REFRESH_PATIENCE, corvane.askRefresh())
      return this.askSections()
    })

  /** Who is done with the old articles sees at once that others are on their way. */
  askStartOver = (): Promise<void> => {
    this.cleared ??= this.shown
    this.show(this.makePass(this.askSections))
    return this.askRefresh()
  }

  /** For who leaves the page: late answers reach nobody. */
  stop() {
    this.stopLoading()
    this.shown = this.makePass(this.askSections)
  }

  private stopLoading() {
    this.shown.stop()
    this.stopWaiting()
  }

  private stopWaiting() {
    for (const pass of this.awaited) pass.stop()
    this.awaited.clear()
  }

  private async load(askSections: () => Promise<Section[]>) {
    const pass = this.makePass(askSections)
    this.awaited.add(pass)
    await pass.askFirst(ENOUGH[corvane.service('resize').getDisplayMode()])
    const isAwaited = this.awaited.delete(pass)
    const isBeaten = this.awaited.size > 0 && !hasArticles(pass)
    if (!isAwaited || isBeaten) return
    this.stopWaiting()

    const last = this.cleared ?? this.shown
    this.cleared = undefined
    const isLastBetter = pass.getLoaded().error !== undefined && !hasArticles(pass) && hasArticles(last)
    this.show(isLastBetter ? last : pass)
    if (isLastBetter) this.tellFailure(pass)
  }

  private makePass(askSections: () => Promise<Section[]>): SectionPass {
    const pass: SectionPass = new SectionPass(askSections, () => {
      if (pass === this.shown) this.tellNews()
    })
    return pass
  }

  private show(pass: SectionPass) {
    if (pass === this.shown) return
    const isReplaced = hasArticles(this.shown)
    this.shown = pass
    if (isReplaced) this.fire('onSectionsReplaced')
    this.tellNews()
  }

  private tellNews() {
    // A page without articles says by itself what has gone wrong.
    if (hasArticles(this.shown)) this.tellFailure(this.shown)
    this.fire('onSectionsLoaded')
  }

  private tellFailure(pass: SectionPass) {
    const { error } = pass.getLoaded()
    if (!error || pass === this.toldPass) return
    this.toldPass = pass
    corvane.service('toast').showError(error)
  }
}

function hasArticles(pass: SectionPass): boolean {
  return pass.getLoaded().filled.length > 0
}
