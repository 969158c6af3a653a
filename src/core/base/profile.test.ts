import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services'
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

test('an erased account is signed out, whatever becomes of the sign-out request', async () => {
  await cloud.setFaults({ path: '^/v3/auth/logout$', hang: true })
  await profile.askEraseAccount()
  expect(corvane.getUserId()).toBeUndefined()
  expect(SessionCache.load()).toBeUndefined()
})

test('an account that the cloud does not erase stays signed in', async () => {
  await cloud.setFaults({ method: 'DELETE', path: '^/v3/profile$', status: 500 })
  await expect(profile.askEraseAccount()).rejects.toThrow()
  expect(corvane.getUserId()).toBe('ada')
})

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

test('an answer that comes after signing out changes nothing', async () => {
  const refreshed = profile.askRefresh()
  profile.onNoUserIdentified()
  await refreshed
  expect(profile.getUserInfo()).toEqual({})
})

test('remembers which outside services are connected', () => {
  profile.markIntegrationAsConnected('oneNote')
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
