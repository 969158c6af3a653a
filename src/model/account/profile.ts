/** The signed-in user as the cloud describes them, with `userId`, `name` and `picture` made by the client. */
export interface UserProfile {
  id: string
  userId: string
  name?: string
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
  enterpriseRoles?: ('admin' | 'editor' | 'viewer')[]
  entitlements?: { withMarketIntelligence?: boolean; withThreatIntelligence?: boolean }
  dropboxUid?: string
  dropboxFormat?: string
  dropboxTagBackup?: boolean
  /** `<integration id>Connected`, for each outside service. */
  [integrationConnected: `${string}Connected`]: boolean | undefined
}
