import { foldDiacritics } from '../../../model/text/diacritics'
import { escapePattern } from '../../../model/text/escape-pattern'
import { isWholeWord } from '../../../model/text/whole-word'

export interface WordOptions {
  caseSensitive?: boolean
  /** Not within longer words. */
  fullWord?: boolean
  /** With `fullWord`: also where a word of another script than Latin has an ending. */
  allowEndings?: boolean
  ignoreAccents?: boolean
  /** A space in a word stands for any hyphens and spaces, and for none: "e mail" also finds "e-mail" and "email". */
  ignoreHyphens?: boolean
}

/** Where the words stand in the text, as [start, end] from left to right; the longest where several begin. */
export function findWords(text: string, words: string[], options: WordOptions = {}): [number, number][] {
  try {
    return search(text, words, options)
  } catch (error) {
    // Browsers refuse patterns of ten thousands of letters, and others write some of the words. The error quotes them.
    console.warn('[words] not looked for', { error })
    return []
  }
}

function search(text: string, words: string[], options: WordOptions): [number, number][] {
  const patterns = listPatterns(words, options)
  if (!options.ignoreAccents) return match(text, patterns, options)
  const { foldedText, places } = foldText(text)
  return match(foldedText, patterns, options).map(([start, end]) => [
    places[start]?.start ?? 0,
    places[end - 1]?.end ?? text.length,
  ])
}

function match(
  text: string,
  patterns: string[],
  { allowEndings, caseSensitive, fullWord }: WordOptions,
): [number, number][] {
  if (patterns.length === 0) return []
  const flags = caseSensitive ? 'gu' : 'giu'
  if (!fullWord) {
    const found = text.matchAll(new RegExp(patterns.join('|'), flags))
    return [...found].map(({ 0: word, index }) => [index, index + word.length])
  }
  // The patterns of where words begin and end take milliseconds to compile, so they are not part of each word's own.
  const places = patterns
    .flatMap((pattern) => [...text.matchAll(new RegExp(`(?=(${pattern}))`, flags))])
    .map(({ 1: word = '', index }): [number, number] => [index, index + word.length])
    .filter(([start, end]) => isWholeWord(text, start, end, allowEndings))
    .sort(([start], [otherStart]) => start - otherStart)
  let rest = 0
  return places.filter(([start, end]) => {
    if (start < rest) return false
    rest = end
    return true
  })
}

function listPatterns(words: string[], { ignoreAccents, ignoreHyphens }: WordOptions): string[] {
  return [...new Set(words)]
    .filter((word) => {
      if (!word) console.warn(`[WordClassNameApplier] Invalid option '${word}' in \`words\` array.`)
      // As any number of spaces and hyphens, a leading blank would match between all letters.
      return ignoreHyphens ? word.trim() : word
    })
    .sort((a, b) => b.length - a.length)
    .map((word) => (ignoreAccents ? foldText(word).foldedText : word))
    .map(escapePattern)
    .map((word) => (ignoreHyphens ? word.replace(/\s+/g, String.raw`[-\s]*`) : word))
}

/** The text without accents and, for each of its characters, where in the text the letter stands that it comes from. */
function foldText(text: string) {
  let foldedText = ''
  const places: { start: number; end: number }[] = []
  for (const { 0: letter, index: start } of text.matchAll(/\P{M}\p{M}*|\p{M}/gu)) {
    const folded = foldDiacritics(letter.normalize('NFC'))
    foldedText += folded
    for (let count = 0; count < folded.length; count++) places.push({ start, end: start + letter.length })
  }
  return { foldedText, places }
}
