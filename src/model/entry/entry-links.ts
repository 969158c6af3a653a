import { unbuilt } from '../../core/base/unbuilt'
import { EntryContent } from './entry-content'
import type { Enclosure } from './entry-json'

/** The addresses of an article, of its source and of what is attached to it. All of them are safe to open. */
export class EntryLinks extends EntryContent {
  /** The address that opens the article. The fallback is its page on the website. */
  getBestLink(options: { fallback: true }): string
  getBestLink(options?: { fallback?: boolean }): string | undefined
  getBestLink({ fallback = false } = {}): string | undefined {
    return unbuilt(fallback)
  }

  /** The article's web page, else its page on the website. */
  getAlternateLink(options?: { disableFallback?: false }): string
  getAlternateLink(options: { disableFallback: boolean }): string | undefined
  getAlternateLink({ disableFallback = false } = {}): string | undefined {
    return unbuilt(disableFallback) ?? ''
  }

  getBestAlternateLink(): string | undefined {
    return unbuilt()
  }

  getCanonicalUrl(): string | undefined {
    return unbuilt()
  }

  getSourceAlternateLink(): string | undefined {
    return unbuilt()
  }

  /** The main enclosure, when its media type contains the kind. */
  getEnclosure(kind = ''): Enclosure | undefined {
    return unbuilt(kind)
  }

  /** Their addresses. */
  getEnclosures(): string[] {
    return unbuilt() ?? []
  }

  getPdfLink(): string | undefined {
    return unbuilt()
  }

  isPdfEntry(): boolean {
    return this.jsonInfo.originContentType === 'application/pdf'
  }
}
