import { needed, readNumber, readRecordOf, readText } from '../../model/field-readers'
import type { Session } from './session'

/** The cloud's answer to every kind of sign-in, and to joining a team. */
export interface TokenAnswer {
  access_token: string
  refresh_token?: string
  /** In seconds. */
  expires_in: number
  plan: string
}

export const tokenFields = {
  access_token: needed(readText),
  refresh_token: readText,
  // If the token ends earlier, the cloud refuses it, and the session is renewed then.
  expires_in: (value: unknown) => readNumber(value) || 3600,
  plan: (value: unknown) => readText(value) ?? '',
}

export const readTokenAnswer = readRecordOf<TokenAnswer>(tokenFields)

/** A token counts as expired a little early, so that no request is sent with one that ends on the way. */
const MARGIN = 10_000

/** What the answer lacks stays as it is in the old session, or that could not be renewed any more. */
export function readTokens(answer: TokenAnswer | undefined, old?: Readonly<Session>) {
  // Anything else must not take the place of a session that works.
  if (!answer?.access_token) throw new Error('The answer could not be read')
  return {
    tandroToken: answer.access_token,
    tandroRefreshToken: answer.refresh_token || old?.tandroRefreshToken,
    tandroExpirationTime: Date.now() + answer.expires_in * 1000 - MARGIN,
    plan: answer.plan || (old?.plan ?? ''),
  } satisfies Partial<Session>
}
