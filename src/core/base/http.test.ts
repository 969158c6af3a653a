/*
 * Runs `httpRequest` against a replaced `fetch` and checks both sides of it: the address, token
 * and body that go out, and the result or error that comes back. The list from `fakeCloud` records
 * each request that was really sent, so its length shows repeats and requests that were held back.
 * The session lives in a store that all tests share, which is why it is written anew before each
 * of them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeCloud, renewWith, sessionStore, storeSession } from './fake-cloud.testing'
import { HttpError, httpRequest, type RequestHeaders } from './http'
import { setSessionNative } from './native-session'
import { SessionCache } from './session'
import { settings } from './settings'

const partner = 'https://partner.test/add'
/**
 * The version is spelled out here, while `clientTags` takes it from package.json, so the two have
 * to change together.
 */
const tags = 'ct=tandro.mobile.android&cv=90.1.1'

// Some tests sign out or store another session. Each one starts again as `ada` with `token-1`,
// valid for an hour.
beforeEach(() => storeSession())

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('the token goes to the cloud, and elsewhere only when asked for', async () => {
  settings.signInPassword = 'a secret'
  const beforeSignIn: RequestHeaders = { authenticated: false, '$Authorization.secrets': 'fastline' }
  // A row gives the address and headers of the call, then the address and authorization that must
  // reach `fetch`. The third row already carries the tags and must not get them twice.
  const requests: [
    url: string,
    headers: RequestHeaders | undefined,
    sentTo: string,
    authorization: string,
  ][] = [
    ['!{cloud}/v3/profile', undefined, `https://cloud.test/v3/profile?${tags}`, 'Bearer token-1'],
    ['!{cloud}/v3/feeds?q=a', undefined, `https://cloud.test/v3/feeds?q=a&${tags}`, 'Bearer token-1'],
    [`!{cloud}/v3/x?q=a&${tags}`, undefined, `https://cloud.test/v3/x?q=a&${tags}`, 'Bearer token-1'],
    [
      '!{cloud}/v3/auth',
      beforeSignIn,
      `https://cloud.test/v3/auth?${tags}`,
      `Basic ${btoa('tandro:a secret')}`,
    ],
    ['//partner.test/add', undefined, partner, 'none'],
    [partner, { authenticated: true }, partner, 'Bearer token-1'],
  ]
  const sent = fakeCloud(() => new Response())

  // One after the other, because the comparison below pairs requests and rows by position.
  for (const [url, headers] of requests) await httpRequest('GET', url, undefined, headers)
  expect(sent.map(({ url, headers }) => [url, headers.get('Authorization') ?? 'none'])).toEqual(
    requests.map(([, , sentTo, authorization]) => [sentTo, authorization]),
  )

  // Without a session, a plain call to the cloud still goes out, only without a token. A call that
  // insists on the token fails before `fetch`, so the count grows by one, not by two.
  await setSessionNative()
  await httpRequest('GET', '!{cloud}/v3/profile')
  expect(sent.at(-1)?.headers.has('Authorization')).toBe(false)
  await expect(httpRequest('GET', partner, undefined, { authenticated: true })).rejects.toThrow('no session')
  expect(sent).toHaveLength(requests.length + 1)
})

test('records are sent as JSON; texts, forms and files as they are', async () => {
  const form = new FormData()
  form.set('name', 'value')
  const sent = fakeCloud(() => new Response())

  await httpRequest('POST', partner, { a: [1] })
  await httpRequest('POST', partner, '')
  await httpRequest('POST', partner, 'a=1', { 'Content-Type': 'application/x-www-form-urlencoded' })
  await httpRequest('POST', partner, form)
  await httpRequest('PUT', partner, new Blob(['pixels'], { type: 'image/png' }))

  const arrived = await Promise.all(
    sent.map(async (request) => [request.headers.get('Content-Type'), await request.text()]),
  )
  // A text without a type of its own counts as JSON, even an empty one. For the form and the file
  // the type must come from the body: the boundary of a form is not known to the caller.
  expect(arrived).toEqual([
    ['application/json', '{"a":[1]}'],
    ['application/json', ''],
    ['application/x-www-form-urlencoded', 'a=1'],
    [expect.stringMatching('^multipart/form-data; boundary='), expect.stringContaining('value')],
    ['image/png', 'pixels'],
  ])
})

test('many requests that the cloud refuses renew the session once and are repeated', async () => {
  renewWith({ tandroToken: 'token-2' })
  fakeCloud(async ({ url, headers }) => {
    const isRenewed = headers.get('Authorization') === 'Bearer token-2'
    // The refusal of this request arrives only after the others have renewed the session. It has
    // to be repeated with the token that is there by then, not start a second renewal.
    if (!isRenewed && url.includes('/slow'))
      await vi.waitUntil(() => SessionCache.load()?.tandroToken === 'token-2')
    return new Response('', { status: isRenewed ? 200 : 401 })
  })

  await Promise.all(['a', 'b', 'slow'].map((path) => httpRequest('GET', `!{cloud}/${path}`)))
  expect(sessionStore.ensureAccessToken).toHaveBeenCalledTimes(1)
})

