/*
 * Runs the preferences service against a test cloud and checks what becomes of a change when
 * something gets in the way of saving it: another account signs in, an old refresh answers late,
 * the storage is full or the app restarts. Each test starts its own services, makes the change
 * through `setPreference` and then looks at the requests in `cloud.sent`, at the storage or at the
 * value itself.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { fakeLocalStorage } from '../../core/base/fake-storage.testing'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test.each([
  ['saved', 200],
  ['not saved, for the cloud has refused it,', 500],
])('a change that is %s does not land in the account of who signs in next', async (_, status) => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  const cloud = await startServices('admin', ['preferences'])
  const { admin, viewer } = cloud.sessions
  await cloud.setFaults({ method: 'POST', path: '^/v3/preferences$', status, body: '{}' })

  corvane.service('preferences').setPreference('scroll.mobile', 'paged')
  await corvane.askLoginWithSession(viewer)
  expect(corvane.getUserId()).toBe(viewer.tandroId)
  const saves = cloud.sent.filter(({ method }) => method === 'POST')
  // Both cases expect exactly one POST. A second one with the viewer's token would mean that the
  // admin's change had been written to the account that signed in next.
  expect(saves.map(({ headers }) => headers.get('Authorization'))).toEqual([`Bearer ${admin.tandroToken}`])
})

test('the late answer to an earlier refresh takes no change back', async () => {
  const cloud = await startServices('admin', ['preferences'])
  const preferences = corvane.service('preferences')
  const ask = fetch
  let arrive = () => {}
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    // The stub puts the former `fetch` back on its first call, so only the first refresh is held
    // up and later requests go straight through.
    vi.stubGlobal('fetch', ask)
    const answer = await ask(...request)
    await new Promise<void>((resolve) => {
      arrive = resolve
    })
    return answer
  })
  const late = preferences.askRefresh()
  await vi.waitFor(() => expect(cloud.sent).toHaveLength(1))
  preferences.setPreference('scroll.mobile', 'paged')
  await preferences.askFlush()
  await preferences.askRefresh()
  arrive()
  await late
  expect(preferences.getPreference('scroll.mobile')).toBe('paged')
})

test('when the storage is full, no older value comes back after a new start', async () => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  const stored = fakeLocalStorage()
  let limit = 1000
  vi.spyOn(localStorage, 'setItem').mockImplementation((key, value) => {
    if (value.length > limit) throw new DOMException('full', 'QuotaExceededError')
    stored.set(key, value)
  })
  const cloud = await startServices('admin', ['preferences'])
  const preferences = () => corvane.service('preferences')
  const before = preferences().getPreference('customizationKey')
  await cloud.setFaults({ method: 'POST', path: '^/v3/preferences$', status: 503 })
  preferences().setPreference('scroll.mobile', 'paged')
  preferences().setPreference('customizationKey', 'older')
  // The limit is now the length of what is stored. The entry with "newer and longer" no longer
  // fits, but the shorter one with only `scroll.mobile` does, so that change survives while
  // "older" must not.
  limit = [...stored.values()].join().length
  preferences().setPreference('customizationKey', 'newer and longer')
  await cloud.restart()
  expect(preferences().getPreference('scroll.mobile')).toBe('paged')
  expect(preferences().getPreference('customizationKey')).toBe(before)
})

test('what the cloud has not taken outlasts the app, and goes out by itself once the cloud is well', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  const stored = fakeLocalStorage()
  const cloud = await startServices('admin', ['preferences'])
  await cloud.setFaults({ method: 'POST', path: '^/v3/preferences$', status: 503 })
  corvane.service('preferences').setPreference('scroll.mobile', 'paged')
  await cloud.restart()
  expect(corvane.service('preferences').getPreference('scroll.mobile')).toBe('paged')

  // This passes the save delay of 500 ms, so the first try meets the 503. The retry follows 30
  // seconds after that failure, at about 30,500 ms, and the clock stops at 31,000.
  await vi.advanceTimersByTimeAsync(1000)
  await cloud.setFaults()
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await cloud.ask('/v3/preferences')).toMatchObject({ 'scroll.mobile': 'paged' })
  expect(stored.size).toBe(0)
})
