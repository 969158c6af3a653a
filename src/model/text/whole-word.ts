/** In lower case, with every letter at its old index. */
export function foldCase(text: string): string {
  // The only letter that takes more characters in lower case.
  return text.replaceAll('İ', 'i').toLowerCase()
}

/** Where the word stands by itself, not inside a longer one; -1 for nowhere. Scripts without blanks always match. */
export function findWholeWord(text: string, word: string, from = 0): number {
  let place = word ? text.indexOf(word, from) : -1
  while (place >= 0 && isInsideWord(text, place, place + word.length)) place = text.indexOf(word, place + 1)
  return place
}

function isInsideWord(text: string, start: number, end: number): boolean {
  return /\w/.test(text.charAt(start - 1)) || /\w/.test(text.charAt(end))
}
