import { type Layer, layerPartsField } from '../ai/layer'
import type { SourceItem } from '../ai/source-item'
import { classifyStreamId } from '../stream/stream-id'

/** What a search is asked: the conditions, and where it looks. */
export interface SearchRequest {
  layers: Layer[]
  source: { items: SourceItem[] }
}

/** Only folders and feeds can be searched. */
export function streamToSearchSources(streamId: string): SourceItem[] {
  const { isCategory, isFeed } = classifyStreamId(streamId)
  return isCategory || isFeed ? [{ id: streamId, type: 'stream' }] : []
}

/** Whether there is something to look for, and somewhere to look. */
export function canRunSearch({ layers, source }: SearchRequest): boolean {
  return source.items.length > 0 && layers.some(hasParts)
}

function hasParts(layer: Layer): boolean {
  const { type } = layer
  const isKnown = type === 'likeBoard' || type === 'matches' || type === 'security'
  return isKnown && Boolean(layer[layerPartsField[type]]?.length)
}
