import { isOnSite } from '../address/web-address'
import { isExcludedVisual } from '../content/excluded-visuals'
import type { Enclosure, EntryJson } from './entry-json'
import type { EntryVisual } from './entry-visual'

interface FoundVisuals {
  /** The pictures in the content. */
  images: readonly EntryVisual[]
  thumbnails: readonly EntryVisual[]
  enclosure?: Enclosure
  video?: EntryVisual
}

/** In px. Smaller pictures are usually buttons and icons. */
const SMALLEST_SIDE = 42

/** Smileys are part of the text, and often have no size. */
const smiley = /\/(?:emoji|smileys)[./]/i

/** Lists each picture of the article once. Pictures that the content doesn't show come first. */
export function collectVisuals({ images, thumbnails, enclosure, video }: FoundVisuals): EntryVisual[] {
  const shown = new Set(images.map(({ url }) => url))
  const others = thumbnails.filter(({ src, url }) => !shown.has(src) && !shown.has(url))
  const visuals = [...others, ...images]
  if (enclosure && !shown.has(enclosure.href)) {
    const { href: url, width, height, featured } = enclosure
    const visual = { url, width, height, featured, enclosure: true }
    if (isOnSite(url, 'flickr.com', 'staticflickr.com')) visuals.push(visual)
    else visuals.unshift(visual)
  }
  if (video) visuals.push(video)
  return mergeVisuals(visuals.flatMap(findLargerCopy))
}

export function isCandidate({ featured, height, url, width }: EntryVisual): boolean {
  const isSmall = [width, height].some((side) => side !== undefined && side < SMALLEST_SIDE)
  if (!url || isSmall || smiley.test(url)) return false
  return featured || !isExcludedVisual(url)
}

/** Thumbnails that are large enough to stand for the article, narrowest first. */
export function listGreatThumbnails({ thumbnail = [], origin }: EntryJson): EntryVisual[] {
  return thumbnail
    .toSorted((one, other) => (one.width ?? 0) - (other.width ?? 0))
    .flatMap(({ url: address = '', width = 0, height }) => {
      const url = address.trim()
      const visual = { src: url, great: true, thumbnail: true }
      const original = findOriginal(url, origin?.streamId)
      if (original) return { ...visual, url: original }
      return width > 400 ? { ...visual, url, width, height } : []
    })
}

/** On some sites, the address shows how a picture was reduced. The size of the original is not known. */
function findOriginal(url: string, feedId = ''): string | undefined {
  if (/techcrunch|avc\.com/i.test(feedId)) return url.split('?')[0]
  return url.includes('blogspot') ? url.replace(/^(.*)\/s\d+(-c)?(\/.*)?$/s, '$1/') : undefined
}

/** Some sites have a larger copy of the picture that they name. */
function findLargerCopy(visual: EntryVisual): EntryVisual | EntryVisual[] {
  const { url = '' } = visual
  if (isOnSite(url, 'swiss-miss.com')) return [{ ...visual, url: url.replace('.jpg', '-big.jpg') }, visual]
  if (isOnSite(url, 'designboom.com') && url.includes('thumb.jpg')) {
    return { ...visual, width: 640, height: 396 }
  }
  if (!url.includes('jpeg_preview_medium.jpg')) return visual
  const larger = url.replaceAll('jpeg_preview_medium.jpg', 'jpeg_preview_large.jpg')
  return { ...visual, url: larger, width: 424, height: 240 }
}

function mergeVisuals(visuals: readonly EntryVisual[]): EntryVisual[] {
  const merged = new Map<string, EntryVisual>()
  for (const visual of visuals) {
    const { height, url, width } = visual
    const same = merged.get(url ?? '')
    if (same) Object.assign(same, { width: max(same.width, width), height: max(same.height, height) })
    else if (url) merged.set(url, visual)
  }
  const kept = [...merged.values()]
  for (const visual of kept) visual.surface = getSurface(visual)
  return kept
}

function max(one: number | undefined, other: number | undefined): number | undefined {
  return one === undefined || other === undefined ? (one ?? other) : Math.max(one, other)
}

function getSurface({ great, height = 100, width }: EntryVisual): number {
  if (width) return width * height
  return great ? 100_000 : 0
}
