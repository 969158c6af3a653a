import { postForList } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import type { CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { classifyStreamId } from '../../model/stream/stream-id'

/** The most that the cloud removes at once. */
const CHUNK = 100

/**
 * The sources of a folder that exists come and go by requests of their own. It is saved with those that it has by now:
 * the record may be from before, and would bring back what has left.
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
  const [saved] = await postForList<CollectionJson>(url, { ...collection, feeds }, { once: !id })
  if (!saved?.id) throw new Error(`Failed to save ${label}`)
  return saved
}

export async function removeFeeds(collectionUrl: string, feedIds: string[]): Promise<void> {
  for (let start = 0; start < feedIds.length; start += CHUNK) {
    const chunk = feedIds.slice(start, start + CHUNK).map((id) => ({ id }))
    await corvane.service('net').MDEL(`${collectionUrl}/feeds/.mdelete`, chunk)
  }
}

/** What was made for the folder that it has left, unless it lies in another one. */
export async function deleteFeedsOutOfUse(feedIds: string[]): Promise<void> {
  const made = feedIds.filter((id) => {
    const { isAiFeed, isWebFeed } = classifyStreamId(id)
    return isAiFeed || isWebFeed
  })
  if (made.length === 0) return
  // Somebody else of the team may have filed it since the folders were last asked for.
  await corvane.service('enterprisecollections').askRefresh()
  const feeds = corvane.service('feeds')
  await Promise.all(made.map((id) => feeds.askDeleteIfNotInAccount(id)))
}

/** What changes one of them waits for the last change of it. */
export const orderOfCollection = (id: string | undefined) => (id ? `folder:${id}` : [])
export const orderOfFeeds = (feedIds: string[]) => feedIds.map((id) => `feed:${id}`)
export const orderOfSave = ({ id, feeds = [] }: CollectionDraft) =>
  id ? [`folder:${id}`, ...orderOfFeeds(feeds.map((feed) => feed.id))] : []
