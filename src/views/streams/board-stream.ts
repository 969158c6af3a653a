import type { JSONEntry } from '../../model/entry/entry'
import { classifyStreamId } from '../../model/stream/stream-id'

/** Whether a list of the stream shows what is put on a board: its own list does, and those of all boards of a kind. */
export function showsBoard(streamId: string, tagId: string): boolean {
  const stream = classifyStreamId(streamId)
  const isOfSameKind = stream.isEnterprise === classifyStreamId(tagId).isEnterprise
  return streamId === tagId || (stream.isGlobal && stream.isTag && isOfSameKind)
}

/** Whether an article that was taken off a board leaves the list. What is no longer to be read later stays in view. */
export function isRemovedFromBoardStream(streamId: string, tagId: string, entry: JSONEntry): boolean {
  const stream = classifyStreamId(streamId)
  if (!stream.isTag) return false
  if (!stream.isAllTag && !stream.isGlobalEnterprise) {
    return !stream.isReadLater && !entry.includesTag(streamId)
  }
  const tag = classifyStreamId(tagId)
  if (tag.isGlobal || tag.isEnterprise !== stream.isEnterprise) return false
  // Another board may still hold it.
  const boards = stream.isEnterprise ? entry.listEnterpriseTags() : entry.listPersonalTags()
  return boards.every(({ id }) => classifyStreamId(id).isGlobal)
}
