import { AiFeedIdPrefix } from '../stream/stream-id'
import type { Layer } from './layer'
import type { SourceItem } from './source-item'

/** An AI feed: a saved search of the AI, whose results are published as a feed. */
export interface WebAlert {
  id: string
  /** The stream of its results. */
  feedId: string
  title: string
  /** What it asks for, what it excludes and its languages, in one list. */
  layers: Layer[]
  source: { items: SourceItem[] }
}

/** The id of the AI feed behind a stream. Returns nothing for other kinds of streams. */
export function getAiFeedAlertId(streamId: string | null | undefined): string | undefined {
  return streamId?.startsWith(AiFeedIdPrefix) ? streamId.slice(AiFeedIdPrefix.length) : undefined
}
