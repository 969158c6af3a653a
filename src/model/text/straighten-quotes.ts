/** Phones insert curly quotes, but searches for a phrase need straight ones. */
export function straightenDoubleQuotes(text: string): string {
  return text.replace(/[“”]/g, '"')
}
