/*
 * Checks how mentions are read from the plain text of a note: the one at the caret, the names
 * suggested for it, and those that a whole note holds. The tests share one list of candidates, and
 * the last one bounds the time that long runs of signs may take.
 */
import { expect, test } from 'vitest'
import { measureProcessorTime } from '../../../model/time/processor-time'
import { findMentionAt, listMentions, suggestMentions } from './mentions'

/**
 * There is no list for "+", so "+al" is no mention at the caret, while listMentions finds
 * addresses without one.
 */
const candidates = {
  '@': ['Álvaro', 'Al', 'Al Dean', 'Ann', 'Ann Lee', '김민수', '佐藤'],
  '#': ['all', 'all-hands'],
}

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
  // All seven names begin with the empty word; the list is cut at five.
  expect(suggest('')).toHaveLength(5)
})

test.each([
  ['+ann@site.example, (+ben@site.example) +ann@site.example.', ['ann@site.example', 'ben@site.example'], []],
  ['Mail me+news@site.example', [], []],
  ["+ann@site.example's idea, +ben@site.example,please", ['ann@site.example', 'ben@site.example'], []],
  [
    '请+ann@site.example，+ben@site.example看@ann lee看',
    ['ann@site.example', 'ben@site.example'],
    ['@Ann Lee'],
  ],
  ['+ann@küste.example-у. +анна@почта.рф', ['ann@küste.example', 'анна@почта.рф'], []],
  ['+cem@site.example看b.txt +cem@site.example.Thanks', ['cem@site.example'], []],
  ['+cem@site.example.org', ['cem@site.example.org'], []],
  ['@김민수님 봐주세요。@佐藤さん', [], ['@김민수', '@佐藤']],
  ['@ann lee and @Al: see #all-hands', [], ['@Al', '@Ann Lee', '#all-hands']],
  ['@Alan in #allotments', [], []],
])('%j mentions %j and %j', (text, emailMentions, slackMentions) => {
  // A known member ends an address before ".Thanks", a capital and a small letter, but not before
  // ".org".
  const members = ['cem@site.example']
  expect(listMentions(text, { ...candidates, '+': members })).toEqual({ emailMentions, slackMentions })
})

test.each(['a', '+', '@.', '+a@1.', '看+'])('a note of nothing but %j takes no time at each key', (signs) => {
  // Each text has 12,000 signs, such as 2,400 times "+a@1.".
  const text = `+a@${signs.repeat(12_000 / signs.length)} b`
  const read = () => [listMentions(text, candidates), findMentionAt(text, text.length, candidates)]
  expect(measureProcessorTime(read)).toBeLessThan(1000)
})
