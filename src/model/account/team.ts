/** The record of the user's team. */
export interface TeamInfo {
  isSlackConnected?: boolean
  slackAuth?: { integrationVersion?: number; updateAvailable?: boolean }
  isAdvancedPrivacyEnabled?: boolean
  supportContact?: { name?: string; email?: string }
  salesInfo?: { useCase?: string }
  credits?: unknown
  preferences?: { customizationKey?: string }
  /** `is<Integration>Connected`, for each outside service of the team. */
  [integrationConnected: `is${string}Connected`]: boolean | undefined
}

export interface TeamMember {
  userId: string
  /** Missing until they tell one. */
  name?: string
  email?: string
  picture?: string
}

export interface SlackChannel {
  channelId: string
  channelName: string
}

export interface SlackUser {
  id: string
  name: string
}
