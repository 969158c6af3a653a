/*
 * Runs the preferences service against a started test cloud and checks three things: the bodies it
 * sends, the values it reads back and the events it fires. Most tests go through `start`, which
 * seeds the account and restarts the app, leaving the results in the shared `cloud` and
 * `preferences`. Time stands still unless a test advances it, so a delayed save goes out when the
 * clock is moved or `askFlush` is called. The hooks clear the query cache, timers, spies and
 * globals between tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { queryClient } from '../queries/query-client'
import type { Preferences } from './preferences'

// The id contains "/tag/", but this is not the page of a board.
const feed = 'subscription/feed/https://a.test/tag/tea/rss'

type Member = Parameters<typeof startServices>[0]

let cloud: Awaited<ReturnType<typeof startServices>>
let preferences: Preferences

beforeEach(() => {
  // Just the timeout functions are faked: `Date` stays real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(() => {
  // The client is shared by the whole module, so cached answers would reach the next test.
  queryClient.clear()
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** Starts the app for a user with these saved preferences. */
async function start(saved: Record<string, unknown> = {}, member: Member = 'loner') {
  cloud = await startServices(member, ['preferences'])
  // Seeding comes before the restart, because the saved values are loaded when the user is
  // identified.
  await cloud.ask('/v3/preferences', { method: 'POST', body: saved })
  await cloud.restart()
  preferences = corvane.service('preferences')
}

/** The saved preferences, by request. */
function saves() {
  // The seeding request of `start` is not among these: tests that seed values still expect only
  // the bodies of their own changes.
  const requests = cloud.sent.filter(
    ({ method, url }) => method === 'POST' && url.includes('/v3/preferences'),
  )
  // A body can be read only once, so a clone is read and the recorded request stays usable.
  return Promise.all(requests.map((request) => request.clone().json()))
}

test('quick changes make one request, with the last value of each', async () => {
  // Seeded with something other than the default, so that going back to "smooth" has a saved value
  // to delete.
  await start({ 'scroll.mobile': 'paged' })
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('browser.mobile', 'in-app')
  // Still within the waiting time: a save at this point would show up as a second body below.
  await vi.advanceTimersByTimeAsync(400)
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('scroll.mobile', 'smooth')
  preferences.setPreference('entryOverviewSize.mobile', 'cards')
  preferences.setPreference('leftNavWidthPref', 280)
  await vi.advanceTimersByTimeAsync(500)
  // "smooth" is the default, so `setPreference` passes `undefined` on and the key is deleted.
  // "cards" leaves as its code "5", and the number 280 as text.
  expect(await saves()).toEqual([
    {
      'browser.mobile': 'system',
      'scroll.mobile': '==DELETE==',
      'entryOverviewSize.mobile': '5',
      leftNavWidthPref: '280',
    },
  ])

  const changed = {
    'browser.mobile': 'system',
    'scroll.mobile': 'smooth',
    'entryOverviewSize.mobile': 'cards',
    leftNavWidthPref: 280,
  }
  expect(preferences.getPreferences(Object.keys(changed))).toEqual(changed)
  await preferences.askFlush()
  await cloud.restart()
  // Now the values come from the cloud, which proves that code, text and deletion decode to what
  // was set.
  expect(corvane.service('preferences').getPreferences(Object.keys(changed))).toEqual(changed)
})

test('a failed save goes out again with the next one, and newer values win', async () => {
  await start()
  await cloud.setFaults({ method: 'POST', path: '^/v3/preferences$', status: 500 })
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('scroll.mobile', 'paged')
  await preferences.askFlush()
  preferences.setPreference('browser.mobile', 'in-app')
  await vi.advanceTimersByTimeAsync(500)
  // Index 0 is the failed request. The second one repeats "paged" from it, but "system" has given
  // way to "in-app", a default and therefore a deletion.
  expect((await saves())[1]).toEqual({ 'browser.mobile': '==DELETE==', 'scroll.mobile': 'paged' })
})

test('a refresh keeps what is changed until its answer comes, saved or not', async () => {
  const old = { favoritesOrderingId: '["a"]', 'scroll.mobile': 'paged' }
  await start(old)
  // Not saved yet when the refresh begins, unlike the next change, which is made while the refresh
  // is under way.
  preferences.toggleFavorite('b')
  const body = JSON.stringify(old)
  // The answer holds the state from before both changes, so taking it over as it is would undo
  // them.
  await cloud.setFaults({ method: 'GET', path: '^/v3/preferences$', delay: 100, status: 200, body })
  const refresh = preferences.askRefresh()
  preferences.setPreference('browser.mobile', 'system')
  await preferences.askFlush()
  expect(await saves()).toHaveLength(1)

  await refresh
  expect(preferences.getPreferences(['scroll.mobile', 'browser.mobile'])).toEqual({
    'scroll.mobile': 'paged',
    'browser.mobile': 'system',
  })
  expect(preferences.getFavorites()).toEqual(['b', 'a'])
})

