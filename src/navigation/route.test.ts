/*
 * Checks how routes are read into page records and how stream links are built. The table rows go
 * through `parseRoute` for one signed-in user, and each row names just the fields it is about,
 * since the match is partial. The user has to be set before a route is read, because the start
 * page and the welcome page share their routes. The last table goes the other way, from a stream's
 * id to its link.
 */
import { expect, test } from 'vitest'
import { fakeServices } from '../core/base/fake-services.testing'
import { ProductWebOrigin as web } from '../model/stream/stream-id'
import { type PageInfo, parseRoute, streamPageUrl } from './route'

/**
 * Called without an id, it stands for nobody signed in.
 */
function signIn(userId?: string) {
  fakeServices({}, { getUserId: () => userId })
}

const news = 'user/ada/category/news'
/**
 * Has slashes, a question mark and a ready-made `%2F`. `streamPageUrl` turns that into `%252F`, so
 * the single decoding in `parseRoute` gives `%2F` back, and the encoded question mark does not cut
 * off the path.
 */
const source = 'feed/http://a.test/rss?tag=%2F'

test.each<[route: string, expected: Partial<PageInfo>]>([
  ['entry/abc', { type: 'entry', key: 'abc', uri: 'entry/abc' }],
  ['entry/', { type: 'entry', key: '' }],
  ['settings', { type: 'settings', key: undefined }],
  ['discover-pt-BR/sources', { type: 'discover', language: 'pt-BR', key: 'sources' }],
  [
    'saveEntry?fromUrl=true&url=https%3A%2F%2Fa.test%2Fb&url=metadata:c+d',
    { type: 'saveEntry', key: undefined, parameters: { fromUrl: 'true', url: 'metadata:c d' } },
  ],

  [
    `collection/content/${encodeURIComponent(news)}`,
    { type: 'personalCollection', key: news, streamId: news, prefContext: `collection/content/${news}` },
  ],
  ['collection/content/user/ada/category/global.all', { type: 'personalCollection', prefContext: 'latest' }],
  [
    'collection/content/user/eve/category/global.all',
    { prefContext: 'collection/content/user/eve/category/global.all' },
  ],
  ['collection/content/enterprise/t/category/c', { type: 'teamCollection' }],
  ['board/enterprise/t/tag/b', { type: 'teamTag', streamId: 'enterprise/t/tag/b' }],
  ['board/content/user/ada/tag/b', { type: 'personalTag', prefContext: 'board/content/user/ada/tag/b' }],
  ['priority/priority/user/ada/priority/p', { type: 'priority', streamId: 'user/ada/priority/p' }],
  ['subscription/feed/http://a.test/rss', { type: 'feed', key: 'feed/http://a.test/rss' }],
  [streamPageUrl(source), { type: 'feed', streamId: source, prefContext: `subscription/${source}` }],

  [`${web}/i/search/in?term=a`, { type: 'search', key: 'in', parameters: { term: 'a' } }],
  [`${web}/d.7/entry/abc`, { type: 'entry', uri: 'entry/abc' }],
  [`${web}/board/content/x`, { type: 'personalTag', key: 'x' }],
  ['tandro://entry/abc', { type: 'entry', key: 'abc', uri: 'entry/abc' }],

  // Today keeps its preferences, however it is reached.
  ['my', { type: 'today', prefContext: 'my' }],
  ['tandro://', { type: 'today', prefContext: 'my', uri: 'today' }],
  ['tandro://entry/none', { type: 'today', prefContext: 'my' }],
  [`${web}/`, { type: 'today', prefContext: 'my' }],
  [`${web}/i/entry/%3Cscript%3E`, { type: 'today' }],
])('%s', (route, expected) => {
  signIn('ada')
  expect(parseRoute(route)).toMatchObject(expected)
})

test('the welcome page is for nobody signed in', () => {
  signIn()
  expect(parseRoute('welcome')).toMatchObject({ type: 'welcome' })
  // `data:` counts as unsafe at the start of a word, so this becomes `welcome`, while `metadata:`
  // in the table above passes.
  expect(parseRoute('entry/data:text')).toMatchObject({ type: 'welcome' })
})

test('a route that is missing or cut off says so', () => {
  expect(() => parseRoute(undefined)).toThrow('Invalid Tandro URL:')
  // `isUnsafe` swallows its own decoding error; this one comes from decoding the key.
  expect(() => parseRoute('entry/50%')).toThrow(URIError)
})

test.each([
  [news, 'collection/content'],
  ['user/ada/tag/b', 'board/content'],
  ['user/ada/priority/p', 'priority/content'],
  ['feed/http://a.test/rss', 'subscription'],
])('the page of %s is under %s', (id, page) => {
  // The id is encoded as a whole, so its slashes cannot be taken for those of the path.
  expect(streamPageUrl(id)).toBe(`${web}/i/${page}/${encodeURIComponent(id)}`)
})
