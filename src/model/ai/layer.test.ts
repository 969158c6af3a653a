/*
 * Checks how a rule is split by layer type and negation, and when a priority's label counts as
 * only the name of its source.
 */
import { expect, test } from 'vitest'
import { isPriorityNamedAfterSource, type Layer, splitLayers } from './layer'

test('a rule is split into what it asks for, what it excludes and its languages', () => {
  const about: Layer = { type: 'matches', parts: [{ text: 'tea' }], negate: false }
  const without: Layer = { type: 'matches', parts: [{ text: 'coffee' }], negate: true }
  // The last language layer wins, so `fr` is dropped and not merged with the others.
  const languages = [['fr'], ['en', 'de']].map((codes): Layer => ({ type: 'language', languages: codes }))
  expect(splitLayers([about, without, ...languages])).toEqual({
    layers: [about],
    notLayers: [without],
    languages: ['en', 'de'],
  })
  // `toStrictEqual` also fails on a `languages` key that is `undefined`, which `toEqual` would let
  // through.
  expect(splitLayers([])).toStrictEqual({ layers: [], notLayers: [] })
})

// The third row is false because of its two boards, although the first is called "Tea";
// `topStories` alone is true without any comparison of names.
test.each<[boolean, Layer[]]>([
  [true, [{ type: 'likeBoard', boards: [{ id: '1', label: 'Tea' }] }]],
  [false, [{ type: 'likeBoard', boards: [{ id: '1', label: 'Coffee' }] }]],
  [false, [{ type: 'likeBoard', boards: ['Tea', 'Mugs'].map((label) => ({ id: label, label })) }]],
  [true, [{ type: 'topStories' }]],
  [false, [{ type: 'matches', parts: [{ text: 'Tea' }] }]],
  [false, [{ type: 'security', severities: ['HIGH'] }]],
  [false, [{ type: 'topStories' }, { type: 'llm', prompt: 'Tea' }]],
])('a priority "Tea" is named after its source: %s for %j', (expected, layers) => {
  expect(isPriorityNamedAfterSource({ label: 'Tea', layers })).toBe(expected)
})
