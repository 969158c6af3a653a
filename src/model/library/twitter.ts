/*
 * Recognises feeds and addresses of Twitter and X, turns typed text into addresses to try, and
 * reads the author, link and text out of an entry. Name and handle come from one split of the
 * entry's author text, so both are missing together when it has no brackets. The functions keep no
 * state and leave the entry as it is.
 */
import { TwitterDomain, TwitterOrigin, XDomain } from '../address/outside-services'
import type { EntryJson } from '../entry/entry-json'
import { pickRichestLinkedArticle } from '../entry/linked-article'
import { ProductLinks } from '../product-site'
import { htmlToText } from '../text/html-text'

export const TwitterSetupHelpUrl = `${ProductLinks.documentation}/twitter`
export const TwitterIntegrationFaqUrl = `${ProductLinks.documentation}/twitter-questions`
export const TwitterIntegrationUpdateUrl = `${ProductLinks.changelog}/twitter`

const addressStarts = [TwitterDomain, XDomain].flatMap((domain) => [
  `https://${domain}`,
  `https://www.${domain}`,
  `www.${domain}`,
  domain,
])

export function isTwitterFeed(feedId: string | null | undefined): boolean {
  return Boolean(feedId?.startsWith(`feed/${TwitterOrigin}`))
}

export function isTwitterUrl(url: string): boolean {
  return addressStarts.some((start) => url.startsWith(start))
}

/** The addresses that a typed text may stand for: only a hashtag, only a person, or any of these and a search. */
export function buildTwitterUrls(text: string): string[] {
  // The order matters: a leading sign decides first, and a full address must be caught before the
  // text is taken for a name, a hashtag and a search.
  if (text.startsWith('#')) return [`${TwitterOrigin}/hashtag/${text.slice(1)}`]
  if (text.startsWith('@')) return [`${TwitterOrigin}/${text.slice(1)}`]
  if (isTwitterUrl(text)) return [text]
  return [
    `${TwitterOrigin}/${text}`,
    `${TwitterOrigin}/hashtag/${text}`,
    `${TwitterOrigin}/search?q=${encodeURIComponent(text)}`,
  ]
}

/** The name of the author, from the title of the feed. */
export function getTwitterFeedTitle(feedTitle: string): string {
  // Without " Tweets" indexOf gives -1, which as an end would cut off just the last character; the
  // maximum makes it 0, so the result is empty.
  return feedTitle.slice(0, Math.max(0, feedTitle.indexOf(' Tweets')))
}

export function getTweetAuthorName(entry: EntryJson): string | undefined {
  return splitTweetAuthor(entry)?.name
}

export function getTweetAuthorHandle(entry: EntryJson): string | undefined {
  return splitTweetAuthor(entry)?.handle
}

export function getTweetAuthorIcon({ authorDetails }: EntryJson): string | undefined {
  return authorDetails?.icon
}

export function getTweetLink({ alternate }: EntryJson): string | undefined {
  return alternate?.[0]?.href
}

/** The text of the post. Returns nothing when it only repeats the title of the article that it links to. */
export function getTweetText({ content, linked }: EntryJson): string | undefined {
  const article = pickRichestLinkedArticle(linked)
  if (!article || !content?.content) return undefined
  const [beforeLink = ''] = content.content.split('<a', 1)
  // ".@" has to go before "@", or its dot would stay. Each replace takes out the first occurrence
  // only.
  const text = ['#', '.@', '@'].reduce((rest, sign) => rest.replace(sign, ''), htmlToText(beforeLink))
  const title = article.title?.replace(/[‘’]/g, "'").replace(/[“”]/g, '"')
  // With a title of 40 characters, a text of fewer than 50 that contains the title's first 20
  // counts as a repetition.
  const isRepeated = title && text.length < 1.25 * title.length && text.includes(title.slice(0, 20))
  return isRepeated ? undefined : htmlToText(content.content).trim()
}

export function isRetweetOf(text: string, handle: string): boolean {
  return text.includes(`(${handle}) retweeted:`)
}

export function stripRetweetPrefix(text: string, handle = ''): string {
  const prefix = `RT ${handle}:`
  return text.startsWith(prefix) ? text.slice(prefix.length) : text
}

/** Authors are written as "Name (handle)". */
function splitTweetAuthor({ author = '' }: EntryJson) {
  const end = author.lastIndexOf(')')
  const start = author.lastIndexOf('(', end)
  if (end < 0 || start < 0) return undefined
  return { name: author.slice(0, start), handle: author.slice(start + 1, end) }
}
