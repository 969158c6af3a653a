/*
 * Runs the enterprise service against a cloud started for the test and checks its answers, its
 * events and the requests that arrived. `setFaults` makes chosen requests fail, wait or lose their
 * answer, and a call without arguments ends this. Lists are asked for before, during and after a
 * change, because the answers kept between calls may go stale. The later tests follow an
 * invitation through consent, the join request, the new session and the restart.
 */
import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../local/cloud/start-services.testing'
import { findPkceState } from '../../core/base/pkce'
import { SessionCache } from '../../core/base/session'
import { settings } from '../../core/base/settings'

const askConsent = vi.fn(async () => {})
const askOpenPage = vi.fn()
const askOpenStartPage = vi.fn()

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function start(member: Parameters<typeof startServices>[0]) {
  const cloud = await startServices(member, ['enterprise'], {
    tabsManager: { askOpenPage, askOpenStartPage },
  })
  return { ...cloud, enterprise: corvane.service('enterprise') }
}

const halyard = ['mira', 'ada', 'jonas', 'lars']
const idsOf = (users: { userId: string }[]) => users.map(({ userId }) => userId)

test('callers share one request and its answer; a failure is not kept', async () => {
  const { enterprise, setFaults, listRequests } = await start('admin')
  await setFaults({ path: '^/v3/enterprise/users$', status: 500 })
  await expect(enterprise.askListUsers()).rejects.toThrow()

  await setFaults()
  const lists = await Promise.all([enterprise.askListUsers(), enterprise.askListUsers()])
  expect(lists.map(idsOf)).toEqual([halyard, halyard])
  expect(await enterprise.askListUsernames()).toMatchObject({ ada: 'Ada Fenwright', jonas: 'Jonas Brakel' })
  // Two requests for four calls: the first one failed and was not kept, the second one served both
  // lists and the names.
  expect(listRequests()).toEqual(Array(2).fill('GET /v3/enterprise/users'))
})

test('an answer for the last user is not shown to the next one', async () => {
  const { enterprise, sessions, setFaults } = await start('admin')
  await setFaults({ path: '^/v3/enterprise/users$', delay: 100, status: 200, body: '[{"userId":"mira"}]' })
  const forMira = enterprise.askListUsers()
  await corvane.askLogout()
  expect(await enterprise.askListUsers()).toEqual([])

  await setFaults()
  await corvane.askLoginWithSession(sessions.analyst)
  expect(idsOf(await enterprise.askListUsers())).toEqual(['petra'])
  // The late answer still reaches the caller who asked for it. It was kept with the answers of the
  // earlier identity, so the next list is still the analyst's.
  expect(idsOf(await forMira)).toEqual(['mira'])
  expect(idsOf(await enterprise.askListUsers())).toEqual(['petra'])
  expect(await enterprise.askSupportContact()).toBeUndefined()
})

test('a removed member is gone at once, and back when the cloud refuses', async () => {
  const { enterprise } = await start('editor')
  // Fills the list first: `askRemoveUser` takes a member out early only when a list is kept.
  await enterprise.askListUsers()
  const observer = { onUsersChanged: vi.fn(), onUsersError: vi.fn() }
  enterprise.registerObserver(observer)

  let shown = enterprise.askListUsers()
  // Acts like a page that asks again after the event. A refusal fires `onUsersError`, not
  // `onUsersChanged`, so `shown` stays at the shortened list until the test asks once more.
  observer.onUsersChanged.mockImplementation(() => {
    shown = enterprise.askListUsers()
  })
  const refusal = 'only admins may do this'
  await expect(enterprise.askRemoveUser('lars')).rejects.toThrow(refusal)
  expect(idsOf(await shown)).toEqual(['mira', 'ada', 'jonas'])
  expect(observer.onUsersError).toHaveBeenCalledWith(`Failed to remove user: ${refusal}`)
  expect(idsOf(await enterprise.askListUsers())).toEqual(halyard)
})

test('a removed member stays away from a list that was asked for meanwhile', async () => {
  const { enterprise, setFaults } = await start('admin')
  // The delay leaves time to ask for the list during the removal. That list may still have four
  // members, and is kept until the removal succeeds and drops it.
  await setFaults({ method: 'DELETE', path: '^/v3/enterprise/user/', delay: 50 })
  const removed = enterprise.askRemoveUser('lars')
  await enterprise.askListUsers()
  await removed
  expect(idsOf(await enterprise.askListUsers())).toEqual(['mira', 'ada', 'jonas'])
})

test('of two quick changes of the team the last one stays, however long the first one takes', async () => {
  const { ask, enterprise, listRequests, setFaults } = await start('admin')
  await setFaults({ method: 'POST', path: '^/v3/enterprise$', delay: 200 })
  const first = enterprise.askUpdateAdvancedPrivacy(true)
  // The first change has to reach the cloud before the delay is lifted, or it would be as fast as
  // the second one.
  await vi.waitFor(() => expect(listRequests()).toHaveLength(1))
  await setFaults()
  await Promise.all([first, enterprise.askUpdateAdvancedPrivacy(false)])
  expect(await ask('/v3/enterprise')).toMatchObject({ isAdvancedPrivacyEnabled: false })
  expect(await enterprise.askIsAdvancedPrivacyOn()).toBe(false)
})

