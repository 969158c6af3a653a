import type { Layer, LayerPart } from '../ai/layer'
import { createKeywordTable, type KeywordTable } from '../entry/keyword-table'

/** The words by which a search is seen in what it finds. */
export function buildHighlightKeywords(layers: readonly Layer[] | null | undefined): KeywordTable {
  const keywords = createKeywordTable()
  const conditions = layers?.filter(({ negate, type }) => type === 'matches' && !negate) ?? []
  for (const part of conditions.flatMap(({ parts = [] }) => parts)) {
    if (typeof part === 'string' || !isHighlightablePart(part)) continue
    keywords[part.label || part.text || ''] = { highlight: true }
    for (const alias of part.aliases ?? []) keywords[alias] = { caseSensitive: true, highlight: true }
  }
  return keywords
}

/** Keywords and entities that are more than a syllable. In Chinese, Japanese and Korean most words have two signs. */
export function isHighlightablePart({ id, label, text }: LayerPart): boolean {
  const word = text || label || ''
  const isWord = word.length > 2 ? word !== 'title:' && word !== 'site:' : shortWord.test(word)
  return isWord && Boolean(text || id?.includes('entity'))
}

const shortWord = /^(?:\d.|[\p{scx=Han}\p{scx=Hira}\p{scx=Kana}\p{sc=Hang}]{2})$/u
