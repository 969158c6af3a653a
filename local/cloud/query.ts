import type { Layer } from '../../src/model/ai/layer'

/**
 * What somebody typed, as layers: AND and OR between words, quotes, a minus before what must not be there, and sites as
 * in `site:a.example`.
 */
export function parseQuery(query: string): Layer[] {
  const excluded: string[] = []
  const sites: string[] = []
  const rest = query
    .replace(/(?<!\S)-("[^"]+"|\S+)/g, (_found, words: string) => {
      excluded.push(words)
      return ''
    })
    .replace(/(?<!\S)site:\S+/g, (site) => {
      sites.push(site)
      return ''
    })
  const clauses = rest.split(/\s+AND\s+/).map((clause) => clause.split(/\s+OR\s+/))
  const wanted = [...clauses, sites].map(layerOf)
  return [...wanted, { ...layerOf(excluded), negate: true }].filter(({ parts = [] }) => parts.length > 0)
}

function layerOf(words: string[]): Layer {
  const parts = words
    .map((text) => ({ text: text.replaceAll('"', '').trim() }))
    .filter(({ text }) => text !== '')
  return { type: 'matches', salience: 'mention', parts }
}
