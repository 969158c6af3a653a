/*
 * Runs the services for keyword alerts, Reddit, starter kits and website feeds together against
 * the cloud of startServices. Most tests change something through a service and then read the
 * cloud directly, so that they see what was really saved. The keyword tests cover the order of
 * steps in askSave: look up the feed, check the account, add the new feed, remove the old one,
 * then pass on preferences and tell observers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import type { CollectionJson } from '../../model/library/collection'
import { getFeedPageUri } from '../../model/stream/stream-id'

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(async () => {
  // Flushes while the services still run and the globals are still stubbed. The steps after it
  // take both away.
  await corvane.askFlush()
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The id contains slashes, so it has to be encoded before it goes into a path.
 */
const harbour = 'enterprise/halyard/category/harbour'

function start(member: Parameters<typeof startServices>[0]) {
  return startServices(member, [
    ...(['feeds', 'personalcollections', 'enterprisecollections', 'keywordalerts'] as const),
    ...(['libraries', 'reddit', 'starterkits', 'topics', 'websitefeeds'] as const),
  ])
}

test.each([
  ['admin', true],
  ['editor', false],
] as const)('a keyword is changed in all folders that belong to the %s', async (member, isTeamChanged) => {
  // The editor has no admin access to the team's folders, so askSave looks only at the personal
  // ones and leaves the team's feed as it was.
  const cloud = await start(member)
  const alerts = corvane.service('keywordalerts')
  const search = { keyword: 'kelp', languageCode: 'en' }
  const id = (await alerts.askSuggestFeed(search))?.id ?? ''
  const own = await corvane.service('personalcollections').askSave({ label: 'Mine', feeds: [{ id }] })
  // Written as the admin in both runs, because the team's folder must hold the feed even when the
  // editor is signed in.
  await cloud.ask(`/v3/enterprise/collections/${encodeURIComponent(harbour)}/feeds`, {
    as: 'admin',
    method: 'POST',
    body: { id, title: 'kelp' },
  })
  const preferences = corvane.service('preferences')
  // A favourite and a page preference under the old id show later whether they move to the new
  // one.
  preferences.toggleFavorite(id)
  preferences.setPagePreference('entryOverviewSize.mobile', 'cards', getFeedPageUri(id))
  const replaced = vi.fn()
  alerts.registerObserver({ onKeywordAlertReplaced: replaced })
  /** The keyword's feeds in the user's own folders, and in those of the team. */
  const listAlerts = async () => {
    const [mine, teams]: CollectionJson[][] = await Promise.all([
      cloud.ask('/v3/collections'),
      cloud.ask('/v3/enterprise/collections'),
    ])
    const folders = [
      mine?.find((folder) => folder.id === own.id),
      teams?.find((folder) => folder.id === harbour),
    ]
    // Other sources in the folders are left out, so the expected lists hold just the alert as
    // pairs of id and title.
    return folders.map((folder) =>
      folder?.feeds?.filter((feed) => feed.id?.includes('kelp')).map((feed) => [feed.id, feed.title]),
    )
  }

  // The same keyword and language give the same feed id. Adding it again only changes the title,
  // and askSave returns before it removes anything or fires the event.
  expect(await alerts.askSave({ ...search, id, title: 'Seaweed' })).toBe(id)
  expect(await listAlerts()).toEqual([[[id, 'Seaweed']], [[id, isTeamChanged ? 'Seaweed' : 'kelp']]])
  expect(replaced).not.toHaveBeenCalled()

  // The domain becomes part of the search and so of the feed id. Now the old feed is really
  // replaced.
  const newId = await alerts.askSave({ ...search, id, title: 'Seaweed', domain: 'tidewright.example' })
  expect(newId).not.toBe(id)
  expect(await listAlerts()).toEqual([
    [[newId, 'Seaweed']],
    [isTeamChanged ? [newId, 'Seaweed'] : [id, 'kelp']],
  ])
  expect(replaced).toHaveBeenCalledExactlyOnceWith(id, newId)
  expect([preferences.isFavorite(id), preferences.isFavorite(newId)]).toEqual([false, true])
  expect(preferences.getSaved('entryOverviewSize.mobile', getFeedPageUri(newId))).toBe('cards')

  // There is no news feed for Dutch, so askSuggestFeed returns undefined, which askSave reports
  // with the same error as a dead feed.
  const inDutch = { ...search, id: newId, title: 'Zeewier', languageCode: 'nl' }
  await expect(alerts.askSave(inDutch)).rejects.toThrow('Failed to update dead feeds')
})

