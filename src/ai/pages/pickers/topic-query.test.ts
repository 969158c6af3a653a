/*
 * Checks parseTopicQuery with tables of typed texts: those that become keywords without a hint,
 * those that get a hint, and the other wording for priorities.
 */
import { expect, test } from 'vitest'
import { parseTopicQuery } from './topic-query'

// Quotes and outer spaces go, but the double space inside `High  tide` stays. A bare address means
// both a site and a keyword. Lowercase `and` is an ordinary word.
test.each([
  ['#“High  tide”', ['High  tide']],
  ['„last tram“', ['last tram']],
  ['« last tram »', ['last tram']],
  ['parking ', ['parking']],
  ['Isle.example.com', ['site:isle.example.com', 'Isle.example.com']],
  ['https://www.Isle.example/a?b', ['site:isle.example', 'https://www.Isle.example/a?b']],
  ['Site: isle', ['site:isle']],
  ['site:https://www.isle.example/a', ['site:isle.example']],
  ['author:Ada Marsh', ['author:Ada Marsh']],
  ['trams and buses', ['trams and buses']],
  ['  ', []],
])('%j can mean the keywords %j', (typed, keywords) => {
  const query = parseTopicQuery(typed)
  expect(query.keywords.map(({ part }) => part.text)).toEqual(keywords)
  expect(query.hint).toBeUndefined()
})

// Operators count only in capitals with a space on both sides. Two different ones lead to the
// message about combinations.
test.each([
  ['site:', 'Enter the domain of the site you want to mute'],
  ['Title: ', 'Enter the word or phrase in the title you want to mute'],
  ['trams AND buses', 'The AND operator is not supported in Mute Filters.'],
  ['trams OR buses NOT boats', 'Combinations of AND, OR, NOT are not supported.'],
])('%j is no keyword: %s', (typed, hint) => {
  expect(parseTopicQuery(typed).hint).toBe(hint)
})

test('a priority takes no operators either', () => {
  expect(parseTopicQuery('author:', true).hint).toBe('Enter the name of the author you want to prioritize')
  expect(parseTopicQuery('a OR b', true).hint).toContain('not supported in AI Models')
})
