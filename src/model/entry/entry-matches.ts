import { unbuilt } from '../../core/base/unbuilt'
import type { LayerPart, Severity } from '../ai/layer'
import type { PriorityMatch, SearchTerms, SourceMatch } from './entry-json'
import { EntryTitles } from './entry-titles'
import type { KeywordTable } from './keyword-table'

/** A sentence of the article with words to mark. */
export interface KeywordSnippet {
  id: number
  text: string
  keywords: string[]
}

/** Why the article has reached the user: the priorities, AI feeds and searches that it matches. */
export class EntryMatches extends EntryTitles {
  isPrioritized(): boolean {
    return this.listPriorities().length > 0
  }

  listPriorities(): PriorityMatch[] {
    return this.jsonInfo.priorities ?? []
  }

  /** That of the stream being read, else the first. */
  getMostRelevantPriority(): PriorityMatch | undefined {
    return unbuilt()
  }

  getPriorityLabel(): string | undefined {
    return unbuilt()
  }

  /** Tells whether the article has matched that priority. */
  setPriorityLabel(priority: { id?: string; label?: string }): boolean {
    return unbuilt(priority) ?? false
  }

  /** Boards from which its priorities learn. */
  getSuggestedLikeBoards(): { id: string; label?: string }[] {
    return unbuilt() ?? []
  }

  getFirstSuggestedLikeBoard(): { id: string; label?: string } | undefined {
    return this.getSuggestedLikeBoards()[0]
  }

  hasSecurityPriority(): boolean {
    return unbuilt() ?? false
  }

  /** The highest of all priorities that have one. */
  getPrioritySeverity(): Severity | undefined {
    return unbuilt()
  }

  /** The AI feed of the stream being read, else the first. */
  getMostRelevantAlert(): SourceMatch | undefined {
    return unbuilt()
  }

  getWebAlertLabel(): string | undefined {
    return unbuilt()
  }

  /** Whether a source looks for vulnerabilities as bad as that of the article. */
  hasSecurityWebAlert(): boolean {
    return unbuilt() ?? false
  }

  /** Whether one part, and what has caused it, say all. */
  showEntityCauseLabel(parts: LayerPart[] | undefined): boolean {
    return unbuilt(parts) ?? false
  }

  /** Counts the indicators of compromise, for the part that asks for them. */
  getIocLabel(part: LayerPart): string | undefined {
    return unbuilt(part)
  }

  /** The part together with what the AI says of it in this article. */
  findSearchTermFullInfo(part: LayerPart): LayerPart {
    return unbuilt(part) ?? part
  }

  getPowerSearchTerms(): SearchTerms | undefined {
    return unbuilt()
  }

  getPreviewSearchTerms(): SearchTerms | undefined {
    return unbuilt()
  }

  getAllEntrySearchTermsPartIds(): Set<string> {
    return unbuilt() ?? new Set()
  }

  /** The entry's own table: reading an article with its entities adds to it. */
  getHighlightableKeywords(): KeywordTable {
    return unbuilt() ?? {}
  }

  getHighlightableKeywordSnippets(): KeywordSnippet[] {
    return unbuilt() ?? []
  }

  /** Plain text: the first sentence with words to mark, else the beginning of the article. */
  getBestSummary(): string {
    return unbuilt() ?? ''
  }
}
