/*
 * Runs findWords over a table of texts and options, then checks how it copes with empty and
 * oversized words. To keep the table readable, the returned offsets are drawn into the text as
 * square brackets.
 */
import { expect, test, vi } from 'vitest'
import { findWords, type WordOptions } from './find-words'

/**
 * Text, words, options, and the text with each expected place in brackets.
 */
const cases: [string, string[], WordOptions, string][] = [
  ['Apple and apples', ['apple'], {}, '[Apple] and [apple]s'],
  ['Apple and apples', ['apple'], { caseSensitive: true }, 'Apple and [apple]s'],
  ['Apple and apples', ['apple'], { fullWord: true }, '[Apple] and apples'],
  ['new york city', ['new', 'new york'], {}, '[new york] city'],
  [
    'a+b? C++ C+++ über Überall',
    ['a+b?', 'C++', 'über'],
    { fullWord: true },
    '[a+b?] [C++] [C++]+ [über] Überall',
  ],
  ['ИИ и AI在东京AI와 Рима', ['ai', '东京', 'рим'], { fullWord: true }, 'ИИ и [AI]在[东京][AI]와 Рима'],
  [
    'В Риме примерно, année',
    ['рим', 'ann'],
    { fullWord: true, allowEndings: true },
    'В [Рим]е примерно, année',
  ],
  ['Café, Cafe\u0301 au lait', ['cafe'], { ignoreAccents: true }, '[Café], [Cafe\u0301] au lait'],
  ['Straße und Gleis', ['strasse', 'gleis'], { ignoreAccents: true }, '[Straße] und [Gleis]'],
  ['E-mail, email, e – mail', ['e mail', ' '], { ignoreHyphens: true }, '[E-mail], [email], e – mail'],
]

test.each(cases)('in "%s", %j with %j', (text, words, options, marked) => {
  const places = findWords(text, words, options)
  // From the last place to the first, so that added brackets don't shift offsets still to come:
  // with [0, 5] and [10, 15], the pair around 10 to 15 leaves 0 to 5 where it was.
  const result = places.reduceRight(
    (rest, [start, end]) => `${rest.slice(0, start)}[${rest.slice(start, end)}]${rest.slice(end)}`,
    text,
  )
  expect(result).toBe(marked)
})

test('an empty word is told of, and the others are found; words without end are not looked for', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(findWords('x', ['', 'x'])).toEqual([[0, 1]])
  expect(warn).toHaveBeenCalledOnce()
  // A pattern that the browser refuses fails the whole search, so even the "x" that does occur is
  // not reported.
  expect(findWords('x', ['x', 'x'.repeat(100_000)])).toEqual([])
})
