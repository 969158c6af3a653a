/*
 * Shows one marked passage with its author's picture, cut to `ROW_LETTERS`, and counts the rest.
 * `EntrySummary` puts it in place of a summary.
 */
import pluralize from 'pluralize'
import type { JSONEntry } from '../../../model/entry/entry'
import { truncate } from '../../../model/text/shorten'
import { AuthorPicture } from './AuthorPicture'
import { ROW_LETTERS } from './EntryNotes'

/** The first passage that somebody has marked in the article, and how many more there are. */
export function EntryHighlights({ entry }: { entry: JSONEntry }) {
  // Marks without an author are dropped before counting, so the number fits what could be shown:
  // three marks give the first and `+2 highlights`.
  const highlights = entry.listAnnotations().filter(({ authorUser, highlight }) => authorUser && highlight)
  const [first, ...others] = highlights
  // Covers the empty list, and tells the compiler that the author is there.
  if (!first?.authorUser) return null
  return (
    <div className="list-highlight">
      <div dir="auto" className="item-highlight MobileEntry__highlight">
        <mark>{truncate(first.highlight?.text ?? '', ROW_LETTERS)}</mark>
        <span className="MobileEntry__highlight-author">
          {'\u00a0'}
          <AuthorPicture author={first.authorUser} />
        </span>
      </div>
      {others.length > 0 && <div className="item-more">+{pluralize('highlight', others.length, true)}</div>}
    </div>
  )
}
