import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'

interface ReaderEvents {
  onEntryBuried: [entryId: string]
  onEntryRecentlyRead: [entryId: string]
  onEntryMarkedAsRead: [entryId: string]
  onEntryKeptUnread: [entryId: string]
  onSelectionMarkedAsRead: [entryIds: string[]]
  onPriorityTabMarkedAsRead: []
  onMarkStreamAsRead: [streamId: string]
  onUnreadCountsChanged: [changes?: Record<string, unknown>]
  onEntriesTagged: [entryIds: string[], tagId: string]
  onEntriesUntagged: [entryIds: string[], tagId: string]
  onEntryTagsChanged: [entryId: string]
  onEntriesTagsChanged: [entryIds: string[]]
  /** A save to a board has succeeded. */
  onNewTagDiscovered: [entryIds: string[]]
  onEntryQuicklistStatusChanged: [entryId: string, isQuicklisted: boolean]
  onEntryAnnotationsChanged: [entryId: string, annotationId?: string]
  onEntryFeedbackChanged: [entryId: string]
  onEntryPriorityChanged: [entryId: string]
  onDebugEntry: [entryId: string]
}

/** Articles: pages of streams, read state, unread counts, boards and notes. */
export class Reader extends Observable<ReaderEvents> {
  /**
   * Sends the waiting read markers, then empties the cache of articles. A tab that opens waits two seconds for it
   * at most: when the server takes longer, the new page's articles are in the cache, and it must stay.
   */
  async askCompact(): Promise<void> {
    unbuilt()
  }

  async askRefreshUnreadCountsIfOnline(options: { forceRefresh?: boolean } = {}): Promise<void> {
    unbuilt(options)
  }

  async askMarkEntriesAsRead(entryIds: string[], options: { contextStream?: string } = {}): Promise<void> {
    unbuilt(entryIds, options)
  }

  async askMarkStreamAsRead(
    streamId: string,
    options: { asOf?: number; partial?: boolean; silently?: boolean } = {},
  ): Promise<void> {
    unbuilt(streamId, options)
  }

  getStreamUnreadCount(streamId: string): number {
    return unbuilt(streamId) ?? 0
  }

  getStreamUnreadCountInfo(streamId: string): { capped: boolean; count: number } {
    return unbuilt(streamId) ?? { capped: false, count: 0 }
  }
}
