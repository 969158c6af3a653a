import type { Session } from './session'

/** The cloud's answer to every kind of sign-in, and to joining a team. */
export interface TokenAnswer {
  access_token: string
  refresh_token: string
  /** In seconds. */
  expires_in: number
  plan: string
}

/** A token counts as expired a little early, so that no request is sent with one that ends on the way. */
const MARGIN = 10_000

export function readTokens(answer: TokenAnswer | undefined) {
  // Anything else must not take the place of a session that works.
  if (!answer?.access_token) throw new Error('The answer could not be read')
  return {
    tandroToken: answer.access_token,
    tandroRefreshToken: answer.refresh_token,
    tandroExpirationTime: Date.now() + answer.expires_in * 1000 - MARGIN,
    plan: answer.plan,
  } satisfies Partial<Session>
}