test('a request that waits for a new token is not sent when somebody else has signed in meanwhile', async () => {
  // An expired token makes the request wait for a renewal before it is sent.
  await storeSession({ tandroExpirationTime: 0 })
  // Bob's session is stored during that renewal. Going on would write Ada's preferences with Bob's
  // token.
  sessionStore.ensureAccessToken.mockImplementationOnce(async () => {
    await storeSession({ tandroId: 'bob', tandroToken: 'token-of-bob' })
    return { session: sessionStore.session }
  })
  const sent = fakeCloud(() => new Response())
  await expect(httpRequest('POST', '!{cloud}/v3/preferences', {})).rejects.toThrow('Somebody else')
  expect(sent).toEqual([])
})

test('another host that refuses a request is not shown the token', async () => {
  const sent = fakeCloud(() => new Response('', { status: 401 }))
  await expect(httpRequest('POST', partner)).rejects.toMatchObject({ errorCode: 401 })
  // One request means that the refusal led to no second try with a token.
  expect(sent).toHaveLength(1)
  expect(sent[0]?.headers.has('Authorization')).toBe(false)
})

test('a request without an answer is tried three times, one that makes something new once', async () => {
  vi.useFakeTimers()
  const start = Date.now()
  // Fake timers do not drive the real `AbortSignal.timeout`, so it is rebuilt on `setTimeout`,
  // which they do control.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((milliseconds) => {
    const timer = new AbortController()
    setTimeout(() => timer.abort(), milliseconds)
    return timer.signal
  })
  // This server never answers; the promise ends only when the signal aborts the request.
  const sent = fakeCloud(
    ({ signal }) => new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  )

  // The error is caught right away, because the promise rejects while the timers are still being
  // run.
  const answer = httpRequest('GET', partner).catch((error) => error)
  await vi.runAllTimersAsync()
  expect(await answer).toMatchObject({ errorCode: 0, message: 'network timeout' })
  expect(sent).toHaveLength(3)
  // Three tries of 90 seconds with pauses of 10 and 30 seconds between them make 310 seconds on
  // the fake clock.
  expect(Date.now() - start).toBe((90 + 10 + 90 + 30 + 90) * 1000)

  const creation = httpRequest('POST', partner, {}, { once: true }).catch((error) => error)
  await vi.runAllTimersAsync()
  expect(await creation).toMatchObject({ errorCode: 0, message: 'network timeout' })
  // The list still holds the three requests from before, so four means a single try.
  expect(sent).toHaveLength(4)
})

test('a lost connection is passed on at once', async () => {
  const lost = new TypeError('Failed to fetch')
  const sent = fakeCloud(() => Promise.reject(lost))
  await expect(httpRequest('GET', partner)).rejects.toBe(lost)
  // Unlike a timeout, this failure is neither repeated nor wrapped: the caller gets the very same
  // error object.
  expect(sent).toHaveLength(1)
})

test('the log-in page of a strange network is no answer of the cloud', async () => {
  // The status is 200, so only the text gives the page away, here even after a leading line break.
  fakeCloud(() => new Response('\n<!doctype html><h1>Welcome on board</h1>'))
  for (const method of ['GET', 'POST', 'PUT', 'DELETE'] as const)
    await expect(httpRequest(method, '!{cloud}/v3/markers')).rejects.toThrow('Failed to fetch')
  // Other hosts may answer with a page, so the same text is returned as it is.
  expect(await httpRequest('GET', partner)).toContain('Welcome')

  // An empty answer is valid, and so is a table with a tag somewhere inside it.
  for (const text of ['', 'id,name\n1,<b>']) {
    fakeCloud(() => new Response(text))
    expect(await httpRequest('GET', '!{cloud}/v3/sheets')).toBe(text)
  }
})

test('failed answers say what the cloud said', async () => {
  const body = { errorCode: 4031, errorMessage: 'Too many feeds', errorId: 'x1', other: 1 }
  // The code in the body wins over the status, so the first row yields 4031 instead of 403. Plain
  // text becomes the message for 409 but not for 500, and a 504 is reported with code 0, like a
  // request without an answer.
  const failures: [status: number, text: string, error: object][] = [
    [
      403,
      JSON.stringify(body),
      {
        errorCode: 4031,
        message: 'Too many feeds',
        debugMessage: '4031 / Too many feeds / x1',
        isRefusal: true,
      },
    ],
    [403, '{"message":"Forbidden"}', { errorCode: 403, message: 'network error', isRefusal: false }],
    [409, 'out of order', { errorCode: 409, message: 'out of order', isRefusal: true }],
    [500, 'upstream connect error', { errorCode: 500, message: 'network error', isRefusal: false }],
    [500, '', { errorCode: 500, message: 'network error' }],
    [502, '<html><h1>Bad Gateway</h1></html>', { errorCode: 502, message: 'network error' }],
    [500, 'null', { errorCode: 500, message: 'network error' }],
    [504, 'gateway', { errorCode: 0, message: 'request timed out' }],
  ]
  for (const [status, text, error] of failures) {
    fakeCloud(() => new Response(text, { status }))
    const failure = await httpRequest('GET', partner).catch((thrown) => thrown)
    expect(failure).toBeInstanceOf(HttpError)
    // Only the listed fields are compared; rows without `isRefusal` leave it open.
    expect(failure).toMatchObject(error)
  }

  // Each answer is a 401 here, so repeating the request could not help either.
  fakeCloud(() => new Response('', { status: 401 }))
  await expect(httpRequest('POST', '!{cloud}/v3/auth/token')).rejects.toThrow('authentication invalidated')
})
