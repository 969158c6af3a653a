/**
 * Splits a text at each blank after ".", ":", "!" or "?", which may be followed by closing quotes or brackets. It also
 * splits after abbreviations, and at each "|".
 */
export function splitSentences(text: string): string[] {
  // The lookbehind only starts at blanks. If it started at each quote, a long row of quotes would take forever.
  return text.split(/\||\s(?<=[.:!?](?:"*|'*|\)*|\}*|\]*)\s)/)
}
