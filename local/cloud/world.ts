import type { Account } from './accounts.ts'
import type { Fault } from './faults.ts'
import { seedAccounts } from './resources/account-seeds.ts'
import type { Team } from './resources/team.ts'
import { seedTeams } from './resources/team-seeds.ts'
import type { SignInCode } from './sign-in-codes.ts'

/** All the data of one universe. */
export interface World {
  id: string
  accounts: Map<string, Account>
  teams: Map<string, Team>
  signInCodes: Map<string, SignInCode>
  /** Who asked to connect which outside service, by state key. */
  connectionRequests: Map<string, ConnectionRequest>
  /** Their tokens are dead. */
  endedSessions: Set<string>
  erasedAccounts: Set<string>
  faults: Fault[]
}

export interface ConnectionRequest {
  account: string
  redirectUri: string
  provider?: string
}

/** Always the same world, with dates relative to `now`. */
export function createWorld(id: string, now: number): World {
  return {
    id,
    accounts: seedAccounts(now),
    teams: seedTeams(now),
    signInCodes: new Map(),
    connectionRequests: new Map(),
    endedSessions: new Set(),
    erasedAccounts: new Set(),
    faults: [],
  }
}
