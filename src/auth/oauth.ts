import { clientTags } from '../core/base/client'
import { postForRecord } from '../core/base/http'
import { createPkceState, findPkceState, removePkceState } from '../core/base/pkce'
import type { Session } from '../core/base/session'
import { settings } from '../core/base/settings'
import { tellWhenSlow } from '../core/base/tell-when-slow'
import { readTokens, type TokenAnswer, tokenFields } from '../core/base/token-answer'
import { buildQueryString, encodeQueryParams } from '../model/address/query-string'
import { needed, readFlag, readKey, readRecordOf, readText } from '../model/field-readers'
import { isRecord } from '../model/is-record'

const clientId = 'tandro'

/** The cloud's answer to a sign-in. */
export interface SignInAnswer extends TokenAnswer {
  id: string
  provider?: string
  /** Only a code tells. */
  is_new_account?: boolean
}

export const readSignInAnswer = readRecordOf<SignInAnswer>({
  ...tokenFields,
  id: needed(readKey),
  provider: readText,
  is_new_account: readFlag,
})

/**
 * The address of a sign-in page. It ends by opening the redirect address with a code, or with an error. `nextUri` is
 * the route at which to go on then, in place of the start page.
 */
export async function buildAuthorizationUrl(
  page: string,
  redirectUri: string,
  additionalQueryParams: Record<string, string | undefined> = {},
  nextUri?: string,
): Promise<string> {
  const { codeChallenge, randomState } = await createPkceState({ nextUri })
  const query = buildQueryString({
    response_type: 'code',
    client_id: clientId,
    redirect_uri: redirectUri,
    scope: settings.signInScope,
    state: randomState,
    code_challenge: codeChallenge,
    code_challenge_method: 'S256',
  })
  const more = buildQueryString(additionalQueryParams)
  return `${page}?${query}&${clientTags}${more && `&${more}`}`
}

/** Exchanges the code with which a sign-in page has answered. */
export async function finishOAuthLogin(
  code: string | undefined,
  state: string | undefined,
  redirectUri: string,
) {
  if (!code) throw new Error('Authentication Code Missing')
  if (!state) throw new Error('Authentication State Missing')
  const pending = findPkceState(state)
  if (!pending) throw new Error('Invalid OAuth state, possible malicious activity somewhere')

  const form = encodeQueryParams({
    code,
    client_id: clientId,
    code_verifier: pending.codeVerifier,
    redirect_uri: redirectUri,
    grant_type: 'authorization_code',
  })
  try {
    const request = postForRecord('!{cloud}/v3/auth/token', readSignInAnswer, form, {
      'Content-Type': 'application/x-www-form-urlencoded',
      authenticated: false,
    })
    const answer = await tellWhenSlow(request)
    const session = toSession(answer)
    removePkceState(state)
    return { appState: pending.appState, isNewAccount: answer?.is_new_account, session }
  } catch (cause) {
    console.error('Failed to get session:', cause)
    throw new Error('Failed to get session', { cause })
  }
}

/** Where the sign-in was to lead, as long as it hasn't succeeded. */
export function findNextUri(state: string | undefined): string | undefined {
  const appState = state && findPkceState(state)?.appState
  return isRecord(appState) && typeof appState.nextUri === 'string' ? appState.nextUri : undefined
}

export function toSession(answer: SignInAnswer | undefined): Session {
  if (!answer) throw new SyntaxError('no session')
  return { ...readTokens(answer), tandroId: answer.id, provider: answer.provider }
}
