import type { Collection } from '../../model/library/collection'
import { buildFeedLookup } from '../../model/library/normalize-collections'
import { sortCollectionsByOrdering } from '../../model/library/sorting'
import { classifyStreamId, streamIdToUri } from '../../model/stream/stream-id'
import { safeParseJson } from '../../model/text/parse-json'

/** In the order that the user has given them by dragging. */
export function rankCollections(
  collections: Collection[],
  preference: 'categoriesOrderingId' | 'teamCategoriesOrderingId',
): Collection[] {
  const ordering = safeParseJson(corvane.service('preferences').getPreference(preference))
  return Array.isArray(ordering) ? sortCollectionsByOrdering(collections, ordering) : collections
}

/** The folders that hold each source. */
export function mapFeedsToCollections(collections: Collection[]): Record<string, Collection[]> {
  const holders: Record<string, Collection[]> = {}
  for (const collection of collections) {
    for (const { id } of collection.feeds) {
      holders[id] ??= []
      holders[id].push(collection)
    }
  }
  return holders
}

/** A folder that the cloud knows by its id only, such as all folders together. */
export function buildGlobalCollection(id: string, label: string): Collection {
  const { isEnterprise, isFavorites, isUncategorized } = classifyStreamId(id)
  return {
    id,
    streamId: id,
    label,
    uri: streamIdToUri(id) ?? '',
    isCustomizable: false,
    isEnterprise,
    isGlobalMust: isFavorites,
    isGlobalUncategorized: isUncategorized,
    feeds: [],
    ...buildFeedLookup([]),
  }
}
