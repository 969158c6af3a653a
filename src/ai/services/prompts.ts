import { Observable } from '../../core/base/observable'
import type { IxoSuggestion, StreamPrompt } from '../../model/stream/stream-prompt'
import { Durations } from '../../model/time/durations'

interface SuggestionPlace {
  streamId: string
  activeTab: 'analytics' | 'content' | 'priority'
  layout?: string
}

/** Who has answered a suggestion is left alone for so long. */
const PAUSE = 3 * Durations.day

/** Chooses what stands between the articles of a list. */
export class Prompts extends Observable {
  /** Returns nothing, because the phone's lists hold articles only. */
  async askPrompt(_options: { layout?: string } = {}): Promise<StreamPrompt | undefined> {
    return undefined
  }

  /** What the assistant could do for the stream, and where in the list it may ask. */
  async askIxoSuggestion(place: SuggestionPlace): Promise<(IxoSuggestion & StreamPrompt) | undefined> {
    const { streamId, activeTab, layout } = place
    const preferences = corvane.service('preferences')
    const isWanted = preferences.getPreference('enableIxoSuggestionsPref') !== 'no'
    if (!streamId || !corvane.getUserId() || layout === 'cards' || !isWanted) return undefined

    const isDue = Date.now() - preferences.getPreference('lastIxoSuggestionDate') > PAUSE
    if (!isDue || activeTab === 'priority') return undefined
    const suggestions = await corvane.service('suggestions').askIxoSuggestions()
    const suggestion = suggestions.find((candidate) => candidate.streamId === streamId)
    return suggestion && { ...suggestion, position: layout === 'titleOnly' ? 12 : 5 }
  }
}
