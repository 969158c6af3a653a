import { unbuilt } from '../../core/base/unbuilt'
import { EntryInsights } from './entry-insights'

/** Without options, articles in the languages that the user has chosen are shown translated. */
export interface TranslationOptions {
  showTranslation?: boolean
}

/** The text of an article as it came: its own, its summary, or that of the article that it links to. */
export class EntryContent extends EntryInsights {
  /** HTML, not safe to show. */
  getContent(options?: TranslationOptions): string {
    return unbuilt(options) ?? ''
  }

  getTranslatedContent(): string | undefined {
    return unbuilt()
  }

  /** Translations run left to right. */
  isContentRTL({ showOriginalToggleOn = false } = {}): boolean {
    return unbuilt(showOriginalToggleOn) ?? false
  }

  /** Whether the article's page may hold more than the entry. */
  isPartialContent(): boolean {
    return unbuilt() ?? false
  }

  /** HTML */
  getSummary(): string {
    return this.jsonInfo.summary?.content ?? ''
  }

  /** Of a publisher's own title block. */
  getSubtitle(): string {
    return unbuilt() ?? ''
  }
}
