import { setImmediate } from 'node:timers/promises'
import { vi } from 'vitest'
import { serviceTable } from '../../src/app/services'
import type { FakeTable } from '../../src/core/base/fake-services.testing'
import { Observable } from '../../src/core/base/observable'
import { createServiceContainer, type ServiceTable } from '../../src/core/base/service-container'
import { settings } from '../../src/core/base/settings'
import type { ServiceName } from '../../src/corvane'
import { askBeside, type Member } from './ask-beside.ts'
import { createCloud } from './cloud.ts'
import { keepSession } from './keep-session.ts'
import type { OpenedWorld } from './resources/local.ts'

/** What every identity needs, whatever a test is about. */
const ALWAYS: ServiceName[] = ['net', 'profile', 'enterprise', 'preferences']

const origin = 'https://cloud.test'

/**
 * Starts services in Node as somebody of the local cloud's cast, or as nobody, in a world of their own. Services that
 * are neither named nor given are there, but can't do anything. End with `vi.unstubAllGlobals()`.
 */
export async function startServices(member: Member | undefined, names: ServiceName[], fakes: FakeTable = {}) {
  const cloud = createCloud()
  const opened = await cloud.request(`${origin}/cloud/local/worlds`, { method: 'POST' })
  const { sessions }: OpenedWorld = await opened.json()
  // Sent with each request, as a browser does: it names the world for requests without a token.
  const cookie = opened.headers.get('Set-Cookie')?.split(';')[0] ?? ''
  const sent: Request[] = []
  let life = new AbortController()
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const signal = AbortSignal.any([life.signal, init?.signal ?? []].flat())
    const request = new Request(url, { ...init, signal })
    request.headers.set('Cookie', cookie)
    sent.push(request.clone())
    const end = new Promise<never>((_, reject) => {
      signal.addEventListener('abort', () => reject(signal.reason))
    })
    return Promise.race([cloud.fetch(request), end])
  })
  const script = await (await cloud.request(`${origin}/cloud/local/settings.js`)).text()
  Object.assign(settings, JSON.parse(script.replace('globalThis.tandroSettings = ', '')))
  await keepSession(member && sessions[member])

  const table: ServiceTable = Object.fromEntries(
    Object.entries(serviceTable).map(([name, { factory }]) => {
      const isReal = [...ALWAYS, ...names].includes(name as ServiceName)
      const fake: object | undefined = fakes[name as ServiceName]
      // The container itself hides the last toast when somebody signs in.
      const stand = () => Object.assign(new Observable(name), name === 'toast' && { hide() {} }, fake)
      return [name, { factory: isReal && !fake ? factory : stand }]
    }),
  )
  const start = async () => {
    globalThis.corvane = createServiceContainer(table)
    await corvane.askSyncIdentity()
    if (corvane.isOffline()) throw new Error('The services did not start; the console says why')
    sent.length = 0
  }
  await start()

  return {
    ...askBeside((path, init) => cloud.request(`${origin}/cloud${path}`, init), sessions, member),
    /** As when the phone kills the app, and its owner opens it again. */
    async restart() {
      life.abort()
      // The old app's requests fail now. Whatever it plans to do about that must not happen.
      await setImmediate()
      if (vi.isFakeTimers()) vi.clearAllTimers()
      life = new AbortController()
      await start()
    },
    /** The requests since the start, as `GET /v3/feeds`. */
    listRequests: () => sent.map(({ method, url }) => `${method} ${readPath(url)}`),
    sent,
    sessions,
    async signInAs(other: Member) {
      await corvane.askLogout()
      await corvane.askLoginWithSession(sessions[other])
    },
  }
}

function readPath(url: string): string {
  return new URL(url).pathname.replace('/cloud', '')
}
