import { decode } from 'html-entities'
import { findTagEnd } from './tag-scan'

const inlineNames =
  'a|abbr|b|bdi|big|cite|code|dfn|em|font|g-emoji|i|ins|kbd|mark|nobr|s|samp|small|span|strong|su[bp]|u|var|wbr'
const blockNames =
  'article|aside|blockquote|br|center|d[dlt]|div|figure|footer|h[1-6r]|header|li|main|ol|p|pre|section|table|t[dhr]|ul'
const otherNames =
  'address|audio|body|button|caption|col(?:group)?|del|details|embed|fieldset|figcaption|form|g|head|hgroup|html|iframe|img|input|label|legend|link|meta|nav|noscript|o:p|object|option|param|path|picture|q|r[bpt]|ruby|script|select|source|strike|style|summary|svg|t(?:body|extarea|foot|head|ime|itle|t)|video'

/** Begins an escaped tag or comment. Any other "&lt;" is a sign of the text: "a &lt; b", "List&lt;Text&gt;". */
const escapedStart = new RegExp(
  `&lt;(?=!--|!doctype|!\\[(?:end)?if|\\?xml:|/?(?:${inlineNames}|${blockNames}|${otherNames})(?:\\s*/?(?:>|&gt;)|\\s[^&<>=]*=))`,
  'gi',
)

/**
 * Converts HTML into one line of plain text, which is not trimmed. Escaped markup counts as markup. With a length, the
 * text may end anywhere after it, because lists show only the beginning of long articles.
 */
export function htmlToText(html: string | null | undefined, length = Number.POSITIVE_INFINITY): string {
  const markup = dropEscapedMarks(dropOpenTag(html ?? ''))
    .replace(escapedStart, '<')
    .replace(/&gt;/gi, '>')
  const withoutCode = removeElements(markup, /<(?:script|style)[\s>]/i, /<\/(?:script|style)>/gi)
  const visible = removeElements(withoutCode, /<!--/, /-->/g)
  const text = decodeHtmlEntities(collapseSpace(blankTags(visible, 1.2 * length, inlineTag))) ?? ''
  return text.length < length && length < visible.length ? htmlToText(html, 2 * length) : text
}

/** A word may be half bold, or begin with a large letter. */
const inlineTag = new RegExp(`</?(?:${inlineNames})[\\s/>]`, 'iy')

/** Drops them within tags, where a caption with markup of its own would end the tag. */
function dropEscapedMarks(html: string): string {
  const isNeeded = /&[lg]t;/i.test(html)
  return isNeeded ? html.replace(/<[a-z][^<>]*>/gi, (tag) => tag.replace(/&[lg]t;/gi, '')) : html
}

/** Drops a tag that is incomplete because the text was cut. Browsers don't show such a tag either. */
function dropOpenTag(html: string): string {
  const rest = html.lastIndexOf('>') + 1
  const start = html.slice(rest).search(/<\/?[a-z]/i)
  return start < 0 ? html : html.slice(0, rest + start)
}

/** Replaces each tag and each run of white space with one blank. Character references stay as they are. */
export function stripTags(html: string | null | undefined): string {
  return collapseSpace(blankTags(html ?? ''))
}

function collapseSpace(text: string): string {
  return text.replace(/\s\s+|[^\S ]/g, ' ')
}

/**
 * Replaces neighbouring tags with one blank. As in browsers, a "<" before a blank or a number begins none. In the place
 * of the given tags, which are sought by a sticky pattern, there is nothing.
 */
export function blankTags(html: string, length = Number.POSITIVE_INFINITY, silentTag?: RegExp): string {
  let text = ''
  let rest = 0
  let endsWithBlank = false
  // A regular expression would search the rest of the text from every "<" when no ">" follows.
  for (;;) {
    const start = findTagStart(html, rest)
    const end = start < 0 ? -1 : html.indexOf('>', start)
    if (end < 0) return text + html.slice(rest)
    if (text.length > length) return text
    if (start > rest) {
      text += html.slice(rest, start)
      endsWithBlank = false
    }
    if (!endsWithBlank && !isAt(html, start, silentTag)) {
      text += ' '
      endsWithBlank = true
    }
    rest = end + 1
  }
}

function findTagStart(html: string, from: number): number {
  let start = html.indexOf('<', from)
  while (start >= 0 && !/[a-z/!?]/i.test(html.charAt(start + 1))) start = html.indexOf('<', start + 1)
  return start
}

function isAt(text: string, place: number, pattern?: RegExp): boolean {
  if (!pattern) return false
  pattern.lastIndex = place
  return pattern.test(text)
}

/** Decodes character references once. Returns null when there is no text. */
export function decodeHtmlEntities(text: string | null | undefined): string | null {
  if (!text) return null
  // Without a ";", it is a plain "&" or part of an address: "?a=1&copy=2" contains no "©".
  const hasReference = text.includes('&') && text.includes(';')
  return hasReference ? decode(text, { level: 'html4', scope: 'body' }).toWellFormed() : text
}

const basicEntities = [
  ['&amp;', '&'],
  ['&nbsp;', '\u00a0'],
  ['&quot;', '"'],
  ['&lt;', '<'],
  ['&gt;', '>'],
] as const

/** Decodes the five basic references, one after the other in the whole text: "&amp;lt;" becomes "<". */
export function unescapeBasicEntities(text: string | null | undefined): string {
  return basicEntities.reduce(
    (result, [reference, character]) => result.replaceAll(reference, character),
    text ?? '',
  )
}

export function newlinesToBr(text: string | null | undefined): string {
  return (text ?? '').replace(/\r\n|\r|\n/g, '<br>')
}

/** Removes captions, except those with attributes. */
export function removeFigcaptions(html: string | null | undefined): string {
  return removeElements(html ?? '', /<figcaption>/i, /<\/figcaption>/gi)
}

const blockTag = new RegExp(`</?(?:${blockNames})(?=[\\s/>])`, 'gi')

/**
 * Removes the first block, such as a headline, that contains only these words. `length` limits how much text is
 * searched.
 */
export function removeBlock(html: string, words: string, length = Number.POSITIVE_INFINITY): string {
  let start = 0
  let passed = 0
  // The added tag closes the last block.
  for (const { index } of `${html}<br>`.matchAll(blockTag)) {
    if (index < start) continue
    if (passed > length) break
    const text = htmlToText(html.slice(start, index)).trim()
    // Newsletters fill the rest of their first line with characters that nobody sees.
    const isAlone = text.startsWith(words) && !/[^\s\p{DI}]/u.test(text.slice(words.length))
    if (isAlone) return html.slice(0, start) + html.slice(index)
    passed += text.length
    start = findTagEnd(html, index)
  }
  return html
}

/**
 * Removes elements from their opening to their closing tag. A single regular expression for both would search the rest
 * of the text from every opening tag without a closing one.
 */
function removeElements(html: string, openingTag: RegExp, closingTag: RegExp): string {
  let text = ''
  let rest = 0
  for (const { 0: tag, index } of html.matchAll(closingTag)) {
    const piece = html.slice(rest, index)
    const start = piece.search(openingTag)
    text += start < 0 ? piece + tag : piece.slice(0, start)
    rest = index + tag.length
  }
  return text + html.slice(rest)
}
