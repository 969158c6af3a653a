import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

interface StoredSession {
  /** A session as JSON. Missing when nobody is signed in. */
  session?: string
}

/** The native shell's store. It outlives the page, and only the shell renews the access token. */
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

/** The latest session as JSON, whether the shell or the app has stored it. */
let current: string | undefined
/**
 * What the app has last stored itself. Each time it is a new record, so `===` shows whether the app has stored anything
 * since.
 */
let written: StoredSession = {}

// The native shell may call these two functions.
Object.assign(globalThis, { getCachedNativeSession, setSessionNative })

export function getCachedNativeSession(): string | undefined {
  return current
}

/** Takes the text of a `sessionChange` event. */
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

/**
 * If the user signs out or in during the renewal, its result is dropped: neither the old session nor its error may
 * reach them.
 */
export async function ensureNativeAccessToken(): Promise<void> {
  const writtenBefore = written
  try {
    const renewed = await SessionStore.ensureAccessToken()
    if (written === writtenBefore) return takeNativeSession(renewed)
  } catch (error) {
    if (written === writtenBefore) throw error
  }
  // The shell may have stored the renewed old session, so this stores the right one again.
  await setSessionNative(written.session)
}
