/*
 * Pairs the shapes of a team's data with readers that build them from untyped records. A field
 * wrapped in `needed` is one that its type declares without a question mark, so type and reader
 * have to change together. Names of people and channels go through `readLabel`, other strings
 * through `readText`.
 */
import {
  needed,
  readAnything,
  readFlag,
  readLabel,
  readNumber,
  readRecordOf,
  readText,
} from '../field-readers'

export type TeamRole = 'admin' | 'editor' | 'viewer'

/** The record of the user's team. */
export interface TeamInfo {
  /**
   * Also matches the `is${string}Connected` pattern below, so its type has to stay assignable to
   * boolean or undefined.
   */
  isSlackConnected?: boolean
  slackAuth?: { integrationVersion?: number; updateAvailable?: boolean }
  isAdvancedPrivacyEnabled?: boolean
  supportContact?: { name?: string; email?: string }
  salesInfo?: { useCase?: string }
  /**
   * Passed on by `readAnything` with no shape promised, so whoever uses it must narrow it first.
   */
  credits?: unknown
  preferences?: { customizationKey?: string }
  /** `is<Integration>Connected`, for each outside service of the team. */
  [integrationConnected: `is${string}Connected`]: boolean | undefined
}

export const readTeamInfo = readRecordOf<TeamInfo>({
  isSlackConnected: readFlag,
  slackAuth: readRecordOf({ integrationVersion: readNumber, updateAvailable: readFlag }),
  isAdvancedPrivacyEnabled: readFlag,
  supportContact: readRecordOf({ name: readLabel, email: readText }),
  salesInfo: readRecordOf({ useCase: readText }),
  credits: readAnything,
  preferences: readRecordOf({ customizationKey: readText }),
})

export interface TeamMember {
  /**
   * The one field that is sure to be there; code that shows a member needs a fallback for the
   * others.
   */
  userId: string
  /** Missing until they tell one. */
  name?: string
  email?: string
  picture?: string
}

export const readTeamMember = readRecordOf<TeamMember>({
  userId: needed(readText),
  name: readLabel,
  email: readText,
  picture: readText,
})

/** Notes mention channels and people by their names. */
export interface SlackChannel {
  /**
   * Optional, unlike the name: a mention is written with the name, so a channel without an id can
   * still be mentioned.
   */
  channelId?: string
  channelName: string
}

export const readSlackChannel = readRecordOf<SlackChannel>({
  channelId: readText,
  channelName: needed(readLabel),
})

export interface SlackUser {
  id?: string
  name: string
}

export const readSlackUser = readRecordOf<SlackUser>({ id: readText, name: needed(readLabel) })
