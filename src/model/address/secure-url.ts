/** The https form of an address. One without a scheme is taken as host and path. */
export function forceHttps(url: string): string {
  if (!url || /^(data|https):/.test(url) || isOnOwnOrigin(url)) return url
  if (url.startsWith('//')) return `https:${url}`
  if (url.startsWith('http:')) return url.replace('http:', 'https:')
  return `https://${url}`
}

/** Whether the web view loads the address without a warning. */
export function isSecureUrl(url: string | null | undefined): boolean {
  if (!url || /^(data|https):/.test(url) || isOnOwnOrigin(url)) return true
  return url.startsWith('//') && location.protocol === 'https:'
}

/** As safe as the page itself, even where a local server speaks plain http. */
function isOnOwnOrigin(url: string): boolean {
  return /^\/(?!\/)/.test(url) || url.startsWith(`${globalThis.location?.origin}/`)
}
