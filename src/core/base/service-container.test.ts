/*
 * Tests how the container starts its services, tells them who is signed in, and moves them from
 * one user to the next. Real `net` and `profile` services run against faked answers, while two
 * listeners write down each call they get. Most tests store a session, call `start`, change an
 * answer and then compare the recorded calls. The answers, the sent requests and the recorded
 * calls are shared, so they are renewed or emptied between tests.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { sleep } from '../../model/time/sleep'
import { fakeAnswers, sessionStore, storeSession } from './fake-cloud.testing'
import { KeptAnswers } from './kept-answers'
import { setSessionNative } from './native-session'
import { Net } from './net'
import { Observable } from './observable'
import { Profile } from './profile'
import { createServiceContainer, type ServiceTable } from './service-container'

/**
 * One instance serves as the failing answer and as the error that the toast is expected to show.
 */
const lostConnection = new TypeError('Failed to fetch')
const calls: string[] = []
const showError = vi.fn()
let answers: Record<string, unknown>
let sent: Request[]

/** Records the container's calls. */
class Listener extends Observable {
  constructor(name: string) {
    super(name)
    calls.push(`${name} made`)
  }
  load() {
    calls.push(`${this.id} load`)
  }
  unload() {
    calls.push(`${this.id} unload`)
  }
  onUserIdentified({ userId }: { userId: string }) {
    calls.push(`${this.id} ${userId}`)
  }
  onNoUserIdentified() {
    calls.push(`${this.id} nobody`)
  }
  /**
   * Leaves a trace among the sent requests, which shows whether services were flushed before a
   * sign-out.
   */
  async askFlush() {
    await corvane.service('net').POST(`!{cloud}/v3/${this.id}`)
  }
}

const table: ServiceTable = {
  enterprise: { factory: (name) => Object.assign(new Observable(name), { loadEnterprise() {} }) },
  feeds: { factory: (name) => new Listener(name) },
  net: { factory: (name) => new Net(name) },
  profile: { factory: (name) => new Profile(name) },
  reader: { factory: (name) => new Listener(name) },
  toast: { factory: (name) => Object.assign(new Observable(name), { showError, hide() {} }) },
}

/**
 * Replaces the global container, so a test may call this again to begin with fresh services.
 */
async function start(services = table) {
  globalThis.corvane = createServiceContainer(services)
  await corvane.askSyncIdentity()
}

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  // Tests change this record after the start, and later requests get the changed answers.
  answers = { '/v3/profile': { id: 'ada', plan: 'pro' } }
  sent = fakeAnswers(answers)
  await storeSession()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  showError.mockClear()
  // The listeners write to this same array, so it is emptied in place.
  calls.length = 0
})

test('starts the services for the user, and the same ones again for nobody after signing out', async () => {
  await start()
  expect(corvane.getUserId()).toBe('ada')
  // `splice(0)` returns the calls so far and empties the list, so the next comparison begins from
  // nothing. All services are made before the first is loaded, and all are loaded before the first
  // hears of the user.
  expect(calls.splice(0)).toEqual([
    'feeds made',
    'reader made',
    'feeds load',
    'reader load',
    'feeds ada',
    'reader ada',
  ])

  sent.length = 0
  corvane.onAfterIdentitySync = (userId) => calls.push(`synced ${userId}`)
  // Two sign-outs at the same time must share one request and one round of calls, as after a
  // double tap.
  await Promise.all([corvane.askLogout(), corvane.askLogout()])
  expect(corvane.getUserId()).toBeUndefined()
  expect(sessionStore.session).toBeUndefined()
  // The services flush first, while the session that their requests need still exists.
  expect(sent.map(({ url }) => new URL(url).pathname)).toEqual(['/v3/feeds', '/v3/reader', '/v3/auth/logout'])
  expect(calls).toEqual([
    'feeds unload',
    'reader unload',
    'feeds load',
    'reader load',
    'feeds nobody',
    'reader nobody',
    'synced null',
  ])
})

test('what services keep of the cloud’s answers ends with the stay of the user who has asked', async () => {
  const kept = new KeptAnswers<{ folders: string[] }>()
  await start()
  // This answer is asked for by the user who then leaves. The caller still gets it, but it is not
  // kept: the next `ask` runs its own function and gets the empty list.
  const slow = kept.ask('folders', () => sleep(20).then(() => ['Kitchen']))
  await corvane.askLogout()
  expect(await slow).toEqual(['Kitchen'])
  expect(await kept.ask('folders', async () => [])).toEqual([])
})

