/*
 * Runs the auth service against a local cloud that is started before each test, with the toasts,
 * the tabs and the phone's plug-ins mocked. The tests call the service as the drawer, the phone or
 * a returning link would, then look at who is signed in, what the user was told and which requests
 * reached the cloud. For sign-in pages, enter() plays the person in the browser: it takes the
 * address the service has opened, posts an e-mail to it and gives back the link for
 * processCallbackUrl.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../local/cloud/start-services.testing'
import { SessionCache } from '../core/base/session'
import { uiStore } from '../core/base/ui-store'
import type { AuthService } from './auth'

/**
 * These mocks live as long as the module, so afterEach has to reset them, or the calls of one test
 * would count in the next.
 */
const toast = { hide: vi.fn(), showError: vi.fn(), showMessage: vi.fn() }
const tabsManager = { askOpenPage: vi.fn() }
const phone = {
  Browser: { open: vi.fn() },
  SocialLogin: { login: vi.fn() },
  SignInWithApple: { authorize: vi.fn() },
}

let cloud: Awaited<ReturnType<typeof startServices>>
let auth: AuthService

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  cloud = await startServices(undefined, ['auth'], { tabsManager, toast })
  auth = corvane.service('auth')
  Object.assign(globalThis.standIns ?? {}, phone)
})

afterEach(() => {
  vi.resetAllMocks()
  vi.unstubAllGlobals()
})

async function askOpenedPage() {
  // continueFlow returns before the page is open, as the address is built asynchronously. A test
  // that opens several pages must clear this mock in between, or the wait ends at once with the
  // earlier page.
  await vi.waitFor(() => expect(phone.Browser.open).toHaveBeenCalled())
  return new URL(phone.Browser.open.mock.lastCall?.[0].url)
}

/** Says who one is on the page that has opened. Gives the link with which it leads back to the app. */
async function enter(email: string) {
  const answer = await fetch(`${await askOpenedPage()}`, {
    method: 'POST',
    body: new URLSearchParams({ email }),
  })
  // In HTML the ampersands of the link are escaped. They are turned back below, so that code and
  // state can be read as separate parameters. Without a link in the answer the result is an empty
  // string.
  const link = /href="(tandro:[^"]+)"/.exec(await answer.text())?.[1]
  return link?.replaceAll('&amp;', '&') ?? ''
}

/** An account of the phone, as Google or Apple vouches for it. */
const vouchFor = (email: string) => `.${btoa(JSON.stringify({ email }))}.`
/**
 * The token has the three dotted parts of a JWT, with just the middle one filled. It differs by
 * e-mail, which matters because askFastLine uses the token in the key for requests in flight.
 */
const accountOf = (email: string) =>
  ({
    provider: 'Google',
    token: vouchFor(email),
    tokenType: 'idToken',
    applicationName: 'Tandro',
  }) as const

test('the code of a page is worth something once, and only to the app that opened it', async () => {
  auth.continueFlow('signup', 'tandro', 'kim@tea.example')
  const link = await enter('kim@tea.example')
  auth.processCallbackUrl(link)
  await vi.waitFor(() => expect(corvane.getUserEmail()).toBe('kim@tea.example'))
  expect(SessionCache.load()).toMatchObject({ tandroId: corvane.getUserId(), provider: 'TandroLogin' })

  // The second use must fail before the cloud is asked, which is why the count of token requests
  // stays at one.
  auth.processCallbackUrl(link)
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalled())
  expect(cloud.listRequests().filter((request) => request === 'POST /v3/auth/token')).toHaveLength(1)
})

test('what the last user was asked for does not reach the next one', async () => {
  await corvane.askLoginWithSession(cloud.sessions.editor)
  auth.startFlow('signup', 'integrations')
  await corvane.askLoginWithSession(cloud.sessions.loner)
  expect(uiStore.get().signInFlow).toBeUndefined()
  expect(auth.takeNextUri()).toBeUndefined()
})

test('who gives up signing up, or is refused, has the page again from which they were asked', async () => {
  auth.startFlow('signup', 'integrations')
  expect(auth.processCallbackUrl('tandro://oauth?error=access_denied')).toBe('integrations')
  // The refusal above has read the interrupted route without clearing it, so this failure can
  // still lead there. It opens the page itself, whereas processCallbackUrl leaves that to its
  // caller.
  await auth.finishServerAuth('stale', 'foreign')
  expect(tabsManager.askOpenPage).toHaveBeenCalledExactlyOnceWith('integrations', expect.anything())
})

test('a full storage keeps nobody from signing in', async () => {
  // There is no setItem here, so an attempt to store something throws, much as it does when the
  // storage is full.
  vi.stubGlobal('localStorage', { getItem: () => null })
  auth.continueFlow('signin', 'tandro')
  auth.processCallbackUrl(await enter('tomas@quayside.example'))
  await vi.waitFor(() => expect(corvane.getUserId()).toBe('tomas'))
})

test('a link that the app did not wait for signs nobody in', async () => {
  const foreign = 'Invalid OAuth state, possible malicious activity somewhere'
  // A link with a code gets as far as finishServerAuth and fails over its state. One without a
  // code is answered by processCallbackUrl, which repeats the error from the link only if the
  // state is known; 'b' is not, so access_denied stays out of the message.
  const links = {
    '?code=a&state=b': `Login error Failed to complete OAuth:${foreign}`,
    '?code=a': 'Login error Failed to complete OAuth:Authentication State Missing',
    '?error=access_denied&state=b': 'Callback failed',
    '': 'Callback failed',
  }
  for (const [query, text] of Object.entries(links)) {
    auth.processCallbackUrl(`tandro://oauth${query}`)
    await vi.waitFor(() => expect(toast.showError).toHaveBeenLastCalledWith(text))
  }
  expect(cloud.listRequests()).toEqual([])
})

