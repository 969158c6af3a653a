import type { JSONEntry } from '../entry/entry'
import {
  addToIndex,
  createDuplicationIndex,
  type DuplicationIndex,
  findOriginal,
  findStoryLeader,
} from './duplication-index'

interface DedupeOptions {
  /** Only what shares the address and the title of another is a copy of it. */
  coIndexTitleAndUrl?: boolean
  /** Articles of one trending story stay beside each other. */
  isRelatedEntries?: boolean
  /** The list shows only what is unread. */
  isUnreadOnly?: boolean
  /** Articles of a trending story count as copies of the first that was seen. */
  indexMemeIds?: boolean
  /** Copies of what has been read are marked as read there. */
  reader?: { askMarkEntriesAsRead(entryIds: string[], options: { forceFlush: boolean }): Promise<unknown> }
  /** What was seen before; the function adds to it. */
  duplicationIndex?: Partial<DuplicationIndex>
}

/**
 * Shows each story once: the first copy stays and remembers the others. A reader who wants to see every copy gets the
 * given list back.
 */
export function dedupeEntries<Given extends JSONEntry[] | null | undefined>(
  entries: Given,
  options: DedupeOptions = {},
): Given | JSONEntry[] {
  const isOff = corvane.service('preferences').getPreference('enableDeduplication') === 'no'
  if (!entries?.length || isOff) return entries

  const { isRelatedEntries, isUnreadOnly, reader } = options
  const index = { ...createDuplicationIndex(), ...options.duplicationIndex }
  return entries.filter((entry) => {
    const leader = findStoryLeader(entry, index)
    const original = findOriginal(entry, index) ?? (isRelatedEntries ? undefined : leader)
    const [entryId, isRead] = [entry.getId(), entry.isRead()]
    original?.clientDuplicates.add({ entryId, unread: !isRead, feedId: entry.getFeedId() })
    addToIndex(entry, Boolean(original), index, options)

    // What the user keeps unread stays so, and in view.
    if (entry.wasKeptUnread()) return !original
    const wasReadElsewhere = isUnreadOnly && entry.listDuplicates().some(({ unread }) => !unread)
    const isStoryRead = original && leader?.isRead() && !isRead
    if (wasReadElsewhere || isStoryRead) void reader?.askMarkEntriesAsRead([entryId], { forceFlush: false })
    return !original && !wasReadElsewhere
  })
}
