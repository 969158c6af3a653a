/*
 * Cleans the HTML of an article in a fixed order: line breaks of plain text, then frames, then
 * pictures, then corrections for single publishers. Each step takes the text of the step before
 * and returns a new one. Pictures that are dropped leave a comment that names the reason, whereas
 * unwanted frames vanish.
 */
import { newlinesToBr, stripTags } from '../text/html-text'
import { readLateSource, readSource } from './article-images'
import { isExcludedVisual } from './excluded-visuals'
import { rewriteTags } from './rewrite-tags'

interface ArticleSource {
  feedId?: string
  isNewsletter?: boolean
  /** Returns the size of a picture, if it is known. */
  findVisual(url: string): { width?: number; height?: number } | undefined
}

/** Removes counters, buttons for sharing, forms and the like. The result is not sanitized. */
export function cleanArticle(html: string, source: ArticleSource): string {
  // Stripping tags leaves the length unchanged only if there are none. Only then do line breaks
  // carry the layout; in HTML they are mere white space.
  const isPlainText = stripTags(html).length === html.length
  const text = isPlainText ? newlinesToBr(html) : html
  // `[^<]*` stops at the next tag, so a frame with markup inside stays as it is, and a row of
  // unclosed frames isn't searched to its end again and again.
  const withFrames = text.replace(/<iframe[^<]*<\/iframe>/gi, cleanFrame)
  const withImages = rewriteTags(withFrames, 'img', (tag) => cleanImage(tag, source))
  return mendPublisher(withImages, source.feedId)
}

const unwantedFrames = ['facebook.com', 'twitter.com', 'slashdot.org', 'docs.google.com/forms']

function cleanFrame(frame: string): string {
  if (unwantedFrames.some((site) => frame.includes(site))) return ''
  if (/youtube(-nocookie)?\.com/.test(frame)) return frame.replace('http://', 'https://')
  return frame.includes('soundcloud.com') ? frame.replace('&auto_play=true', '') : frame
}

function cleanImage(tag: string, { findVisual, isNewsletter }: ArticleSource): string {
  const src = readSource(tag)
  if (src === undefined) return tag
  // Looks at the whole tag and not just at `src`, so a picture with a relative placeholder and an
  // absolute lazy source stays.
  if (!isNewsletter && !tag.includes('http')) return '<!-- non http visual -->'
  if (isExcludedVisual(readLateSource(tag) ?? tag)) return '<!-- excluded visual -->'
  if (tag.includes('gawkerassets.com')) return tag.replace('_thumbnail', '')
  // An unknown side counts as 10, which just passes the check below: a picture of unknown size
  // stays, and one known to be 1 by 1 goes. The address is unescaped first, because `findVisual`
  // is asked for a URL and not for HTML.
  const { height = 10, width = 10 } = findVisual(src.replaceAll('&amp;', '&')) ?? {}
  return !isNewsletter && (width < 10 || height < 10) ? '<!-- small visual -->' : tag
}

/** Corrects what certain publishers add to their articles or leave out. */
function mendPublisher(html: string, feedId = ''): string {
  if (/^feed\/https?:\/\/(www\.)?dailymotion\.com/.test(feedId)) return showVideo(html)
  if (feedId.includes('phys.org')) return cutBefore(html, '<h6>More information')
  if (feedId.includes('design-milk')) return cutBefore(html, '<br><br><a rel="nofollow" href="http://feedads')
  return html
}

function cutBefore(html: string, marker: string): string {
  const end = html.indexOf(marker)
  // A missing marker gives -1 and one at the very start gives 0. Both return the whole text, so
  // the cut never leaves an empty article.
  return end > 0 ? html.slice(0, end) : html
}

/** The feeds of this publisher only contain a still picture with a link to the video. */
function showVideo(html: string): string {
  // The group is greedy and ends before the last underscore within reach: `video/x1_my_wall` gives
  // `x1_my`. The limit of 200 keeps the search short where `video/` is repeated many times without
  // an underscore.
  const [, id] = /video\/([^"]{1,200})_/i.exec(html) ?? []
  // The player replaces the whole article. The id comes from the feed and is encoded, so that it
  // can't end the attribute or change the path.
  return id
    ? `<div style="text-align:center"><iframe src="https://www.dailymotion.com/embed/video/${encodeURIComponent(id)}" width="480" height="270" frameborder="0" style="margin:34px 0"></iframe></div>`
    : html
}
