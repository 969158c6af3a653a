/*
 * Checks the search helpers together: the query text for ranking, time and page, the conditions
 * under which a search can run, the route of the search page, and the words marked in results. The
 * time tests depend on a stopped clock, which is released after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Layer } from '../ai/layer'
import { buildHighlightKeywords, isHighlightablePart } from './highlight-keywords'
import { buildSearchInUri } from './search-in'
import { canRunSearch, streamToSearchSources } from './search-request'
import { buildSearchTimeParams } from './search-time-params'

afterEach(() => vi.useRealTimers())

test('a search asks for its ranking, a time on the calendar and a page', () => {
  // Months count from zero, so this is noon on 31 August 2026.
  vi.useFakeTimers({ now: new Date(2026, 7, 31, 12) })
  const since = (...date: [number, number, number]) =>
    `&newerThan=${new Date(...date, 12).getTime()}&olderThan=${Date.now()}`
  expect(buildSearchTimeParams({})).toBe('')
  expect(buildSearchTimeParams({ time: 'Last24Hours' })).toBe(since(2026, 7, 30))
  // Six months back would be 31 February, so the range starts on the 28th.
  expect(buildSearchTimeParams({ time: 'Last6Months' })).toBe(since(2026, 1, 28))
  // Forever has no start, so its range is an empty query behind its own "&", hence the two in a
  // row.
  expect(buildSearchTimeParams({ ranked: 'newest', time: 'Forever' }, 'page-2')).toBe(
    '&ranked=newest&&continuation=page-2',
  )
  expect(buildSearchTimeParams({ time: 'Custom', end: new Date(5) })).toBe('&olderThan=5')
})

test('a search needs something to look for and somewhere to look', () => {
  const source = { items: streamToSearchSources('feed/https://a.test/rss') }
  const matches: Layer = { type: 'matches', parts: [{ text: 'kelp' }] }
  expect(canRunSearch({ layers: [matches], source })).toBe(true)
  // Neither layer counts: "llm" is not among the kinds that are checked for parts, and the other
  // has an empty list.
  expect(
    canRunSearch({
      layers: [
        { type: 'llm', prompt: 'kelp' },
        { type: 'matches', parts: [] },
      ],
      source,
    }),
  ).toBe(false)
  expect(canRunSearch({ layers: [matches], source: { items: streamToSearchSources('user/u/tag/1') } })).toBe(
    false,
  )
  expect(buildSearchInUri()).toBe('search/in')
  expect(buildSearchInUri({ term: 'a&b' })).toBe('search/in?term=a%26b')
})

// Two Latin letters are too short, but a digit with another character or two Han signs will do. A
// label without a text counts only if the id contains "entity".
test.each([
  [{ text: 'AI' }, false],
  [{ text: '5G' }, true],
  [{ text: '終電' }, true],
  [{ text: 'site:' }, false],
  [{ id: 'nlp/f/entity/1', label: 'Kelp' }, true],
  [{ id: 'nlp/f/topic/1', label: 'Kelp' }, false],
])('the words of %j are marked in articles: %j', (part, isMarked) => {
  expect(isHighlightablePart(part)).toBe(isMarked)
})

test('what a search looks for is marked, by each of its names', () => {
  const keywords = buildHighlightKeywords([
    { type: 'matches', parts: [{ id: 'nlp/f/entity/1', label: 'constructor', aliases: ['CTOR'] }, 'HIGH'] },
    { type: 'matches', negate: true, parts: [{ text: 'kelp' }] },
  ])
  // "constructor" is also a name that ordinary objects inherit, and it must still come out as a
  // keyword. The plain string "HIGH" and the negated layer add nothing.
  expect({ ...keywords }).toEqual({
    constructor: { highlight: true },
    CTOR: { caseSensitive: true, highlight: true },
  })
})
