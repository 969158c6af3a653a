import type { Layer } from '../ai/layer'

/** A rule that lifts articles out of the folders it watches, as the cloud sends it. */
export interface PriorityJson {
  /** The stream id: `user/<userId>/priority/<name>`, or `enterprise/<teamId>/priority/<name>`. */
  id: string
  label?: string
  /** The folders that it watches. */
  streamIds?: string[]
  layers?: Layer[]
  active?: boolean
  created?: number
  /** User id of its author. */
  createdBy?: string
  trainingStatus?: 'error' | 'success' | 'updating'
  trainingScore?: number
  numEntriesMatching?: number
}

/** A rule of the assistant, completed by `normalizePriorities`. */
export interface Priority extends PriorityJson {
  label: string
  /** The route of its page. */
  uri: string
  streamIds: string[]
  layers: Layer[]
  /** Watches all personal or all team folders. */
  isGlobal: boolean
  numEntriesMatching: number
  /** Label of the first folder that it watches; missing when the caller needs none. */
  streamLabel?: string
  streamLabels?: string[]
}