test('a refresh tells what another device has changed, and a favorite that was added there stays', async () => {
  await start({ favoritesOrderingId: '["a"]', 'scroll.mobile': 'paged' })
  // Set as an object here and posted below as JSON text with the same content. No event is
  // expected for it, so the two forms must count as equal.
  preferences.setPreference('translationSelectPref', { French: false })
  await preferences.askFlush()
  const body = {
    favoritesOrderingId: '["b","a"]',
    'user/tomas/category/news': 'show',
    [`${feed}/entryOverviewSize.mobile`]: '5',
    translationSelectPref: '{"French":false}',
  }
  await cloud.ask('/v3/preferences', { method: 'POST', body })
  const onPreferenceChanged = vi.fn()
  preferences.registerObserver({ onPreferenceChanged })
  // Who comes back to the app finds their lists as they were.
  await preferences.askCatchUp()
  // The folder's key has slashes too, but "news" is no defined preference, so the whole key is
  // reported as the name. The page's layout is held back, because its last part is one that lists
  // reload for.
  const changes = [
    ['favoritesOrderingId', '["b","a"]'],
    ['user/tomas/category/news', 'show'],
  ]
  expect(onPreferenceChanged.mock.calls).toEqual(changes)
  await preferences.askRefresh()
  // The full refresh brings the layout as well. The key is split at its last slash, so the slashes
  // in the feed's id stay in the context, and "5" arrives as "cards".
  expect(onPreferenceChanged.mock.calls).toEqual([...changes, ['entryOverviewSize.mobile', 'cards', feed]])
  preferences.toggleFavorite('c')
  expect(preferences.getFavorites()).toEqual(['c', 'b', 'a'])
})

test('the last changes are saved before the session ends', async () => {
  await start()
  preferences.setPreference('theme.mobile', 'black')
  await corvane.askLogout()
  // The clock was not moved: signing out itself must send what is waiting.
  expect(await saves()).toEqual([{ 'theme.mobile': 'black' }])
  expect(preferences.getPreference('theme.mobile')).toBe('white')
})

test('what is changed signed out stays out of the account that signs in', async () => {
  cloud = await startServices(undefined, ['preferences'], { toast: { hide: vi.fn() } })
  const saved = { recentDiscoverSearches: '["tea"]' }
  await cloud.ask('/v3/preferences', { as: 'analyst', method: 'POST', body: saved })
  preferences = corvane.service('preferences')
  expect(preferences.isReady()).toBe(true)
  preferences.recordSearch('cheese')
  expect(preferences.getPreference('recentDiscoverSearches')).toBe('["cheese"]')

  await corvane.askLoginWithSession(cloud.sessions.analyst)
  // Gives a change that had wrongly moved into the account time to be sent before the account is
  // checked.
  await vi.advanceTimersByTimeAsync(1000)
  await preferences.askFlush()
  expect(await cloud.ask('/v3/preferences', { as: 'analyst' })).toMatchObject(saved)
  expect(preferences.getPreference('recentDiscoverSearches')).toBe('["tea"]')
  // Some defaults depend on the account, so the definitions must be built anew after signing in.
  expect(preferences.getPreference('defaultStartPageURI')).toBe('dashboard/threatLandscape')
})

test('a page has its own value, else the one for all pages, else the default for such a page', async () => {
  await start()
  const hides = (contextId: string, contextEntity?: { created?: number; addedDate?: number }) =>
    preferences.getPagePreference('hideReadArticlesFilter', { contextId, contextEntity }) === 'on'
  // Months count from 0, so this is the first of April, after the day in March from which new
  // streams show read articles.
  const newFolder = { created: new Date(2025, 3, 1).getTime() }
  expect(hides(feed)).toBe(true)
  expect(hides(feed, newFolder)).toBe(false)
  expect(hides('board/content/user/ada/tag/b')).toBe(false)

  // The page would have "off" by its age, so "on" differs and is stored.
  preferences.setPagePreference('hideReadArticlesFilter', 'on', feed, newFolder)
  expect(hides(feed, newFolder)).toBe(true)
  preferences.setPreference('hideReadArticlesFilter', 'on')
  expect(hides('board/content/user/ada/tag/b')).toBe(true)
  // The same call has the opposite effect now: with "on" set for all pages, the page would inherit
  // it, so its own value is deleted.
  preferences.setPagePreference('hideReadArticlesFilter', 'on', feed, newFolder)
  await preferences.askFlush()
  expect(await saves()).toEqual([
    { hideReadArticlesFilter: 'on', [`${feed}/hideReadArticlesFilter`]: '==DELETE==' },
  ])
})

