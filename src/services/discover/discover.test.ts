/*
 * Checks how Discover fills its topic catalogue and how it splits and completes the suggestions
 * for a typed text. The catalogue tests run the real service against the cloud of startServices
 * and count the requests in `sent`. The suggestion tests go through the `suggest` helper, which
 * puts fakes in place of the services that askAutocomplete asks, so the numbers of topics and
 * sources are exact.
 */
import { existsSync } from 'node:fs'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { Feed } from '../../model/library/feed'
import { createGoogleNewsSearchFeedInfo, Discover } from './discover'
import { topicCatalogue } from './topic-catalogue'

type Suggestions = Awaited<ReturnType<Discover['askAutocomplete']>>

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(() => vi.unstubAllGlobals())

test('topics get what the cloud knows of them, once for each key', async () => {
  const { sent } = await startServices(undefined, ['discover'])
  const discover = corvane.service('discover')
  const sections = await discover.askDefaultTopics('mobile-pt')
  // The sixth featured row for Portuguese has the theme "politics", hence the picture
  // "politics-featured". The record's `topFeedInfo` stays on the topic and is repeated as
  // `featured`.
  expect(sections?.[0]?.topics[5]).toEqual({
    label: 'Política',
    topicId: 'política',
    key: 'pt:política',
    visual: 'politics-featured',
    language: 'pt',
    featured: expect.objectContaining({ id: expect.stringContaining('feed/') }),
    topFeedInfo: sections?.[0]?.topics[5]?.featured,
  })
  // `toBe` wants the very same array, which shows that it came from the map of enriched
  // catalogues.
  expect(await discover.askDefaultTopics('mobile-pt')).toBe(sections)
  // An unknown key ends before a request is made, so the count below stays at one.
  expect(await discover.askDefaultTopics('mobile-xx')).toBeNull()
  expect(sent).toHaveLength(1)
})

test('a cloud that misses a topic gives no catalogue, and is asked again', async () => {
  const { sent, setFaults } = await startServices(undefined, ['discover'])
  const discover = corvane.service('discover')
  // One record for many keys: the lengths differ, so the records can't be matched to topics by
  // their place.
  await setFaults({ path: '^/v3/topics/discover/', status: 200, body: '[{}]' })
  expect(await discover.askDefaultTopics('mobile-en')).toBeNull()
  expect(await discover.askDefaultTopics('mobile-en')).toBeNull()
  // A failed answer is not kept, so the second call asks again.
  expect(sent).toHaveLength(2)
})

test('every topic has its picture in the app', () => {
  const topics = Object.values(topicCatalogue).flatMap((sections = []) =>
    sections.flatMap(({ topics }) => topics),
  )
  // Comparing with an empty list makes a failure name the topics without a picture.
  expect(topics.filter(({ visual }) => !existsSync(`public/images/topics/${visual}.svg`))).toEqual([])
})

describe('suggestions for what is typed', () => {
  /** Lets the cloud find this many topics, and these sources. Some of the sources are known keywords. */
  function suggest(query: string, topicCount: number, feeds: Partial<Feed>[]): Promise<Suggestions> {
    fakeServices({
      ixo: {
        // Ignores the requested count, so that the cut to eight is left to askAutocomplete.
        askTopicAutocomplete: async () => Array.from({ length: topicCount }, (_, id) => ({ id: `${id}` })),
      },
      feeds: { _askSearchFeeds: async () => ({ feeds }) },
      preferences: { getPagePreference: () => undefined },
    })
    return new Discover().askAutocomplete(query, 8)
  }

  test.each([
    [6, 2, '6 2'],
    [6, 6, '4 4'],
    [2, 7, '2 6'],
  ])('%i topics and %i sources share eight places', async (topicCount, feedCount, shown) => {
    // Half of eight is 4. With 6 topics and 2 sources, topics may take max(4, 8 - 2) = 6. With 6
    // and 6, both are cut to 4. With 2 and 7, sources may take max(4, 8 - 2) = 6.
    const { topics, feeds } = await suggest('tea', topicCount, Array(feedCount).fill({}))
    expect(`${topics.length} ${feeds.length}`).toBe(shown)
  })

  test('end with the news about it, where that makes sense', async () => {
    const listKeywords = async (query: string, topicCount = 0, known: string[] = []) => {
      const feeds = known.map((googleNewsKeyword) => ({ isGoogleNews: true, googleNewsKeyword }))
      return (await suggest(query, topicCount, feeds)).keywordAlerts.map((feed) => feed.googleNewsKeyword)
    }
    expect(await listKeywords(' tea ')).toEqual(['tea'])
    // Case and outer quotation marks don't count in the comparison, so no second alert is added.
    expect(await listKeywords('tea', 0, ['"Tea"'])).toEqual(['"Tea"'])
    for (const query of ['', '#', '#tea', 't', 'tea.example', 'http://tea']) {
      expect(await listKeywords(query)).toEqual([])
    }
    // Four topics are not fewer than half of eight, so a plain word gets no alert. The quoted one
    // below still does.
    expect(await listKeywords('tea', 4)).toEqual([])
    expect(await listKeywords('“tea.example”', 4)).toEqual(['"tea.example"'])
    expect(await listKeywords('« today’s tea »')).toEqual(['"today\'s tea"'])
  })

  test('leave out dead sources, unless their address was typed', async () => {
    const feeds: Partial<Feed>[] = [{ state: 'dead' }, { state: 'alive' }]
    // "tea" is no address, so the dead source is filtered out.
    expect((await suggest('tea', 0, feeds)).feeds).toHaveLength(1)
    expect((await suggest('https://tea.example', 0, feeds)).feeds).toHaveLength(2)
  })

  test('know a keyword on one site by its whole name', async () => {
    // An empty query returns at once. The call only puts the fakes in place for the direct calls
    // below.
    await suggest('', 0, [])
    expect(createGoogleNewsSearchFeedInfo('tea site:sea.example', 'fr')).toMatchObject({
      title: 'tea in sea.example',
      googleNewsLanguage: 'fr',
      isGoogleNews: true,
    })
    expect(createGoogleNewsSearchFeedInfo('', 'fr')).toBeNull()
    expect(createGoogleNewsSearchFeedInfo('tea', 'nl')).toBeNull()
  })
})
