import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeAnswers, sessionStore, storeSession } from '../../core/base/fake-cloud'
import { setSessionNative } from '../../core/base/native-session'
import { Net } from '../../core/base/net'
import { Observable } from '../../core/base/observable'
import { findPkceState } from '../../core/base/pkce'
import { Profile } from '../../core/base/profile'
import { createServiceContainer } from '../../core/base/service-container'
import { settings } from '../../core/base/settings'
import { Enterprise } from './enterprise'

const ada = { userId: 'ada', name: 'Ada' }
const bob = { userId: 'bob', name: 'Bob' }
const member = { id: 'ada', plan: 'pro', enterpriseStatus: 'active', enterpriseName: 'tea' }

const setPreference = vi.fn()
const askOpenPage = vi.fn()
const askOpenStartPage = vi.fn()
let answers: Record<string, unknown>
let sent: Request[]
let enterprise: Enterprise

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  answers = { '/v3/profile': member, '/v3/enterprise/users': [ada, bob] }
  sent = fakeAnswers(answers)
  await storeSession()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function start() {
  globalThis.corvane = createServiceContainer({
    enterprise: { factory: (name) => new Enterprise(name) },
    net: { factory: (name) => new Net(name) },
    preferences: {
      factory: (name) => Object.assign(new Observable(name), { setPreference, async askFlush() {} }),
    },
    profile: { factory: (name) => new Profile(name) },
    tabsManager: {
      factory: (name) => Object.assign(new Observable(name), { askOpenPage, askOpenStartPage }),
    },
  })
  await corvane.askSyncIdentity()
  enterprise = corvane.service('enterprise')
  sent.length = 0
}

function requested() {
  return sent.map(({ method, url }) => `${method} ${new URL(url).pathname}`)
}

test('callers share one request and its answer; a failure is not kept', async () => {
  await start()
  answers['/v3/enterprise/users'] = new Response('', { status: 500 })
  await expect(enterprise.askListUsers()).rejects.toThrow()

  answers['/v3/enterprise/users'] = [ada, bob]
  const lists = await Promise.all([enterprise.askListUsers(), enterprise.askListUsers()])
  expect(lists).toEqual([
    [ada, bob],
    [ada, bob],
  ])
  expect(await enterprise.askListUsernames()).toEqual({ ada: 'Ada', bob: 'Bob' })
  expect(requested()).toHaveLength(2)
})

test('an answer for the last user is not shown to the next one', async () => {
  await start()
  let answer = (_: unknown) => {}
  answers['/v3/enterprise/users'] = new Promise((resolve) => {
    answer = resolve
  })
  const forAda = enterprise.askListUsers()
  await corvane.askLogout()
  expect(await enterprise.askListUsers()).toEqual([])

  answers['/v3/profile'] = { ...member, id: 'bob', enterpriseName: 'coffee' }
  answers['/v3/enterprise/users'] = [bob]
  answers['/v3/enterprise'] = { supportContact: { name: 'Cleo' } }
  await corvane.askLoginWithSession(await storeSession({ tandroId: 'bob' }))
  expect(await enterprise.askListUsers()).toEqual([bob])
  answer([ada, bob])
  expect(await forAda).toEqual([ada, bob])
  expect(await enterprise.askListUsers()).toEqual([bob])
  expect(await enterprise.askSupportContact()).toEqual({ name: 'Cleo' })
})

test('a removed member is gone at once, and back when the cloud refuses', async () => {
  await start()
  await enterprise.askListUsers()
  const observer = { onUsersChanged: vi.fn(), onUsersError: vi.fn() }
  enterprise.registerObserver(observer)
  answers['/v3/enterprise/user/bob'] = Response.json({ errorMessage: 'last admin' }, { status: 403 })

  let shown: unknown
  observer.onUsersChanged.mockImplementation(() => {
    shown = enterprise.askListUsers()
  })
  await expect(enterprise.askRemoveUser('bob')).rejects.toThrow('last admin')
  expect(await shown).toEqual([ada])
  expect(observer.onUsersError).toHaveBeenCalledWith('Failed to remove user: last admin')
  expect(await enterprise.askListUsers()).toEqual([ada, bob])
})

test('an invitation leads where its key, the session and the team say', async () => {
  const toElsewhere = { status: 'pending', enterpriseName: 'coffee' }
  const cases: [invitation: unknown, status: string][] = [
    [null, 'isDeleted'],
    [{ ...toElsewhere, status: 'accepted' }, 'isUsed'],
    [toElsewhere, 'isUserOnDifferentTeam'],
    [{ ...toElsewhere, enterpriseName: 'tea' }, 'inProgress'],
  ]
  await start()
  for (const [invitation, status] of cases) {
    answers['/v3/enterprise/invite/k%231'] = invitation instanceof Object ? invitation : new Response('')
    expect(await enterprise.askJoinTeam('k#1')).toBe(status)
  }
  expect(askOpenPage).toHaveBeenCalledWith('my')
  expect(sent.every(({ headers }) => !headers.has('Authorization'))).toBe(true)
  expect(requested()).toHaveLength(cases.length)
})

test('who joins a team starts again with a new session', async () => {
  const replace = vi.fn()
  vi.stubGlobal('location', { origin: 'https://app.test', pathname: '/i/invite/k', replace })
  const answer = { access_token: 'token-2', refresh_token: 'refresh-2', expires_in: 3600, plan: 'team' }
  answers['/v3/profile'] = { id: 'ada', plan: 'pro' }
  answers['/v3/enterprise/invite/k'] = { status: 'pending', enterpriseName: 'tea' }
  answers['/v3/enterprise/join/k'] = answer
  await start()

  expect(await enterprise.askJoinTeam('k')).toBe('inProgress')
  const { tandroExpirationTime, ...session } = JSON.parse(sessionStore.session ?? '')
  expect(session).toEqual({
    tandroId: 'ada',
    tandroToken: 'token-2',
    tandroRefreshToken: 'refresh-2',
    plan: 'team',
  })
  expect(Math.round((tandroExpirationTime - Date.now()) / 1000)).toBe(3590)
  expect(setPreference).toHaveBeenCalledWith('newAccountSetupCompleted', 'yes')
  expect(replace).toHaveBeenCalledWith('https://app.test/i/my')
})

test('someone signed out joins by way of signing in', async () => {
  const open = vi.fn()
  globalThis.standIns = { ...globalThis.standIns, Browser: { open } }
  settings.authBase = 'https://auth.test'
  answers['/v3/enterprise/invite/k'] = { status: 'pending', enterpriseName: 'tea' }
  await setSessionNative()
  await start()

  expect(await enterprise.askJoinTeam('k')).toBe('inProgress')
  expect(askOpenStartPage).toHaveBeenCalled()
  const address = new URL(open.mock.lastCall?.[0].url)
  const { state = '', code_challenge, ...query } = Object.fromEntries(address.searchParams)
  expect(address.href).toMatch('https://auth.test/v3/auth/join?')
  expect(query).toEqual({
    invitation_key: 'k',
    redirect_uri: 'tandro://oauth',
    code_challenge_method: 'S256',
  })
  const verifier = findPkceState(state)?.codeVerifier ?? ''
  expect(createHash('sha256').update(verifier).digest('base64url')).toBe(code_challenge)
})