test('a sign-out that the cloud refuses changes nothing', async () => {
  await start()
  calls.length = 0
  answers['/v3/auth/logout'] = new Response('', { status: 500 })
  await expect(corvane.askLogout()).rejects.toThrow()
  expect(corvane.getUserId()).toBe('ada')
  expect(sessionStore.session).toBeDefined()
  // The services are not even unloaded, because the cloud's consent comes before any change.
  expect(calls).toEqual([])
})

test('without a connection the app starts for nobody and keeps the session', async () => {
  // The profile could still be answered; losing the preferences alone is enough to start for
  // nobody. That does not count as offline, which is for services that fail to start.
  answers['/v3/preferences'] = lostConnection
  await start()
  expect(corvane.isOffline()).toBe(false)
  expect(calls.slice(-2)).toEqual(['feeds nobody', 'reader nobody'])
  expect(sessionStore.session).toBeDefined()

  // The connection is still lost, so this attempt changes nothing. The session was kept, so the
  // next one can identify the user without a new sign-in.
  await corvane.askReconnect()
  expect(corvane.getUserId()).toBeUndefined()
  delete answers['/v3/preferences']
  await corvane.askReconnect()
  expect(calls.slice(-2)).toEqual(['feeds ada', 'reader ada'])
  await corvane.askSyncIdentity()
  expect(corvane.getUserId()).toBe('ada')
})

test('a cloud that is slow to answer does not hold up the start, and people are told when they wait', async () => {
  vi.useFakeTimers()
  answers['/v3/profile'] = sleep(12_000).then(() => ({ id: 'ada', plan: 'pro' }))
  const started = start()
  // The profile takes 12,000 ms, but the start must be over by 10,000, for nobody at first.
  await vi.advanceTimersByTimeAsync(10_000)
  await started
  expect(calls.splice(0).slice(-2)).toEqual(['feeds nobody', 'reader nobody'])

  // The app asks again meanwhile.
  answers['/v3/profile'] = new Promise(() => {})
  // This request gets no answer, so the calls at 12,000 ms can only come from the first one.
  // Asking again must not discard an answer that is still due.
  void corvane.askReconnect()
  await vi.advanceTimersByTimeAsync(2_000)
  expect(calls).toEqual(['feeds ada', 'reader ada'])

  answers['/v3/auth/logout'] = sleep(12_000)
  const signedOut = corvane.askLogout()
  await vi.advanceTimersByTimeAsync(11_000)
  // After 11 of the 12 seconds the user has been told once that no answer has come, though the
  // request is still open.
  expect(showError).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('No answer'), expect.anything())

  // A second attempt does not wait for the first answer, which then changes nothing.
  answers['/v3/auth/logout'] = {}
  await corvane.askLogout()
  expect(corvane.getUserId()).toBeUndefined()
  calls.length = 0
  // The first sign-out is answered now, at 12 seconds. The user is already gone, so the services
  // must not be unloaded and loaded a second time.
  await vi.advanceTimersByTimeAsync(1_000)
  await signedOut
  expect(calls).toEqual([])
})

test('a service that fails to start puts the app offline', async () => {
  class Failing extends Observable {
    async onUserIdentified() {
      throw new Error('out of order')
    }
  }
  // The failing service stands first in the table, so the calls show that its failure does not
  // keep the later ones from hearing of the user.
  await start({ alerts: { factory: (name) => new Failing(name) }, ...table })
  expect(corvane.isOffline()).toBe(true)
  expect(calls.splice(0).slice(-2)).toEqual(['feeds ada', 'reader ada'])
  // Services that are loaded without being unloaded first would receive every event twice.
  await corvane.askSyncIdentity()
  expect(calls.slice(0, 4)).toEqual(['feeds unload', 'reader unload', 'feeds load', 'reader load'])

  // A factory that throws has the same result as a service that rejects: `start` still resolves,
  // and the app is offline.
  await start({
    ...table,
    alerts: {
      factory: () => {
        throw new Error('out of order')
      },
    },
  })
  expect(corvane.isOffline()).toBe(true)
})

test('a sign-in reaches the running services, or the user hears why not', async () => {
  const session = await storeSession()
  const refused = new Response('{"errorMessage":"Blocked"}', { status: 403 })
  // The cases fall into two groups. A refusal (403) or an unreadable answer makes the services
  // start for nobody. A lost connection or a 503 says nothing about the user, so the services hear
  // nothing. The toast gets the error itself, except for the unreadable answer, which shows a
  // plain text.
  const cases: [answer: unknown, calls: string[], toast?: unknown][] = [
    [{ id: 'ada', plan: 'free' }, ['feeds ada', 'reader ada']],
    [refused, ['feeds nobody', 'reader nobody'], expect.objectContaining({ message: 'Blocked' })],
    [new Response('{"id":'), ['feeds nobody', 'reader nobody'], 'Login failed'],
    [lostConnection, [], lostConnection],
    [new Response('', { status: 503 }), [], expect.objectContaining({ errorCode: 503 })],
  ]
  for (const [answer, expectedCalls, toast] of cases) {
    // Without a session each case begins with nobody signed in, whatever the case before has left.
    await setSessionNative()
    await start()
    calls.length = 0
    showError.mockClear()
    answers['/v3/profile'] = answer
    await corvane.askLoginWithSession(session)
    expect(calls).toEqual(expectedCalls)
    expect(showError.mock.calls.map(([error]) => error)).toEqual(toast ? [toast] : [])
    // The session stays stored in every case, also when the sign-in failed.
    expect(sessionStore.session).toBe(JSON.stringify(session))
  }
})

