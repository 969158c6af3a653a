import type { KeywordTable } from '../../../model/entry/keyword-table'
import { findWords } from '../../../ui/kit/display/find-words'
import { Highlighter } from '../../../ui/kit/display/Highlighter'
import './MarkedText.css'

/** Marks the words by which a rule or a search has found an article. The names that its table also holds stay unmarked. */
export function MarkedText({ keywords, text }: { keywords: KeywordTable; text: string }) {
  const words = Object.entries(keywords).flatMap(([word, { caseSensitive, highlight }]) => {
    if (!highlight) return []
    const places = findWords(text, [word], { allowEndings: true, caseSensitive, fullWord: true })
    return places.map(([start, end]) => text.slice(start, end))
  })
  return (
    <Highlighter
      allowEndings
      caseSensitive
      fullWord
      text={text}
      wordClassName="entry__keyword"
      words={words}
      wrapper="fragment"
    />
  )
}
