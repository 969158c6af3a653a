import { Highlighter } from '../../../ui/kit/display/Highlighter'

/** Marks the words by which a rule or a search has found an article. */
export function MarkedText({ text, words }: { text: string; words: string[] }) {
  return (
    <Highlighter
      caseSensitive
      fullWord
      text={text}
      wordClassName="entry__keyword"
      words={words}
      wrapper="fragment"
    />
  )
}
