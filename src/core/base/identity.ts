import type { UserProfile } from '../../model/account/profile'
import type { TeamInfo } from '../../model/account/team'

/** Who is signed in, as the services are told. */
export interface IdentityContext {
  userId: string
  profile: UserProfile
  enterprise?: TeamInfo
  preferences: Record<string, unknown>
  plan: string
}

/** What the account's focus adds to its defaults and its vocabulary. */
export interface AccountFeatures {
  isMarketIntelAccount: boolean
  isThreatIntelAccount: boolean
}
