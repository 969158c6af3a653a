/*
 * Tests how a search text becomes either a list of sources or a route to another tab. Each test
 * starts the services for itself and then calls the search functions directly, without drawing
 * anything. The expectations lean on the test data behind those services, such as the "Tidewright"
 * source and the "security" topic.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../../local/cloud/start-services.testing'
import type { Feed } from '../../../../model/library/feed'
import { discoverRoute } from '../discover-tab'
import {
  askAboutTopic,
  askSimilar,
  askSimilarTo,
  askSubmitted,
  type SearchOutcome,
  toTopic,
} from './search-sources'

afterEach(() => vi.unstubAllGlobals())

const start = () => startServices('loner', ['discover', 'feeds', 'ixo', 'libraries', 'starterkits'])

test('a submitted text is a topic, or else a name or an address', async () => {
  const { sent } = await start()
  const topic = await askSubmitted('Security', 'en')
  expect(topic).toMatchObject({ query: '#security', isEnglishInstead: false })
  expect(topic).toHaveProperty('starterKits.0')
  // The typographic quotes are straightened for the request only; the query in the result keeps
  // them as typed.
  expect(await askSubmitted('„Tidewright“', 'en')).toMatchObject({
    query: '„Tidewright“',
    feeds: [{ title: 'Tidewright' }],
  })
  // No topic has this name, so the search falls back to sources by name. That uses the label
  // without "#", which is why the query loses it.
  expect(await askSubmitted('#Zeppelins', 'en')).toMatchObject({ query: 'Zeppelins', feeds: [] })

  // Empties the same array in place, so that only the requests of the next search are compared.
  sent.length = 0
  expect(await askSubmitted('https://nowhere.example/a/b', 'en')).toMatchObject({ feeds: [] })
  // The full address finds nothing, so its origin is tried once. The second search stops there
  // because its text already equals the origin. Requests without a "q" parameter are filtered out.
  expect(sent.map(({ url }) => new URL(url).searchParams.get('q')).filter(Boolean)).toEqual([
    'https://nowhere.example/a/b',
    'https://nowhere.example',
  ])
})

test.each([
  ['reddit.com/r/netsec', 'redditFeeds'],
  ['https://x.com/ada', 'twitterFeeds'],
  ['x.company.example', undefined],
  ['twitter.community.example', undefined],
] as const)('%s belongs to the tab %s', async (address, tab) => {
  await start()
  // The last two addresses begin like x.com and twitter.com but belong to other hosts. Their tab
  // is undefined, so an ordinary search result with the address as its query is expected instead
  // of a route.
  const route = tab && discoverRoute(tab, 'search', address)
  expect(await askSubmitted(address, 'en')).toMatchObject(route ? { route } : { query: address })
})

test('a topic that has no sources in a language shows the English ones', async () => {
  await start()
  // Nothing is found for "ja", so the topic is asked for again in "en", and the result is marked
  // accordingly.
  const outcome = await askAboutTopic(toTopic('#security'), 'ja')
  expect(outcome).toMatchObject({ isEnglishInstead: true })
  expect(outcome).toHaveProperty('feeds.0.title', 'Drawbridge')
})

test('sources like another begin with it, also when the cloud does not know it', async () => {
  await start()
  const stranger = { id: 'feed/https://stranger.example/rss', title: 'Stranger' } as Feed
  const listTitles = (outcome?: SearchOutcome) =>
    outcome && 'feeds' in outcome ? outcome.feeds.map(({ title }) => title) : []
  // With no recommendations for this source, its title is searched for and the source is put in
  // front of what that finds. The second entry only has to exist.
  expect(listTitles(await askSimilar(stranger, 'en')).slice(0, 2)).toEqual(['Stranger', expect.any(String)])
  const similar = listTitles(await askSimilarTo('Tidewright', 'en'))
  expect(similar.slice(0, 2)).toEqual(['Tidewright', expect.not.stringMatching('Tidewright')])
  expect(await askSimilarTo('Nobody knows this one', 'en')).toBeUndefined()
})