test('an open page follows its own changes and those for all pages', async () => {
  await start()
  const page = preferences.lookupMobilePagePreferences({ prefContext: feed })
  const onPagePreferencesChanged = vi.fn()
  page?.registerObserver({ onPagePreferencesChanged })

  preferences.setPreference('entryOverviewSize.mobile', 'cards')
  // The last argument is the id of another page, not a sort order. The open page reads its own
  // value again, finds it unchanged and stays silent.
  preferences.setPagePreference('entrySort', 'oldest', 'latest')
  expect(onPagePreferencesChanged).not.toHaveBeenCalled()

  preferences.setPreference('entrySort', 'latest')
  page?.update('entrySort', 'oldest')
  // No third event: the page has its own "oldest" by now, which wins over the value for all pages.
  preferences.setPreference('entrySort', 'most popular')
  expect(onPagePreferencesChanged.mock.calls.map(([state]) => state.entrySort)).toEqual(['latest', 'oldest'])

  preferences.releasePagePreferences(page)
  preferences.setPagePreference('entrySort', 'latest', feed)
  expect(onPagePreferencesChanged).toHaveBeenCalledTimes(2)
})

test('values that older clients have saved are read as values of today', async () => {
  const board = { contextId: 'board/content/user/ada/tag/b' }
  // "10" and "7" are old codes, first mapped to "0" and "5" and then decoded. An unknown font
  // falls back to the default one, while broken JSON is returned untouched.
  const legacy: [name: string, saved: unknown, read: unknown][] = [
    ['entryOverviewSize.mobile', '10', 'titleOnly'],
    ['entryOverviewSize.desktop', '7', 'cards'],
    ['entryOverviewSize.desktop', '1', 'titleOnly'],
    ['entryOverviewSize.desktop', '3', 'magazine'],
    ['entryFontFamily', 'comic', 'merriweather'],
    ['displayDensity', '34', 34],
    ['favoritesOrderingId', 'half a li', 'half a li'],
  ]
  for (const [name, saved, read] of legacy) {
    await start({ [name]: saved })
    expect(preferences.getPreference(name)).toEqual(read)
  }
  // The last row is still loaded: text that can't be parsed makes an empty list instead of an
  // error.
  expect(preferences.getFavorites()).toEqual([])

  await start({ entrySort: 'most popular', translationSelectPref: '{"French":false}' })
  expect(preferences.getPagePreference('entrySort', { contextId: feed })).toBe('most popular')
  // The same saved value reads differently here, because boards can't be sorted by popularity.
  expect(preferences.getPagePreference('entrySort', board)).toBe('latest')
  expect(preferences.getPreference('translationSelectPref')).toMatchObject({ French: false, German: true })
})

test('a favorite follows its malware family into another, without holding up the start', async () => {
  const [heron, lantern] = ['nlp/f/entity/gz:ta:paper-heron', 'nlp/f/entity/gz:mal:tin-lantern']
  await start({}, 'analyst')
  await cloud.setFaults({ path: '^/v3/entities/.mget$', delay: 100 })
  // The first start has looked the entities up already. Without this, the restart could take them
  // from the cache and never meet the delay.
  queryClient.clear()
  await cloud.restart()
  preferences = corvane.service('preferences')
  expect(preferences.isReady()).toBe(true)
  expect(preferences.getFavorites()).toEqual([heron, lantern])

  // Changes the list during the lookup. The replacement must start from the list as it is
  // afterwards, or "feed/b" would be lost.
  preferences.toggleFavorite('feed/b')
  // `waitFor` advances the faked clock between its checks.
  await vi.waitFor(() =>
    expect(preferences.getFavorites()).toEqual(['feed/b', heron, 'nlp/f/entity/gz:mal:glass-lantern']),
  )
})

test('the words of the team win over those of the user', async () => {
  await start({ customizationKey: 'REDEF TOPIC_MODELER=1' }, 'admin')
  const setTeamKey = async (customizationKey: string) => {
    await cloud.ask('/v3/enterprise', { method: 'POST', body: { preferences: { customizationKey } } })
    // `Preferences` reads the team's key again when the enterprise service tells of a change, so
    // this call provokes one.
    corvane.service('enterprise').markIntegrationAsConnected('slack')
  }
  await setTeamKey('TOPIC_MODELER=2')
  await vi.waitFor(() => expect(preferences.getCustomization('TOPIC_MODELER')).toBe('2'))
  expect(preferences.hasCustomization('REDEF')).toBe(true)
  // A word without "=" is present but has no value, so only `hasCustomization` can tell it from a
  // missing one.
  expect(preferences.getCustomization('REDEF')).toBeUndefined()

  await setTeamKey('')
  // The two keys are merged at each read, so the user's own value was covered, not overwritten.
  await vi.waitFor(() => expect(preferences.getCustomization('TOPIC_MODELER')).toBe('1'))
})
