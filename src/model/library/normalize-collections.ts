/*
 * Turns folder records into folders that can be shown and searched, changing the given objects
 * instead of copying them. Each folder id is classified first, and the result decides the label,
 * the flags and whether email settings are filled in. The sources inside are completed and sorted
 * before the lookup methods are built over that same list. A missing folder list is returned as it
 * came.
 */
import { classifyStreamId, streamIdToUri } from '../stream/stream-id'
import type { Collection, CollectionJson } from './collection'
import type { Feed } from './feed'
import { hasId, normalizeFeed } from './normalize-feeds'
import { sortByTitle, sortCollections } from './sorting'
import { getDefaultCollectionEmailSettings } from './team-sharing'

/** Completes the given records in place and returns them sorted. */
export async function normalizeCollections(folders: CollectionJson[]): Promise<Collection[]>
export async function normalizeCollections(
  folders: CollectionJson[] | null | undefined,
): Promise<Collection[] | undefined>
export async function normalizeCollections(folders: CollectionJson[] | null | undefined) {
  return folders && sortCollections(folders.map(normalizeCollection))
}

function normalizeCollection(folder: CollectionJson): Collection {
  const { isEnterprise, isFavorites, isUncategorized } = classifyStreamId(folder.id)
  // Records without an id are dropped before `normalizeFeed`, which would otherwise complete them
  // with an empty id.
  const feeds = sortByTitle((folder.feeds ?? []).filter(hasId).map(normalizeFeed))

  return Object.assign(folder, {
    ...(isEnterprise && { emailSettings: folder.emailSettings ?? getDefaultCollectionEmailSettings() }),
    label: isFavorites ? 'Favorites (old)' : (folder.label ?? ''),
    streamId: folder.id,
    uri: streamIdToUri(folder.id) ?? '',
    isGlobalMust: isFavorites,
    isGlobalUncategorized: isUncategorized,
    feeds,
    ...buildFeedLookup(feeds),
  })
}

/** Methods that find a source in a folder. Create new ones when the folder gets other sources. */
export function buildFeedLookup(feeds: readonly Feed[]): Pick<Collection, 'getFeed' | 'containsFeed'> {
  // Built on the first lookup and then kept, so sources added to the list later are not found. If
  // two sources share an id, the later one wins.
  let feedsById: Map<string, Feed> | undefined
  const getFeed = (feedId: string) => {
    feedsById ??= new Map(feeds.map((feed) => [feed.id, feed]))
    return feedsById.get(feedId)
  }
  return { getFeed, containsFeed: (feedId) => getFeed(feedId) !== undefined }
}
