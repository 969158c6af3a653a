import { computeOnce } from '../compute-once'
import { cleanArticle } from '../content/clean-article'
import { highlightEntitiesInHtml } from '../content/highlight-entities'
import { layOutImages } from '../content/lay-out-images'
import { rewriteTags } from '../content/rewrite-tags'
import type { TranslationOptions } from './entry-content'
import type { EntityMention } from './entry-json'
import type { GivenMetadata } from './entry-metadata'
import { EntryVisuals } from './entry-visuals'
import type { KeywordTable } from './keyword-table'
import { showLinkedArticle } from './linked-article'
import { dropWrongContent } from './publishers'
import type { EntryInfo } from './read-entry'

interface ReadingOptions extends TranslationOptions {
  /** The whole translated article, if the entry contains only its beginning. */
  fullTranslation?: string
  shouldHighlightAllMitreAttacks?: boolean
  shouldInlineEntities?: boolean
  shouldLazyLoadFrames?: boolean
  shouldLazyLoadImages?: boolean
}

/**
 * An article, as the whole app uses it. Each of its base classes adds one aspect, and can use those below it. It fires
 * no events: services that change an article have to announce it.
 */
export class JSONEntry extends EntryVisuals {
  /** The keys say whether the content is translated. */
  private readonly cleanContents = new Map<boolean, string>()

  /** Takes a record from `readEntry`, which then belongs to the entry. */
  constructor(info: EntryInfo, given: GivenMetadata = {}) {
    const linkedArticle = showLinkedArticle(info)
    super(info, { subscribed: false, ...given, ...linkedArticle, ...dropWrongContent(info) })
  }

  /** HTML for the reading view, which has to sanitize it. */
  getOptimizedContent({
    fullTranslation,
    shouldHighlightAllMitreAttacks = false,
    shouldInlineEntities = false,
    shouldLazyLoadFrames = false,
    shouldLazyLoadImages = false,
    showTranslation = false,
  }: ReadingOptions = {}): string | undefined {
    // Has to come first: the summary depends on the keywords of the search, before the article's entities are added to
    // them.
    this.getHighlightableKeywordSnippets()
    const keywords = this.getHighlightableKeywords()
    const { entities = [] } = this.jsonInfo
    if (shouldInlineEntities) addEntities(keywords, entities)
    const content = fullTranslation ? this.clean(fullTranslation) : this.getCleanContent(showTranslation)
    const html = highlightEntitiesInHtml(content, keywords, entities, {
      shouldInlineEntities: true,
      shouldHighlightAllMitreAttacks,
    })
    const firstImages = this.metadata.isNewsletter ? 5 : 1
    const laidOut = layOutImages(html, {
      eagerCount: shouldLazyLoadImages ? firstImages : Number.POSITIVE_INFINITY,
      findCopy: (url) => this.getEdgeCacheCopy(url),
    })
    return (shouldLazyLoadFrames ? deferFrames(laidOut) : laidOut) || undefined
  }

  private getCleanContent(showTranslation: boolean): string {
    return computeOnce(this.cleanContents, showTranslation, () =>
      this.clean(this.getContent({ showTranslation })),
    )
  }

  private clean(content: string): string {
    const visuals = this.mapContentVisuals()
    return cleanArticle(content, {
      feedId: this.feedId,
      isNewsletter: this.metadata.isNewsletter,
      findVisual: (url) => visuals.get(url),
    })
  }

  /** For some time, the cloud keeps a copy of the featured picture that loads faster. */
  private getEdgeCacheCopy(url: string): string | undefined {
    const { featuredVisual, shouldProxyImages } = this.metadata
    if (!shouldProxyImages || featuredVisual?.url !== url || featuredVisual.animated) return undefined
    const { edgeCacheUrl, expirationDate = Number.POSITIVE_INFINITY } = featuredVisual
    return edgeCacheUrl && expirationDate > Date.now() ? `${edgeCacheUrl}=s0` : undefined
  }
}

function addEntities(keywords: KeywordTable, entities: readonly EntityMention[]) {
  for (const { id, mentions = [] } of entities) {
    for (const { text } of mentions) {
      keywords[text] = { ...keywords[text], caseSensitive: false, entityId: id }
    }
  }
}

/** Frames are loaded when they scroll into view. */
function deferFrames(html: string): string {
  return rewriteTags(html, 'iframe', (tag) =>
    tag.replace(/\ssrc=("[^"]*")/i, ' src="about:blank" data-src=$1'),
  )
}
