import { EntryNotes } from './entry-notes'

/** Services whose changes reach the articles and their counts. */
const PEERS = [
  'enterprisecollections',
  'personalcollections',
  'enterprisetags',
  'personaltags',
  'enterprisemutefilters',
  'personalmutefilters',
  'enterprisepriorities',
  'personalpriorities',
  'preferences',
] as const

/**
 * Articles: pages of streams, read state, unread counts, boards and notes. Each of the classes that it builds on adds
 * one side of it, and uses those below. From the ground up: `ReaderState`, `EntryParser`, `UnreadCounter`,
 * `EntryLookups`, `ReadMarks`, `StreamMarks`, `StreamPages`, `SavedEntries`, `EntryNotes`.
 */
export class Reader extends EntryNotes {
  load(): void {
    for (const name of PEERS) corvane.service(name).registerObserver(this)
  }

  /** What has been read and not sent yet lies in the web storage. */
  unload(): void {
    for (const name of PEERS) corvane.service(name).unregisterObserver(this)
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

  onPreferencesReady(): void {
    void this.askProcessPendingMarkAsRead()
  }

  onCollectionsChanged(): void {
    this.askRefile().catch((error) => console.warn('[reader] articles keep their old folders', error))
    this.refreshCounts()
  }

  onTagsChanged(): void {
    this.refreshCounts()
  }

  /** What is muted is not counted. */
  onMuteFiltersChanged(): void {
    this.refreshCounts()
  }

  /** The view of that article shows what the cloud has sent, or hides it again. */
  debugEntry(entryId: string): void {
    this.fire('onDebugEntry', entryId)
  }
}
