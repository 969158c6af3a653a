import { getHostname } from './url-parts'

/** The address, when a browser may open it. Feeds also hold "javascript:", "urn:" and "tag:", and bare paths. */
export function toWebAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? ''
  if (/^\/\/[^/]/.test(address)) return `https:${address}`
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}

/** Whether a page lies on a site; "news.site.test" is part of "site.test". */
export function isOnSite(address: string | null | undefined, ...domains: string[]): boolean {
  const host = getHostname(address)?.toLowerCase() ?? ''
  return domains.some((domain) => host === domain || host.endsWith(`.${domain}`))
}
