import { randomUUID } from 'node:crypto'
import { HTTPException } from 'hono/http-exception'
import type { UserProfile } from '../../src/model/account/profile'
import type { EntryFeedback } from '../../src/model/entry/entry-json'
import type { Fields } from './body.ts'
import type { World } from './world.ts'

const roles = ['admin', 'editor', 'viewer'] as const

export type TeamRole = (typeof roles)[number]

export interface Account {
  id: string
  email: string
  /** The cloud's name of the provider the account was made with. One address may have an account with each. */
  provider: string
  created: number
  lastSignIn: number
  teamId?: string
  role?: TeamRole
  entitlements?: UserProfile['entitlements']
  /** What its owner may change: name, picture, connected services. */
  details: Record<string, unknown>
  preferences: Map<string, unknown>
  /** Which articles were read, and when. */
  reads: Map<string, number>
  /** Those read one by one. A stream that is marked read as a whole leaves no history. */
  history: Map<string, number>
  /** They stay unread when their stream is marked read. */
  keptUnread: Set<string>
  /** What was wrong with an article, by its id. */
  feedback: Map<string, EntryFeedback>
  /** Where copies of an article lie, by its id and the outside service. */
  copies: Map<string, Record<string, string>>
  /** Outside services that want to hear once more that they may. */
  expiredConsents: Set<string>
  twitterSettings: Fields
  /** What the assistant has suggested and need not suggest again. */
  answeredSuggestions: Set<string>
}

/** Signs in, and signs up who is not known yet. */
export function enter(world: World, email: string, provider: string): { account: Account; isNew: boolean } {
  const [known] = findAccounts(world, { email, provider })
  const account = known ?? newAccount(email, provider)
  account.lastSignIn = Date.now()
  world.accounts.set(account.id, account)
  return { account, isNew: known === undefined }
}

/** The one used last comes first. */
export function findAccounts(
  world: World,
  { email, provider }: { email?: string; provider?: string },
): Account[] {
  return [...world.accounts.values()]
    .filter((account) => email === undefined || account.email === normalizeAddress(email))
    .filter((account) => provider === undefined || account.provider === provider)
    .sort((one, other) => other.lastSignIn - one.lastSignIn)
}

export function newAccount(address: string, provider: string, id: string = randomUUID()): Account {
  const email = normalizeAddress(address)
  const now = Date.now()
  return {
    id,
    email,
    provider,
    created: now,
    lastSignIn: now,
    details: { fullName: email.split('@')[0] },
    preferences: new Map(),
    reads: new Map(),
    history: new Map(),
    keptUnread: new Set(),
    feedback: new Map(),
    copies: new Map(),
    expiredConsents: new Set(),
    twitterSettings: {},
    answeredSuggestions: new Set(),
  }
}

export function isAddress(text: unknown): text is string {
  return typeof text === 'string' && /^[^\s@]+@[^\s@]+$/.test(text.trim())
}

export function roleIn({ role }: Fields): TeamRole {
  const known = roles.find((name) => name === role)
  if (known) return known
  throw new HTTPException(400, { message: `role must be one of ${roles.join(', ')}` })
}

function normalizeAddress(email: string): string {
  return email.trim().toLowerCase()
}

export function planOf(account: Account): string {
  return account.teamId ? 'enterprise' : 'free'
}

/** The profile as the cloud answers it. */
export function describeAccount(world: World, account: Account): Omit<UserProfile, 'userId'> {
  const team = account.teamId === undefined ? undefined : world.teams.get(account.teamId)
  return {
    ...account.details,
    id: account.id,
    email: account.email,
    created: account.created,
    plan: planOf(account),
    enterpriseName: team?.id,
    enterpriseDescription: team?.label,
    enterpriseStatus: team && 'active',
    enterpriseRoles: team && account.role && [account.role],
    entitlements: account.entitlements,
  }
}
