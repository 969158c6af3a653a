import { unbuilt } from '../../core/base/unbuilt'
import type { TranslationOptions } from './entry-content'
import type { SourceMatch } from './entry-json'
import { EntryLinks } from './entry-links'

/** Titles, sources and authors as they are shown, and the plain text below them. */
export class EntryTitles extends EntryLinks {
  getTitleHtml(options?: TranslationOptions): string {
    return unbuilt(options) ?? ''
  }

  getTitle(options?: TranslationOptions): string {
    return unbuilt(options) ?? ''
  }

  isTitleRTL(options?: TranslationOptions): boolean {
    return unbuilt(options) ?? false
  }

  getSourceTitle(): string | undefined {
    return unbuilt()
  }

  /** Without what feeds add to the name of their site. */
  getCleanSourceTitle(): string | undefined {
    return unbuilt()
  }

  /** The social network that the author writes in, as "reddit". */
  getSource(): string | undefined {
    return this.jsonInfo.authorDetails?.source
  }

  /** All of them in one text, separated by commas. */
  listAuthors(): string {
    return unbuilt() ?? ''
  }

  getFirstAuthor(): string {
    return unbuilt() ?? ''
  }

  listSources(): SourceMatch[] {
    return this.jsonInfo.sources ?? []
  }

  /** Whether it has come through an AI feed. */
  isFromWebAlertSource(): boolean {
    return this.getWebAlertSourcesInfo().length > 0
  }

  getWebAlertSourcesInfo(): SourceMatch[] {
    return this.listSources().filter(({ tandroFeedType }) => tandroFeedType === 'WebAlert')
  }

  /** The content without its markup and without the title. */
  asText(options?: TranslationOptions): string {
    return unbuilt(options) ?? ''
  }

  listSentences(options?: TranslationOptions): string[] {
    return unbuilt(options) ?? []
  }
}
