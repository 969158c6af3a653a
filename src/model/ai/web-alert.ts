import { AiFeedIdPrefix } from '../stream/stream-id'
import type { Layer } from './layer'
import type { SourceItem } from './source-item'

/** An AI feed: a saved question to the AI. What it finds is published as a feed. */
export interface WebAlert {
  id: string
  /** The stream of what it finds. */
  feedId: string
  title: string
  /** What it asks for, what it excludes and its languages, in one list. */
  layers: Layer[]
  source: { items: SourceItem[] }
}

/** The AI feed behind a stream. Returns nothing when the stream is of another kind. */
export function getAiFeedAlertId(streamId: string | null | undefined): string | undefined {
  return streamId?.startsWith(AiFeedIdPrefix) ? streamId.slice(AiFeedIdPrefix.length) : undefined
}
