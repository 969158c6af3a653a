import { needed, readKey, readRecordOf, readText, readWord } from '../field-readers'
import { type MuteTerm, readMuteTerm } from '../library/mute-filter'

export type StreamPromptType = 'muteFilter' | 'security' | 'sponsor'

/** Something that stands between the articles of a list, to answer or to look at. */
export interface StreamPrompt {
  type: StreamPromptType
  /** How many articles stand above it. */
  position: number
  /** Who sponsors the list, once that is known. */
  data?: Sponsor
}

export interface Sponsor {
  id: 'bsa-ad'
  company?: string
  header?: string
  sub?: string
  image?: string
  /** Begins with two slashes. */
  clickUrl?: string
}

/** What the assistant could do for a stream. */
export interface IxoSuggestion {
  id: string
  type: StreamPromptType
  streamId: string
  /** What it would mute. */
  term?: MuteTerm
}

export const readIxoSuggestion = readRecordOf<IxoSuggestion>({
  id: needed(readKey),
  type: needed(readWord<StreamPromptType>),
  streamId: needed(readText),
  term: readMuteTerm,
})
