import { postForList } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import type { CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { readCollection } from '../../model/library/library-fields'
import { classifyStreamId } from '../../model/stream/stream-id'

/** The maximum that the cloud removes at once. */
const CHUNK = 100

/**
 * Saves a folder. Sources are added and removed by other requests, so an existing folder is saved with its current
 * ones: the given record may be out of date, and would restore sources that were removed.
 */
export async function postCollection(
  url: string,
  collection: CollectionDraft,
  askFeeds: (collectionId: string) => Promise<Feed[]>,
): Promise<CollectionJson> {
  const { id, label } = collection
  const checkAccount = holdAccount()
  const feeds = id && collection.feeds ? await askFeeds(id) : collection.feeds
  checkAccount()
  const [saved] = await postForList(url, readCollection, { ...collection, feeds }, { once: !id })
  if (!saved?.id) throw new Error('Failed to save the folder')
  return { label, ...saved }
}

export async function removeFeeds(collectionUrl: string, feedIds: string[]): Promise<void> {
  for (let start = 0; start < feedIds.length; start += CHUNK) {
    const chunk = feedIds.slice(start, start + CHUNK).map((id) => ({ id }))
    await corvane.service('net').MDEL(`${collectionUrl}/feeds/.mdelete`, chunk)
  }
}

/** Whether the source is deleted with its last folder. */
export function isMadeForFolders(feedId: string): boolean {
  const { isAiFeed, isWebFeed } = classifyStreamId(feedId)
  return isAiFeed || isWebFeed
}

/** Deletes feeds that were created for a folder and have left it, unless another folder holds them. */
export async function deleteFeedsOutOfUse(feedIds: string[]): Promise<void> {
  const made = feedIds.filter(isMadeForFolders)
  if (made.length === 0) return
  // A colleague or another device may have added it to another folder since the folders were loaded.
  await corvane.service('enterprisecollections').askRefresh()
  await corvane.service('personalcollections').askRefresh()
  const feeds = corvane.service('feeds')
  await Promise.all(made.map((id) => feeds.askDeleteIfNotInAccount(id)))
}

/** Subjects for `inOrder`: changes of the same folder or source wait for each other. */
export const orderOfCollection = (id: string | undefined) => (id ? `folder:${id}` : [])
export const orderOfFeeds = (feedIds: string[]) => feedIds.map((id) => `feed:${id}`)
export const orderOfSave = ({ id, feeds = [] }: CollectionDraft) =>
  id ? [`folder:${id}`, ...orderOfFeeds(feeds.map((feed) => feed.id))] : []
