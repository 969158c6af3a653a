import { computeOnce } from '../compute-once'
import { stripRetweetPrefix } from '../library/twitter'
import {
  decodeHtmlEntities,
  htmlToText,
  removeBlock,
  removeFigcaptions,
  unescapeBasicEntities,
} from '../text/html-text'
import { splitSentences } from '../text/sentences'
import { cutAtCharacters, shortenName, truncate } from '../text/shorten'
import { readAuthors } from './author-names'
import type { TranslationOptions } from './entry-content'
import type { SourceMatch } from './entry-json'
import { EntryLinks } from './entry-links'
import type { EntryMetadata } from './entry-metadata'
import { describeNewsletter } from './newsletter'
import type { EntryInfo } from './read-entry'
import { describeSearchService } from './search-service'
import { describeSocialPost } from './social-post'

/** Some feeds have whole articles as titles, and the browser needs very long to lay out one endless word. */
const LONGEST_TITLE = 2000

/** Titles, sources and authors as they are shown, and the text as plain text. */
export class EntryTitles extends EntryLinks {
  /** The keys say whether the text is translated. */
  private readonly madeTitles = new Map<boolean, string>()
  private readonly texts = new Map<boolean, string>()
  private readonly sentences = new Map<boolean, string[]>()

  constructor(info: EntryInfo, metadata: EntryMetadata) {
    super(info, metadata)
    Object.assign(metadata, describeNewsletter(info))
    const { substitutedSourceTitle, substitutedTitle } = metadata
    Object.assign(metadata, describeSearchService(this), describeSocialPost(this))
    metadata.substitutedTitle ??= substitutedTitle
    metadata.substitutedSourceTitle ??= substitutedSourceTitle
  }

  /** HTML that is not sanitized. */
  getTitleHtml(options?: TranslationOptions): string {
    const title = this.findTitle(options)
    const html = this.metadata.substitutedTitle ?? (title || this.makeTitle(options))
    return this.isTitleRTL(options) ? removeRTLDivision(html) : html
  }

  private findTitle(options?: TranslationOptions): string | undefined {
    const { title, translation } = this.jsonInfo
    return (this.isShownTranslated(options) && translation?.title) || title
  }

  private makeTitle(options?: TranslationOptions): string {
    return computeOnce(this.madeTitles, this.isShownTranslated(options), () =>
      truncate(htmlToText(this.findContent(options)).trim() || '[no title]', 80),
    )
  }

  getTitle(options?: TranslationOptions): string {
    const title = truncate(titleToText(this.getTitleHtml(options)), LONGEST_TITLE)
    const { hasLinkedArticle, isTwitterFeed, tweet } = this.metadata
    return isTwitterFeed && !hasLinkedArticle ? stripRetweetPrefix(title, tweet?.authorHandle).trim() : title
  }

  isTitleRTL(options?: TranslationOptions): boolean {
    return Boolean(this.findTitle(options)?.includes('direction:rtl'))
  }

  getSourceTitle(): string | undefined {
    const { hasLinkedArticle, isTwitterFeed, sourceTitle, substitutedSourceTitle, tweet } = this.metadata
    const isFoundElsewhere = isTwitterFeed || this.metadata.googleNews || this.metadata.isRedditFeed
    if (isFoundElsewhere && substitutedSourceTitle) return substitutedSourceTitle
    if (isTwitterFeed && !hasLinkedArticle) return tweet?.authorHandle
    return sourceTitle || (substitutedSourceTitle ?? this.jsonInfo.origin?.title)
  }

  /** The title of the source, without what feeds add to the name of their website. */
  getCleanSourceTitle(): string | undefined {
    const title = this.getSourceTitle()
    const { googleNews, isTwitterFeed } = this.metadata
    if (!title) return undefined
    if (googleNews || isTwitterFeed || this.isTitleRTL()) return decodeHtmlEntities(title) ?? undefined
    return cutAfterName(cutAfterName(htmlToText(title).trim(), '>'), '|')
  }

  /** The social network on which the author has posted, such as "reddit". */
  getSource(): string | undefined {
    return this.jsonInfo.authorDetails?.source
  }

  /** All authors, separated by commas. */
  listAuthors(): string {
    return this.metadata.substitutedAuthor ?? readAuthors(this.jsonInfo.author)
  }

  getFirstAuthor(): string {
    return shortenName(cutAtCharacters(this.listAuthors(), ','))
  }

  listSources(): SourceMatch[] {
    return this.jsonInfo.sources ?? []
  }

  /** Whether an AI feed has found the article. */
  isFromWebAlertSource(): boolean {
    return this.getWebAlertSourcesInfo().length > 0
  }

  getWebAlertSourcesInfo(): SourceMatch[] {
    return this.listSources().filter(({ tandroFeedType }) => tandroFeedType === 'WebAlert')
  }

  getFirstPublicBoardSourceInfo(): SourceMatch | undefined {
    return this.listSources().find(({ tandroFeedType }) => tandroFeedType === 'PublicBoard')
  }

  /** The content as plain text, without the title. */
  asText(options?: TranslationOptions): string {
    return computeOnce(this.texts, this.isShownTranslated(options), () => this.readText(options))
  }

  /** May stop anywhere after the given length. */
  protected readText(options?: TranslationOptions, length = Number.POSITIVE_INFINITY): string {
    const title = this.getTitle(options)
    const html = removeFigcaptions(this.getContent(options))
    const text = htmlToText(html, length + title.length)
    if (text.trim() === title) return ''
    return text.includes(title) ? htmlToText(removeBlock(html, title, length), length) : text
  }

  listSentences(options?: TranslationOptions): string[] {
    return computeOnce(this.sentences, this.isShownTranslated(options), () =>
      splitSentences(this.asText(options)),
    )
  }

  getFirstSentences({ count, ...options }: TranslationOptions & { count: number }): string {
    return this.listSentences(options).slice(0, count).join(' ')
  }
}

function removeRTLDivision(html: string): string {
  const opening = /<div style="direction:rtl;text-align:right;?">/i
  return opening.test(html) ? html.replace(opening, '').replace(/<\/div>/i, '') : html
}

/** Search services wrap the found words in tags, which must not become blanks within a word. */
function titleToText(html: string): string {
  const text = html.replace(/<br[^<>]*>/gi, ' ').replace(/<\/?[a-z][^<>]*>/gi, '')
  return decodeHtmlEntities(unescapeBasicEntities(text))?.trim() ?? ''
}

/** Cuts off the slogan after the mark, but not if the mark comes so early that it must be part of the name. */
function cutAfterName(title: string, mark: string): string {
  const end = title.indexOf(mark)
  return end > 10 ? title.slice(0, end).trim() : title
}
