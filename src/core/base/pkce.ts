import { isRecord } from '../../model/is-record'
import { encodeBase64Url, toBase64Url } from '../../model/text/base64-url'
import { jsonLocalStorage } from './json-local-storage'

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~'

/** Used when the web storage is full. The storage is needed when the phone ends the app during a sign-in. */
const pendingStates = new Map<string, unknown>()

/**
 * Begins a sign-in that ends with a code. Only this app can exchange the code, because the verifier never leaves it. It
 * is stored under the state, with whatever the app needs to remember during the sign-in.
 */
export async function createPkceState(appState: Record<string, unknown> = {}) {
  const codeVerifier = encodeBase64Url(randomText(96))
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(codeVerifier))
  const codeChallenge = toBase64Url(new Uint8Array(digest))
  const randomState = randomText(32)
  const pending = { codeChallenge, codeVerifier, appState }
  pendingStates.set(randomState, pending)
  jsonLocalStorage.set(storageKey(randomState), pending)
  return { codeChallenge, randomState }
}

/** Returns what was stored under a state, or nothing when this app has not begun the sign-in. */
export function findPkceState(state: string) {
  const pending = pendingStates.get(state) ?? jsonLocalStorage.get(storageKey(state))
  if (!isRecord(pending) || typeof pending.codeVerifier !== 'string') return undefined
  return { codeVerifier: pending.codeVerifier, appState: pending.appState }
}

export function removePkceState(state: string) {
  pendingStates.delete(state)
  jsonLocalStorage.remove(storageKey(state))
}

function storageKey(state: string) {
  return `tandro.oauth2.${state}`
}

function randomText(length: number) {
  const values = crypto.getRandomValues(new Uint32Array(length))
  return Array.from(values, (value) => LETTERS[value % LETTERS.length]).join('')
}
