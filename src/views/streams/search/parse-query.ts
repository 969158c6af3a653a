import type { Layer, LayerPart } from '../../../model/ai/layer'
import { straightenDoubleQuotes } from '../../../model/text/straighten-quotes'

interface Term {
  text: string
  isExcluded: boolean
}

type Token = Term | 'AND' | 'OR'

/** Words up to the next blank; quotes hold blanks together, and a minus before them excludes. */
const TOKENS = /(-(?=\S))?((?:"[^"]*"?|[^\s"])+)/g

/** What somebody has typed, as conditions. There are none when they have only typed operators. */
export function parseQuery(query: string): Layer[] {
  const text = straightenDoubleQuotes(query.trim())
  const clauses = splitAt('AND', readTokens(text)).map((clause) => splitAt('OR', clause).map(keepTerms))
  const layers = clauses.map((alternatives) => buildLayer(alternatives.map(joinWanted))).filter(hasParts)
  const excluded = buildLayer(clauses.flat(2).flatMap((term) => (term.isExcluded ? term.text : [])))
  if (!hasParts(excluded)) return layers
  // The cloud can't search for an exclusion alone, so the minus is then a part of the text.
  return layers.length > 0 ? [...layers, { ...excluded, negate: true }] : [buildLayer([text])]
}

function readTokens(text: string): Token[] {
  return [...text.matchAll(TOKENS)].flatMap(([, minus, written = '']): Token[] => {
    if (!minus && (written === 'AND' || written === 'OR')) return [written]
    const text = written.replaceAll('"', '')
    return text ? [{ text, isExcluded: Boolean(minus) }] : []
  })
}

function splitAt(operator: 'AND' | 'OR', tokens: Token[]): Token[][] {
  const parts: Token[][] = [[]]
  for (const token of tokens) {
    if (token === operator) parts.push([])
    else parts.at(-1)?.push(token)
  }
  return parts
}

function keepTerms(tokens: Token[]): Term[] {
  return tokens.filter((token) => typeof token !== 'string')
}

function joinWanted(terms: Term[]): string {
  return terms
    .filter(({ isExcluded }) => !isExcluded)
    .map(({ text }) => text)
    .join(' ')
}

function buildLayer(texts: string[]): Layer & { parts: LayerPart[] } {
  return {
    type: 'matches',
    salience: 'mention',
    parts: texts.filter(Boolean).map((text) => ({ text })),
  }
}

function hasParts({ parts }: { parts: LayerPart[] }): boolean {
  return parts.length > 0
}
