import { forceHttps } from '../address/secure-url'
import { readTagAttribute } from '../text/tag-scan'
import { pickSource } from './article-images'
import { rewriteTags, writeTag } from './rewrite-tags'

interface ImageOptions {
  /** How many pictures are loaded at once. The others are loaded when they scroll into view. */
  eagerCount: number
  /** Returns a better address for a picture, if there is one. */
  findCopy(url: string): string | undefined
}

/** Shown until the picture is loaded. */
const PLACEHOLDER = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/**
 * Rewrites each picture of an article with its largest source, and without attributes that the reading view can't use.
 */
export function layOutImages(html: string, { eagerCount, findCopy }: ImageOptions): string {
  let count = 0
  return rewriteTags(html, 'img', (tag) => {
    const url = pickSource(tag)
    if (!url) return ''
    count++
    const address = forceHttps(findCopy(url.replaceAll('&amp;', '&')) ?? url)
    const className = readTagAttribute(tag, 'class')
    const isEager = count <= eagerCount
    const attributes = {
      id: `image${count}`,
      src: isEager ? address : PLACEHOLDER,
      'data-src': isEager ? url : address,
      'data-original': url,
      'data-pre-sourced': isEager ? 'yes' : undefined,
      'data-sourced': isEager ? 'yes' : undefined,
      title: readTagAttribute(tag, 'title'),
      alt: readTagAttribute(tag, 'alt'),
      width: readTagAttribute(tag, 'width'),
      height: readTagAttribute(tag, 'height'),
      class: className?.includes('rarozare-') ? className : undefined,
    }
    return `<span class="PinableImageContainer">${writeTag('img', attributes)}</span>`
  })
}
