/**
 * Phones insert the quotation marks of their language, but searches for a phrase need straight ones. French ones come
 * with blanks.
 */
export function straightenDoubleQuotes(text: string): string {
  return text
    .replace(/«\s?([^«»]*?)\s?»|»([^«»]*)«/g, (_, french = '', danish = '') => `"${french}${danish}"`)
    .replace(/«\s?|[“”„»]/g, '"')
}