test('a keyword is changed for whoever asked, and only where somebody follows it', async () => {
  const cloud = await start('admin')
  const alerts = corvane.service('keywordalerts')
  const search = { keyword: 'kelp', languageCode: 'en' }
  const id = (await alerts.askSuggestFeed(search))?.id ?? ''
  const change = { ...search, id, title: 'Seaweed' }
  // The feed can be found, but no folder holds it yet, so there is nothing to replace.
  await expect(alerts.askSave(change)).rejects.toThrow('None of your folders')

  const folder = { label: 'Mine', feeds: [{ id, title: 'kelp' }] }
  // Both accounts follow the same feed. A change that landed in the wrong account would therefore
  // show up in its title.
  for (const as of ['admin', 'loner'] as const) {
    await cloud.ask('/v3/collections', { as, method: 'POST', body: folder })
  }
  // The delay holds askSave at its search while the other account signs in, before anything has
  // been written.
  await cloud.setFaults({ path: 'search/feeds', delay: 300 })
  // Not awaited yet, but the expectation is attached before the login, so the rejection finds a
  // handler whenever it comes.
  const outcome = expect(alerts.askSave(change)).rejects.toThrow('The account has changed')
  await corvane.askLoginWithSession(cloud.sessions.loner)
  await outcome
  const folders: CollectionJson[] = await cloud.ask('/v3/collections', { as: 'loner' })
  expect(folders.flatMap(({ feeds }) => feeds).find((feed) => feed?.id === id)?.title).toBe('kelp')
})

test('a keyword that another device has moved is changed where it is now', async () => {
  const cloud = await start('loner')
  const alerts = corvane.service('keywordalerts')
  const search = { keyword: 'kelp', languageCode: 'en' }
  const id = (await alerts.askSuggestFeed(search))?.id ?? ''
  const folders = corvane.service('personalcollections')
  const { id: oldId } = await folders.askSave({ label: 'Old', feeds: [{ id }] })
  // Lists the folders before the move, when "Old" still holds the feed.
  await folders.askListCollections()
  // The move is made by direct requests, past the service, as another device would do it. Only the
  // refresh in askSave can bring it to light.
  await cloud.ask('/v3/collections', { method: 'POST', body: { label: 'New', feeds: [{ id }] } })
  const source = `${encodeURIComponent(oldId)}/feeds/${encodeURIComponent(id)}`
  await cloud.ask(`/v3/collections/${source}`, { method: 'DELETE' })

  await alerts.askSave({ ...search, id, title: 'Seaweed' })
  const saved: CollectionJson[] = await cloud.ask('/v3/collections')
  const holders = saved.filter(({ feeds }) => feeds?.some((feed) => feed.title === 'Seaweed'))
  // Had askSave trusted the earlier list, it would have added the renamed feed to "Old".
  expect(holders.map(({ label }) => label)).toEqual(['New'])
})

test('Reddit is searched by the name of a subreddit, an address there, or words', async () => {
  await start('loner')
  const queries = ['r/slow news', 'https://www.reddit.com/r/tides', 'low tide']
  const found = await Promise.all(queries.map((query) => corvane.service('reddit').askFeeds(query)))
  // Results keep the order of the queries. Only plain words lead to two addresses: the subreddit
  // "r/lowtide" and a search for "low tide".
  expect(found.map((feeds) => feeds.map(({ id }) => id.replace('feed/https://api.reddit.com/', '')))).toEqual(
    [['r/slownews'], ['r/tides'], ['r/lowtide', 'search/?q=low%20tide']],
  )
})

test('industries have their kits of sources, from libraries that are read once', async () => {
  const cloud = await start('loner')
  const kits = await corvane.service('starterkits').askStarterKits(['food', 'banks', 'medTech'])
  expect(kits.map(({ label, starterKitName }) => `${label} ${starterKitName}`)).toEqual([
    'Food food',
    'Banks banks',
    'Med tech medTech',
  ])
  // Three industries need just two libraries, because the names are gathered in a set before they
  // are asked for.
  expect(cloud.listRequests()).toEqual(['GET /v3/library/ixoIndustries', 'GET /v3/library/ixoHealthTech'])
  const [food] = kits
  const ids = food?.feeds.map(({ id }) => id) ?? []
  expect(ids).toHaveLength(4)
  // The sources that lend their icons have to be among the kit's own.
  expect(ids).toEqual(expect.arrayContaining(food?.faviconFeedIds ?? []))
})

test('a web page becomes a source in its folder, and is seen before', async () => {
  await start('loner')
  const [folder] = await corvane.service('personalcollections').askListCollections()
  const pages = corvane.service('websitefeeds')
  const info = { categoryId: folder?.id ?? '', url: 'https://quay.example', title: 'Quay' }
  // The preview comes before askCreate and needs no feed id.
  expect(await pages.askPreviewFeed(info)).toHaveLength(3)
  const feedId = await pages.askCreate(info)
  // Lists the folders again, because the check needs the folder as it is after the page was added.
  const [changed] = await corvane.service('personalcollections').askListCollections()
  expect(changed?.containsFeed(feedId)).toBe(true)
})
