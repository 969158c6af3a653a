/*
 * Chooses one kind of summary for a row and draws it. The order of the checks is the order of
 * preference: marked passages, snippets around keywords, sentences of the AI summary on a tablet,
 * and at last the article's own best summary. In a list that highlights keywords, snippets go
 * before marked passages. The length of what is shown depends on the first snippet, or on layout
 * and density.
 */
import { Fragment } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { getIxoSummarySentences } from '../../../model/entry/entry-labels'
import type { KeywordSnippet } from '../../../model/entry/keyword-snippets'
import type { KeywordTable } from '../../../model/entry/keyword-table'
import type { EntryLayout } from '../../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../../model/preferences/values'
import { truncate } from '../../../model/text/shorten'
import { classNames } from '../../../ui/kit/base/class-names'
import { EntryHighlights } from './EntryHighlights'
import { ROW_LETTERS } from './EntryNotes'
import { MarkedText } from './MarkedText'

interface EntrySummaryProps {
  density: MobileDensity
  entry: JSONEntry
  highlightKeywords: boolean
  isTablet: boolean
  layout: EntryLayout
}

/** What is most worth saying of an article: what somebody marked, why it was found, or how it begins. */
export function EntrySummary({ density, entry, highlightKeywords, isTablet, layout }: EntrySummaryProps) {
  const snippets = entry.getHighlightableKeywordSnippets()
  // Having snippets is not enough: unless the list asks for highlighting, a passage that somebody
  // marked still wins.
  const isSearched = highlightKeywords && snippets.length > 0
  if (entry.listHighlights().length > 0 && !isSearched) return <EntryHighlights entry={entry} />
  // Snippets are shown without highlighting too. The empty table then gives `MarkedText` no words
  // to mark.
  if (snippets.length > 0)
    return (
      <Snippets keywords={highlightKeywords ? entry.getHighlightableKeywords() : {}} snippets={snippets} />
    )

  // On a phone the list stays empty, so the row falls through to the best summary.
  const sentences = isTablet ? getIxoSummarySentences(entry) : []
  if (sentences.length > 0) return <AISummary {...{ density, layout, sentences }} />
  return (
    <div dir="auto" className="summary">
      {entry.getBestSummary()}
    </div>
  )
}

/** A snippet of this length stands alone. */
const LONG_SNIPPET = 160

interface SnippetsProps {
  /** To mark. */
  keywords: KeywordTable
  snippets: KeywordSnippet[]
}

function Snippets({ keywords, snippets }: SnippetsProps) {
  // The first snippet decides for both: with 159 letters a second may follow it, with 160 it
  // stands alone.
  const isShort = (snippets[0]?.text.length ?? 0) < LONG_SNIPPET
  return (
    <div dir="auto" className="summary mention">
      {snippets.slice(0, isShort ? 2 : 1).map(({ id, text }, index, { length }) => {
        // Before the three dots a full stop would be a fourth.
        const shown = index < length - 1 ? text.replace(/[.:]$/, '') : text
        // `Trams stop.` and `They wait.` become `Trams stop... They wait.`: the first loses its
        // full stop to the dots, the last keeps its own.
        return (
          <Fragment key={id}>
            {index > 0 && '... '}
            <MarkedText keywords={keywords} text={shown} />
          </Fragment>
        )
      })}
    </div>
  )
}

interface AISummaryProps {
  density: MobileDensity
  layout: EntryLayout
  sentences: string[]
}

/**
 * A paragraph holds one sentence, the other two styles up to two. On a tablet `magazine` is thus a
 * list of two when comfortable and a paragraph of one when compact.
 */
function AISummary({ density, layout, sentences }: AISummaryProps) {
  const isCompact = density === 'compact'
  const isInline = layout === 'titleOnly' && isCompact
  const isParagraph = layout === 'cards' || (layout === 'magazine' && isCompact)
  const style = isInline ? 'inline' : isParagraph ? 'paragraph' : 'list'
  return (
    <ul className={classNames('summary MobileEntry__memeSummary', `MobileEntry__memeSummary--${style}`)}>
      {sentences.slice(0, isParagraph ? 1 : 2).map((sentence) => (
        <li key={sentence} className="MobileEntry__memeSummaryItem">
          {truncate(sentence, ROW_LETTERS)}
        </li>
      ))}
    </ul>
  )
}
