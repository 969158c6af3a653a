import pluralize from 'pluralize'
import { Observable } from '../core/base/observable'
import type { JSONEntry } from '../model/entry/entry'
import { getErrorMessage } from '../model/error-message'
import type { StreamRank } from '../model/stream/stream-batches'
import type { PageManager } from './page-manager'
import { streamPageUrl } from './route'

/** An advertisement in a list of articles. It takes a place there, but nobody reads it or steps to it. */
export interface SponsoredRow {
  id: 'bsa-ad'
}

export type ListedRow = JSONEntry | SponsoredRow

export interface StreamInfo {
  streamId: string
  sort: StreamRank
  /** The page lists prioritised articles only. */
  importantOnly: boolean
}

/** The stream to go to after this one. Global streams have a `streamId` in place of an `id`. */
export interface NextStreamInfo {
  id?: string
  streamId?: string
  label?: string
  title?: string
  uri?: string
}

/** So close to its end, the last article of a page has been seen. */
const END_OF_PAGE = 36
const SCROLL_SILENCE = 120

interface NavigoEvents {
  onNavigationChanged: [state: ReturnType<Navigo['getState']>]
  /** Which article is at the page's header, and which ones are above it. */
  onNavigoFocusChanged: [id: string, idsAbove: string[]]
  onNavigoFocusReset: []
  onNextStreamInfoChanged: []
}

/** The articles that a page lists: which one is selected, which one is at the page's header, and what comes next. */
export class Navigo extends Observable<NavigoEvents> {
  private readonly pageManager: PageManager
  private entries: ListedRow[] = []
  private selectedEntryId?: string
  private streamInfo?: StreamInfo
  private nextStreamInfo?: NextStreamInfo

  private trackers = 0
  private pageElement?: HTMLElement
  private focusedEntryId?: string
  /** How far from the top of the screen the page's header ends; 0 until it is measured. */
  private focusLine = 0
  private focusTimer?: ReturnType<typeof setTimeout>

  constructor(pageManager: PageManager) {
    super(`${pageManager.id}-navigo`)
    this.pageManager = pageManager
  }

  unload() {
    this.trackers = 0
    this.stopFocusTracking()
  }

  setEntries(entries: ListedRow[]) {
    this.entries = entries
  }

  getEntries(): ListedRow[] {
    return this.entries
  }

  clearEntries() {
    this.entries = []
    this.selectedEntryId = undefined
    this.focusedEntryId = undefined
    this.fire('onNavigoFocusReset')
  }

  lookupEntry(id: string): JSONEntry | undefined {
    return this.entries.filter(isArticle).find((entry) => entry.id === id)
  }

  listEntryIds(): string[] {
    return this.entries.map(({ id }) => id)
  }

  listEntryIdsBefore(id: string): string[] {
    return this.listEntryIds().slice(0, Math.max(this.indexOf(id), 0))
  }

  /** From the end of the list up to this one, which is the last. */
  listEntryIdsAfter(id: string): string[] {
    const index = this.indexOf(id)
    return index < 0 ? [] : this.listEntryIds().slice(index).reverse()
  }

  /** For an article that is not listed, the first one. */
  getNextEntry(id: string | undefined): JSONEntry | undefined {
    return this.entries.slice(this.indexOf(id) + 1).find(isArticle)
  }

  getPreviousEntry(id: string): JSONEntry | undefined {
    return this.entries.slice(0, Math.max(this.indexOf(id), 0)).findLast(isArticle)
  }

  lookupNextEntry(): JSONEntry | undefined {
    return this.getNextEntry(this.selectedEntryId)
  }

  /** The last one when the selected article has left the list. */
  lookupPreviousEntry(): JSONEntry | undefined {
    if (!this.selectedEntryId) return undefined
    const isListed = this.indexOf(this.selectedEntryId) >= 0
    return isListed ? this.getPreviousEntry(this.selectedEntryId) : this.entries.findLast(isArticle)
  }

  selectEntry(id: string | undefined) {
    if (id === this.selectedEntryId) return
    this.selectedEntryId = id
    this.fire('onNavigationChanged', this.getState())
  }

  getState(): { selectedEntryId?: string } {
    return { selectedEntryId: this.selectedEntryId }
  }

  setStreamInfo(streamInfo: StreamInfo) {
    this.streamInfo = streamInfo
  }

  getStreamInfo(): StreamInfo | undefined {
    return this.streamInfo
  }

  setNextStreamInfo(nextStreamInfo: NextStreamInfo | undefined) {
    this.nextStreamInfo = nextStreamInfo
    this.fire('onNextStreamInfoChanged')
  }

  getNextStreamInfo(): NextStreamInfo | undefined {
    return this.nextStreamInfo
  }

  /** Several views of a page can track; each stops for itself. */
  startFocusTracking(pageElement: HTMLElement) {
    this.trackers += 1
    this.focusLine = 0
    if (this.pageElement) return
    this.pageElement = pageElement
    this.pageManager.registerObserver(this)
  }

  stopFocusTracking() {
    this.trackers = Math.max(this.trackers - 1, 0)
    if (this.trackers > 0) return
    this.pageElement = undefined
    this.pageManager.unregisterObserver(this)
  }

