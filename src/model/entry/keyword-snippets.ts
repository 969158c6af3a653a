import { cutOut } from '../text/shorten'
import { findWholeWord, foldCase } from '../text/whole-word'
import type { KeywordTable } from './keyword-table'

/** A sentence of the article with words to mark. */
export interface KeywordSnippet {
  id: number
  text: string
  keywords: string[]
}

/** How much of a long sentence is shown on either side of its first word to mark. */
const SIDE = 240

export function cutSnippets(sentences: readonly string[], keywords: KeywordTable): KeywordSnippet[] {
  const found = sentences.map((text) => ({ text, places: findKeywords(text, keywords) }))
  return found
    .filter(({ places }) => places.size > 0)
    .map(({ text, places }, id) => {
      const [place = 0] = places.values()
      const start = text.length > 2 * SIDE ? Math.max(0, place - SIDE) : 0
      const end = text.length > 2 * SIDE ? place + SIDE : text.length
      return { id, text: cutOut(text, start, end).trim(), keywords: [...places.keys()] }
    })
}

/** Where each of the words first stands by itself. */
export function findKeywords(text: string, keywords: KeywordTable): Map<string, number> {
  const foldedText = foldCase(text)
  const places = Object.entries(keywords).map(([word, { caseSensitive }]): [string, number] => [
    word,
    caseSensitive ? findWholeWord(text, word) : findWholeWord(foldedText, foldCase(word)),
  ])
  return new Map(places.filter(([, place]) => place >= 0))
}
