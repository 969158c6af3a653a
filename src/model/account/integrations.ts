/** Outside services that an account can be connected with. */
export const IntegrationDisplayNames = {
  buffer: 'Buffer',
  dropbox: 'Dropbox',
  embase: 'Embase',
  evernote: 'Evernote',
  greyNoise: 'GreyNoise',
  instapaper: 'Instapaper',
  oneNote: 'OneNote',
  reddit: 'Reddit',
  slack: 'Slack',
  twitter: 'Twitter',
  virusTotal: 'VirusTotal',
} as const

export type IntegrationId = keyof typeof IntegrationDisplayNames
export const IntegrationIds = Object.keys(IntegrationDisplayNames) as IntegrationId[]

/** Where articles can be copied to. An article's decorations keep the addresses of the copies under these names. */
export const ReadLaterIntegrations = {
  oneNote: IntegrationDisplayNames.oneNote,
  evernote: IntegrationDisplayNames.evernote,
  instapaper: IntegrationDisplayNames.instapaper,
} as const

export type ReadLaterIntegration = (typeof ReadLaterIntegrations)[keyof typeof ReadLaterIntegrations]

/** The provider names by which the cloud starts a connection. */
export const IntegrationServerNames: Readonly<Record<IntegrationId, string>> = {
  ...IntegrationDisplayNames,
  oneNote: 'WindowsLive',
}

/** For a member of a team these connections belong to the team, all others to the user. */
export const BusinessIntegrations: readonly IntegrationId[] = [
  'buffer',
  'embase',
  'reddit',
  'slack',
  'twitter',
  'virusTotal',
  'greyNoise',
]

/** Fields of the team record that hold an API key entered for the service. */
export const IntegrationApiKeyPreferences = {
  embase: 'embaseToken',
  greyNoise: 'greyNoiseApiKey',
  virusTotal: 'virusTotalApiKey',
} as const

/** Connected by a key in place of a consent. */
export type VendorApiId = keyof typeof IntegrationApiKeyPreferences
