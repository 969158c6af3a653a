/*
 * Checks the helpers that recognise feeds of Google, Reddit, YouTube and Twitter and read meaning
 * out of their addresses, titles and summaries. The helpers take plain values and need no
 * services, so there is no shared set-up. Several tests pair a valid input with a near miss, to
 * show where recognition stops. Searches on Google News are also built and read back, which ties
 * the writing and the parsing functions together.
 */
import { expect, test, vi } from 'vitest'
import { getFirstLinkHtml } from '../text/first-link'
import { isGoogleAlertUrl, stripGoogleAlertTitlePrefix, unwrapGoogleAlertLink } from './google-alerts'
import {
  buildGoogleNewsFeedId,
  buildGoogleNewsSiteQuery,
  getGoogleNewsFeedLanguage,
  getGoogleNewsKeyword,
  getGoogleNewsPublisher,
  getGoogleNewsQuery,
  isGoogleNewsUrl,
  parseGoogleNewsSiteQuery,
} from './google-news'
import { isRedditApiFeed, isRedditUrl } from './reddit'
import {
  buildTwitterUrls,
  getTweetAuthorHandle,
  getTweetAuthorName,
  getTwitterFeedTitle,
  isTwitterUrl,
  stripRetweetPrefix,
} from './twitter'
import { isYouTubeFeed } from './youtube'

const news = 'feed/https://news.google.com'

test('feeds of other services are known by their address', () => {
  expect(isGoogleAlertUrl('feed/https://www.GOOGLE.com/alerts/feeds/1/2')).toBe(true)
  // The name of the service in a query is not enough; it has to be the host.
  expect(isGoogleAlertUrl('https://site.test/alerts?from=google.com')).toBe(false)
  expect(isGoogleNewsUrl(`${news}/rss/search?q=a`)).toBe(true)
  expect(isGoogleNewsUrl('feed/https://site.test/news')).toBe(false)
  expect(isRedditApiFeed('feed/https://api.reddit.com/r/a')).toBe(true)
  expect(isRedditUrl('www.reddit.com/r/a')).toBe(true)
  expect(isRedditUrl('https://reddit.com/r/a')).toBe(false)
  expect(isYouTubeFeed('feed/https://www.youtube.com/feeds/videos.xml')).toBe(true)
  expect(isYouTubeFeed('feed/https://www.youtube.com/watch')).toBe(false)
  expect(isTwitterUrl('www.x.com/ada')).toBe(true)
})

// The target is decoded, so `%3F` becomes `?` and `+` a space. In the second link `50%` is not a
// valid escape, so the link is returned unchanged, as is one that wraps nothing.
test.each([
  ['https://www.google.com/url?rct=j&url=https://a.test/x%3Fq%3Done+two&ct=ga', 'https://a.test/x?q=one two'],
  ['https://www.google.com/url?rct=j&url=https://a.test/50%&ct=ga', undefined],
  ['https://a.test/', undefined],
])('the link of an alert, %j, leads to %j or stays', (link, target) => {
  expect(unwrapGoogleAlertLink(link)).toBe(target ?? link)
})

// An empty subject means that the prefix was found with nothing after it; `undefined` means that
// there was no prefix. Without a separator, `Google Alert kelp` has none.
test.each([
  ['Google Alert - kelp', 'kelp'],
  ['Alerte Google : algues', 'algues'],
  ['Google アラート - 昆布', '昆布'],
  ['Google Alert - ', ''],
  ['Google Alert kelp', undefined],
])('the alert %j is about %j', (title, subject) => {
  expect(stripGoogleAlertTitlePrefix(title)).toBe(subject)
})

