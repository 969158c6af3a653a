/*
 * Runs the session code against a fake store and a fake renewal, and checks which token a request
 * gets and what stays stored. Each test first stores a session, then lets `ensureSession` or
 * `SessionCache` work on it. `location` is replaced, because a renewal that is refused for good
 * reloads the page.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { renewWith, sessionStore, storeSession } from './fake-cloud.testing'
import { loadNativeSession, setSessionNative } from './native-session'
import { ensureSession, SessionCache } from './session'

const minute = 60 * 1000
const reload = vi.fn()

beforeEach(() => {
  vi.stubGlobal('location', { reload })
  renewWith({ tandroToken: 'token-2', tandroExpirationTime: Date.now() + 60 * minute })
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  reload.mockClear()
  sessionStore.ensureAccessToken.mockClear()
})

test('a session is renewed ahead of its end, and waited for when it has ended', async () => {
  // Renewal begins 30 minutes ahead. With 29 left it runs in the background, so the caller still
  // gets 'token-1'; at -1 the caller waits for 'token-2'. Without a refresh token, a valid session
  // is used up, and an ended one is deleted.
  const cases: [minutesLeft: number, tandroRefreshToken: string, renewals: number, token?: string][] = [
    [31, 'refresh', 0, 'token-1'],
    [29, 'refresh', 1, 'token-1'],
    [29, '', 0, 'token-1'],
    [-1, 'refresh', 1, 'token-2'],
    [-1, '', 0, undefined],
  ]
  for (const [minutesLeft, tandroRefreshToken, renewals, token] of cases) {
    sessionStore.ensureAccessToken.mockClear()
    await storeSession({ tandroRefreshToken, tandroExpirationTime: Date.now() + minutesLeft * minute })
    expect((await ensureSession())?.tandroToken).toBe(token)
    expect(sessionStore.ensureAccessToken).toHaveBeenCalledTimes(renewals)
  }
  expect(sessionStore.session).toBeUndefined()
})

test('reads what older versions stored, and nothing from what is no session', async () => {
  sessionStore.session = '{"tandroId":"ada","tandroPlan":"pro"}'
  await loadNativeSession()
  expect(SessionCache.load()).toEqual({ tandroId: 'ada', plan: 'pro' })
  // Loading writes the migrated session back without waiting for it, so the store changes a little
  // later.
  await vi.waitFor(() => expect(sessionStore.session).toBe('{"tandroId":"ada","plan":"pro"}'))

  vi.spyOn(console, 'error').mockReturnValue()
  // The first text fails to parse, which is logged; the other two parse, but have no `tandroId`.
  for (const text of ['{"tandroId', 'null', '[]']) {
    sessionStore.session = text
    await loadNativeSession()
    expect(SessionCache.load()).toBeUndefined()
    expect(sessionStore.session).toBe(text)
  }
})

test('the page starts over signed out only when the session can never be renewed', async () => {
  await storeSession({ tandroExpirationTime: 1 })
  sessionStore.ensureAccessToken.mockRejectedValueOnce(new Error('no connection'))
  await expect(ensureSession()).rejects.toThrow('no connection')
  expect(sessionStore.session).toBeDefined()
  expect(reload).not.toHaveBeenCalled()

  sessionStore.ensureAccessToken.mockRejectedValueOnce(new Error('auth error'))
  // Checked inside `reload`, because the order counts: a page that still found the session would
  // reload for ever.
  reload.mockImplementation(() => expect(sessionStore.session).toBeUndefined())
  expect(await ensureSession()).toBeUndefined()
  expect(reload).toHaveBeenCalledTimes(1)
})

test('who signs out while the session is being renewed stays signed out', async () => {
  await storeSession()
  // `true` forces a renewal even while the session is valid, so the sign-out below happens before
  // it is finished.
  const renewed = ensureSession(true)
  await setSessionNative()
  expect(await renewed).toBeUndefined()
  expect(SessionCache.load()).toBeUndefined()
  expect(sessionStore.session).toBeUndefined()
})
