/**
 * Ends a sentence at dots, ":", "!" or "?", with the quotes or brackets that close there, when a blank follows.
 * Abbreviations are not known. A "|" separates sentences too.
 */
export function splitSentences(text: string): string[] {
  return text.split(/\||(?<=(?:\.+|[:!?])(?:"+|'+|\)+|\}+|\]+)?)\s/)
}
