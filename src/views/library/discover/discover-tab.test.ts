/*
 * Sends searches through `discoverRoute`, `parseRoute` and `readDiscoverKey` in turn and compares
 * what comes out with what went in. In the third query, the colon after "data" and each angle
 * bracket become spaces, which explains the double spaces.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { parseRoute } from '../../../navigation/route'
import { discoverRoute, readDiscoverKey } from './discover-tab'

beforeEach(() => void fakeServices())

test.each([
  ["What's new? 100%", "What's new? 100%"],
  [
    'https://www.reddit.com/search/?q=%22a%22&type=link',
    'https://www.reddit.com/search/?q=%22a%22&type=link',
  ],
  ['Open data: the <b>blog</b>', 'Open data  the  b blog /b '],
])('a tab is asked to look for %s', (query, expected) => {
  const { key, type } = parseRoute(discoverRoute('redditFeeds', 'search', query))
  expect(type).toBe('discover')
  expect(readDiscoverKey(key)).toEqual({
    activeTab: 'redditFeeds',
    initialSearch: { mode: 'search', query: expected },
  })
})

test('any other route shows websites', () => {
  // "podcasts" is no known tab, and "sources/search/" has a mode but an empty query, so neither
  // yields a search.
  for (const key of [undefined, '', 'sources', 'podcasts', 'sources/search/']) {
    expect(readDiscoverKey(key)).toEqual({ activeTab: 'sources', initialSearch: undefined })
  }
})
