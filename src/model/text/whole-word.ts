/** Returns the text in lower case. Each letter keeps its index. */
export function foldCase(text: string): string {
  // This is the only letter that becomes longer in lower case.
  return text.replaceAll('İ', 'i').toLowerCase()
}

/**
 * The index at which the word is not part of a longer one, or -1. Scripts without blanks between words always match.
 */
export function findWholeWord(text: string, word: string, from = 0): number {
  let place = word ? text.indexOf(word, from) : -1
  while (place >= 0 && isInsideWord(text, place, place + word.length)) place = text.indexOf(word, place + 1)
  return place
}

function isInsideWord(text: string, start: number, end: number): boolean {
  return /\w/.test(text.charAt(start - 1)) || /\w/.test(text.charAt(end))
}
