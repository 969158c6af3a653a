import { needed, readLabel, readListOf, readRecordOf, readText } from '../field-readers'
import { AiFeedIdPrefix } from '../stream/stream-id'
import { type Layer, readLayer } from './layer'
import { readSourceItem, type SourceItem } from './source-item'

/** An AI feed: a saved search of the AI, whose results are published as a feed. */
export interface WebAlert {
  id: string
  /** The stream of its results. */
  feedId: string
  title?: string
  /** What it asks for, what it excludes and its languages, in one list. */
  layers: Layer[]
  source: { items: SourceItem[] }
}

/** An AI feed as the cloud sends it. Whoever asks for one knows its ids. */
type WebAlertJson = Omit<WebAlert, 'id' | 'feedId'> & Partial<WebAlert>

export const readWebAlert = readRecordOf<WebAlertJson>({
  id: readText,
  feedId: readText,
  title: readLabel,
  // An empty rule in their place would be saved with the next change.
  layers: needed(readListOf(readLayer)),
  source: needed(readRecordOf({ items: needed(readListOf(readSourceItem)) })),
})

export function getAiFeedId(alertId: string): string {
  return `${AiFeedIdPrefix}${alertId}`
}

/** The id of the AI feed behind a stream. Returns nothing for other kinds of streams. */
export function getAiFeedAlertId(streamId: string | null | undefined): string | undefined {
  return streamId?.startsWith(AiFeedIdPrefix) ? streamId.slice(AiFeedIdPrefix.length) : undefined
}
