/*
 * Checks parseQuery by writing its layers in a short notation and comparing that with the expected
 * text, row by row.
 */
import { expect, test } from 'vitest'
import { parseQuery } from './parse-query'

/** "tennis|golf & club & -rain": alternatives, conditions, and what is excluded. */
function describe(query: string) {
  return parseQuery(query)
    .map(({ negate, parts = [] }) => {
      const texts = parts.map((part) => (typeof part === 'string' ? part : part.text))
      // The minus goes before the whole layer, so "-b|e" is one negated layer with two parts.
      return (negate ? '-' : '') + texts.join('|')
    })
    .join(' & ')
}

// In the row " -golf " the minus of the result belongs to the text itself and does not come from
// negate: an exclusion alone becomes an ordinary layer.
test.each([
  ['tennis golf', 'tennis golf'],
  ['tennis OR golf', 'tennis|golf'],
  ['tennis AND golf', 'tennis & golf'],
  ['tennis -golf', 'tennis & -golf'],
  ['a -b OR c AND d -e', 'a|c & d & -b|e'],
  [' -golf ', '-golf'],
  ['"town hall" -"opening hours"', 'town hall & -opening hours'],
  ['“town hall” -„opening hours“', 'town hall & -opening hours'],
  ['« town hall » -«\u202fopening hours\u202f» »last tram«', 'town hall last tram & -opening hours'],
  ['site:"a b"c "left open', 'site:a bc left open'],
  ['cats "AND" dogs and mice - rats', 'cats AND dogs and mice - rats'],
  ['AND tennis OR', 'tennis'],
  ['AND OR ""', ''],
  ['', ''],
])('"%s" looks for: %s', (query, layers) => {
  expect(describe(query)).toBe(layers)
})
