/*
 * Names the scope of a search and compares scopes by the ids of their items. Scopes of several
 * items are recognised as a whole first; after that the first item alone decides.
 */
import { getAllBoardsSources, getAllFeedsSources, getAnnotatedSource } from '../../../model/ai/own-sources'
import type { SourceItem } from '../../../model/ai/source-item'
import { classifyStreamId } from '../../../model/stream/stream-id'

/** How the scope is called on the search page. */
export async function askScopeLabel(items: readonly SourceItem[]): Promise<string> {
  if (isSameScope(items, getAllFeedsSources())) return 'All Feeds'
  if (isSameScope(items, getAllBoardsSources())) return 'All Boards'
  const id = items[0]?.id ?? ''
  if (id === 'topic/global.popular') return 'Across the web'

  const { isAnnotated, isCategory, isReadLater, isRecentlyRead, isTag } = classifyStreamId(id)
  if (isAnnotated) return 'Annotated'
  if (isReadLater) return 'Read Later'
  if (isRecentlyRead) return 'Recently Read'
  if (!isCategory && !isTag) return 'Unknown'
  // Only collections and tags have labels to look up, so the names above are found without asking
  // a service.
  const labels = await corvane.service(isCategory ? 'collections' : 'tags').askLabelsIndex()
  return labels[id] ?? 'Unknown'
}

/** In this scope the cloud ignores the sort order and the age of articles. */
export function isAnnotatedScope([first]: readonly SourceItem[]): boolean {
  return first?.id === getAnnotatedSource().id
}

/**
 * The order doesn't matter: [a, b] is the same as [b, a]. As the lengths are equal, checking one
 * direction is enough as long as no id is repeated.
 */
export function isSameScope(one: readonly SourceItem[], other: readonly SourceItem[]): boolean {
  return one.length === other.length && one.every(({ id }) => other.some((item) => item.id === id))
}
