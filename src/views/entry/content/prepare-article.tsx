import type { JSONEntry } from '../../../model/entry/entry'
import { getArticleHtml, type TextOptions } from './article-html'
import { type Inset, type NameComponent, takeInsets } from './article-insets'
import { cleanArticleNode } from './clean-article-node'
import { cleanNewsletterHtml, fitColumns } from './clean-newsletter-html'
import { customizePublisherMarkup } from './customize-publisher-markup'
import { flatten } from './flatten'
import { groupBlocks } from './group-blocks'
import { InlineEntity } from './InlineEntity'
import { breakLongWords } from './long-words'
import { levelHeadings, nameMedia } from './name-parts'
import { beginAtTop, closeGaps, hideTitle } from './page-rhythm'
import { tameStyles } from './publisher-styles'
import { sanitizeArticleHtml } from './sanitize-article-html'
import { setPicturesApart } from './set-apart'
import { sizeDrawings } from './size-drawings'
import { embedPosts } from './social-posts'
import { holdWideParts } from './wide-parts'

export interface PreparedArticle {
  text: DocumentFragment
  insets: Inset[]
}

interface ReadingOptions extends TextOptions {
  Name: NameComponent
  /** Of the column, in px. */
  maxWidth: number
}

/** From this many characters on, an article would hold up the page around it. */
const LONG = 200_000

/** Each is a document of its own: a thousand of them would stop the app. */
const MOST_FRAMES = 50

/** In ms. After that the phone may have turned, and the article is prepared anew. */
const AHEAD_TIME = 1000

let ahead: { entry: JSONEntry; article: PreparedArticle; at: number } | undefined

export function isLong(entry: JSONEntry): boolean {
  return entry.getContent().length >= LONG
}

/** For an article that will stand in a moment. */
export function prepareAhead(entry: JSONEntry) {
  ahead = isLong(entry) ? undefined : { entry, article: prepareForPhone(entry, false), at: performance.now() }
}

/** Gives out the article that was prepared ahead only once: its nodes can stand in one place only. */
export function takeArticle(entry: JSONEntry, shouldHighlightAllMitreAttacks: boolean): PreparedArticle {
  const prepared = ahead
  ahead = undefined
  const isFresh = prepared?.entry === entry && performance.now() - prepared.at < AHEAD_TIME
  if (isFresh && !shouldHighlightAllMitreAttacks) return prepared.article
  return prepareForPhone(entry, shouldHighlightAllMitreAttacks)
}

function prepareForPhone(entry: JSONEntry, shouldHighlightAllMitreAttacks: boolean): PreparedArticle {
  return prepareArticle(entry, {
    maxWidth: getLeastWidth(),
    Name: InlineEntity,
    shouldHighlightAllMitreAttacks,
  })
}

/** Makes a safe and readable text of what a publisher wrote. Nothing of it is loaded before it stands in the page. */
export function prepareArticle(
  entry: JSONEntry,
  { maxWidth, Name, ...options }: ReadingOptions,
): PreparedArticle {
  const text = sanitizeArticleHtml(getArticleHtml(entry, options))
  dropCounters(text)
  dropFormulaPictures(text)
  breakLongWords(text)
  const { hasCustomHeader, isNewsletter, isWellFormattedNewsletter, removeEmptyTrNodes } = entry.metadata
  if (!isNewsletter) cleanArticleNode(text, maxWidth)
  tameStyles(text)
  flatten(text)
  if (isWellFormattedNewsletter) fitColumns(text, maxWidth)
  else if (isNewsletter) {
    cleanNewsletterHtml(text, { maxWidth, removeEmptyTrNodes, removeLeftRightSpacing: true })
  }
  if (!hasCustomHeader && !isWellFormattedNewsletter) hideTitle(text, entry.getTitle())
  levelHeadings(text)
  nameMedia(text)
  sizeDrawings(text)
  if (!isNewsletter) {
    holdWideParts(text)
    setPicturesApart(text)
  }
  if (!isWellFormattedNewsletter) {
    closeGaps(text)
    beginAtTop(text)
  }
  customizePublisherMarkup(text)
  dropSpareFrames(text)
  embedPosts(text)
  // Some of these steps have put boxes around others.
  flatten(text)
  const insets = takeInsets(text, entry, Name)
  groupBlocks(text)
  return { text, insets }
}

/** Of the text, however the phone is held: it may turn while somebody reads. */
function getLeastWidth(): number {
  const resize = corvane.service('resize')
  return Math.min(resize.getFullEntryWidth(), resize.getAvailableHeight() - 32)
}

/** Pictures that nobody sees tell their sender who reads, and when. */
function dropCounters(article: ParentNode) {
  for (const image of article.querySelectorAll('img')) {
    const isPoint = (['width', 'height'] as const).every(
      (side) => Number.parseFloat(image.getAttribute(side) || image.style[side]) <= 2,
    )
    if (isPoint) image.remove()
  }
}

/** Encyclopedias have each formula twice: in letters, and as a picture for browsers that can't draw those. */
function dropFormulaPictures(article: ParentNode) {
  const pictures = article.querySelectorAll(
    ':has(math) + .PinableImageContainer > img[data-original*="/math/render/"]',
  )
  for (const image of pictures) image.remove()
}

function dropSpareFrames(article: ParentNode) {
  const frames = article.querySelectorAll('iframe, .rarozare-video, .twitter-tweet, [data-bluesky-uri]')
  for (const frame of [...frames].slice(MOST_FRAMES)) {
    // A post stays as a quotation.
    const isPost = frame.matches('.twitter-tweet, [data-bluesky-uri]')
    if (!isPost) frame.remove()
    frame.classList.remove('twitter-tweet')
    frame.removeAttribute('data-bluesky-uri')
  }
}
