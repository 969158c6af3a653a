import { setSessionNative } from '../../src/core/base/native-session'
import type { Session } from './tokens.ts'

/** For tests: the phone's store of the session, in memory, with somebody signed in. */
export function keepSession(session: Session | undefined) {
  let stored: string | undefined
  globalThis.standIns = {
    ...globalThis.standIns,
    SessionStore: {
      getSession: async () => ({ session: stored }),
      async setSession({ session }: { session?: string }) {
        stored = session
      },
      ensureAccessToken: async () => ({ session: stored }),
    },
  }
  return setSessionNative(session && JSON.stringify(session))
}
