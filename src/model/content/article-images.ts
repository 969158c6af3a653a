import { readTagAttribute, readTagNumber, scanBetween } from '../text/tag-scan'
import { pickBestSrcsetUrl } from './srcset'

/** A picture as an article's HTML names it. */
export interface ArticleImage {
  /** Where to load it from. */
  url: string
  src?: string
  srcset?: string
  width?: number
  height?: number
  /** Marked by the publisher as the picture of the article. */
  featured: boolean
  previewSrc?: string
  alt?: string
  title?: string
}

/** All pictures with an absolute address, found by text search: articles are long and lists are built while one scrolls. */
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
  const src = readTagAttribute(tag, 'data-lazy-src') || readTagAttribute(tag, 'src')
  const srcset = readTagAttribute(tag, 'srcset')
  const previewSrc = readTagAttribute(tag, 'data-preview')
  const url =
    previewSrc ||
    (srcset && pickBestSrcsetUrl(srcset)) ||
    (src?.startsWith('http') ? src.replaceAll('&amp;', '&') : undefined)
  if (!url) return undefined

  return {
    url,
    src,
    srcset,
    width: readTagNumber(tag, 'width'),
    height: readTagNumber(tag, 'height'),
    featured: tag.includes('rarozareFeaturedVisual'),
    previewSrc,
    alt: readTagAttribute(tag, 'alt') || undefined,
    title: readTagAttribute(tag, 'title') || undefined,
  }
}

export function getFirstHref(html: string): string | undefined {
  return scanBetween(html, 'href="', '"')?.content
}
