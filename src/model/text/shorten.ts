/** At most `length` characters, and the suffix where something was cut. */
export function truncate(text: string, length: number, suffix = '...'): string {
  return text.length > length ? cutOut(text, 0, length) + suffix : text
}

/** Whoever writes or joins a team says what they are called, be it a whole book. */
export function shortenName(name: string): string {
  return truncate(name, 200)
}

/** As `slice`, but without half a surrogate pair at either end: `encodeURIComponent` throws for one. */
export function cutOut(text: string, start: number, end: number): string {
  return text.slice(start, end).replace(/^[\uDC00-\uDFFF]|[\uD800-\uDBFF]$/g, '')
}

/** The text before the first of the given characters. */
export function cutAtCharacters(text: string, characters: string): string {
  let end = 0
  while (end < text.length && !characters.includes(text.charAt(end))) end++
  return text.slice(0, end)
}
