import { createHash, randomBytes } from 'node:crypto'
import { Durations } from '../../src/model/time/durations.ts'
import type { World } from './world.ts'

const lifetime = 10 * Durations.minute

/** What an authorisation page was opened with, and who has agreed there. */
export interface SignInCode {
  account: string
  isNew: boolean
  redirectUri: string
  challenge: string
  expires: number
}

export function issueCode(world: World, grant: Omit<SignInCode, 'expires'>): string {
  const code = randomBytes(24).toString('base64url')
  world.signInCodes.set(code, { ...grant, expires: Date.now() + lifetime })
  return code
}

/** A code is good once, for the app that asked for it: only that one knows the text behind the challenge. */
export function redeemCode(world: World, form: URLSearchParams): SignInCode | undefined {
  const code = form.get('code') ?? ''
  const grant = world.signInCodes.get(code)
  world.signInCodes.delete(code)
  const challenge = createHash('sha256')
    .update(form.get('code_verifier') ?? '')
    .digest('base64url')
  const isGood =
    grant !== undefined &&
    grant.expires > Date.now() &&
    grant.challenge === challenge &&
    grant.redirectUri === form.get('redirect_uri')
  return isGood ? grant : undefined
}
