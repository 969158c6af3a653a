import type { JSONEntry } from '../../../model/entry/entry'
import { NoContent } from '../../../model/entry/entry-content'
import { isInlineEntitiesEnabled } from '../../../model/entry/entry-labels'

const discussionSite = '://news.ycombinator.com'

/** Without these the text is as it was published. */
export interface TextOptions {
  /** The whole of it, where the article has only its beginning. */
  fullTranslation?: string
  shouldHighlightAllMitreAttacks?: boolean
  showTranslation?: boolean
}

/** All that the reading view shows of an article's text, as it came: not safe to show. */
export function getArticleHtml(entry: JSONEntry, options: TextOptions): string {
  const content = entry.getOptimizedContent({
    ...options,
    shouldInlineEntities: isInlineEntitiesEnabled(),
    shouldLazyLoadImages: true,
    shouldLazyLoadFrames: true,
  })
  // The page shows the PDF instead.
  if (content === NoContent && entry.getPdfLink()) return ''
  // Positions of highlights include these line feeds, in all clients.
  return `\n\n\n\n${content ?? ''}${getDiscussionLinks(entry)}`
}

/** Some sites publish only links to what others have written, and to what their own readers say about it. */
function getDiscussionLinks(entry: JSONEntry): string {
  const summary = entry.getSummary()
  const isDiscussed = entry.getFeedId()?.includes(discussionSite) || summary.includes('>Comments</a>')
  return isDiscussed && !entry.isPartialContent() ? summary : ''
}
