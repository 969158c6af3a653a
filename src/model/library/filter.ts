/** A saved search in folders, as the cloud sends it. Its results are a stream of their own. */
export interface FilterJson {
  /** The stream id: `user/<userId>/filter/<name>`, or `enterprise/<teamId>/filter/<name>`. */
  id: string
  label?: string
  searchQuery?: string
  /** The folders that are searched. If it is empty, all folders of the owner are. */
  streamIds?: string[]
  active?: boolean
  created?: number
  createdBy?: string
  numEntries?: number
}

/** A saved search, completed by `normalizeFilters`. */
export interface Filter extends FilterJson {
  label: string
  /** The label of the first folder that is searched. */
  streamLabel: string
  numEntries: number
}
