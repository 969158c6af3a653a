import { blankTags, unescapeBasicEntities } from '../text/html-text'
import { scanBetween } from '../text/tag-scan'
import { EntryInsights } from './entry-insights'

/** Without options, articles are translated from the languages that the user has chosen. */
export interface TranslationOptions {
  showTranslation?: boolean
}

export const NoContent = '[no content]'

/** Since this date, the cloud only sends the whole article if it is longer than the text in the feed. */
const FULL_CONTENT_IS_CHECKED = Date.UTC(2021, 0, 13)

/** The original text of an article: its content, its summary, or the text of the article that it links to. */
export class EntryContent extends EntryInsights {
  private ownContent?: string

  /** HTML that is not sanitized. */
  getContent(options?: TranslationOptions): string {
    return this.findContent(options) || NoContent
  }

  /** Like `getContent`, but returns an empty text when the article has no content. */
  protected findContent(options?: TranslationOptions): string {
    this.ownContent ??= this.pickOwnContent()
    const translation = this.isShownTranslated(options) && this.getTranslatedContent()
    if (translation) return translation
    return this.ownContent && this.isContentRTL()
      ? `<div style="direction:rtl;text-align:right">${this.ownContent}</div>`
      : this.ownContent
  }

  private pickOwnContent(): string {
    const { content, summary } = this.jsonInfo
    if (this.metadata.isNewsletter) return content?.content ?? ''
    const fromFeed = content?.content || summary?.content || ''
    if (this.jsonInfo.crawled < FULL_CONTENT_IS_CHECKED) this.dropShortFullContent(fromFeed)
    return this.jsonInfo.fullContent || fromFeed
  }

  private dropShortFullContent(fromFeed: string) {
    const { fullContent } = this.jsonInfo
    if (fullContent && measureText(fullContent) < 1.5 * measureText(fromFeed)) {
      this.jsonInfo.fullContent = undefined
    }
  }

  protected isShownTranslated(options?: TranslationOptions): boolean {
    return Boolean(options ? options.showTranslation : this.metadata.autotranslateEnabled)
  }

  getTranslatedContent(): string | undefined {
    const { linked, translation } = this.jsonInfo
    return linked?.[0]?.translation?.content || translation?.content
  }

  /** Translations are always written from left to right. */
  isContentRTL({ showOriginalToggleOn = false } = {}): boolean {
    const { content, summary, translation } = this.jsonInfo
    const isRTL = content?.direction === 'rtl' || summary?.direction === 'rtl'
    const isTranslated = this.metadata.autotranslateEnabled && (translation || this.getTranslatedContent())
    return isRTL && (showOriginalToggleOn || !isTranslated)
  }

  /** Whether the article's web page may contain more than the feed. */
  isPartialContent(): boolean {
    const { expandedInline, fullContent, rarozare } = this.jsonInfo
    return !fullContent && !expandedInline && rarozare?.partial !== false
  }

  /** HTML */
  getSummary(): string {
    return this.jsonInfo.summary?.content ?? ''
  }

  /** The subtitle in the publisher's own title block, which also holds the kicker. */
  getSubtitle(): string {
    return unescapeBasicEntities(this.readHeader('subtitle'))
  }

  protected getKicker(): string {
    return this.readHeader('kicker')
  }

  private readHeader(part: 'subtitle' | 'kicker'): string {
    const content = this.findContent({ showTranslation: false })
    const element = scanBetween(content, `rarozare-header__${part}`, '</')?.content ?? ''
    return element.slice(element.indexOf('>') + 1)
  }
}

function measureText(html: string): number {
  return blankTags(html.replace(/&lt;/gi, '<').replace(/&gt;/gi, '>')).length
}
