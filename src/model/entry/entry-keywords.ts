import type { LayerPart } from '../ai/layer'
import { cutOut } from '../text/shorten'
import { findEntryAnnotation } from './entry-annotations'
import type { SearchTerms } from './entry-json'
import { EntryMatches } from './entry-matches'
import type { EntryMetadata } from './entry-metadata'
import { cutSnippets, findKeywords, type KeywordSnippet } from './keyword-snippets'
import { createKeywordTable, type KeywordTable, listMatchedWords } from './keyword-table'
import type { EntryInfo } from './read-entry'

const SUMMARY_LENGTH = 400

/** The words by which rules and searches have found the article, and the sentences that contain them. */
export class EntryKeywords extends EntryMatches {
  private readonly searchTerms?: SearchTerms
  private readonly previewSearchTerms?: SearchTerms
  private readonly keywords: KeywordTable
  private snippets?: KeywordSnippet[]
  private summary?: string

  constructor(info: EntryInfo, metadata: EntryMetadata) {
    super(info, metadata)
    this.searchTerms = this.completeTerms(info.searchTerms)
    this.previewSearchTerms = this.completeTerms(info.previewSearchTerms)
    info.sources = info.sources?.map((source) => ({
      ...source,
      searchTerms: this.completeTerms(source.searchTerms),
    }))
    info.priorities = info.priorities?.map((priority) => ({
      ...priority,
      searchTerms: this.completeTerms(priority.searchTerms),
    }))
    this.keywords = this.collectKeywords()
  }

  private completeTerms<Terms extends SearchTerms>(terms: Terms | undefined): Terms | undefined {
    if (!terms?.parts) return terms
    return { ...terms, parts: terms.parts.map((part) => this.findSearchTermFullInfo(part)) }
  }

  /** Adds to the part, and to its causes, what the AI knows about them in this article. */
  findSearchTermFullInfo(part: LayerPart): LayerPart {
    const complete = this.completePart(part)
    if (complete === part) return part
    // Does not go deeper, because topics can be each other's causes.
    const causes = complete.causes?.map((cause) => this.completePart(cause))
    return causes ? { ...complete, causes } : complete
  }

  private completePart(part: LayerPart): LayerPart {
    const annotation = findEntryAnnotation(this.jsonInfo, part.id ?? '')
    return annotation ? { ...annotation, ...part } : part
  }

  getPowerSearchTerms(): SearchTerms | undefined {
    return this.searchTerms
  }

  getPreviewSearchTerms(): SearchTerms | undefined {
    return this.previewSearchTerms
  }

  getAllEntrySearchTermsPartIds(): Set<string> {
    const matches = [...this.listPriorities(), ...this.listSources()].map(({ searchTerms }) => searchTerms)
    const terms = [...matches, this.jsonInfo.searchTerms, this.jsonInfo.previewSearchTerms]
    return new Set(terms.flatMap((term) => term?.parts ?? []).flatMap(({ id }) => id || []))
  }

  /** Returns the entry's own table. It grows when the article is shown with its entities. */
  getHighlightableKeywords(): KeywordTable {
    return this.keywords
  }

  private collectKeywords(): KeywordTable {
    const given = this.metadata.highlightableKeywords
    const keywords = createKeywordTable(given)
    const severity = this.getEstimatedCVSSCategory()
    const highlight = (words: string[]) => {
      for (const word of words) keywords[word] = { highlight: true }
    }

    if (!given) {
      const matches = [...this.listPriorities(), ...this.listSources()]
      const { entities } = this.jsonInfo
      for (const { searchTerms } of matches) highlight(listMatchedWords(searchTerms, { entities, severity }))
    }
    for (const { id, text } of this.getIndicatorsOfCompromise()?.mentions ?? []) {
      keywords[text] = id ? { highlight: false, entityId: id } : { highlight: true }
    }
    highlight(listMatchedWords(this.previewSearchTerms ?? this.searchTerms, { severity }))
    return keywords
  }

  getHighlightableKeywordSnippets(): KeywordSnippet[] {
    this.snippets ??= this.holdsKeywords() ? cutSnippets(this.listSentences(), this.keywords) : []
    return this.snippets
  }

  /** A quick check, because most articles contain no keywords and need not be split into sentences. */
  private holdsKeywords(): boolean {
    const isEmpty = Object.keys(this.keywords).length === 0
    return !isEmpty && findKeywords(this.asText(), this.keywords).size > 0
  }

  /** Plain text: the first sentence with a keyword, or else the beginning of the article. */
  getBestSummary(): string {
    return this.getHighlightableKeywordSnippets()[0]?.text ?? this.getBeginning()
  }

  private getBeginning(): string {
    if (this.summary === undefined) {
      const text = cutOut(this.readText(undefined, SUMMARY_LENGTH), 0, SUMMARY_LENGTH)
      const titles = this.metadata.hasCustomHeader ? [this.getSubtitle(), this.getKicker()] : []
      this.summary = titles.reduce((rest, title) => rest.replace(title, ''), text).trim()
    }
    return this.summary
  }
}
