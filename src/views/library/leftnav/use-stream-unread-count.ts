import { useSyncExternalStore } from 'react'

/** The unread articles of a stream; "capped" means that the server stopped counting. */
export function useStreamUnreadCount(streamId: string | undefined): { capped: boolean; count: number } {
  // One by one: the reader answers with a new record each time, and a view is only drawn again for a new number.
  const capped = useSyncExternalStore(observeUnreadCounts, () => readUnreadCount(streamId).capped)
  const count = useSyncExternalStore(observeUnreadCounts, () => readUnreadCount(streamId).count)
  return { capped, count }
}

function readUnreadCount(streamId: string | undefined) {
  return streamId ? corvane.service('reader').getStreamUnreadCountInfo(streamId) : { capped: false, count: 0 }
}

function observeUnreadCounts(onUnreadCountsChanged: () => void) {
  const reader = corvane.service('reader')
  const observer = { onUnreadCountsChanged }
  reader.registerObserver(observer)
  return () => reader.unregisterObserver(observer)
}
