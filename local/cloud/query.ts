import type { Layer } from '../../src/model/ai/layer'

/** What somebody typed, as layers: AND and OR between words, a minus before what must not be there, quotes. */
export function parseQuery(query: string): Layer[] {
  const excluded: string[] = []
  const rest = query.replace(/(^|\s)-("[^"]+"|\S+)/g, (_found, before: string, words: string) => {
    excluded.push(words)
    return before
  })
  const layerOf = (words: string[]): Layer => ({
    type: 'matches',
    salience: 'mention',
    parts: words.map((text) => ({ text: text.replaceAll('"', '').trim() })).filter(({ text }) => text !== ''),
  })
  const layers = rest.split(/\s+AND\s+/).map((clause) => layerOf(clause.split(/\s+OR\s+/)))
  const wanted = layers.filter(({ parts = [] }) => parts.length > 0)
  return excluded.length > 0 ? [...wanted, { ...layerOf(excluded), negate: true }] : wanted
}
