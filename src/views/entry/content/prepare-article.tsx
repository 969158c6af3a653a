import type { JSONEntry } from '../../../model/entry/entry'
import { getArticleHtml } from './article-html'
import { type Inset, takeInsets } from './article-insets'
import { cleanArticleNode } from './clean-article-node'
import { cleanNewsletterHtml } from './clean-newsletter-html'
import { customizePublisherMarkup } from './customize-publisher-markup'
import { levelHeadings, nameMedia } from './name-parts'
import { sanitizeArticleHtml } from './sanitize-article-html'
import { embedPosts } from './social-posts'

export interface PreparedArticle {
  text: DocumentFragment
  insets: Inset[]
}

/** Makes a safe and readable text of what a publisher wrote. Nothing of it is loaded before it stands in the page. */
export function prepareArticle(entry: JSONEntry, shouldHighlightAllMitreAttacks: boolean): PreparedArticle {
  const text = sanitizeArticleHtml(getArticleHtml(entry, shouldHighlightAllMitreAttacks))
  const maxWidth = corvane.service('resize').getFullEntryWidth()
  const { isNewsletter, isWellFormattedNewsletter, removeEmptyTrNodes } = entry.metadata
  if (!isNewsletter) cleanArticleNode(text, maxWidth)
  else if (!isWellFormattedNewsletter) {
    cleanNewsletterHtml(text, { maxWidth, removeEmptyTrNodes, removeLeftRightSpacing: true })
  }
  levelHeadings(text)
  nameMedia(text)
  customizePublisherMarkup(text)
  embedPosts(text)
  return { text, insets: takeInsets(text, entry) }
}
