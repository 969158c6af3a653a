import { holdsDrawing } from '../address/web-address'
import { readTagAttribute, readTagNumber, scanBetween } from '../text/tag-scan'
import { pickBestSrcsetUrl } from './srcset'

/** A picture in the HTML of an article. */
export interface ArticleImage {
  url: string
  src?: string
  srcset?: string
  width?: number
  height?: number
  /** The publisher has marked it as the picture of the article. */
  featured: boolean
  previewSrc?: string
  alt?: string
  title?: string
}

/**
 * Returns all pictures with an absolute address. Searches the text without parsing it, because articles are long and
 * lists are built while the user scrolls.
 */
export function listImages(html: string): ArticleImage[] {
  const images: ArticleImage[] = []
  let tag = scanBetween(html, '<img', '>')
  while (tag) {
    const image = readImage(tag.content)
    if (image) images.push(image)
    tag = scanBetween(html, '<img', '>', tag.end)
  }
  return images
}

function readImage(tag: string): ArticleImage | undefined {
  const previewSrc = readTagAttribute(tag, 'data-preview')
  const source = pickSource(tag)
  const url = previewSrc || (source?.startsWith('http') ? source.replaceAll('&amp;', '&') : undefined)
  if (!url || holdsDrawing(url)) return undefined

  return {
    url,
    src: readSource(tag),
    srcset: readTagAttribute(tag, 'srcset'),
    width: readTagNumber(tag, 'width'),
    height: readTagNumber(tag, 'height'),
    featured: tag.includes('rarozareFeaturedVisual'),
    previewSrc,
    alt: readTagAttribute(tag, 'alt') || undefined,
    title: readTagAttribute(tag, 'title') || undefined,
  }
}

/** Returns the address of the picture in its best size. */
export function pickSource(tag: string): string | undefined {
  return readLateSource(tag) ?? pickBestSrcsetUrl(readTagAttribute(tag, 'srcset') ?? '') ?? readSource(tag)
}

/** Lazy-loaded pictures have a placeholder in `src`, and their real address in another attribute. */
export function readLateSource(tag: string): string | undefined {
  const addresses = ['data-lazy-src', 'data-src'].map((name) => readTagAttribute(tag, name))
  return addresses.find((address) => address?.startsWith('http'))
}

/** The blank excludes longer attribute names that end with `src`. */
export function readSource(tag: string): string | undefined {
  return readLateSource(tag) ?? readTagAttribute(tag, ' src') ?? readTagAttribute(tag, 'src')
}

export function getFirstHref(html: string): string | undefined {
  return scanBetween(html, 'href="', '"')?.content
}
