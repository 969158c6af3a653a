/**
 * A sentence ends at a blank after ".", ":", "!" or "?" and the quotes or brackets that close there. Abbreviations
 * are not known. A "|" separates sentences too.
 */
export function splitSentences(text: string): string[] {
  return text.split(/\||(?<=[.:!?](?:"*|'*|\)*|\}*|\]*))\s/)
}
