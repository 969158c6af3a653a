import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers, storeSession } from '../../core/base/fake-cloud'
import { setSessionNative } from '../../core/base/native-session'
import { Net } from '../../core/base/net'
import { Profile } from '../../core/base/profile'
import { createServiceContainer } from '../../core/base/service-container'
import { queryClient } from '../queries/query-client'
import { Enterprise } from '../team/enterprise'
import { Preferences } from './preferences'

// Many blogs have a feed for each of their tags.
const feed = 'subscription/feed/https://a.test/tag/tea/rss'

let answers: Record<string, unknown>
let sent: Request[]
let preferences: Preferences

beforeEach(async () => {
  vi.useFakeTimers()
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  answers = { '/v3/profile': { id: 'ada', plan: 'pro' }, '/v3/preferences': {} }
  sent = fakeAnswers(answers)
  await storeSession()
})

afterEach(() => {
  queryClient.clear()
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function start(saved: Record<string, unknown> = {}) {
  answers['/v3/preferences'] = saved
  globalThis.corvane = createServiceContainer({
    enterprise: { factory: (name) => new Enterprise(name) },
    net: { factory: (name) => new Net(name) },
    preferences: { factory: (name) => new Preferences(name) },
    profile: { factory: (name) => new Profile(name) },
  })
  await corvane.askSyncIdentity()
  preferences = corvane.service('preferences')
}

/** What was saved, request by request. */
function saves() {
  const requests = sent.filter(({ method, url }) => method === 'POST' && url.includes('/v3/preferences'))
  return Promise.all(requests.map((request) => request.clone().json()))
}

test('quick changes make one request, with the last value of each', async () => {
  await start({ 'scroll.mobile': 'paged' })
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('browser.mobile', 'in-app')
  await vi.advanceTimersByTimeAsync(400)
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('scroll.mobile', 'smooth')
  preferences.setPreference('entryOverviewSize.mobile', 'cards')
  preferences.setPreference('leftNavWidthPref', 280)
  await vi.advanceTimersByTimeAsync(500)

  const deleted = '==DELETE=='
  expect(await saves()).toEqual([
    {
      'browser.mobile': 'system',
      'scroll.mobile': deleted,
      'entryOverviewSize.mobile': '5',
      leftNavWidthPref: '280',
    },
  ])
  expect(
    preferences.getPreferences([
      'browser.mobile',
      'scroll.mobile',
      'entryOverviewSize.mobile',
      'leftNavWidthPref',
    ]),
  ).toEqual({
    'browser.mobile': 'system',
    'scroll.mobile': 'smooth',
    'entryOverviewSize.mobile': 'cards',
    leftNavWidthPref: 280,
  })
})

test('a failed save goes out again with the next one, and newer values win', async () => {
  await start()
  answers['/v3/preferences'] = new Response('', { status: 500 })
  preferences.setPreference('browser.mobile', 'system')
  preferences.setPreference('scroll.mobile', 'paged')
  await vi.advanceTimersByTimeAsync(500)
  preferences.setPreference('browser.mobile', 'in-app')
  await vi.advanceTimersByTimeAsync(500)
  expect((await saves())[1]).toEqual({ 'browser.mobile': '==DELETE==', 'scroll.mobile': 'paged' })
})

test('a refresh keeps what is changed until its answer comes, saved or not', async () => {
  await start({ favoritesOrderingId: '["a"]' })
  preferences.toggleFavorite('b')
  let answer = (_: unknown) => {}
  answers['/v3/preferences'] = new Promise((resolve) => {
    answer = resolve
  })
  const refresh = preferences.askRefresh()
  await vi.advanceTimersByTimeAsync(0)

  answers['/v3/preferences'] = {}
  preferences.setPreference('browser.mobile', 'system')
  await vi.advanceTimersByTimeAsync(500)
  expect(await saves()).toHaveLength(1)
  answer({ favoritesOrderingId: '["a"]', 'scroll.mobile': 'paged' })
  await refresh
  expect(preferences.getPreferences(['scroll.mobile', 'browser.mobile'])).toEqual({
    'scroll.mobile': 'paged',
    'browser.mobile': 'system',
  })
  expect(preferences.getFavorites()).toEqual(['b', 'a'])
})

test('the last changes are saved before the session ends', async () => {
  await start()
  preferences.setPreference('theme.mobile', 'black')
  await corvane.askLogout()
  expect(await saves()).toEqual([{ 'theme.mobile': 'black' }])
  expect(preferences.getPreference('theme.mobile')).toBe('white')
})

test('what is changed signed out stays out of the account that signs in', async () => {
  const session = await storeSession()
  await setSessionNative()
  await start()
  expect(preferences.isReady()).toBe(true)
  preferences.recordSearch('cheese')
  expect(preferences.getPreference('recentDiscoverSearches')).toBe('["cheese"]')

  answers['/v3/preferences'] = { recentDiscoverSearches: '["tea"]' }
  answers['/v3/profile'] = { id: 'ada', plan: 'pro', entitlements: { withThreatIntelligence: true } }
  await corvane.askLoginWithSession(session)
  await vi.advanceTimersByTimeAsync(1000)
  expect(await saves()).toEqual([])
  expect(preferences.getPreference('recentDiscoverSearches')).toBe('["tea"]')
  expect(preferences.getPreference('defaultStartPageURI')).toBe('dashboard/threatLandscape')
})

test('a page has its own value, else the one for all pages, else the default for such a page', async () => {
  await start()
  const hides = (contextId: string, contextEntity?: { created?: number; addedDate?: number }) =>
    preferences.getPagePreference('hideReadArticlesFilter', { contextId, contextEntity }) === 'on'
  const newFolder = { created: new Date(2025, 3, 1).getTime() }
  expect(hides(feed)).toBe(true)
  expect(hides(feed, newFolder)).toBe(false)
  expect(hides('board/content/user/ada/tag/b')).toBe(false)

  preferences.setPagePreference('hideReadArticlesFilter', 'on', feed, newFolder)
  expect(hides(feed, newFolder)).toBe(true)
  preferences.setPreference('hideReadArticlesFilter', 'on')
  expect(hides('board/content/user/ada/tag/b')).toBe(true)
  preferences.setPagePreference('hideReadArticlesFilter', 'on', feed, newFolder)
  await vi.advanceTimersByTimeAsync(500)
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
  preferences.setPagePreference('entrySort', 'oldest', 'latest')
  expect(onPagePreferencesChanged).not.toHaveBeenCalled()

  preferences.setPreference('entrySort', 'latest')
  page?.update('entrySort', 'oldest')
  preferences.setPreference('entrySort', 'most popular')
  expect(onPagePreferencesChanged.mock.calls.map(([state]) => state.entrySort)).toEqual(['latest', 'oldest'])

  preferences.releasePagePreferences(page)
  preferences.setPagePreference('entrySort', 'latest', feed)
  expect(onPagePreferencesChanged).toHaveBeenCalledTimes(2)
})

test('values that older clients have saved are read as values of today', async () => {
  const board = { contextId: 'board/content/user/ada/tag/b' }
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
  expect(preferences.getFavorites()).toEqual([])

  await start({ entrySort: 'most popular', translationSelectPref: '{"French":false}' })
  expect(preferences.getPagePreference('entrySort', { contextId: feed })).toBe('most popular')
  expect(preferences.getPagePreference('entrySort', board)).toBe('latest')
  expect(preferences.getPreference('translationSelectPref')).toMatchObject({ French: false, German: true })
})

test('a favorite follows its malware family into another, without holding up the start', async () => {
  const [old, successor] = ['nlp/f/entity/gz:mal:old', 'nlp/f/entity/gz:mal:successor']
  let answer = (_: unknown) => {}
  answers['/v3/entities/.mget'] = new Promise((resolve) => {
    answer = resolve
  })
  await start({ favoritesOrderingId: JSON.stringify([old, 'feed/a']) })
  expect(preferences.isReady()).toBe(true)

  preferences.toggleFavorite('feed/b')
  answer([{ id: old, type: 'malwareFamily', supersededBy: { id: successor } }])
  await vi.advanceTimersByTimeAsync(0)
  expect(preferences.getFavorites()).toEqual(['feed/b', 'feed/a', successor])
})

test('the words of the team win over those of the user', async () => {
  answers['/v3/profile'] = { id: 'ada', plan: 'pro', enterpriseStatus: 'active', enterpriseName: 'tea' }
  answers['/v3/enterprise'] = { preferences: { customizationKey: 'TOPIC_MODELER=2' } }
  await start({ customizationKey: 'REDEF TOPIC_MODELER=1' })
  expect(preferences.hasCustomization('REDEF')).toBe(true)
  expect(preferences.getCustomization('REDEF')).toBeUndefined()
  expect(preferences.getCustomization('TOPIC_MODELER')).toBe('2')

  answers['/v3/enterprise'] = {}
  corvane.service('enterprise').markIntegrationAsConnected('slack')
  await vi.advanceTimersByTimeAsync(0)
  expect(preferences.getCustomization('TOPIC_MODELER')).toBe('1')
})
