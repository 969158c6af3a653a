import { getHostname } from './url-parts'

/** The address, when a browser may open it. Feeds also hold "javascript:", "urn:" and "tag:", and bare paths. */
export function toWebAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? ''
  if (/^\/\/[^/]/.test(address)) return `https:${address}`
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}

/** Whether nothing but a page or a mail can come of it. With any other scheme, a stranger's words could run as ours. */
export function isOpenable(address: string): boolean {
  try {
    // Browsers ignore blanks, control characters and case in a scheme, and so does their parser.
    const { protocol } = new URL(address, 'https://app.invalid')
    return ['http:', 'https:', 'mailto:'].includes(protocol)
  } catch {
    return false
  }
}

/**
 * Whether the address itself holds a drawing (SVG). Two kilobytes of them, whose parts repeat each other, keep the browser
 * busy for ever.
 */
export function holdsDrawing(address: string): boolean {
  if (/^https?:/i.test(address)) return false
  try {
    const { pathname, protocol } = new URL(address)
    return protocol === 'data:' && /^[^,]*svg/i.test(pathname)
  } catch {
    return false
  }
}

/** Whether a page lies on a site; "news.site.test" is part of "site.test". */
export function isOnSite(address: string | null | undefined, ...domains: string[]): boolean {
  return domains.some((domain) => {
    if (!address?.includes(domain)) return false
    const host = getHostname(address)?.toLowerCase()
    return host === domain || Boolean(host?.endsWith(`.${domain}`))
  })
}
