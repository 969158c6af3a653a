/** A saved search over folders, as the cloud sends it. What it finds is a stream of its own. */
export interface FilterJson {
  /** The stream id: `user/<userId>/filter/<name>`, or `enterprise/<teamId>/filter/<name>`. */
  id: string
  label?: string
  searchQuery?: string
  /** The folders that it searches; all of its owner's when there are none. */
  streamIds?: string[]
  active?: boolean
  created?: number
  createdBy?: string
  numEntries?: number
}

/** A saved search, completed by `normalizeFilters`. */
export interface Filter extends FilterJson {
  label: string
  /** Label of the first folder that it searches. */
  streamLabel: string
  numEntries: number
}
