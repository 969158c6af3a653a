/*
 * Recognises feeds from Google News by their ids, reads the search and the language out of them,
 * and builds ids for new keyword feeds. The ids are scanned as text for markers such as `q=` and
 * `ned=`. A search may end in a `site:` limit, which `buildGoogleNewsSiteQuery` appends and
 * `parseGoogleNewsSiteQuery` splits off again, so the two must agree on its form.
 */
import { decodeQueryValue } from '../address/decode-query-value'
import { GoogleNewsOrigin } from '../address/outside-services'
import { containsInOrder } from '../text/contains-in-order'
import { scanBetween } from '../text/tag-scan'

/** The edition of Google News for each language in which keywords can be followed. */
export const GoogleNewsEditions = {
  en: 'us',
  ja: 'jp',
  zh: 'cn',
  fr: 'fr',
  de: 'de',
  ru: 'ru_ru',
  pt: 'pt-PT_pt',
  it: 'it',
  ko: 'kr',
  pl: 'pl_pl',
  es: 'es_us',
} as const

export type GoogleNewsLanguage = keyof typeof GoogleNewsEditions
export const GoogleNewsLanguages = Object.keys(GoogleNewsEditions) as GoogleNewsLanguage[]

export function isGoogleNewsUrl(text: string | null | undefined): boolean {
  const address = text?.toLowerCase() ?? ''
  return containsInOrder(address, '.google.', '/news') || containsInOrder(address, 'news.google.', '/rss')
}

/** The search of a feed from Google News. */
export function getGoogleNewsQuery(feedId: string | null | undefined): string | undefined {
  if (!feedId || !isGoogleNewsUrl(feedId)) return undefined
  // The second form is the one that `buildGoogleNewsFeedId` writes. Its words are percent-encoded,
  // so an equals sign in them can't be mistaken for the `q=` of the first form.
  const query = scanBetween(feedId, 'q=', '&') ?? scanBetween(feedId, '/section/q/', '/')
  if (!query?.content) return undefined
  try {
    return decodeQueryValue(query.content)
  } catch (error) {
    // A value that can't be decoded is returned raw, so the feed still counts as a search feed.
    console.warn('[googleNews] broken query', error)
    return query.content
  }
}

export function isGoogleNewsSearchFeed(feedId: string | null | undefined): boolean {
  return Boolean(getGoogleNewsQuery(feedId))
}

/** The search of a feed from Google News, without the website to which it is limited. */
export function getGoogleNewsKeyword(feedId: string | null | undefined): string | undefined {
  return parseGoogleNewsSiteQuery(getGoogleNewsQuery(feedId) ?? '').keyword || undefined
}

export function getGoogleNewsFeedLanguage(feedId: string | null | undefined): GoogleNewsLanguage | undefined {
  // `hl` takes precedence over `ned`, and only its first part counts: `pt-BR` gives `pt`. If that
  // code is not in the list, the result is undefined and `ned` is not tried.
  const interfaceLanguage = scanBetween(feedId ?? '', 'hl=', '&')?.content
  if (interfaceLanguage) {
    const [code] = interfaceLanguage.toLowerCase().split(/[-_]/)
    return GoogleNewsLanguages.find((language) => language === code)
  }
  const edition = scanBetween(feedId ?? '', 'ned=', '&')?.content
  return GoogleNewsLanguages.find((language) => GoogleNewsEditions[language] === edition)
}

/** Returns nothing when keywords can't be followed in the language. */
export function buildGoogleNewsFeedId(query: string, language = 'en'): string | undefined {
  const known = GoogleNewsLanguages.find((code) => code === language)
  // Encoding turns a slash in the query into `%2F`. A bare one would end the scan in
  // `getGoogleNewsQuery` early, and `a/b` would come back as `a`.
  const words = encodeURIComponent(query)
  return (
    known &&
    `feed/${GoogleNewsOrigin}/news/rss/search/section/q/${words}/${words}?ned=${GoogleNewsEditions[known]}`
  )
}

export function buildGoogleNewsSiteQuery(keyword: string, domain: string | null | undefined): string {
  return domain ? `${keyword} site:${domain}` : keyword
}

export function parseGoogleNewsSiteQuery(query: string): { domain: string; keyword: string } {
  const site = scanBetween(query, 'site:', ' ')
  if (!site) return { domain: '', keyword: query }
  const before = query.slice(0, query.indexOf('site:'))
  // An end beyond the query means that nothing follows the domain. Then the space before `site:`
  // is trimmed, so `rate hike site:host` gives the keyword `rate hike`. Otherwise that space
  // stays, because it parts the words before the limit from those after it.
  const isLast = site.end > query.length
  return { domain: site.content, keyword: isLast ? before.trim() : before + query.slice(site.end) }
}

/** Finds the publisher of an article in the summary that Google News has written. */
export function getGoogleNewsPublisher(summary: string | null | undefined): string | undefined {
  // Depends on the exact markup, colour included; a summary written in another way gives
  // undefined.
  return scanBetween(summary ?? '', '<font color="#6f6f6f">', '</font>')?.content || undefined
}
