import { getRecord, postForRecord } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import { type LayerPart, readPart } from '../../model/ai/layer'
import { neededListOf, readListOf, readNumber, readRecordOf } from '../../model/field-readers'
import { type IxoSuggestion, readIxoSuggestion } from '../../model/stream/stream-prompt'

interface SuggestionFeedback {
  /** Of the suggestion. */
  id: string
  feedback: 'follow' | 'dismiss'
}

/** What the assistant suggests for the user's streams, all at once. */
interface Batch {
  /** When it expires, in ms since 1970. */
  end: number
  suggestions: Promise<IxoSuggestion[]>
}

const SUGGESTIONS = '!{cloud}/v3/suggestions'
const readSuggestedParts = readRecordOf({ suggestions: neededListOf(readPart) })
const readBatch = readRecordOf({ suggestions: readListOf(readIxoSuggestion), expirationDate: readNumber })

/** What the assistant could do next for the user. */
export class Suggestions extends Observable {
  /** Suggested parts by what they were asked for. */
  private readonly parts = new KeptAnswers<Record<string, LayerPart[]>>()
  private batch?: Batch

  unload(): void {
    this.batch = undefined
  }

  async askRefresh(): Promise<void> {
    this.parts.clear()
    this.batch = undefined
  }

  /** Other words for a keyword. */
  askAIFeedKeywordSuggestions(keyword: string): Promise<LayerPart[]> {
    const url = `${SUGGESTIONS}/keyword?${buildQueryString({ keyword })}`
    return this.parts.ask(url, async () => (await getRecord(url, readSuggestedParts))?.suggestions ?? [])
  }

  /** What else a layer with these parts could look for. */
  askLayerSuggestions(parts: readonly LayerPart[]): Promise<LayerPart[]> {
    return this.parts.ask(JSON.stringify(parts), async () => {
      const answer = await postForRecord(`${SUGGESTIONS}/layer`, readSuggestedParts, { parts })
      return answer?.suggestions ?? []
    })
  }

  /** Never fails. */
  askIxoSuggestions(): Promise<IxoSuggestion[]> {
    if (!this.batch || Date.now() >= this.batch.end) this.batch = askBatch()
    return this.batch.suggestions
  }

  /** Doesn't wait for the cloud. What was suggested before it has heard of this no longer holds. */
  askSaveSuggestionFeedback({ id, feedback }: SuggestionFeedback): void {
    const forget = () => {
      this.batch = undefined
    }
    forget()
    corvane
      .service('net')
      .POST(`${SUGGESTIONS}/${encodeURIComponent(id)}/feedback`, { feedback })
      .catch((error) => console.warn('Could not send the answer to a suggestion', error))
      .finally(forget)
  }
}

function askBatch(): Batch {
  const answer = getRecord(SUGGESTIONS, readBatch)
  const batch: Batch = {
    end: Number.POSITIVE_INFINITY,
    suggestions: answer.then(
      (found) => {
        batch.end = found?.expirationDate ?? 0
        return found?.suggestions ?? []
      },
      (error) => {
        console.warn('Could not fetch suggestions', error)
        batch.end = 0
        return []
      },
    ),
  }
  return batch
}
