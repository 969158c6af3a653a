import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers } from '../core/base/fake-cloud'
import { settings } from '../core/base/settings'
import { sleep } from '../model/time/sleep'
import { AuthService } from './auth'

const auth = new AuthService()
const toast = { showError: vi.fn(), showMessage: vi.fn() }
const tabsManager = { askOpenPage: vi.fn() }
const askLoginWithSession = vi.fn()
const phone = {
  Browser: { open: vi.fn() },
  SocialLogin: { login: vi.fn() },
  SignInWithApple: { authorize: vi.fn() },
}

const answer = {
  id: 'ada',
  plan: 'pro',
  provider: 'TandroLogin',
  access_token: 'token',
  refresh_token: 'refresh',
  expires_in: 3600,
}
const session = { tandroId: 'ada', plan: 'pro', provider: 'TandroLogin', tandroToken: 'token' }

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('corvane', {
    askLoginWithSession,
    getUserEmail: () => 'bea@tea.test',
    getUserId: () => askLoginWithSession.mock.lastCall?.[0].tandroId,
    service: (name: string) => ({ auth, tabsManager, toast })[name],
  })
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, text: string) => stored.set(key, text),
    removeItem: (key: string) => stored.delete(key),
  })
  Object.assign(globalThis.standIns ?? {}, phone)
  settings.authBase = 'https://web.test'
})

afterEach(() => {
  vi.resetAllMocks()
  vi.unstubAllGlobals()
})

async function askOpenedPage() {
  await vi.waitFor(() => expect(phone.Browser.open).toHaveBeenCalled())
  return new URL(phone.Browser.open.mock.lastCall?.[0].url)
}

test('the code of a page is worth something once, and only to the app that opened it', async () => {
  const sent = fakeAnswers({ '/v3/auth/token': answer })
  auth.continueFlow('signup', 'tandro', 'ada@tea.test')
  const page = (await askOpenedPage()).searchParams

  const link = `tandro://oauth?code=one+use&state=${page.get('state')}`
  auth.processCallbackUrl(link)
  await vi.waitFor(() => expect(askLoginWithSession).toHaveBeenCalledWith(expect.objectContaining(session)))
  const form = new URLSearchParams(await sent[0]?.text())
  const verifier = form.get('code_verifier') ?? ''
  expect(createHash('sha256').update(verifier).digest('base64url')).toBe(page.get('code_challenge'))
  expect(form.get('code')).toBe('one use')
  expect(form.get('redirect_uri')).toBe(page.get('redirect_uri'))

  auth.processCallbackUrl(link)
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalled())
  expect(sent).toHaveLength(1)
})

test('a full storage keeps nobody from signing in', async () => {
  fakeAnswers({ '/v3/auth/token': answer })
  vi.stubGlobal('localStorage', { getItem: () => null })
  auth.continueFlow('signin', 'tandro')
  const { searchParams } = await askOpenedPage()
  await auth.finishServerAuth('code', searchParams.get('state') ?? '')
  expect(askLoginWithSession).toHaveBeenCalledWith(expect.objectContaining(session))
})

test('a link that the app did not wait for signs nobody in', async () => {
  const sent = fakeAnswers({})
  const foreign = 'Invalid OAuth state, possible malicious activity somewhere'
  const links = {
    '?code=a&state=b': `Login error Failed to complete OAuth:${foreign}`,
    '?code=a': 'Login error Failed to complete OAuth:Authentication State Missing',
    '?error=access_denied&state=b': 'Login failed: access_denied',
    '': 'Callback failed',
  }
  for (const [query, text] of Object.entries(links)) {
    auth.processCallbackUrl(`tandro://oauth${query}`)
    await vi.waitFor(() => expect(toast.showError).toHaveBeenLastCalledWith(text))
  }
  expect(sent).toEqual([])
})

