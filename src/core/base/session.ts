import { isRecord } from '../../model/is-record'
import { Durations } from '../../model/time/durations'
import { inFlightPromise } from './in-flight'
import { jsonLocalStorage } from './json-local-storage'
import { ensureNativeAccessToken, getCachedNativeSession, setSessionNative } from './native-session'

/** The data of a sign-in that is stored. */
export interface Session {
  tandroId: string
  tandroToken: string
  tandroRefreshToken?: string
  /** In ms since the epoch: ten seconds before the cloud stops accepting the token. */
  tandroExpirationTime: number
  plan: string
  /** The sign-in provider, by the name that the cloud uses. */
  provider?: string
  created?: number
  /** Opened by our staff on behalf of the user. */
  sudoSession?: boolean
}

const RENEWED_AHEAD = 30 * Durations.minute
const endedKey = 'tandro.sessionEnded'

/**
 * Returns a valid session for the next request, and renews it first if necessary. Returns nothing when there is none.
 */
export async function ensureSession(force = false): Promise<Readonly<Session> | undefined> {
  const session = SessionCache.load()
  if (!session) return undefined
  if (force || !isValidSession(session)) return renewSession(session)
  if (session.tandroExpirationTime - Date.now() < RENEWED_AHEAD) void renewSession(session, true)
  return session
}

let speaker: string | undefined
let isSpeakerKnown = true

/** Sets the user for whom the services work from now on. The stored session may change slightly earlier or later. */
export function speakFor(userId?: string) {
  speaker = userId
  isSpeakerKnown = true
}

/**
 * Call this before the cloud is asked who is here, and `speakFor` afterwards. The last user's page stays on the screen
 * meanwhile, and must not act with the session of the next one.
 */
export function speakForNobody() {
  speaker = undefined
  isSpeakerKnown = false
}

/**
 * Returns the session of the user who is signed in at the time of the call: another user may sign in before it is
 * valid.
 */
export async function ensureOwnSession(asksWhoIsHere = false): Promise<Readonly<Session> | undefined> {
  if (!isSpeakerKnown && !asksWhoIsHere) throw new Error('Another account is signing in')
  const userId = speaker ?? SessionCache.load()?.tandroId
  const session = await ensureSession()
  const here = SessionCache.load()?.tandroId
  if (userId && here && userId !== here) throw new Error('Somebody else has signed in')
  return session
}

/** With `isEarly`, the session is still valid, so a failed renewal is ignored. */
export async function renewSession(
  session: Readonly<Session>,
  isEarly = false,
): Promise<Readonly<Session> | undefined> {
  if (!session.tandroRefreshToken) {
    if (isEarly) return undefined
    SessionCache.clear()
    jsonLocalStorage.set(endedKey, true)
    return undefined
  }
  try {
    await inFlightPromise('Session', 'renewSession', ensureNativeAccessToken)
    const renewed = SessionCache.load()
    return renewed?.tandroId === session.tandroId ? renewed : undefined
  } catch (error) {
    if (isEarly) return undefined
    if (!(error instanceof Error && error.message === 'auth error')) throw error
    // The session has to be deleted before the page reloads: otherwise the page would find it again, and reload for
    // ever.
    await setSessionNative()
    jsonLocalStorage.set(endedKey, true)
    location.reload()
    return undefined
  }
}

/** Whether the session has ended without a sign-out. Returns true only once for each such end. */
export function takeSessionEnd(): boolean {
  const hasEnded = jsonLocalStorage.get(endedKey) === true
  jsonLocalStorage.remove(endedKey)
  return hasEnded
}

export function isValidSession(session: Readonly<Session>): boolean {
  const { plan, tandroToken, tandroExpirationTime } = session
  return Boolean(plan && tandroToken) && tandroExpirationTime > Date.now()
}

let parsed: { text?: string; session?: Readonly<Session> } = {}

/** The session as a record. It is only parsed again when the shell or the app has stored another text. */
export const SessionCache = {
  load(): Readonly<Session> | undefined {
    const text = getCachedNativeSession()
    if (text !== parsed.text) parsed = { text, session: text ? parseSession(text) : undefined }
    return parsed.session
  },

  save(session: Readonly<Session>) {
    store(JSON.stringify(session))
  },

  clear() {
    store()
  },
}

function store(text?: string) {
  setSessionNative(text).catch((error) => console.warn('[warning] failed to persist session', error))
}

function parseSession(text: string): Readonly<Session> | undefined {
  try {
    const stored: unknown = JSON.parse(text)
    return isSession(stored) ? Object.freeze(withPlan(stored)) : undefined
  } catch (error) {
    console.error('[io][session] failed to parse session:', error)
    return undefined
  }
}

function isSession(stored: unknown): stored is Session & { tandroPlan?: string } {
  return isRecord(stored) && 'tandroId' in stored
}

/** Older versions stored the plan under another name. */
function withPlan({ tandroPlan, ...session }: Session & { tandroPlan?: string }): Session {
  if (session.plan || !tandroPlan) return session
  const migrated = { ...session, plan: tandroPlan }
  SessionCache.save(migrated)
  return migrated
}
