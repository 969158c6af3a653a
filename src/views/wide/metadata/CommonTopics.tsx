import type { JSONEntry } from '../../../model/entry/entry'

interface CommonTopicsProps {
  entry: JSONEntry
  /** The folder for which a topic can be muted. */
  streamId?: string
}

/** What an article is about, as the AI sees it. */
export function CommonTopics(_props: CommonTopicsProps) {
  return null
}
