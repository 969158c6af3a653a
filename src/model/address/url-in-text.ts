const host = String.raw`[\w.~-]{1,256}\.[a-z-]{1,63}`
const pathCharacters = String.raw`[\w:@&?=+,.!/~*'%$;()#-]*`

const wholeUrl = new RegExp(`^(https?://)?${host}(/${pathCharacters})?$`, 'i')
const urlWord = (scheme: string) => new RegExp(String.raw`(?<!\S)${scheme}${host}([/?#]\S*)?(?!\S)`, 'i')
const fullUrlWord = urlWord('https?://')
const bareUrlWord = urlWord('')

/** Whether the whole text has the shape of an address; a bare domain has. */
export function looksLikeUrl(text: string): boolean {
  return wholeUrl.test(text)
}

/**
 * The first address in a text that another app shared. One with a scheme comes first: beside it, words like
 * "Node.js" only look like addresses.
 */
export function extractUrl(text: string): string | undefined {
  return (fullUrlWord.exec(text) ?? bareUrlWord.exec(text))?.[0]
}

/** Whether somebody who types this means a site rather than words to search for. */
export function looksLikeDomain(text: string): boolean {
  if (text.includes('site:') || text.includes(' ')) return false
  if (text === 'www' || text === 'www.') return true
  const hasSign = ['.com', '.org', '.net', 'http'].some((sign) => text.includes(sign))
  return hasSign || text.split('.').length > 2 || text.split('/').length > 2
}
