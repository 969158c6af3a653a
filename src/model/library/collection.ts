import type { Feed } from './feed'

/** A folder of sources. */
export interface Collection {
  id: string
  label: string
  uri: string
  feeds: Feed[]
}
