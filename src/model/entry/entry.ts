import { unbuilt } from '../../core/base/unbuilt'
import type { EntryJson } from './entry-json'
import type { GivenMetadata } from './entry-metadata'
import { EntryVisuals } from './entry-visuals'

interface OptimizedContentOptions {
  shouldHighlightAllMitreAttacks?: boolean
  shouldInlineEntities?: boolean
  shouldLazyLoadFrames?: boolean
  shouldLazyLoadImages?: boolean
  showTranslation?: boolean
}

/**
 * An article, as everybody in the app knows it. Each of the classes that it builds on adds one side of it, and uses
 * those below. It fires no events: whoever changes an article announces it.
 */
export class JSONEntry extends EntryVisuals {
  /** The record comes from `readEntry`; its owner is the entry from now on. */
  constructor(json: EntryJson, given: GivenMetadata = {}) {
    const crawled = json.crawled ?? Date.now()
    const published = json.published ?? crawled
    super(
      { ...json, crawled, published, updated: json.updated ?? published },
      { hasLinkedArticle: Boolean(json.linked?.length), subscribed: false, ...given },
    )
  }

  /** HTML for the reading view, which must clean it; nothing for an article without content. */
  getOptimizedContent(options: OptimizedContentOptions = {}): string | undefined {
    return unbuilt(options)
  }
}
