const host = String.raw`[\w.~-]{1,256}\.[a-z-]{1,63}`
const pathCharacters = String.raw`[\w:@&?=+,.!/~*'%$;()#-]*`

const wholeUrl = new RegExp(`^(https?://)?${host}(/${pathCharacters})?$`, 'i')
const bareUrlWord = new RegExp(String.raw`(?<!\S)${host}([/?#]\S*)?(?!\S)`, 'i')
/** An address that may stand in brackets or quotation marks. */
const fullUrlWord = /(?<![^\s\p{Ps}\p{Pi}"'<])https?:\/\/[\p{L}\p{N}[]\S*/iu

/** Whether the whole text looks like an address. A bare domain does, too. */
export function looksLikeUrl(text: string): boolean {
  return wholeUrl.test(text)
}

/**
 * Returns the first address in a text that another app has shared. Addresses with a scheme take precedence, because
 * words like "Node.js" only look like addresses.
 */
export function extractUrl(text: string): string | undefined {
  const [fullUrl] = fullUrlWord.exec(text) ?? []
  return fullUrl ? dropClosingPunctuation(fullUrl) : bareUrlWord.exec(text)?.[0]
}

/** Cuts off the punctuation of the sentence, but keeps brackets that were opened within the address. */
function dropClosingPunctuation(url: string): string {
  let openBrackets = 0
  let end = 0
  for (const { 0: character, index } of url.matchAll(/./gsu)) {
    const closesBracket = openBrackets > 0 && /[)\]}]/.test(character)
    if (closesBracket) openBrackets--
    if (/[([{]/.test(character)) openBrackets++
    if (closesBracket || !/[.,:;!?…"'>\p{Pe}\p{Pi}\p{Pf}]/u.test(character)) end = index + character.length
  }
  return url.slice(0, end)
}

/** Whether a typed text is meant as a website, and not as words to search for. */
export function looksLikeDomain(text: string): boolean {
  if (text.includes('site:') || text.includes(' ')) return false
  if (text === 'www' || text === 'www.') return true
  const hasSign = ['.com', '.org', '.net', 'http'].some((sign) => text.includes(sign))
  return hasSign || text.split('.').length > 2 || text.split('/').length > 2
}
