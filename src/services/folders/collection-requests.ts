import { postForList } from '../../core/base/http'
import type { CollectionDraft, CollectionJson } from '../../model/library/collection'
import { classifyStreamId } from '../../model/stream/stream-id'

/** The most that the cloud removes at once. */
const CHUNK = 100

/**
 * The sources of a folder that exists come and go by requests of their own: whoever saves it may have a record from
 * before, and would bring back what has left.
 */
export async function postCollection(url: string, collection: CollectionDraft): Promise<CollectionJson> {
  const { feeds, ...fields } = collection
  const isNew = !collection.id
  const [saved] = await postForList<CollectionJson>(url, isNew ? collection : fields, { once: isNew })
  if (!saved?.id) throw new Error(`Failed to save ${collection.label}`)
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
