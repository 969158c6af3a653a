/** At most `length` characters, and the suffix where something was cut. */
export function truncate(text: string, length: number, suffix = '...'): string {
  return text.length > length ? text.slice(0, length) + suffix : text
}

/** The text before the first of the given characters. */
export function cutAtCharacters(text: string, characters: string): string {
  let end = 0
  while (end < text.length && !characters.includes(text.charAt(end))) end++
  return text.slice(0, end)
}
