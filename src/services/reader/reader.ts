import { hear } from '../../core/base/hear'
import { EntryNotes } from './entry-notes'

/**
 * Articles: pages of streams, read state, unread counts, boards and notes. Each base class adds one aspect, and can use
 * those below it. From the bottom up: `ReaderState`, `EntryParser`, `UnreadCounter`, `EntryLookups`, `ReadMarks`,
 * `StreamMarks`, `StreamPages`, `SavedEntries`, `EntryNotes`.
 */
export class Reader extends EntryNotes {
  private stops: (() => void)[] = []

  /** Observes all changes that affect the articles and their counts. */
  load(): void {
    const folders = { onCollectionsChanged: () => this.takeFolders() }
    const boards = { onTagsChanged: () => this.refreshCounts() }
    const muteFilters = { onMuteFiltersChanged: () => this.takeMuteFilters() }
    const { onPreferenceChanged, onPriorityChanged } = this
    this.stops = [
      hear('enterprisecollections', folders),
      hear('personalcollections', folders),
      hear('enterprisetags', boards),
      hear('personaltags', boards),
      hear('enterprisemutefilters', muteFilters),
      hear('personalmutefilters', muteFilters),
      hear('enterprisepriorities', { onPriorityChanged }),
      hear('personalpriorities', { onPriorityChanged }),
      hear('preferences', {
        onPreferenceChanged,
        onPreferencesReady: () => void this.askProcessPendingMarkAsRead(),
      }),
    ]
  }

  /** Unsent read markers stay in the web storage. */
  unload(): void {
    for (const stop of this.stops) stop()
    this.startOver()
  }

  onUserIdentified(): void {
    this.startOver()
    this.refreshCounts()
  }

  onNoUserIdentified(): void {
    this.startOver()
  }

  /** Keeps the loaded articles: if new ones can't be loaded, those on the screen can still be read and marked. */
  async askRefresh(): Promise<void> {
    await this.askExpectNews()
    await this.askProcessPendingMarkAsRead()
    await this.askRefreshUnreadCounts()
  }

  /** Other devices may have changed the loaded articles: the next answers of the cloud replace them. */
  async askExpectNews(): Promise<void> {
    await this.askSendMarks()
    this.changes.refresh()
    this.markAsStale()
  }

  /** Shows or hides the cloud's answer in the view of that article. */
  debugEntry(entryId: string): void {
    this.fire('onDebugEntry', entryId)
  }

  private takeFolders() {
    this.askRefile().catch((error) => console.warn('[reader] articles keep their old folders', error))
    this.refreshCounts()
  }

  /** Muted articles are not counted. */
  private takeMuteFilters() {
    this.changes.changeFilters()
    this.refreshCounts()
  }
}
