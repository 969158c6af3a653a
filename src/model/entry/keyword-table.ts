/** How the occurrences of a word in an article are marked. */
export interface Keyword {
  /** Every occurrence is marked. */
  highlight?: boolean
  /** Case is ignored when absent. */
  caseSensitive?: boolean
  /** The entity that the word names. */
  entityId?: string
}

/** Words to mark, by the word. Made by `createKeywordTable`, so that "constructor" is a word like any other. */
export type KeywordTable = Record<string, Keyword>

export function createKeywordTable(keywords: Readonly<KeywordTable> = {}): KeywordTable {
  return Object.assign(Object.create(null), keywords)
}
