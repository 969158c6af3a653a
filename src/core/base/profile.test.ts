/*
 * Runs the profile service against a local cloud that is started anew for each test, with `ada`
 * signed in. Faults in that cloud delay, refuse or hang single requests, and a mocked `GET` holds
 * an answer back, so that answers arrive in an awkward order. The tests then compare what the app
 * shows with what the cloud was asked. They use the global `corvane`, so mocks and globals are
 * restored after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { httpRequest } from './http'
import type { Profile } from './profile'
import { SessionCache } from './session'

let cloud: Awaited<ReturnType<typeof startServices>>
let profile: Profile

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  cloud = await startServices('editor', ['profile'])
  profile = corvane.service('profile')
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

// The erasure does not wait for the logout request, so a request that hangs cannot keep
// `askEraseAccount` from resolving. Waiting for it would let this test time out.
test('an erased account is signed out, whatever becomes of the sign-out request', async () => {
  await cloud.setFaults({ path: '^/v3/auth/logout$', hang: true })
  await profile.askEraseAccount()
  expect(corvane.getUserId()).toBeUndefined()
  expect(SessionCache.load()).toBeUndefined()
})

test('what is unsaved goes out before an erasure, whose late answer signs out nobody else', async () => {
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/profile$', delay: 100 })
  corvane.service('preferences').setPreference('theme', 'night')
  const erased = profile.askEraseAccount()
  const requests = ['POST /v3/preferences', 'DELETE /v3/profile']
  // The list must match exactly, so the flush comes before the erasure. It also makes sure that
  // the `DELETE` is under way, and held for 100 ms, when the next user signs in.
  await vi.waitFor(() => expect(cloud.listRequests()).toEqual(requests))
  await corvane.askLoginWithSession(cloud.sessions.loner)
  await erased
  expect(corvane.getUserId()).toBe('tomas')
})

test('an account that the cloud does not erase stays signed in', async () => {
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/profile$', status: 500 })
  await expect(profile.askEraseAccount()).rejects.toThrow()
  expect(corvane.getUserId()).toBe('ada')
})

// `toBe` compares the object itself: the failed refresh must leave the very profile that the
// update returned.
test('takes the profile that an update answers with, and keeps the old one when it fails', async () => {
  const onProfileChanged = vi.fn()
  profile.registerObserver({ onProfileChanged })
  const updated = await profile.askUpdateUserInfo({ fullName: 'Ada L.', picture: '//a.test/2.png' })
  expect(updated).toMatchObject({ userId: 'ada', name: 'Ada L.', picture: 'https://a.test/2.png' })
  expect(onProfileChanged).toHaveBeenCalledWith(updated)

  await cloud.setFaults({ path: '^/v3/profile$', status: 500 })
  await expect(profile.askRefresh()).rejects.toThrow()
  expect(profile.getUserInfo()).toBe(updated)
})

test('the last of two quick changes stays, also when an older answer comes later', async () => {
  const showsLast = () => expect(profile.getUserInfo().name).toBe('Ada King')
  // The answer is fetched at once but handed over after both updates. By then the count of changes
  // has gone from 0 to 2, so the refresh drops it and asks again, this time without the mock.
  vi.spyOn(corvane.service('net'), 'GET').mockImplementationOnce(async (url) => {
    const answer = await httpRequest('GET', url)
    await vi.waitFor(showsLast)
    return answer
  })
  const refreshed = profile.askRefresh()
  await cloud.setFaults({ method: 'POST', path: '^/v3/profile$', delay: 50 })
  const first = profile.askUpdateUserInfo({ fullName: 'Ada L.' })
  // The delay must hit the first update alone. If both were sent together, the second could be
  // answered first, and the older name would stay.
  await vi.waitFor(() => expect(cloud.listRequests()).toContain('POST /v3/profile'))
  await cloud.setFaults()
  await Promise.all([refreshed, first, profile.askUpdateUserInfo({ fullName: 'Ada King' })])
  showsLast()
  expect(await cloud.ask('/v3/profile')).toMatchObject({ fullName: 'Ada King' })
})

test('a service that was disconnected stays so when an older answer comes later', async () => {
  expect(profile.isIntegrationConnected('evernote')).toBe(true)
  vi.spyOn(corvane.service('net'), 'GET').mockImplementationOnce(async (url) => {
    const answer = await httpRequest('GET', url)
    await cloud.ask('/v3/evernote/auth', { method: 'DELETE' })
    // This raises the count of changes after the answer was fetched, so the refresh drops that
    // answer and asks again. The cloud was told first, so the second answer agrees.
    profile.markIntegrationAsDisconnected('evernote')
    return answer
  })
  await profile.askRefresh()
  expect(profile.isIntegrationConnected('evernote')).toBe(false)
})

// Signing out does not raise the count of changes. What stops the late answer is the comparison of
// ids in `replace`: `ada` is not `undefined`.
test('an answer that comes after signing out changes nothing', async () => {
  const refreshed = profile.askRefresh()
  profile.onNoUserIdentified()
  await refreshed
  expect(profile.getUserInfo()).toEqual({})
})

test('remembers which outside services are connected', () => {
  profile.markIntegrationAsConnected('oneNote')
  // OneNote is the exception among the field names: its connection is kept in
  // `windowsLiveConnected`.
  expect(profile.getUserInfo().windowsLiveConnected).toBe(true)
  expect(profile.isIntegrationConnected('oneNote')).toBe(true)

  profile.loadProfile({ id: 'ada', userId: 'ada', dropboxConnected: true, dropboxUid: '1' })
  profile.markIntegrationAsDisconnected('dropbox')
  expect(profile.isIntegrationConnected('dropbox')).toBe(false)
  expect(profile.getUserInfo().dropboxUid).toBeUndefined()

  profile.unload()
  expect(profile.isIntegrationConnected('dropbox')).toBe(false)
  expect(() => profile.markIntegrationAsConnected('dropbox')).toThrow('not logged in')
})
