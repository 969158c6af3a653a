import { needed, readFlag, readNumber, readRecordOf, readText } from '../../model/field-readers'

/** How many articles of a stream are unread. A change puts a new record in its place. */
export interface UnreadCount {
  id: string
  count: number
  /** There are more than that. */
  capped: boolean
}

export const readUnreadCount = readRecordOf<UnreadCount>({
  id: needed(readText),
  // The drawer leaves out what has no count.
  count: (value) => readNumber(value) ?? 0,
  capped: (value) => readFlag(value) ?? false,
})

/** By stream. One that the cloud does not count has no record. */
export type UnreadCounts = ReadonlyMap<string, UnreadCount>
