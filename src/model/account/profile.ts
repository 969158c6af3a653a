import {
  readDescription,
  readFlag,
  readKey,
  readLabel,
  readListOf,
  readNumber,
  readRecordOf,
  readText,
  readWord,
} from '../field-readers'
import type { TeamRole } from './team'

/** The signed-in user as the cloud describes them. */
export interface ProfileJson {
  id?: string
  fullName?: string
  email?: string
  picture?: string
  cover?: { picture?: string }
  twitter?: string
  wave?: string
  created?: number
  plan?: string
  /** Id of the user's team. */
  enterpriseName?: string
  /** Display name of the user's team. */
  enterpriseDescription?: string
  /** Only members of a team have one. */
  enterpriseStatus?: string
  enterpriseRoles?: TeamRole[]
  entitlements?: { withMarketIntelligence?: boolean; withThreatIntelligence?: boolean }
  dropboxUid?: string
  dropboxFormat?: string
  dropboxTagBackup?: boolean
  /** `<integration id>Connected`, for each outside service. */
  [integrationConnected: `${string}Connected`]: boolean | undefined
}

/** Nothing is needed: whatever is wrong with a profile, its owner has to be able to sign in. */
export const readProfile = readRecordOf<ProfileJson>({
  id: readKey,
  fullName: readLabel,
  email: readText,
  picture: readText,
  cover: readRecordOf({ picture: readText }),
  twitter: readText,
  wave: readKey,
  created: readNumber,
  plan: readText,
  enterpriseName: readKey,
  enterpriseDescription: readDescription,
  enterpriseStatus: readKey,
  enterpriseRoles: readListOf(readWord<TeamRole>),
  entitlements: readRecordOf({ withMarketIntelligence: readFlag, withThreatIntelligence: readFlag }),
  dropboxUid: readText,
  dropboxFormat: readText,
  dropboxTagBackup: readFlag,
})

/** The profile, completed by `normalizeProfile`. */
export interface UserProfile extends ProfileJson {
  userId?: string
  name?: string
}
