import type { JSONEntry } from '../entry/entry'
import { escapeHtml } from '../text/escape-html'

/** A passage of an article as a note in another service; it may hold markup. */
export function buildShareHtml(html: string, entry: JSONEntry): string {
  return `${html}\n${buildSourceHtml(entry)}`
}

/** A picture of an article as a note, with its title below it. */
export function buildImageShareHtml(
  imageUrl: string,
  title: string | null | undefined,
  entry: JSONEntry,
): string {
  const caption = title ? `${escapeHtml(title)}<br>` : ''
  return `<img src="${escapeHtml(imageUrl)}" alt=""/><br/>\n${caption}\n${buildSourceHtml(entry)}`
}

function buildSourceHtml(entry: JSONEntry): string {
  const link = escapeHtml(entry.getBestLink({ fallback: true }))
  return `<br><br><br>\nSource: <a href="${link}">${escapeHtml(entry.getCleanSourceTitle() ?? '')}</a><br>\n`
}
