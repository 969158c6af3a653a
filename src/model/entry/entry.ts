import { unbuilt } from '../../core/base/unbuilt'
import type { GivenMetadata } from './entry-metadata'
import { EntryVisuals } from './entry-visuals'
import { showLinkedArticle } from './linked-article'
import type { EntryInfo } from './read-entry'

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
  /** The record comes from `readEntry`, and belongs to the entry from now on. */
  constructor(info: EntryInfo, given: GivenMetadata = {}) {
    super(info, { subscribed: false, ...given, ...showLinkedArticle(info) })
  }

  /** HTML for the reading view, which must clean it; nothing for an article without content. */
  getOptimizedContent(options: OptimizedContentOptions = {}): string | undefined {
    return unbuilt(options)
  }
}
