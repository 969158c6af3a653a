import { Weekdays } from '../time/weekdays'

/** The newsletter that the team gets of a folder or board. */
export interface NewsletterSettings {
  disabled: boolean
  /** In English: "Monday". */
  daysOfWeek: string[]
  hourOfDay: number
  timeZone: string
  subjectTemplate: string
  ranked: 'best' | 'newest'
  /** Folders only. */
  maxEntries?: number
  includeFollowers: boolean
  includeHighlights: boolean
  includeImages: boolean
  includeNotes: boolean
  /** Whether it carries the assistant's summary. */
  useIxoSummary: boolean
}

/** How the articles of a board go out through the Buffer service. */
export interface BufferSettings {
  disabled: boolean
  profileSelection: string
  sendNow: boolean
  includeHighlight: boolean
}

/** How the articles of a board are posted to Microsoft Teams. */
export interface WebhookSettings {
  disabled: boolean
  webhookUrl?: string
}

export function getDefaultCollectionEmailSettings(): NewsletterSettings {
  return getDefaultEmailSettings({ maxEntries: 5, ranked: 'best' })
}

export function getDefaultBoardEmailSettings(): NewsletterSettings {
  return getDefaultEmailSettings({ ranked: 'newest' })
}

function getDefaultEmailSettings(choice: Pick<NewsletterSettings, 'maxEntries' | 'ranked'>) {
  return {
    ...choice,
    disabled: true,
    daysOfWeek: [...Weekdays],
    hourOfDay: 10,
    /** Only who saves the settings needs it, and a phone takes a while to tell. */
    get timeZone() {
      return new Intl.DateTimeFormat().resolvedOptions().timeZone
    },
    subjectTemplate: 'NameAndDate',
    includeFollowers: true,
    includeHighlights: true,
    includeImages: true,
    includeNotes: true,
    useIxoSummary: true,
  }
}

export function getDefaultBufferSettings(): BufferSettings {
  return { disabled: true, profileSelection: 'allProfiles', sendNow: false, includeHighlight: false }
}

export function getDefaultWebhookSettings(): WebhookSettings {
  return { disabled: true, webhookUrl: undefined }
}
