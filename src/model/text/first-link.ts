import { findTagEnd } from './tag-scan'

/** The first link of an HTML fragment, tags and all; the fragment itself when it has none. */
export function getFirstLinkHtml(html: string): string {
  const start = html.search(/<a[\s/>]/i)
  if (start < 0) return html
  const closingTag = /<\/a\s*>/gi
  closingTag.lastIndex = findTagEnd(html, start)
  const end = closingTag.exec(html) ? closingTag.lastIndex : html.length
  return html.slice(start, end)
}
