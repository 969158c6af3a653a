import { forceHttps } from '../address/secure-url'
import { readTagAttribute } from '../text/tag-scan'
import { pickSource } from './article-images'
import { rewriteTags, writeTag } from './rewrite-tags'

interface ImageOptions {
  /** How many are loaded at once; the others when they scroll into view. */
  eagerCount: number
  /** A better address for a picture, where there is one. */
  findCopy(url: string): string | undefined
}

/** Takes room until a picture is loaded. */
const PLACEHOLDER = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** Writes each picture of an article anew, with its largest source and nothing that the reading view can't use. */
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
