/*
 * Checks that the id made for a mute filter leads back to the same stream and term.
 */
import { expect, test } from 'vitest'
import { formatMuteFilterId, parseMuteFilterId } from './mute-filter'

test.each([
  [
    'user/-/category/Markets',
    { id: '', text: 'rate  hike' },
    'user%2F-%2Fcategory%2FMarkets text rate  hike',
    { text: 'rate  hike' },
  ],
  [
    'user/-/tag/50% off',
    { id: 'nlp/f/entity/1', text: 'x' },
    'user%2F-%2Ftag%2F50%25%20off id nlp/f/entity/1',
    { id: 'nlp/f/entity/1' },
  ],
])('a filter of %s is found again by its id', (streamId, term, id, parsedTerm) => {
  // The double space survives because the words are joined with the character at which they were
  // split. In the second row the term's id wins, so its text is not in the result.
  expect(formatMuteFilterId({ streamId, term })).toBe(id)
  expect(parseMuteFilterId(id)).toEqual({ streamId, term: parsedTerm })
})

test('a broken id is refused', () => {
  // `%x` is not a valid escape, so `decodeURIComponent` throws.
  expect(() => parseMuteFilterId('50%x text a')).toThrow()
})
