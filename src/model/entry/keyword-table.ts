import { isPublicationBucketPart } from '../ai/nlp-id'
import type { EntityMention, SearchTerms } from './entry-json'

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

interface PartOptions {
  /** Entities are marked as the article writes them. */
  entities?: readonly EntityMention[]
  /** A severity, which is no word of the article. */
  severity?: string
}

/** The words by which a rule has found the article. What caused a match says more than what was looked for. */
export function listMatchedWords(
  terms: SearchTerms | undefined,
  { entities = [], severity }: PartOptions = {},
) {
  const parts = terms?.parts ?? []
  const causes = parts.flatMap(({ causes = [] }) => causes)
  if (causes.length > 0) return causes.flatMap(({ label }) => label || [])

  return parts.flatMap((part) => {
    const mentions = entities.find(({ id }) => id === part.id)?.mentions
    if (mentions?.length) return mentions.map(({ text }) => text)
    const word = part.label || part.text
    return !word || word === severity || isPublicationBucketPart(part) ? [] : [word]
  })
}
