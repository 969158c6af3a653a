import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { LayerPart } from '../../model/ai/layer'
import type { IxoSuggestion } from '../../model/stream/stream-prompt'

interface SuggestionFeedback {
  /** Of the suggestion. */
  id: string
  feedback: 'follow' | 'dismiss'
}

/** What the assistant could do next for the user. */
export class Suggestions extends Observable {
  /** Other words for a keyword. */
  async askAIFeedKeywordSuggestions(keyword: string): Promise<LayerPart[]> {
    return unbuilt(keyword)
  }

  /** What else a layer with these parts could look for. */
  async askLayerSuggestions(parts: readonly LayerPart[]): Promise<LayerPart[]> {
    return unbuilt(parts)
  }

  /** Never fails. */
  async askIxoSuggestions(): Promise<IxoSuggestion[]> {
    return unbuilt()
  }

  askSaveSuggestionFeedback(feedback: SuggestionFeedback): void {
    unbuilt(feedback)
  }
}
