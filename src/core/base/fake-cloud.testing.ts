import { vi } from 'vitest'
import { getCachedNativeSession, setSessionNative } from './native-session'
import type { Session } from './session'
import { settings } from './settings'

/** Replaces the native shell's store for the session, for tests in Node. */
export const sessionStore = {
  session: undefined as string | undefined,
  getSession: async () => ({ session: sessionStore.session }),
  async setSession({ session }: { session?: string }) {
    sessionStore.session = session
  },
  ensureAccessToken: vi.fn(async () => ({ session: sessionStore.session })),
}
globalThis.standIns = { SessionStore: sessionStore }

settings.cloudBase = 'https://cloud.test'

/** Replaces `fetch`, and returns a list to which each request is added. */
export function fakeCloud(answer: (request: Request) => Response | Promise<Response>): Request[] {
  const sent: Request[] = []
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const request = new Request(url, init)
    sent.push(request)
    return answer(request)
  })
  return sent
}

/**
 * Answers by path. A promise is awaited first, and an `Error` in place of an answer is thrown as a failed connection.
 */
export function fakeAnswers(answers: Record<string, unknown>): Request[] {
  return fakeCloud(async ({ url }) => {
    const answer = await answers[new URL(url).pathname]
    if (answer instanceof Error) throw answer
    return answer instanceof Response ? answer.clone() : Response.json(answer ?? {})
  })
}

/** Signs in with a session that is valid for another hour, unless `changes` say otherwise. */
export async function storeSession(changes: Partial<Session> = {}): Promise<Session> {
  const session = {
    tandroId: 'ada',
    tandroToken: 'token-1',
    tandroRefreshToken: 'refresh',
    tandroExpirationTime: Date.now() + 60 * 60 * 1000,
    plan: 'pro',
    ...changes,
  }
  await setSessionNative(JSON.stringify(session))
  return session
}

/** Sets the shell's answer to the next renewals. */
export function renewWith(changes: Partial<Session>) {
  sessionStore.ensureAccessToken.mockImplementation(async () => {
    const session = JSON.stringify({ ...JSON.parse(getCachedNativeSession() ?? '{}'), ...changes })
    sessionStore.session = session
    return { session }
  })
}
