import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers, sessionStore, storeSession } from './fake-cloud'
import { Net } from './net'
import { Observable } from './observable'
import { Profile } from './profile'
import { createServiceContainer } from './service-container'

let answers: Record<string, unknown>
let profile: Profile

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  answers = { '/v3/profile': { id: 'ada', fullName: 'Ada', picture: 'http://a.test/1.png', plan: 'pro' } }
  fakeAnswers(answers)
  await storeSession()
  globalThis.corvane = createServiceContainer({
    enterprise: { factory: (name) => Object.assign(new Observable(name), { loadEnterprise() {} }) },
    net: { factory: (name) => new Net(name) },
    profile: { factory: (name) => new Profile(name) },
  })
  await corvane.askSyncIdentity()
  profile = corvane.service('profile')
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('an erased account is signed out, whatever becomes of the sign-out request', async () => {
  answers['/v3/auth/logout'] = new Promise(() => {})
  await profile.askEraseAccount()
  expect(corvane.getUserId()).toBeUndefined()
  expect(sessionStore.session).toBeUndefined()
})

test('an account that the cloud does not erase stays signed in', async () => {
  answers['/v3/profile'] = new Response('', { status: 500 })
  await expect(profile.askEraseAccount()).rejects.toThrow()
  expect(corvane.getUserId()).toBe('ada')
})

test('takes the profile that an update answers with, and keeps the old one when it fails', async () => {
  const onProfileChanged = vi.fn()
  profile.registerObserver({ onProfileChanged })
  answers['/v3/profile'] = { id: 'ada', fullName: 'Ada L.', picture: '//a.test/2.png' }
  const updated = await profile.askUpdateUserInfo({ fullName: 'Ada L.' })
  expect(updated).toMatchObject({ userId: 'ada', name: 'Ada L.', picture: 'https://a.test/2.png' })
  expect(onProfileChanged).toHaveBeenCalledWith(updated)

  answers['/v3/profile'] = new Response('', { status: 500 })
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
