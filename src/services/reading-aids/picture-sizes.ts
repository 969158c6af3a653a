import { settings } from '../../core/base/settings'
import { buildQueryString } from '../../model/address/query-string'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryVisual } from '../../model/entry/entry-visual'
import { ProductWebOrigin } from '../../model/stream/stream-id'

/** In pixels of the page. */
export interface Size {
  width: number
  height: number
}

/** A picture that is less than this many times as large as its box comes as it is. */
const TOLERANCE = 1.3

export function isSmallEnough({ width = 0, height = 0 }: EntryVisual, box: Size): boolean {
  const isKnown = width > 0 && height > 0
  return isKnown && width < TOLERANCE * box.width && height < TOLERANCE * box.height
}

/** A copy that the image service makes. Without an address it takes the picture from the article's page. */
export function getResizedUrl(entry: JSONEntry, url: string | undefined, box: Size): string | undefined {
  if (!settings.imageService) return url
  const { width, height } = toDevicePixels(box)
  const page = entry.getAlternateLink()
  const query = {
    sizes: `${width}x${height}!${1 / getPixelRatio()}`,
    key: entry.id,
    contentLength: entry.getContent().length,
    pageUrl: page.startsWith(ProductWebOrigin) ? undefined : page,
    url,
  }
  return `${settings.imageService}/v1/resize?${buildQueryString(query)}`
}

/** The edge cache gives a copy by its longest side, or cut to a square. The smaller copy that still fills the box. */
export function getEdgeCacheUrl({ edgeCacheUrl, width = 0, height = 0 }: EntryVisual, box: Size): string {
  if (!width || !height) return `${edgeCacheUrl}`
  const wanted = toDevicePixels(box)
  const isWider = width / height > wanted.width / wanted.height
  const filling = {
    width: isWider ? Math.ceil((width * wanted.height) / height) : wanted.width,
    height: isWider ? wanted.height : Math.ceil((height * wanted.width) / width),
  }
  const isLandscape = width > height
  const hasShapeOfBox = isLandscape ? wanted.width > wanted.height : wanted.height > wanted.width
  const side = isLandscape === hasShapeOfBox ? filling.width : filling.height
  return `${edgeCacheUrl}=s${side}${hasShapeOfBox ? '' : '-c'}`
}

function toDevicePixels({ width, height }: Size): Size {
  const ratio = getPixelRatio()
  return { width: Math.ceil(width * ratio), height: Math.ceil(height * ratio) }
}

function getPixelRatio(): number {
  return globalThis.devicePixelRatio || 1
}
