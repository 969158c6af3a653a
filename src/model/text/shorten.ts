/** Cuts the text after `length` characters, and adds the suffix if something was cut. */
export function truncate(text: string, length: number, suffix = '...'): string {
  return text.length > length ? cutOut(text, 0, length) + suffix : text
}

/** For names that other people have entered, which may be as long as a book. */
export function shortenName(name: string): string {
  return truncate(name, 200)
}

/** Like `slice`, but never leaves half a surrogate pair at either end: `encodeURIComponent` would throw. */
export function cutOut(text: string, start: number, end: number): string {
  return text.slice(start, end).replace(/^[\uDC00-\uDFFF]|[\uD800-\uDBFF]$/g, '')
}

/** The text before the first of the given characters. */
export function cutAtCharacters(text: string, characters: string): string {
  let end = 0
  while (end < text.length && !characters.includes(text.charAt(end))) end++
  return text.slice(0, end)
}
