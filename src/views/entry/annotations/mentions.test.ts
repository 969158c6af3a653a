import { expect, test } from 'vitest'
import { findMentionAt, listMentions, suggestMentions } from './mentions'

const candidates = { '@': ['Álvaro', 'Al', 'Al Dean', 'Ann', 'Ann Lee'], '#': ['all', 'all-hands'] }

test.each([
  ['Ask @al', 7, { sign: '@', word: 'al', start: 4, end: 7 }],
  ['Ask @alvaro now', 6, { sign: '@', word: 'alvaro', start: 4, end: 11 }],
  ['#', 1, { sign: '#', word: '', start: 0, end: 1 }],
  ['Ask @al ', 8, undefined],
  ['Ask +al', 7, undefined],
  ['', 0, undefined],
])('in %j, the caret at %i is in %j', (text, caret, mention) => {
  expect(findMentionAt(text, caret, candidates)).toEqual(mention)
})

test('names are suggested by their beginning, whatever the accents', () => {
  const suggest = (word: string) => suggestMentions({ sign: '@', word }, candidates)
  expect(suggest('AL')).toEqual(['Álvaro', 'Al', 'Al Dean'])
  expect(suggest('')).toHaveLength(5)
})

test.each([
  ['+ann@site.example, (+ben@site.example) +ann@site.example.', ['ann@site.example', 'ben@site.example'], []],
  ['Mail me+news@site.example', [], []],
  ['@ann lee and @Al: see #all-hands', [], ['@Al', '@Ann Lee', '#all-hands']],
  ['@Alan in #allotments', [], []],
])('%j mentions %j and %j', (text, emailMentions, slackMentions) => {
  expect(listMentions(text, candidates)).toEqual({ emailMentions, slackMentions })
})
