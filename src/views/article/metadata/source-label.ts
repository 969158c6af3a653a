/*
 * Gives the name of an entry's source, shortened by truncate.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { getSourceName } from '../../../model/entry/entry-labels'
import { truncate } from '../../../model/text/shorten'

/** Returns nothing for a subreddit that a chip names already. */
export function getSourceLabel(entry: JSONEntry): string | undefined {
  const { hasLinkedArticle, redditPost } = entry.metadata
  const title = getSourceName(entry)
  const subreddit = redditPost?.subredditName
  // With a linked article and the subreddit "trams", the title "r/trams" is dropped but "Lantern
  // Street" stays.
  const isNamedByChip = subreddit && (!hasLinkedArticle || title?.includes(subreddit))
  return title && !isNamedByChip ? truncate(title, 40) : undefined
}
