import type { MuteTerm } from '../library/mute-filter'

export type StreamPromptType = 'muteFilter' | 'security' | 'sponsor'

/** Something to answer that stands between the articles of a list. */
export interface StreamPrompt {
  type: StreamPromptType
  /** How many articles stand above it. */
  position: number
  /** What a sponsor shows. */
  data?: unknown
}

/** What the assistant could do for a stream. */
export interface IxoSuggestion {
  id: string
  type: StreamPromptType
  streamId: string
  /** What it would mute. */
  term?: MuteTerm
}
