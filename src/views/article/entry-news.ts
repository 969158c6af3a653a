import { perApp } from './per-app'

type Listener = () => void

/** Hears the services once for all rows. A list may have thousands, and most news are of a single article. */
class EntryNews {
  private readonly listeners = new Map<string, Set<Listener>>()
  private readonly changes = new Map<string, number>()

  constructor() {
    const tell = (entryId: string) => this.tell(entryId)
    corvane.service('reader').registerObserver({
      onEntryAnnotationsChanged: tell,
      onEntryTagsChanged: tell,
      onEntriesTagsChanged: (entryIds: string[]) => entryIds.forEach(tell),
      onEntryMarkedAsRead: tell,
      onEntryKeptUnread: tell,
      onEntryQuicklistStatusChanged: tell,
      onEntryFeedbackChanged: tell,
      onEntryPriorityChanged: tell,
    })
    corvane.service('evernote').registerObserver({ onEvernoteAdded: tell })
    corvane.service('instapaper').registerObserver({ onInstapaperAdded: tell })
  }

  follow(entryId: string, listener: Listener): () => void {
    const listeners = this.listeners.get(entryId) ?? new Set()
    this.listeners.set(entryId, listeners.add(listener))
    return () => {
      listeners.delete(listener)
      if (listeners.size === 0 && this.listeners.get(entryId) === listeners) this.listeners.delete(entryId)
    }
  }

  /** An article is changed in place, so React can't compare it with what it was: it compares this number. */
  countChanges(entryId: string): number {
    return this.changes.get(entryId) ?? 0
  }

  tell(entryId: string) {
    this.changes.set(entryId, this.countChanges(entryId) + 1)
    for (const listener of this.listeners.get(entryId) ?? []) listener()
  }
}

export const getEntryNews = perApp(() => new EntryNews())
