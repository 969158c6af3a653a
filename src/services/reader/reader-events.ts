import type { UnreadCounts } from './unread-count'

export interface ReaderEvents {
  /** It leaves the lists that show it. */
  onEntryBuried: [entryId: string]
  onEntryRecentlyRead: [entryId: string]
  onEntryMarkedAsRead: [entryId: string]
  onEntryKeptUnread: [entryId: string]
  onSelectionMarkedAsRead: [entryIds: string[]]
  onPriorityTabMarkedAsRead: []
  onMarkStreamAsRead: [streamId: string]
  onUnreadCountsChanged: [counts: UnreadCounts]
  onNewStreamContentDetected: [streamId: string]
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
