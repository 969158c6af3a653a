import { EventPlugin } from './events'

interface StoredSession {
  session?: string
}

/** An empty text says that someone has signed out, and nothing that the page was never opened before. */
const key = 'phone.session'

/** Keeps the session in web storage and renews its access token. */
export class SessionStore extends EventPlugin {
  private renewal?: Promise<StoredSession>

  constructor() {
    super()
    addEventListener('storage', (event) => {
      if (event.key === key) this.raise('sessionChange', read())
    })
  }

  async getSession(): Promise<StoredSession> {
    if (localStorage.getItem(key) === null) await signInForTheFirstTime()
    return read()
  }

  /** Stores before it returns, because the page may be about to reload. */
  async setSession({ session = '' }: StoredSession) {
    localStorage.setItem(key, session)
  }

  /** Renews at every call, since the app also asks when the cloud has refused a token that looks good. */
  ensureAccessToken(): Promise<StoredSession> {
    this.renewal ??= renew().finally(() => {
      this.renewal = undefined
    })
    return this.renewal
  }
}

function read(): StoredSession {
  return { session: localStorage.getItem(key) || undefined }
}

async function signInForTheFirstTime() {
  try {
    const answer = await fetch('/cloud/local/session', { method: 'POST' })
    if (answer.ok) localStorage.setItem(key, await answer.text())
  } catch (error) {
    console.warn('the local cloud gave no session to start with', error)
  }
}

async function renew(): Promise<StoredSession> {
  const { session } = read()
  const old = JSON.parse(session ?? '{}')
  const answer = await fetch('/cloud/v3/auth/token', {
    method: 'POST',
    body: new URLSearchParams({
      client_id: 'tandro',
      grant_type: 'refresh_token',
      refresh_token: old.tandroRefreshToken,
    }),
    signal: AbortSignal.timeout(20_000),
  })
  const text = await answer.text()
  // Whoever signed out or in meanwhile must neither find the old session back nor hear of its end.
  if (read().session !== session) return read()
  if (answer.status === 400 || answer.status === 401) throw new Error('auth error')
  if (!answer.ok) throw new Error(`The session could not be renewed (${answer.status})`)
  const { id, plan, provider, access_token, refresh_token, expires_in } = JSON.parse(text)
  localStorage.setItem(
    key,
    JSON.stringify({
      ...old,
      tandroId: id,
      tandroToken: access_token,
      tandroRefreshToken: refresh_token,
      tandroExpirationTime: Date.now() + expires_in * 1000 - 10_000,
      plan,
      provider,
    }),
  )
  return read()
}
