import { isOnSite } from '../address/web-address'
import type { EntryJson } from './entry-json'
import type { EntryMetadata } from './entry-metadata'

/** Longer than any article: a page with all its comments, say. No phone lays it out in time. */
const LONGEST_CONTENT = 150_000

/** Blogs about pages of others; what the cloud fetches for them, text and picture, belongs to those. */
const linkBlog = 'daringfireball.net'
const patternBlog = 'tanglepatterns.com'

export function isLinkBlog(feedId = ''): boolean {
  return feedId.includes(linkBlog)
}

/** Takes away what the cloud fetches wrongly from single publishers. */
export function dropWrongContent(entry: EntryJson): Pick<EntryMetadata, 'noVisual'> {
  const feedId = entry.origin?.streamId ?? ''
  const { length } = entry.fullContent ?? ''
  const isSportsNews = isOnSite(entry.canonical?.[0]?.href ?? entry.canonicalUrl, 'espn.com')
  if (length > LONGEST_CONTENT || (isSportsNews && length > 5000)) entry.fullContent = undefined

  const isAboutOthers = isLinkBlog(feedId) || feedId.includes(patternBlog)
  if (isAboutOthers) entry.fullContent = undefined
  if (isAboutOthers || feedId.includes('copyblogger.com')) entry.visual = undefined
  return isAboutOthers ? { noVisual: true } : {}
}
