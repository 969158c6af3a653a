import type { TeamMember } from '../account/team'
import type { BufferSettings, NewsletterSettings, WebhookSettings } from './team-sharing'

/** A board of saved articles as the cloud sends it. */
export interface TagJson {
  /** The stream id: `user/<userId>/tag/<name>`, or `enterprise/<teamId>/tag/<name>`. */
  id: string
  label?: string
  description?: string
  created?: number
  cover?: string
  isPublic?: boolean
  showHighlights?: boolean
  showNotes?: boolean
  lastEntryAdded?: number

  // Only boards of the team have these.
  users?: TeamMember[]
  emailSettings?: NewsletterSettings
  bufferSettings?: BufferSettings
  microsoftTeamsSettings?: WebhookSettings
  tagArchived?: boolean
}

/** A board to save. A new one has no id yet. */
export type TagDraft = Partial<TagJson> & {
  label: string
  /** The personal board whose articles a new board of the team takes over. */
  importTag?: string
  /** Who makes a board of the team follows it. */
  subscribed?: boolean
}

/** A board of saved articles, completed by `normalizeTag`. */
export interface Tag extends TagJson {
  label: string
  /** The same as `id`. */
  streamId: string
  /** The route of its page. */
  uri: string
  /** Boards in use rank above the others. */
  score: number
}
