import { foldDiacritics } from '../../../model/text/diacritics'
import { escapePattern } from '../../../model/text/escape-pattern'
import { wordEnd, wordOrStemEnd, wordStart } from '../../../model/text/whole-word'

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
  const pattern = getPattern(words, options)
  if (!pattern) return []
  if (!options.ignoreAccents) {
    return [...text.matchAll(pattern)].map(({ 0: found, index }) => [index, index + found.length])
  }
  const { foldedText, places } = foldText(text)
  return [...foldedText.matchAll(pattern)].map(({ 0: found, index }) => [
    places[index]?.start ?? 0,
    places[index + found.length - 1]?.end ?? text.length,
  ])
}

function getPattern(words: string[], options: WordOptions) {
  const { allowEndings, caseSensitive, fullWord, ignoreAccents, ignoreHyphens } = options
  const alternatives = words
    .filter((word) => {
      if (!word) console.warn(`[WordClassNameApplier] Invalid option '${word}' in \`words\` array.`)
      // As any number of spaces and hyphens, a leading blank would match between all letters.
      return ignoreHyphens ? word.trim() : word
    })
    .sort((a, b) => b.length - a.length)
    .map((word) => (ignoreAccents ? foldText(word).foldedText : word))
    .map(escapePattern)
    .map((word) => (ignoreHyphens ? word.replace(/\s+/g, String.raw`[-\s]*`) : word))
  if (alternatives.length === 0) return undefined
  const anyWord = `(?:${alternatives.join('|')})`
  const end = allowEndings ? wordOrStemEnd : wordEnd
  return new RegExp(fullWord ? wordStart + anyWord + end : anyWord, caseSensitive ? 'gu' : 'giu')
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
