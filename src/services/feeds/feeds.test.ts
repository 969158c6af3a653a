/*
 * Tests the feeds service against a local cloud that `start` sets up for a given kind of member.
 * The tests check the service's answers, and where caching or early exits matter, also the
 * requests that the cloud recorded. Each test begins with its own cloud and ends with the services
 * flushed and stopped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { Feed, FeedJson } from '../../model/library/feed'

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(async () => {
  // The order matters: the flush needs running services, and the silenced console is restored only
  // after the stop.
  await corvane.askFlush()
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const tidewright = 'feed/https://tidewright.example/rss'
const harbour = 'enterprise/halyard/category/harbour'

async function start(member: Parameters<typeof startServices>[0] = 'admin') {
  const cloud = await startServices(member, ['personalcollections', 'enterprisecollections', 'feeds'])
  return { cloud, feeds: corvane.service('feeds') }
}

test('a source that both the team and the user have is the team’s, and there once', async () => {
  const { feeds } = await start()
  const team = corvane.service('enterprisecollections')
  // Gives the team's copy a title of its own, so that the title shows which of the two copies the
  // joined list kept.
  await team.askRenameFeed(harbour, { id: tidewright, title: 'Tides of the team' })
  const all = await feeds.askAllFeeds()
  expect(all.filter(({ id }) => id === tidewright)).toMatchObject([{ title: 'Tides of the team' }])
  const folders = (await feeds.askListAllCollectionsForFeed(tidewright)).map(({ id }) => id)
  expect(folders[0]).toMatch(/^user/)
  expect(folders.at(-1)).toBe(harbour)
  expect(await feeds.askHasNewsletterFeeds()).toBe(true)
  expect(await feeds.askListAllUserTopics()).toContain('oceans')
})

test('only who may change the team’s folders renames a source there too', async () => {
  const { cloud, feeds } = await start('viewer')
  const { id } = await corvane
    .service('personalcollections')
    .askSave({ label: 'Mine', feeds: [{ id: tidewright }] })
  // Passes no `inTeam`, so the default asks for editor access, which a viewer lacks. The team's
  // folder therefore keeps the title `Tidewright`.
  await feeds.askRenameFeed(tidewright, 'Tides')
  // Asks the cloud itself, so the titles are those it has stored and not those in a service's
  // lists.
  const titleIn = async (path: string, folderId: string) => {
    const folders: { id: string; feeds: FeedJson[] }[] = await cloud.ask(path)
    const folder = folders.find((folder) => folder.id === folderId)
    return folder?.feeds.find((feed) => feed.id === tidewright)?.title
  }
  expect(await titleIn('/v3/collections', id)).toBe('Tides')
  expect(await titleIn('/v3/enterprise/collections', harbour)).toBe('Tidewright')
})

test('a source that nobody here follows is looked up once; one that the cloud does not know is dead', async () => {
  const { cloud, feeds } = await start('newcomer')
  expect(await feeds.askMetadata(tidewright, { cachedOnly: true })).toBeUndefined()
  // Both calls start before either has an answer, and they must share one request. The
  // `cachedOnly` call after them is answered from the kept record, so the count below stays at 1.
  expect(await Promise.all([feeds.askMetadata(tidewright), feeds.askMetadata(tidewright)])).toMatchObject([
    { title: 'Tidewright', streamId: tidewright },
    { title: 'Tidewright' },
  ])
  expect(await feeds.askMetadata(tidewright, { cachedOnly: true })).toBeDefined()
  expect(cloud.listRequests().filter((request) => request.includes('/v3/feeds/'))).toHaveLength(1)

  const unheard = 'feed/https://unheard.example/rss'
  expect(await feeds.askMetadata(unheard)).toMatchObject({ id: unheard, state: 'dead' })
  // Unlike `askMetadata`, which makes up a dead record for an unknown source, the lookup of
  // several leaves it out.
  expect((await feeds.askFeedsMetadata([unheard, tidewright])).map(({ id }) => id)).toEqual([tidewright])
  expect((await feeds.askRecentEntries(tidewright))?.map((entry) => entry.getFeedId())).toEqual(
    Array(3).fill(tidewright),
  )
  expect(await feeds.askHasContent(tidewright)).toBe(true)
})

test('another source may stand for one, but no third one for that', async () => {
  const { feeds } = await start('newcomer')
  await feeds.askEnrichAndCacheFeeds([
    { id: 'feed/a', canonicalFeedId: 'feed/b' },
    { id: 'feed/b', canonicalFeedId: 'feed/c' },
  ])
  // The record of `feed/a` leads to `feed/b`, whose own canonical id isn't followed any further.
  // Following such ids without end could run in circles.
  expect(await feeds.askMetadata('feed/a')).toMatchObject({ id: 'feed/b' })
})

test('a search finds sources by a word of two letters or more', async () => {
  const { cloud, feeds } = await start()
  // These three return before a request is built, which the empty list of requests confirms.
  for (const query of ['', 't', '#tech']) expect(await feeds.askSearchFeeds(query)).toEqual([])
  expect(cloud.listRequests()).toEqual([])
  expect(await feeds._askSearchFeeds('tidewright.example', { withWebsite: true })).toMatchObject({
    feeds: [{ id: tidewright, streamId: tidewright }],
    websiteFeed: { id: tidewright },
  })
})

test('what is recommended is new to the user, and nothing under advanced privacy', async () => {
  const { cloud, feeds } = await start()
  const followed = await feeds.askUserSubscribedFeeds()
  const recommended = await feeds.askUnsubscribedFeedRecommendations(tidewright)
  expect(recommended.length).toBeGreaterThan(0)
  expect(recommended.filter((feed) => followed.some(({ id }) => id === feed.id))).toEqual([])

  // Differs from the followed source only in `http:`, which is raised to https before the
  // comparison. The next candidate has a different feed address and can only be caught by its
  // website, and the last one matches in neither.
  const sameSource = { id: 'feed/http://tidewright.example/rss' } as Feed
  const website = followed.find(({ id }) => id === tidewright)?.website?.replace('https:', 'http:')
  const sameSite = { id: 'feed/https://mirror.example', website } as Feed
  const other = { id: 'feed/https://other.example' } as Feed
  expect(await feeds.askFilterOutSubscribedFeeds([sameSource, sameSite, other])).toEqual([other])

  await corvane.service('enterprise').askUpdateAdvancedPrivacy(true)
  // Empties the record, so that the final check covers only the call for recommendations.
  cloud.sent.length = 0
  expect(await feeds.askUnsubscribedFeedRecommendations(tidewright)).toEqual([])
  expect(cloud.listRequests()).toEqual([])
})
