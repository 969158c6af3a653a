/** Scripts without blanks between words. */
const unparted = String.raw`[\p{scx=Han}\p{scx=Hira}\p{scx=Kana}\p{scx=Thai}\p{scx=Laoo}\p{scx=Khmr}\p{scx=Mymr}]`
const letter = String.raw`(?!${unparted})[\p{L}\p{M}\p{N}_]`
const latin = String.raw`[\p{sc=Latn}\p{M}\p{N}_]`
/** Arabic and Hebrew write "and", "the", "in" and the like as letters before a word. */
const particles = '(?:[والفبكس]{1,4}|[ומשהכלב]{1,3})'

/**
 * Patterns for the places where a word can begin and end: a Latin word also beside a word of another script, a Korean one
 * also before its particles.
 */
const wordStart = compile(
  String.raw`(?<!${letter})|(?=${unparted})|(?=\p{sc=Latn})(?<!${latin})|(?<=(?<!${letter})${particles})`,
)
const wordEnd = compile(
  String.raw`(?!${letter})|(?<=${unparted}|\p{sc=Hang})|(?<=[\p{sc=Latn}\p{N}])(?!${latin})`,
)
/** Outside the Latin script, a word may have an ending. */
const wordOrStemEnd = compile(String.raw`(?!${latin})|(?<=(?!\p{sc=Latn})\p{L}\p{M}*)`)

/** Returns the text in lower case. Each letter keeps its index. */
export function foldCase(text: string): string {
  // This is the only letter that becomes longer in lower case.
  return text.replaceAll('İ', 'i').toLowerCase()
}

/** The index at which the word is not part of a longer one, or -1. */
export function findWholeWord(text: string, word: string, from = 0): number {
  let place = word ? text.indexOf(word, from) : -1
  while (place >= 0 && !isWholeWord(text, place, place + word.length, true)) {
    place = text.indexOf(word, place + 1)
  }
  return place
}

/** Whether the word at this place is not part of a longer one. */
export function isWholeWord(text: string, start: number, end: number, allowEndings = false): boolean {
  return isAt(wordStart, text, start) && isAt(allowEndings ? wordOrStemEnd : wordEnd, text, end)
}

function compile(pattern: string) {
  return new RegExp(pattern, 'uy')
}

function isAt(pattern: RegExp, text: string, place: number): boolean {
  pattern.lastIndex = place
  return pattern.test(text)
}
