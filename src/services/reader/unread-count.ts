/** How many articles of a stream are unread. A change puts a new record in its place. */
export interface UnreadCount {
  id: string
  count: number
  /** There are more than that. */
  capped: boolean
}

/** By stream. One that the cloud does not count has no record. */
export type UnreadCounts = ReadonlyMap<string, UnreadCount>
