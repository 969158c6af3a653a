import type { CollectionJson } from '../../../model/library/collection'
import type { FiledFeed } from '../../../model/library/feed'

/** How a source or a starter kit is followed, in an existing folder or in a new one. */
export interface FollowOptions {
  /** A starter kit, in place of a single source. */
  feeds?: FiledFeed[]
  /** The title that the user has given to the source. */
  feedTitle?: string
  onSourceFollowed?: (feedId: string, folder: CollectionJson) => void
  starterKitName?: string
}

export async function askFollowIn(
  folder: CollectionJson,
  feedId: string | undefined,
  { feeds, feedTitle, onSourceFollowed }: FollowOptions,
): Promise<void> {
  const collections = corvane.service('collections')
  if (feeds) {
    await collections.askAddFeeds(folder.id, feeds.map(toFiledFeed))
  } else if (feedId) {
    await collections.askAddFeed(folder.id, { id: feedId, ...(feedTitle && { title: feedTitle }) })
    onSourceFollowed?.(feedId, folder)
  }
}

/** The fields of a source that are stored with a folder. */
export function toFiledFeed({ id, title }: FiledFeed): FiledFeed {
  return { id, title }
}
