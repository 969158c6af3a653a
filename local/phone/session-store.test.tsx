/*
 * Checks how the session store signs in, signs out and renews, with `fetch` replaced by a mock and
 * the session kept in web storage. One store serves all the tests, and storage and mock are reset
 * before each. The store also holds a running renewal, so a test has to await the one it starts,
 * or the next test would be given it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { SessionStore } from './session-store'

const store = new SessionStore()
const answer = vi.fn<(path: string) => Promise<Response>>()
const mira = JSON.stringify({ tandroId: 'mira', tandroRefreshToken: 'refresh-1' })

beforeEach(() => {
  localStorage.clear()
  answer.mockReset()
  vi.stubGlobal('fetch', answer)
})

/**
 * Makes a new response at each call, because a response body can be read just once.
 */
function renewedTokens() {
  return Response.json({
    id: 'mira',
    plan: 'pro',
    provider: 'Google',
    access_token: 'access-2',
    refresh_token: 'refresh-2',
    expires_in: 3600,
  })
}

test('the first start is signed in, and a sign-out lasts', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  // A failed request leaves the key unset, so the next `getSession` asks again. Had the failure
  // stored an empty text, it would pass for a sign-out.
  answer.mockRejectedValueOnce(new TypeError('no connection'))
  expect(await store.getSession()).toEqual({})
  answer.mockResolvedValueOnce(new Response(mira))
  expect(await store.getSession()).toEqual({ session: mira })

  // Stores an empty text rather than removing the key. The `getSession` below then finds something
  // other than null and sends no third request.
  await store.setSession({})
  expect(await store.getSession()).toEqual({})
  expect(answer).toHaveBeenCalledTimes(2)
})

test('many calls renew the session once, and the next call again', async () => {
  await store.setSession({ session: mira })
  answer.mockImplementation(async () => renewedTokens())
  // Both calls come before the first answer, so the second is given the promise of the first.
  const [one, other] = await Promise.all([store.ensureAccessToken(), store.ensureAccessToken()])
  expect(JSON.parse(one.session ?? '')).toMatchObject({
    tandroToken: 'access-2',
    tandroRefreshToken: 'refresh-2',
  })
  expect(other).toEqual(one)
  expect(answer).toHaveBeenCalledTimes(1)
  // The new token is good for 3600 s less 10 s, yet this call sends a request: the store does not
  // look at the expiry time.
  await store.ensureAccessToken()
  expect(answer).toHaveBeenCalledTimes(2)
})

test('only a refusal ends the session', async () => {
  await store.setSession({ session: mira })
  // A 500 rejects with a message of its own and leaves the stored session alone, so the call below
  // can send the same refresh token again.
  answer.mockResolvedValueOnce(new Response('', { status: 500 }))
  await expect(store.ensureAccessToken()).rejects.not.toThrow('auth error')
  answer.mockResolvedValueOnce(new Response('', { status: 401 }))
  // The anchors demand the whole message, with nothing before or after it.
  await expect(store.ensureAccessToken()).rejects.toThrow(/^auth error$/)
})

test('a renewal does not bring back who has signed out meanwhile', async () => {
  await store.setSession({ session: mira })
  answer.mockResolvedValueOnce(renewedTokens())
  const renewal = store.ensureAccessToken()
  // `renew` has read the old session before this line runs. When the answer comes, the stored
  // session differs, and the new tokens are dropped.
  await store.setSession({})
  expect(await renewal).toEqual({})
  expect(await store.getSession()).toEqual({})
})
