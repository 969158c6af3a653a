/*
 * Chooses the class names of an article's body: newsletters get another block name than other
 * entries, and the modifier for well-formatted ones is built on whichever block was chosen.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { classNames } from '../../../ui/kit/base/class-names'

/** Of the element that holds what a publisher wrote. */
export function getBodyClass({ feedId, metadata }: JSONEntry): string {
  const block = metadata.isNewsletter ? 'MobileFullEntry__newsletter-body' : 'MobileFullEntry__body'
  return classNames(
    'entryBody content',
    block,
    metadata.isWellFormattedNewsletter && `${block}--well-formatted theme--day`,
    isProductAnnouncementUrl(feedId) && 'entryBody--tandro-blog',
  )
}
