import { randomUUID } from 'node:crypto'
import { type Account, newAccount, planOf } from './accounts.ts'
import type { World } from './world.ts'

const accessLifetime = 24 * 3600

/**
 * A token says whose it is, so that a restarted cloud still knows it. It is not signed: the sign-in page
 * asks for no password either, and there is nothing here but made-up data.
 */
export interface Token {
  kind: 'access' | 'renewal'
  world: string
  account: string
  email: string
  provider: string
  /** The sign-in it came from. Signing out ends all its tokens. */
  session: string
  expires: number
}

export interface TokenAnswer {
  id: string
  plan: string
  provider: string
  access_token: string
  refresh_token: string
  expires_in: number
}

/** The session as the app stores it. */
export interface Session {
  tandroId: string
  tandroToken: string
  tandroRefreshToken: string
  tandroExpirationTime: number
  plan: string
  provider: string
}

export function issueTokens(world: World, account: Account, session: string = randomUUID()): TokenAnswer {
  const write = (kind: Token['kind'], expires: number) => {
    const { id, email, provider } = account
    const token: Token = { kind, world: world.id, account: id, email, provider, session, expires }
    return Buffer.from(JSON.stringify(token)).toString('base64url')
  }
  return {
    id: account.id,
    plan: planOf(account),
    provider: account.provider,
    access_token: write('access', Date.now() + accessLifetime * 1000),
    refresh_token: write('renewal', Number.MAX_SAFE_INTEGER),
    expires_in: accessLifetime,
  }
}

export function openSession(world: World, account: Account): Session {
  const tokens = issueTokens(world, account)
  return {
    tandroId: tokens.id,
    tandroToken: tokens.access_token,
    tandroRefreshToken: tokens.refresh_token,
    tandroExpirationTime: Date.now() + tokens.expires_in * 1000 - 10_000,
    plan: tokens.plan,
    provider: tokens.provider,
  }
}

export function readToken(text: string | undefined): Token | undefined {
  const token = decodeRecord(text)
  const names = [token?.world, token?.account, token?.email, token?.provider, token?.session]
  return names.every((name) => typeof name === 'string') ? (token as unknown as Token) : undefined
}

/** Whose token it is, while it is good. */
export function accountOf(world: World, token: Token | undefined, kind: Token['kind']): Account | undefined {
  if (token?.kind !== kind || !(token.expires > Date.now())) return undefined
  if (world.endedSessions.has(token.session) || world.erasedAccounts.has(token.account)) return undefined
  // Who signed up before a restart is missing in the world that was made anew.
  const account = world.accounts.get(token.account) ?? newAccount(token.email, token.provider, token.account)
  world.accounts.set(account.id, account)
  return account
}

export function decodeRecord(text = ''): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(Buffer.from(text, 'base64url').toString())
    return typeof value === 'object' && value !== null ? { ...value } : undefined
  } catch {
    return undefined
  }
}
