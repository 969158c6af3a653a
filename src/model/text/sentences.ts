/**
 * A sentence ends at a blank after ".", ":", "!" or "?" and the quotes or brackets that close there. Abbreviations
 * are not known. A "|" separates sentences too.
 */
export function splitSentences(text: string): string[] {
  // The lookbehind starts at blanks only: started at each of a long row of quotes, it would take forever.
  return text.split(/\||\s(?<=[.:!?](?:"*|'*|\)*|\}*|\]*)\s)/)
}
