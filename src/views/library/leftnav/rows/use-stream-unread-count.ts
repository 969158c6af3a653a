import { useServiceValue } from '../../../../core/base/service-hooks'

const event = 'onUnreadCountsChanged'

/** The unread articles of a stream; "capped" means that the server stopped counting. */
export function useStreamUnreadCount(streamId = '') {
  // One by one, because the reader answers with a new record each time.
  return {
    capped: useServiceValue('reader', event, (reader) => reader.getStreamUnreadCountInfo(streamId).capped),
    count: useServiceValue('reader', event, (reader) => reader.getStreamUnreadCountInfo(streamId).count),
  }
}
