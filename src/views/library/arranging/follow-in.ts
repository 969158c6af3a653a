import type { CollectionJson } from '../../../model/library/collection'
import type { FiledFeed } from '../../../model/library/feed'

/** With what a source or a starter kit is followed, whether its folder is there already or made for it. */
export interface FollowOptions {
  /** A starter kit, in place of a single source. */
  feeds?: FiledFeed[]
  /** What the user calls the source. */
  feedTitle?: string
  onSourceFollowed?: (feedId: string, folder: CollectionJson) => void
  starterKitName?: string
}

/** Puts the source or the starter kit into a folder. */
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

/** What a folder has to know of a source. */
export function toFiledFeed({ id, title }: FiledFeed): FiledFeed {
  return { id, title }
}