  onPageScroll(scrollTop: number, clientHeight: number, scrollHeight: number) {
    const lastEntry = this.entries.at(-1)
    if (!lastEntry) return
    clearTimeout(this.focusTimer)
    const top = Math.ceil(scrollTop)
    if (top + clientHeight >= scrollHeight - END_OF_PAGE) this.focusEntry(lastEntry.id)
    else this.focusTimer = setTimeout(() => this.focusAtHeader(), SCROLL_SILENCE)
  }

  /**
   * Marks the whole stream, or only the listed articles where they are a choice from it. Then goes on to the next
   * stream; where this one has more to read, `onDone` lets the view load it.
   */
  async askMarkAllAsRead(onDone?: () => void, contextStream?: string): Promise<void> {
    const { streamInfo } = this
    if (streamInfo && streamInfo.sort !== 'best' && !streamInfo.importantOnly) {
      return this.askMarkStreamAsRead(streamInfo.streamId, undefined, onDone)
    }

    const toast = corvane.service('toast')
    const ids = this.entries.filter(isArticle).map(({ id }) => id)
    toast.showMessage(`${pluralize('article', ids.length, true)} marked as read`)
    try {
      const options = { contextStream: contextStream ?? streamInfo?.streamId }
      await corvane.service('reader').askMarkEntriesAsRead(ids, options)
    } catch (error) {
      return toast.showError(error)
    }
    const hasLeft = await this.askGoOn({ isPartial: true })
    if (!hasLeft) onDone?.()
  }

  /** `asOf`, in milliseconds, spares what is newer. */
  async askMarkStreamAsRead(streamId: string, asOf?: number, onDone?: () => void): Promise<void> {
    const isPartial = asOf !== undefined
    corvane.service('toast').showMessage('Marking as read...')
    const marking = askMarkStream(streamId, { asOf, partial: isPartial, silently: true })
    if (isPartial && !(await marking)) return

    // Nobody waits for the server to mark a whole stream: the next one opens at once.
    const hasLeft = await this.askGoOn({ isPartial })
    if (!hasLeft && (await marking)) onDone?.()
  }

  async viewOriginalEntry(): Promise<void> {
    const toast = corvane.service('toast')
    if (!this.selectedEntryId) return toast.showMessage('Select an article first')
    const entry = this.lookupEntry(this.selectedEntryId)
    if (!entry) return
    if (entry.metadata.isNewsletter) return toast.showMessage('Newsletter articles do not have a web page')
    await corvane.service('tabsManager').askOpenExternalUrl(entry.getBestLink())
  }

  /** Leaves for the next stream, unless there is more to read here. Answers whether it left. */
  private async askGoOn({ isPartial }: { isPartial: boolean }): Promise<boolean> {
    const { streamInfo, nextStreamInfo } = this
    // While the server was marking, the user may have opened an article or left.
    if (!streamInfo || streamInfo.importantOnly || !this.pageManager.isCurrent()) return false
    if (isPartial && corvane.service('reader').getStreamUnreadCount(streamInfo.streamId) > 0) return false

    const tabsManager = corvane.service('tabsManager')
    const nextId = nextStreamInfo?.id ?? nextStreamInfo?.streamId
    if (nextId) await tabsManager.askOpenPage(streamPageUrl(nextId))
    else await tabsManager.askOpenDefaultStartPage()
    return true
  }

  /** Each headline in the page tells which row it belongs to. */
  private focusAtHeader() {
    const { pageElement } = this
    if (!pageElement) return
    this.focusLine ||= measureHeaderBottom(pageElement)
    const titles = pageElement.getElementsByClassName('entry__title')
    // Halving the list each time: there may be thousands.
    let count = 0
    let end = titles.length
    while (count < end) {
      const middle = Math.floor((count + end) / 2)
      const { top = 0 } = titles[middle]?.getBoundingClientRect() ?? {}
      if (top < this.focusLine) count = middle + 1
      else end = middle
    }
    const id = titles[count - 1]?.getAttribute('data-entry-id')
    if (id && this.indexOf(id) >= 0) this.focusEntry(id)
  }

  private focusEntry(id: string) {
    if (id === this.focusedEntryId) return
    this.focusedEntryId = id
    this.fireWhenIdle('onNavigoFocusChanged', id, this.listEntryIdsBefore(id))
  }

  private indexOf(id: string | undefined): number {
    return this.entries.findIndex((entry) => entry.id === id)
  }
}

function isArticle(row: ListedRow): row is JSONEntry {
  return row.id !== 'bsa-ad'
}

/** Answers whether it worked; a failure is shown. */
async function askMarkStream(
  streamId: string,
  options: { asOf?: number; partial: boolean; silently: boolean },
): Promise<boolean> {
  try {
    await corvane.service('reader').askMarkStreamAsRead(streamId, options)
    corvane.service('inAppReview').showInAppReview()
    return true
  } catch (error) {
    console.error('Mark stream as read: ', error)
    corvane.service('toast').showError(`Error ${getErrorMessage(error)}`)
    return false
  }
}

function measureHeaderBottom(pageElement: HTMLElement): number {
  const header = document.getElementById(pageElement.getAttribute('data-PageHeaderContainer') ?? '')
  return Math.floor(header?.getBoundingClientRect().bottom ?? 0)
}
