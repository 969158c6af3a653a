import { settings } from '../../core/base/settings'

/** Throws for anything that a source cannot be fetched from. */
export function parseUrl(text: string): URL {
  const url = new URL(text)
  if (!['ftp:', 'http:', 'https:'].includes(url.protocol)) throw new Error('Invalid URL')
  return url
}

/** The host as people read it: without "www.", port or an encoded tail. */
export function getHostname(url: string | null | undefined): string | undefined {
  if (!url) return undefined
  const host = url.split('/')[url.includes('://') ? 2 : 0] ?? ''
  return host.replace(/(%2|:).*/, '').replace(/^www\./i, '')
}

/** The path of an address of the website; any other text stays as it is. */
export function getRelativePath(url: string, withQuery = false): string {
  try {
    const { pathname, search } = new URL(url, settings.webOrigin)
    return withQuery ? pathname + search : pathname
  } catch {
    return url
  }
}

/** Where the app itself lives: the page's origin and the first part of its path. */
export function getAppBaseUrl(): string {
  return `${location.origin}/${location.pathname.split('/')[1] || 'i'}`
}