test('an invitation leads where its key, the session and the team say', async () => {
  const { enterprise, sent } = await start('admin')
  // The `#` must be escaped as `%23`, or the rest of the key would be cut off as a fragment of the
  // address.
  expect(await enterprise.askJoinTeam('k#1', askConsent)).toBe('isDeleted')
  expect(await enterprise.askJoinTeam('already-aboard', askConsent)).toBe('isUsed')
  expect(await enterprise.askJoinTeam('join-the-watch', askConsent)).toBe('isUserOnDifferentTeam')
  expect(askOpenPage).not.toHaveBeenCalled()
  expect(await enterprise.askJoinTeam('welcome-aboard', askConsent)).toBe('inProgress')
  expect(askOpenPage).toHaveBeenCalledWith('my')
  expect(askConsent).not.toHaveBeenCalled()
  // Four invitations, four lookups: no join request was sent, and no lookup carries the user's
  // token.
  expect(sent).toHaveLength(4)
  expect(sent.every(({ headers }) => !headers.has('Authorization'))).toBe(true)
})

test('who has not agreed joins nothing, signed in or out', async () => {
  const { ask, enterprise, sent } = await start('loner')
  // Consent comes before the choice between the two ways of joining, so both are tried with the
  // same invitation. The second round starts signed out.
  for (const signOut of [() => {}, () => corvane.askLogout()]) {
    await signOut()
    sent.length = 0
    const refuse = () => Promise.reject(new Error('not now'))
    await expect(enterprise.askJoinTeam('welcome-aboard', refuse)).rejects.toThrow('not now')
    expect(sent).toHaveLength(1)
  }
  expect(await ask('/v3/enterprise/invite/welcome-aboard')).toMatchObject({ status: 'pending' })
})

// The cloud carries out the join, but its answer is lost. In the first case the refreshed profile
// shows the team, and the app goes on at once. In the second case the profile fails as well, so
// the call rejects. The next try finds the invitation accepted, and the profile confirms the team.
test.each([
  ['goes on in the team', undefined],
  ['does so at the next try when the profile is out of reach, too', { path: '^/v3/profile$', status: 500 }],
])('who has joined, but got no answer, %s', async (_, fault) => {
  const { enterprise, setFaults } = await start('loner')
  const replace = vi.fn()
  vi.stubGlobal('location', { origin: 'https://app.test', pathname: '/i/my', replace })
  await setFaults({ path: '^/v3/enterprise/join', lost: true }, ...(fault ? [fault] : []))
  if (fault) {
    await expect(enterprise.askJoinTeam('welcome-aboard', askConsent)).rejects.toThrow()
    expect(replace).not.toHaveBeenCalled()
    await setFaults()
  }
  expect(await enterprise.askJoinTeam('welcome-aboard', askConsent)).toBe('inProgress')
  expect(replace).toHaveBeenCalledWith('https://app.test/i/my')
})

test('who joins a team starts again with a new session', async () => {
  const { enterprise, ask, restart } = await start('loner')
  const replace = vi.fn()
  vi.stubGlobal('location', { origin: 'https://app.test', pathname: '/i/invite/welcome-aboard', replace })
  const before = SessionCache.load()

  expect(await enterprise.askJoinTeam('welcome-aboard', askConsent)).toBe('inProgress')
  expect(replace).toHaveBeenCalledWith('https://app.test/i/my')
  expect(SessionCache.load()).toMatchObject({ tandroId: 'tomas', plan: 'enterprise' })
  expect(SessionCache.load()?.tandroToken).not.toBe(before?.tandroToken)
  expect(await ask('/v3/preferences')).toMatchObject({ newAccountSetupCompleted: 'yes' })
  // Starting again from the saved session shows that it belongs to the team: a user without one
  // would get an empty list.
  await restart()
  expect(idsOf(await corvane.service('enterprise').askListUsers())).toContain('tomas')
})

test('someone signed out joins by way of signing in', async () => {
  const { enterprise } = await start('loner')
  await corvane.askLogout()
  const open = vi.fn()
  globalThis.standIns = { ...globalThis.standIns, Browser: { open } }
  settings.authBase = 'https://auth.test'

  expect(await enterprise.askJoinTeam('welcome-aboard', askConsent)).toBe('inProgress')
  expect(askOpenStartPage).toHaveBeenCalled()
  const address = new URL(open.mock.lastCall?.[0].url)
  const { state = '', code_challenge, ...query } = Object.fromEntries(address.searchParams)
  expect(address.href).toMatch('https://auth.test/v3/auth/join?')
  expect(query).toEqual({
    invitation_key: 'welcome-aboard',
    redirect_uri: 'tandro://oauth',
    code_challenge_method: 'S256',
  })
  // The verifier is not part of the address and is found by the state. An S256 challenge is the
  // SHA-256 hash of the verifier in base64url.
  const verifier = findPkceState(state)?.codeVerifier ?? ''
  expect(createHash('sha256').update(verifier).digest('base64url')).toBe(code_challenge)
})
