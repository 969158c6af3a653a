import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

interface StoredSession {
  /** A session as JSON text; none when nobody is signed in. */
  session?: string
}

/** The shell's own store. It outlives the app and is the one that renews the access token. */
export const SessionStore = registerPlugin<{
  getSession(): Promise<StoredSession>
  setSession(stored: StoredSession): Promise<unknown>
  /** Fails with the message "auth error" when the session can't be renewed any more. */
  ensureAccessToken(): Promise<StoredSession>
  addListener(
    event: 'sessionChange',
    listener: (stored: StoredSession) => void,
  ): Promise<PluginListenerHandle>
  removeAllListeners(): Promise<void>
}>('SessionStore', { web: () => globalThis.standIns?.SessionStore })

/** The latest session text, whether the shell or the app has stored it. */
let current: string | undefined
/** What the app itself has stored last. A new record each time, so that `===` tells whether it has stored again. */
let written: StoredSession = {}

// The shell's own code may call these two.
Object.assign(globalThis, { getCachedNativeSession, setSessionNative })

export function getCachedNativeSession(): string | undefined {
  return current
}

/** Takes the text that a `sessionChange` event brings. */
export function takeNativeSession({ session }: StoredSession) {
  current = session
}

export async function setSessionNative(session?: string): Promise<unknown> {
  current = session
  written = { session }
  return SessionStore.setSession(written)
}

export async function readNativeSession(): Promise<string | undefined> {
  return (await SessionStore.getSession()).session
}

export async function loadNativeSession(): Promise<void> {
  current = await readNativeSession()
}

/** Whoever signs out or in meanwhile must neither find the old session back nor hear of its end. */
export async function ensureNativeAccessToken(): Promise<void> {
  const writtenBefore = written
  try {
    const renewed = await SessionStore.ensureAccessToken()
    if (written === writtenBefore) return takeNativeSession(renewed)
  } catch (error) {
    if (written === writtenBefore) throw error
  }
  // The shell may have stored what it renewed.
  await setSessionNative(written.session)
}
