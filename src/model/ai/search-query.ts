import { encodeBase64Url } from '../text/base64-url'
import type { DateRange } from '../time/date-ranges'
import type { Layer, LayerPart } from './layer'
import type { RefineMode, SourceItem } from './source-item'

/** A question to the AI, as a search or before it becomes an AI feed. */
export interface SearchQuery {
  layers?: Layer[]
  notLayers?: Layer[]
  languages?: string[]
  /** Where it looks: one list, or a list for each way of picking sources. */
  bundles?: SourceItem[] | Partial<Record<RefineMode, SourceItem[]>>
  publishedFilter?: { time?: DateRange }
  refineMode?: RefineMode
}

/** The query as the search page takes it in its address: names are left out, they can be looked up again. */
export function serializeSearchQuery(query: SearchQuery): string {
  const { layers = [], notLayers = [], bundles = [], languages, publishedFilter, refineMode } = query
  return encodeBase64Url(
    JSON.stringify({
      layers: layers.map(reduceLayer),
      bundles: Array.isArray(bundles)
        ? bundles.map(reduceItem)
        : Object.fromEntries(Object.entries(bundles).map(([mode, items]) => [mode, items.map(reduceItem)])),
      publishedFilter,
      refineMode,
      notLayers: notLayers.length > 0 ? notLayers.map(reduceLayer) : undefined,
      languages,
    }),
  )
}

function reduceLayer(layer: Layer) {
  return layer.type === 'matches' ? { ...layer, parts: layer.parts?.map(reducePart) } : layer
}

function reducePart(part: LayerPart | string) {
  if (typeof part === 'string') return part
  return typeof part.text === 'string' ? { text: part.text } : { id: part.id }
}

function reduceItem({ type, id, tier }: SourceItem) {
  return type === 'publicationBucket' ? { type, id, tier } : { type, id }
}
