import { getHostname } from './url-parts'

/** The address, when a browser may open it. Feeds also hold "javascript:", "urn:" and "tag:", and bare paths. */
export function toWebAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? ''
  if (/^\/\/[^/]/.test(address)) return `https:${address}`
  return /^https?:\/\/[^/]/i.test(address) ? address : undefined
}

/**
 * Whether nothing but a page, a mail or a call can come of it. With any other scheme, a stranger's words could run as
 * ours.
 */
export function isOpenable(address: string): boolean {
  return /^https?:$/.test(parse(address)?.protocol ?? '') || toContactAddress(address) !== undefined
}

/** The address of a mail or a call, which no browser takes, as the phone's apps for them read it. */
export function toContactAddress(address: string): string | undefined {
  const { protocol, href = '' } = parse(address) ?? {}
  // Numbers are often written with blanks, and some phones take no address that has any.
  return protocol === 'mailto:' || protocol === 'tel:' ? href.replaceAll(' ', '%20') : undefined
}

/** Browsers ignore blanks, control characters and case in a scheme, and so does their parser. */
function parse(address: string): URL | undefined {
  try {
    return new URL(address, 'https://app.invalid')
  } catch {
    return undefined
  }
}

/**
 * Whether the address itself holds a drawing (SVG). Two kilobytes of them, whose parts repeat each other, keep the browser
 * busy for ever.
 */
export function holdsDrawing(address: string): boolean {
  if (/^https?:/i.test(address)) return false
  const { pathname = '', protocol } = parse(address) ?? {}
  return protocol === 'data:' && /^[^,]*svg/i.test(pathname)
}

/** Whether a page lies on a site; "news.site.test" is part of "site.test". */
export function isOnSite(address: string | null | undefined, ...domains: string[]): boolean {
  return domains.some((domain) => {
    if (!address?.includes(domain)) return false
    const host = getHostname(address)?.toLowerCase()
    return host === domain || Boolean(host?.endsWith(`.${domain}`))
  })
}