test('each provider has its road', async () => {
  const pages = {
    tandro: '/v3/auth/auth TandroLogin ada@tea.test',
    microsoft: '/v3/auth/auth WindowsLive ada@tea.test',
    unheardOf: '/v3/auth/auth null ada@tea.test',
    saml: '/v3/auth/enterprise null null',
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
  phone.SignInWithApple.authorize.mockResolvedValue({})
  auth.continueFlow('signin', 'apple')
  await vi.waitFor(() => expect(toast.showError).toHaveBeenCalledWith('Login error Missing token'))
})

test('an account of the phone signs in at once, unless another provider is known', async () => {
  const google = { auth: 'identity', googleId: '7', userEmail: 'ada@tea.test', tokenType: 'idToken' } as const
  const answers: Record<string, unknown> = { '/v3/auth/fastline': answer }
  fakeAnswers(answers)

  for (const suggestedProvider of [null, 'Google', 'SomethingNew']) {
    askLoginWithSession.mockClear()
    answers['/v3/auth/suggestions'] = { suggestedProvider }
    await auth.finishGoogleNativeAuth(google)
    expect(askLoginWithSession).toHaveBeenCalledWith(expect.objectContaining(session))
  }
  expect(toast.showMessage).toHaveBeenCalledWith('Login successful')

  askLoginWithSession.mockClear()
  answers['/v3/auth/suggestions'] = { suggestedProvider: 'AppleSignIn' }
  await auth.finishGoogleNativeAuth(google)
  expect(askLoginWithSession).not.toHaveBeenCalled()
  const [route, { props }] = tabsManager.askOpenPage.mock.lastCall ?? []
  expect(route).toBe('authProviderSuggestion')
  expect(props).toMatchObject({ email: 'ada@tea.test', suggestedProvider: 'apple' })

  await auth.askFastLine(props.fastlineInput)
  expect(askLoginWithSession).toHaveBeenCalledOnce()
})

test.each([
  ['not today', Response.json({ errorMessage: 'not today' }, { status: 403 })],
  ['The answer could not be read', Response.json({})],
  ['The answer could not be read', Response.json(null)],
])('no session, no success: %s', async (reason, fastline) => {
  fakeAnswers({ '/v3/auth/suggestions': {}, '/v3/auth/fastline': fastline })
  await auth.finishAppleNativeAuth({ idToken: 'identity', user: 'ada' })
  expect(toast.showError.mock.calls).toEqual([[`Login failed: ${reason}`]])
  expect(toast.showMessage).not.toHaveBeenCalledWith('Login successful')
  expect(askLoginWithSession).not.toHaveBeenCalled()
})

test('an answer that comes too late does not replace who has come in another way', async () => {
  const answers: Record<string, unknown> = { '/v3/auth/fastline': sleep(200).then(() => answer) }
  const sent = fakeAnswers(answers)
  const account = { provider: 'Google', tokenType: 'idToken', applicationName: 'Tandro' } as const
  const late = auth.askFastLine({ ...account, token: 'late' })
  await vi.waitFor(() => expect(sent).toHaveLength(1))
  answers['/v3/auth/fastline'] = { ...answer, id: 'bea' }
  await auth.askFastLine({ ...account, token: 'identity' })
  expect(auth.isSigningIn()).toBe(true)
  await late
  expect(auth.isSigningIn()).toBe(false)
  expect(askLoginWithSession).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ tandroId: 'bea' }))
  expect(toast.showError).toHaveBeenCalledWith('You are signed in as bea@tea.test')
})

test('who was here last, and is back while somebody chooses another account, makes room', async () => {
  fakeAnswers({ '/v3/auth/fastline': sleep(20).then(() => answer) })
  const account = { provider: 'Google', tokenType: 'idToken', applicationName: 'Tandro' } as const
  const chosen = auth.askFastLine({ ...account, token: 'chosen' })
  askLoginWithSession({ tandroId: 'bea' })
  await chosen
  expect(askLoginWithSession).toHaveBeenLastCalledWith(expect.objectContaining(session))
})
