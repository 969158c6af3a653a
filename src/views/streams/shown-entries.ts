import type { JSONEntry } from '../../model/entry/entry'
import { classifyStreamId } from '../../model/stream/stream-id'

/** Of a source that somebody doesn't follow they see so many articles. */
export const PreviewedEntries = 20

interface Stream {
  isSubscribed?: boolean
  streamId?: string
}

export function isPreview({ isSubscribed, streamId }: Stream): boolean {
  return !isSubscribed && classifyStreamId(streamId).isFeed
}

/** What a stream's list shows of the loaded articles. */
export function listShownEntries<Entries extends JSONEntry[] | undefined>(
  entries: Entries,
  stream: Stream,
): Entries | JSONEntry[] {
  return entries && isPreview(stream) ? entries.slice(0, PreviewedEntries) : entries
}
