import { YouTubeDomain } from '../address/outside-services'
import { isOnSite, toWebAddress } from '../address/web-address'
import { ProductWebOrigin } from '../stream/stream-id'
import { EntryContent } from './entry-content'
import type { Enclosure } from './entry-json'

/** The addresses of an article, its source and its attachments. All of them are safe to open. */
export class EntryLinks extends EntryContent {
  /** The address that opens the article. The fallback is its page on our website. */
  getBestLink(options: { fallback: true }): string
  getBestLink(options?: { fallback?: boolean }): string | undefined
  getBestLink({ fallback = false } = {}): string | undefined {
    const { substitutedAlternateLink } = this.metadata
    if (substitutedAlternateLink) return substitutedAlternateLink
    const { alternate, canonical, canonicalUrl, enclosure, originId } = this.jsonInfo
    const link =
      canonicalUrl ??
      alternate?.[0]?.href ??
      canonical?.[0]?.href ??
      enclosure?.[0]?.href ??
      toWebAddress(originId)
    if (link) return nameTandroAsReferrer(link)
    return fallback ? this.getOwnPage() : undefined
  }

  /** The article's web page, or else its page on our website. */
  getAlternateLink(options?: { disableFallback?: false }): string
  getAlternateLink(options: { disableFallback: boolean }): string | undefined
  getAlternateLink({ disableFallback = false } = {}): string | undefined {
    const link = this.getBestAlternateLink() ?? (disableFallback ? undefined : this.getOwnPage())
    return link && nameTandroAsReferrer(link)
  }

  getBestAlternateLink(): string | undefined {
    return (
      this.metadata.substitutedAlternateLink ??
      this.getAlternateHtmlLink() ??
      this.getCanonicalUrl() ??
      this.getEnclosure('audio/mpeg')?.href
    )
  }

  getCleanAlternateLink(): string | undefined {
    return this.getCanonicalUrl() ?? this.getAlternateHtmlLink()
  }

  getCanonicalUrl(): string | undefined {
    const { canonical, canonicalUrl } = this.jsonInfo
    const link = canonical?.find(({ type }) => type === 'text/html')?.href ?? canonicalUrl
    return (link ?? this.getVideoPage())?.split('?utm_source=feed')[0]
  }

  setCanonicalUrl(url: string) {
    this.jsonInfo.canonicalUrl = toWebAddress(url)
  }

  getSourceAlternateLink(): string | undefined {
    return this.jsonInfo.origin?.htmlUrl
  }

  /** The first enclosure whose media type contains the kind. The main one comes first in the list. */
  getEnclosure(kind = ''): Enclosure | undefined {
    return this.jsonInfo.enclosure?.find(({ type }) => type?.includes(kind))
  }

  getEnclosures(): string[] {
    return (this.jsonInfo.enclosure ?? []).map(({ href }) => href)
  }

  getPdfLink(): string | undefined {
    return this.jsonInfo.enclosure?.find(({ type }) => type === 'application/pdf')?.href
  }

  isPdfEntry(): boolean {
    return this.jsonInfo.originContentType === 'application/pdf'
  }

  private getAlternateHtmlLink(): string | undefined {
    return this.jsonInfo.alternate?.find(({ type }) => !type || type === 'text/html')?.href
  }

  private getVideoPage(): string | undefined {
    const link = this.metadata.substitutedAlternateLink || this.getAlternateHtmlLink()
    return isOnSite(link, YouTubeDomain, 'youtu.be') ? link : undefined
  }

  private getOwnPage(): string {
    return `${ProductWebOrigin}/i/entry/${encodeURIComponent(this.id)}`
  }
}

/** Adds this app as the referrer, so that publishers see where their readers come from. */
function nameTandroAsReferrer(link: string): string {
  const feed = link.includes('utm_source=feedburner') ? 'feedburner' : 'rss'
  return link.replace(`utm_source=${feed}`, 'utm_source=tandro')
}