test('each provider has its road', async () => {
  // Path, provider and login hint, where "null" is a parameter that is absent from the address. An
  // id without an entry in SignInProviders sends no provider but keeps the hint. The enterprise
  // page is opened without parameters, so the hint given below is dropped.
  const pages = {
    tandro: '/cloud/v3/auth/auth TandroLogin ada@tea.test',
    microsoft: '/cloud/v3/auth/auth WindowsLive ada@tea.test',
    unheardOf: '/cloud/v3/auth/auth null ada@tea.test',
    saml: '/cloud/v3/auth/enterprise null null',
  }
  for (const [providerId, expected] of Object.entries(pages)) {
    phone.Browser.open.mockClear()
    auth.continueFlow('signin', providerId, 'ada@tea.test')
    const { pathname, searchParams } = await askOpenedPage()
    expect(`${pathname} ${searchParams.get('provider')} ${searchParams.get('loginHint')}`).toBe(expected)
  }

  phone.SocialLogin.login.mockRejectedValue(new Error('Cancelled'))
  auth.continueFlow('signin', 'google')
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalledWith('Login error Cancelled'))
  // The phone answers, but without an identity token, and finishAppleNativeAuth stops there.
  phone.SignInWithApple.authorize.mockResolvedValue({})
  auth.continueFlow('signin', 'apple')
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalledWith('Login error Missing token'))
})

test('an account of the phone signs in at once, unless another provider is known', async () => {
  const signIn = (userEmail: string) =>
    auth.finishGoogleNativeAuth({
      auth: vouchFor(userEmail),
      googleId: '7',
      userEmail,
      tokenType: 'idToken',
    })
  // One is new here, one has come by Google before.
  for (const email of ['kim@tea.example', 'mira@halyard.example']) {
    await signIn(email)
    expect(corvane.getUserEmail()).toBe(email)
  }
  // A provider that findSignInProvider does not know counts as no suggestion, so the sign-in goes
  // on instead of opening the suggestion page.
  const suggestedProvider = 'SomethingNew'
  await cloud.setFaults({ path: 'suggestions$', status: 200, body: JSON.stringify({ suggestedProvider }) })
  await signIn('lee@tea.example')
  expect(corvane.getUserEmail()).toBe('lee@tea.example')
  expect(toast.showMessage).toHaveBeenCalledWith('Login successful')
  await cloud.setFaults()

  await signIn('noor@firstlight.example')
  // Still the previous user: the account is known with facebook, so finishNativeAuth opens the
  // suggestion page in place of signing in.
  expect(corvane.getUserEmail()).toBe('lee@tea.example')
  const [route, { props }] = tabsManager.askOpenPage.mock.lastCall ?? []
  expect(route).toBe('authProviderSuggestion')
  expect(props).toMatchObject({ email: 'noor@firstlight.example', suggestedProvider: 'facebook' })

  // What the suggestion page does when someone stays with the account they chose first. It skips
  // the question about providers, which would lead back to the same page.
  await auth.askFastLine(props.fastlineInput)
  expect(corvane.getUserEmail()).toBe('noor@firstlight.example')
})

// A refusal shows the cloud's own message. An answer with status 200 but no readable session must
// fail as well, and signs nobody in.
test.each([
  ['not today', 403, '{"errorMessage":"not today"}'],
  ['The answer could not be read', 200, '{}'],
  ['The answer could not be read', 200, 'null'],
])('no session, no success: %s', async (reason, status, body) => {
  await cloud.setFaults({ path: 'fastline$', status, body })
  await auth.finishAppleNativeAuth({ idToken: vouchFor('kim@tea.example'), user: 'kim' })
  expect(toast.showError.mock.calls).toEqual([[`Login failed: ${reason}`]])
  expect(toast.showMessage).not.toHaveBeenCalledWith('Login successful')
  expect(corvane.getUserId()).toBeUndefined()
})

test('an answer that comes too late does not replace who has come in another way', async () => {
  await cloud.setFaults({ path: 'fastline$', delay: 200 })
  const late = auth.askFastLine(accountOf('kim@tea.example'))
  // The request must have reached the cloud before the faults are lifted, so that the delay holds
  // for this one and not for the next.
  await vi.waitFor(() => expect(cloud.listRequests()).toEqual(['POST /v3/auth/fastline']))
  await cloud.setFaults()
  await auth.askFastLine(accountOf('mira@halyard.example'))
  // The second sign-in is done, but the first still counts in requestsUnderWay.
  expect(auth.isSigningIn()).toBe(true)
  await late
  expect(auth.isSigningIn()).toBe(false)
  // Both sign-ins began with signIns at 0, and mira's success raised it to 1. When the answer for
  // kim arrives, another user is there and 0 is no longer the count, so signIn() tells the user
  // and leaves the session alone.
  expect(corvane.getUserId()).toBe('mira')
  expect(toast.showError).toHaveBeenCalledWith('You are signed in as mira@halyard.example')
})

test('who was here last, and is back while somebody chooses another account, makes room', async () => {
  await cloud.setFaults({ path: 'fastline$', delay: 200 })
  const chosen = auth.askFastLine(accountOf('mira@halyard.example'))
  // Coming back by a session does not go through signIn(), so signIns stays the same. That is how
  // the pending choice can tell tomas from someone who has just signed in another way, and may
  // replace him.
  await corvane.askLoginWithSession(cloud.sessions.loner)
  expect(corvane.getUserId()).toBe('tomas')
  await chosen
  expect(corvane.getUserId()).toBe('mira')
})
