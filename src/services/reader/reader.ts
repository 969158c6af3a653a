import { hear } from '../../core/base/hear'
import { EntryNotes } from './entry-notes'

/**
 * Articles: pages of streams, read state, unread counts, boards and notes. Each of the classes that it builds on adds
 * one side of it, and uses those below. From the ground up: `ReaderState`, `EntryParser`, `UnreadCounter`,
 * `EntryLookups`, `ReadMarks`, `StreamMarks`, `StreamPages`, `SavedEntries`, `EntryNotes`.
 */
export class Reader extends EntryNotes {
  private stops: (() => void)[] = []

  /** Hears of changes that reach the articles and their counts. */
  load(): void {
    const folders = { onCollectionsChanged: () => this.takeFolders() }
    const boards = { onTagsChanged: () => this.refreshCounts() }
    // What is muted is not counted.
    const muteFilters = { onMuteFiltersChanged: () => this.refreshCounts() }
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

  /** What has been read and not sent yet lies in the web storage. */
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

  /** Keeps the articles: those on the screen are still read, and marked, when the next ones don't come. */
  async askRefresh(): Promise<void> {
    await this.askSendMarks()
    this.changes.refresh()
    this.markAsStale()
    await this.askProcessPendingMarkAsRead()
    await this.askRefreshUnreadCounts()
  }

  /** The view of that article shows what the cloud has sent, or hides it again. */
  debugEntry(entryId: string): void {
    this.fire('onDebugEntry', entryId)
  }

  private takeFolders() {
    this.askRefile().catch((error) => console.warn('[reader] articles keep their old folders', error))
    this.refreshCounts()
  }
}