test('who signs in again has the new session, and goes on where they are', async () => {
  const session = await storeSession()
  await start()
  calls.length = 0
  // Same user, new token: the token is replaced, but the services are neither unloaded nor told
  // again.
  await corvane.askLoginWithSession({ ...session, tandroToken: 'token-2' })
  expect(sessionStore.session).toContain('token-2')
  expect(calls).toEqual([])
})

test('while another account comes in, the last page cannot act in its name', async () => {
  const session = await storeSession()
  await start()
  answers['/v3/profile'] = sleep(200).then(() => ({ id: 'bob', plan: 'pro' }))
  const signedIn = corvane.askLoginWithSession({ ...session, tandroId: 'bob' })
  // The 200 ms that the profile of `bob` takes are the critical time: `ada` is already gone and
  // `bob` is not yet there.
  await vi.waitFor(() => expect(corvane.getUserId()).toBeUndefined())
  sent.length = 0
  await expect(corvane.service('net').DEL('!{cloud}/v3/profile')).rejects.toThrow('signing in')
  // `askEraseAccount` finds no user id and throws before it sends anything, so neither account can
  // be erased by mistake.
  await expect(corvane.service('profile').askEraseAccount()).rejects.toThrow('signing in')
  await signedIn
  expect(corvane.getUserId()).toBe('bob')
  expect(sent.filter(({ method }) => method === 'DELETE')).toEqual([])
})

test('the answer to an earlier sign-in does not replace who has signed in since', async () => {
  await setSessionNative()
  await start()
  answers['/v3/profile'] = sleep(20).then(() => ({ id: 'bob', plan: 'pro' }))
  const first = corvane.askLoginWithSession(await storeSession({ tandroId: 'bob' }))
  // The first sign-in needs time to send its request and get the slow answer for `bob`, before
  // that answer is replaced. It then arrives at about 20 ms, after `ada` has signed in, and must
  // be ignored.
  await sleep(5)
  answers['/v3/profile'] = { id: 'ada', plan: 'pro' }
  await corvane.askLoginWithSession(await storeSession())
  await first
  expect(corvane.getUserId()).toBe('ada')
})

test('at a sign-in every service finds the new user in the profile', async () => {
  const teams: unknown[] = []
  class Early extends Observable {
    onUserIdentified() {
      teams.push(corvane.getEnterpriseId())
    }
  }
  await setSessionNative()
  // `alerts` stands before `profile` in the table, so it is told about the user first. It finds
  // the team only because the profile is loaded before any service is told.
  await start({ alerts: { factory: (name) => new Early(name) }, ...table })
  answers['/v3/profile'] = { id: 'ada', plan: 'pro', enterpriseName: 'team-1' }
  await corvane.askLoginWithSession(await storeSession())
  expect(teams).toEqual(['team-1'])
})

test('tells members of a team, their roles and the focus of the account', async () => {
  const onContextChanged = vi.fn()
  answers['/v3/profile'] = {
    id: 'ada',
    plan: 'pro',
    enterpriseName: 'team-1',
    enterpriseStatus: 'active',
    enterpriseRoles: ['admin'],
    entitlements: { withThreatIntelligence: true },
  }
  await start()
  expect(corvane.getEnterpriseName()).toBe('team-1')
  // An admin does not count as an editor, and yet has an editor's access to the business features.
  expect([corvane.hasBusinessAccess(), corvane.isUserEditor(), corvane.hasEditorBusinessAccess()]).toEqual([
    true,
    false,
    true,
  ])
  expect(corvane.getAccountFeatures()).toEqual({ isMarketIntelAccount: false, isThreatIntelAccount: true })

  // Registered after the start, so the one event counted is that of the sign-out.
  corvane.registerObserver({ onContextChanged })
  await corvane.askLogout()
  expect(onContextChanged).toHaveBeenCalledTimes(1)
  expect(corvane.hasBusinessAccess()).toBe(false)
})
