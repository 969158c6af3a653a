/*
 * Checks entries that come from search feeds, alerts and social networks, where title, source and
 * address belong to the service and the real ones have to be dug out. Each record holds only the
 * fields that its case needs. The origin tells which service it is, by the stream id or the
 * address of the site, or else the link does.
 */
import { expect, test } from 'vitest'
import type { EntryJson } from './entry-json'
import { makeEntry } from './fake-entry.testing'

const link = (href: string) => [{ href }]
const news = {
  origin: { streamId: 'feed/https://news.google.com/rss/search?q=sea+wall', title: 'sea wall - Google News' },
}
const alert = {
  origin: { streamId: 'feed/https://www.google.com/alerts/feeds/1/2', title: 'Google Alert - kelp' },
}
const wrapped = link('https://www.google.com/url?sa=t&url=https://a.test/%3Fb%3Dc&ct=ga')
const summary = {
  content: '<a href="https://a.test">Wall</a> <font color="#6f6f6f">Tides &amp; Co</font>',
  direction: 'ltr' as const,
}

// Expected are title, source, address and navigation. Only the last " - " splits off the source,
// so "Walls - old and new" stays whole; without one, the source is taken from the summary, and a
// cleaned entry isn't split at all. An address that can't be decoded, like "%", or that isn't a
// web address leaves the link as it was. In the last row the address comes from the link in the
// content, with "&amp;" decoded.
test.each<[Partial<EntryJson>, string, string | undefined, string | undefined, string]>([
  [
    {
      ...news,
      title: 'Walls - old and new - Tides',
      alternate: link('https://news.google.com/1&url=https%3A%2F%2Fa.test'),
    },
    'Walls - old and new',
    'Tides',
    'https://a.test',
    'visit',
  ],
  [
    { ...news, title: 'Wall', summary, alternate: link('https://news.google.com/1&url=%') },
    'Wall',
    'Tides & Co',
    'https://news.google.com/1&url=%',
    'visit',
  ],
  [
    { ...news, title: 'Wall - Tides', cleaned: true, fullContent: 'All' },
    'Wall - Tides',
    'sea wall - Google News',
    undefined,
    'inline',
  ],
  [
    { ...alert, title: '<b>Kelp</b>’s', alternate: wrapped },
    'Kelp’s',
    'Google Alert - kelp',
    'https://a.test/?b=c',
    'visit',
  ],
  [
    { ...alert, title: 'Kelp', alternate: link('https://www.google.com/url?a=b&url=javascript:alert(1)') },
    'Kelp',
    'Google Alert - kelp',
    'https://www.google.com/url?a=b&url=javascript:alert(1)',
    'visit',
  ],
  [
    {
      title: 'Wall',
      alternate: link('https://www.techmeme.com/1'),
      ...{ content: { content: '<a href="https://a.test/?b=1&amp;c">x</a>' } },
    },
    'Wall',
    undefined,
    'https://a.test/?b=1&c',
    'visit',
  ],
])('%j reads as the article itself', (json, title, source, address, navigation) => {
  const entry = makeEntry(json)
  expect([entry.getTitle(), entry.getSourceTitle(), entry.getBestLink(), entry.getNavigation()]).toEqual([
    title,
    source,
    address,
    navigation,
  ])
})

// A name that the reader chose is taken as it is, but one that starts with "Google News:" gives
// way to the term in the feed's title, "sea wall". With "Baidu_" in front, the rest is the term,
// while "a_b_c" yields none.
test.each<[Partial<EntryJson>, string | undefined, string | undefined]>([
  [alert, undefined, 'kelp'],
  [news, 'My walls', 'My walls'],
  [news, 'Google News: walls', 'sea wall'],
  [{ origin: { streamId: 'feed/http://news.baidu.com/ns?word=x', title: 'Baidu_海' } }, undefined, '海'],
  [{ origin: { streamId: 'feed/http://news.baidu.com/ns?word=x', title: 'a_b_c' } }, undefined, undefined],
])('what %j followed as %j has searched for', (json, sourceTitle, term) => {
  expect(makeEntry(json, { sourceTitle }).metadata.prettyTerm).toBe(term)
})

const twitter = { streamId: 'feed/https://twitter.com/ann', title: 'ann Tweets' }

test('a post speaks for its author, or for the article that it is about', () => {
  const post = {
    origin: twitter,
    author: 'Ann Alder (@ann)',
    title: 'RT @ann: Walls',
    content: { content: 'Walls' },
  }
  const tweet = makeEntry(post)
  expect([tweet.getTitle(), tweet.getSourceTitle()]).toEqual(['Walls', '@ann'])
  // The author in the record is the same as before, so it's the wording of the content that makes
  // this a retweet.
  const retweet = makeEntry({ ...post, content: { content: 'Ben (ann) retweeted: Walls' } })
  expect(retweet.metadata.tweet).toMatchObject({ isRetweet: true, twitterFeedAuthorHandle: 'ann' })
  const linked = [{ title: 'Walls rise', origin: { title: 'Tides' } }]
  const article = makeEntry({ ...post, linked, alternate: link('https://twitter.com/1') })
  expect([article.getTitle(), article.getSourceTitle()]).toEqual(['Walls rise', 'Tides'])
  // The linked article replaces only what is shown as title and source. The post's own text and
  // link remain available here.
  expect(article.metadata.tweet).toMatchObject({ content: 'Walls', link: 'https://twitter.com/1' })
})

test('posts of other networks', () => {
  const reddit = makeEntry({
    origin: { streamId: 'feed/https://api.reddit.com/r/tides', title: 'tides Subreddit Posts' },
    originId: 'https://reddit.com/1',
    author: 'ann',
  })
  expect(reddit.metadata.redditPost).toEqual({
    commentsLink: 'https://reddit.com/1',
    subredditName: 'tides',
    userName: 'u/ann',
  })

  const origin = { streamId: 'feed/https://bsky.app/profile/ann' }
  const authorDetails = { username: 'ann.test', fullname: 'Ann' }
  const post = { origin, authorDetails, content: { content: '<p>Walls &amp; sand</p>' } }
  // Without a link to the post there is no post to show, even though author and content are known.
  expect(makeEntry(post).metadata.blueskyPost).toBeUndefined()
  expect(makeEntry({ ...post, alternate: link('https://bsky.app/1') }).metadata.blueskyPost).toEqual({
    authorName: 'Ann',
    authorHandle: '@ann.test',
    content: 'Walls & sand',
    link: 'https://bsky.app/1',
  })
  // There is no stream id here, so the address of the site has to be enough.
  expect(makeEntry({ origin: { htmlUrl: 'https://www.linkedin.com/company/a' } }).metadata).toMatchObject({
    isLinkedinFeed: true,
    noVisual: true,
  })
})

// The id may contain "-" and "_" and ends at the next "&" or "?". The same path on another host is
// no video.
test.each([
  ['https://www.youtube.com/watch?v=a-b_1&t=3', 'a-b_1'],
  ['https://m.youtube.com/shorts/x1?a', 'x1'],
  ['https://a.test/watch?v=x1', undefined],
])('%s shows the video %s', (href, id) => {
  expect(makeEntry({ alternate: link(href) }).metadata.youtube).toBe(id)
})