// The second keyword holds characters with a meaning in addresses or queries: `&`, quotes and `%`.
// A missing domain is read back as an empty text.
test.each([
  ['sea wall', undefined],
  ['sea wall & "R&D" 50%', 'a.test'],
])('a search for %j in %j is read back from its feed', (keyword, domain) => {
  const id = buildGoogleNewsFeedId(buildGoogleNewsSiteQuery(keyword, domain), 'ru')
  expect(parseGoogleNewsSiteQuery(getGoogleNewsQuery(id) ?? '')).toEqual({ domain: domain ?? '', keyword })
  expect(getGoogleNewsKeyword(id)).toBe(keyword)
  expect(getGoogleNewsFeedLanguage(id)).toBe('ru')
})

test('searches of older clients, and of languages without an edition', () => {
  // Keeps warnings about unsupported languages out of the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(getGoogleNewsQuery(`${news}/rss/search?q=sea+wall&hl=pt-BR`)).toBe('sea wall')
  // A lone `%` cannot be decoded, so the raw text is kept instead of an error being thrown.
  expect(getGoogleNewsQuery(`${news}/rss/search?q=50%`)).toBe('50%')
  // The region is ignored: `pt-BR` is read as `pt`. A language without an edition gives
  // `undefined`, both when reading and when building.
  expect(getGoogleNewsFeedLanguage(`${news}/rss/search?q=a&hl=pt-BR`)).toBe('pt')
  expect(getGoogleNewsFeedLanguage(`${news}/rss/search?q=a&hl=nl`)).toBeUndefined()
  expect(buildGoogleNewsFeedId('zee', 'nl')).toBeUndefined()
})

// The site may stand before, within or after the keywords; the words around it are joined again
// with a single space.
test.each([
  ['site:a.test sea wall', 'a.test', 'sea wall'],
  ['sea site:a.test wall', 'a.test', 'sea wall'],
  ['sea wall site:a.test', 'a.test', 'sea wall'],
])('%j searches %j for %j', (query, domain, keyword) => {
  expect(parseGoogleNewsSiteQuery(query)).toEqual({ domain, keyword })
})

test('a summary of Google News names the publisher and links to the article', () => {
  // The `>` inside the quoted title must not end the tag, and neither capitals nor single quotes
  // may hide the link.
  const link = `<A title="a > b" href='https://a.test/'>The <b>wall</b></A>`
  const summary = `<ol><li>${link} <font color="#6f6f6f">Tidewright</font></li><li><a href="/">B</a></li></ol>`
  expect(getGoogleNewsPublisher(summary)).toBe('Tidewright')
  expect(getFirstLinkHtml(summary)).toBe(link)
  // `abbr` also starts with an a but is no link, so the whole text comes back. An unclosed link
  // runs to the end of the text.
  expect(getFirstLinkHtml('<abbr>no link</abbr>')).toBe('<abbr>no link</abbr>')
  expect(getFirstLinkHtml('so <a href="/">open')).toBe('<a href="/">open')
})

// Plain text may be a user, a hashtag or a search, in that order. Only the search encodes `&`, as
// `%26`.
test.each([
  ['#sea', ['https://twitter.com/hashtag/sea']],
  ['@ada', ['https://twitter.com/ada']],
  ['https://x.com/ada', ['https://x.com/ada']],
  [
    'a&b',
    ['https://twitter.com/a&b', 'https://twitter.com/hashtag/a&b', 'https://twitter.com/search?q=a%26b'],
  ],
])('on Twitter, %j may mean %j', (text, urls) => {
  expect(buildTwitterUrls(text)).toEqual(urls)
})

test('who wrote a tweet', () => {
  // The name has brackets of its own, so only the last pair, with the `@`, may count as the
  // handle. The space before it stays in the name.
  const entry = { id: 't', author: 'Ada (at sea) (@ada)' }
  expect(getTweetAuthorName(entry)).toBe('Ada (at sea) ')
  expect(getTweetAuthorHandle(entry)).toBe('@ada')
  expect(getTweetAuthorHandle({ id: 't', author: 'Ada' })).toBeUndefined()
  expect(getTwitterFeedTitle('ada Tweets')).toBe('ada')
  expect(getTwitterFeedTitle('ada')).toBe('')
  expect(stripRetweetPrefix('RT @ada: hello', '@ada')).toBe(' hello')
})
