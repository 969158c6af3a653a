/*
 * Turns one article into labelled contents for the clipboard: plain strings for ids, addresses and
 * the formula, pairs of HTML and text for links. `listCopyForms` collects the raw values first and
 * escapes them where they are put in: `buildLink` and `escapeHtml` for HTML, `quote` for the
 * formula, nothing for plain text. A value that was escaped earlier would be escaped twice.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import { escapeHtml } from '../../../model/text/escape-html'

/** Programs paste `html` into documents, and `text` where they accept only plain text. */
export interface RichText {
  html: string
  text: string
}

/** The forms in which an article can be copied, with their labels. */
export function listCopyForms(entry: JSONEntry): [label: string, content: string | RichText][] {
  const { feedId, id } = entry
  const title = entry.getTitle()
  const page = `${ProductWebOrigin}/i/entry/${id}`
  const publisherPage = entry.getBestLink({ fallback: true })
  const canonicalUrl = entry.jsonInfo.canonicalUrl ?? publisherPage
  // The feed's id may hold slashes, so it is encoded into one path segment: `feed/<i>` becomes
  // `feed%2F%3Ci%3E`. Without a feed id this stays empty, and both forms of the full info drop
  // their feed lines.
  const feedPage = feedId && `${ProductWebOrigin}/i/subscription/content/${encodeURIComponent(feedId)}`
  const link = buildLink(page, title)

  return [
    ['Entry ID', id],
    [
      'Full article info',
      {
        html: [
          `Tandro article: ${link}`,
          `Entry ID: ${escapeHtml(id)}`,
          ...(feedPage ? [`Feed: ${buildLink(feedPage, feedId)}`] : []),
          `Canonical URL: ${buildLink(canonicalUrl, canonicalUrl)}`,
        ].join('<br>'),
        text: [
          `Article: ${title}`,
          page,
          `Entry ID: ${id}`,
          ...(feedPage ? [`Feed: ${feedId}`, feedPage] : []),
          `Canonical URL: ${canonicalUrl}`,
        ].join('\n'),
      },
    ],
    ['One line article', { html: link, text: `${title}\n${page}` }],
    ['Spreadsheet row', `=HYPERLINK(${quote(page)}, ${quote(title)})`],
    ['Mini URL', `${ProductWebOrigin}/i/entry/${id.split('_')[1] ?? id}`],
    ['Publisher URL', publisherPage],
  ]
}

/** Quotes a text for a formula of a spreadsheet. */
function quote(text: string): string {
  // Inside a formula's string a quote is written twice: `say "hi"` becomes `"say ""hi"""`.
  return `"${text.replaceAll('"', '""')}"`
}

function buildLink(address: string, label: string): string {
  return `<a href="${escapeHtml(address)}">${escapeHtml(label)}</a>`
}
