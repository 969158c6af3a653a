/*
 * Checks the folding of letters and the two comparisons built on it, the search for a typed text
 * and the key of a company name.
 */
import { expect, test } from 'vitest'
import { normalizeCompanyName } from './company-name'
import { foldDiacritics, includesNormalized } from './diacritics'

test.each([
  ['Crème brûlée', 'Creme brulee'],
  ['Straße, Øresund, Łódź, Ďurové', 'Strasse, Oresund, Lodz, Durove'],
  ['Việt Nguyễn, İstanbul, Əliyev', 'Viet Nguyen, Istanbul, Eliyev'],
  ['Ǿ Ǽ Ǆ Œ þ ŀ', 'O AE DZ OE th l'],
  ['Ⓐⓑ ﬁnance Ｘ', 'Ab finance X'],
  // In other scripts a mark makes another letter.
  ['Ωμέγα, Йод, ガス, 한국, ™', 'Ωμέγα, Йод, ガス, 한국, ™'],
])('%s folds to %s', (text, folded) => {
  expect(foldDiacritics(text)).toBe(folded)
})

test('finds names however they are typed', () => {
  expect(includesNormalized('Hôtel Général', 'general')).toBe(true)
  // The query is folded as well as the text, so accents and capitals typed by the user don't
  // prevent a match.
  expect(includesNormalized('general', 'GÉNÉ')).toBe(true)
  expect(includesNormalized('', 'x')).toBe(false)
})

// "Disco" keeps its ending because "co" is cut only after a comma or at the start of a word.
test.each([
  ['Initech-Systems, Inc.', 'initech systems'],
  ['Harbor Corp.', 'harbor'],
  ['Globex,LLC', 'globex'],
  ['Disco', 'disco'],
])('the company %s is compared as %s', (name, key) => {
  expect(normalizeCompanyName(name)).toBe(key)
})
