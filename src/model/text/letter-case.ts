/**
 * Changes only the first UTF-16 unit; null, undefined and an empty text give ''.
 */
export function capitalize(text: string | null | undefined): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1) : ''
}

export function lowerFirst(text: string | null | undefined): string {
  return text ? text.charAt(0).toLowerCase() + text.slice(1) : ''
}
