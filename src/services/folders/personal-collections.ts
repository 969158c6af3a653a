/*
 * Reads and changes the personal folders of the signed-in user. Reads share one kept list of
 * folders and filter or sort it. Changes run through `answers.change` with an order key, which
 * keeps overlapping changes to the same things in turn and the kept list up to date. Observers are
 * told after a change has succeeded, and removals first delete the AI feeds that no folder holds
 * any more. `load` has to run before the service hears of sources that other services create.
 */
import { hear } from '../../core/base/hear'
import { deleteIfThere, getList, postForList } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import type { Collection, CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { Feed, FeedJson, FiledFeed } from '../../model/library/feed'
import { listCollectionFeeds } from '../../model/library/feed-kinds'
import { readCollection, readFeed } from '../../model/library/library-fields'
import { normalizeCollections } from '../../model/library/normalize-collections'
import { classifyStreamId, getAllCategoryId } from '../../model/stream/stream-id'
import {
  type CollectionEvents,
  type SaveOptions,
  tellCollectionChanged,
  tellFeedsChanged,
} from './collection-events'
import { buildGlobalCollection, mapFeedsToCollections, rankCollections } from './collection-lists'
import {
  deleteFeedsOutOfUse,
  orderOfCollection,
  orderOfFeeds,
  orderOfSave,
  postCollection,
  removeFeeds,
} from './collection-requests'

const COLLECTIONS = '!{cloud}/v3/collections'

export class PersonalCollections extends Observable<CollectionEvents> {
  /**
   * Holds a single entry, the list of folders. Its callback tells observers that the folders may
   * have changed.
   */
  private readonly answers = new KeptAnswers<{ collections: Collection[] }>(() =>
    this.fire('onCollectionsChanged'),
  )
  private stops: (() => void)[] = []

  load(): void {
    // Can be taken off `this` because it is an arrow function and stays bound to the service.
    const { onSourceCreated } = this
    this.stops = [
      hear('alerts', { onSourceCreated }),
      hear('websitefeeds', { onSourceCreated }),
      hear('preferences', {
        // The order is a preference and not part of the folders, so the kept list stays valid and
        // observers only need to sort again.
        onPreferenceChanged: (name) => {
          if (name === 'categoriesOrderingId') this.fire('onCollectionsOrderChanged')
        },
      }),
    ]
  }

  unload(): void {
    for (const stop of this.stops) stop()
  }

  async askRefresh(): Promise<void> {
    // Fetches nothing yet. The next read does.
    this.answers.clear()
  }

  async askListCollections(): Promise<Collection[]> {
    // Without a user there are no folders, and no request is sent.
    if (!corvane.getUserId()) return []
    // A copy of the array, so that a caller may sort it without changing the kept one. The folders
    // in it are still shared.
    return [...(await this.answers.ask('collections', fetchCollections))]
  }

  /** Sorted in the user's order. */
  async askListRankedCollections(): Promise<Collection[]> {
    return rankCollections(await this.askListCollections(), 'categoriesOrderingId')
  }

  /** Also finds folders that only exist in the app, such as the one for all folders. */
  async askLookupCollection(collectionId: string): Promise<Collection | undefined> {
    if (!collectionId) throw new Error('`collectionId` is required')
    const { isAll, isFavorites } = classifyStreamId(collectionId)
    // Answered without loading the list. The folder is built without sources, which
    // `askListCollectionFeeds` has to provide.
    if (isAll) return buildGlobalCollection(collectionId, 'All Personal Feeds')
    const collections = await this.askListCollections()
    const collection = collections.find(({ id }) => id === collectionId)
    // `fetchCollections` leaves out an empty folder of favorites, so its id can be valid although
    // the list doesn't have it. Other unknown ids give undefined.
    if (collection || !isFavorites) return collection
    return buildGlobalCollection(collectionId, 'Favorites (old)')
  }

  async askLookupCollectionByLabel(label: string): Promise<Collection | undefined> {
    return (await this.askListCollections()).find((collection) => collection.label === label)
  }

  askMetadata(collectionId: string): Promise<Collection | undefined> {
    return this.askLookupCollection(collectionId)
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    if (!collectionId) throw new Error('`collectionId` is required')
    if (classifyStreamId(collectionId).isAll) return this.askAllFeeds()
    // An unknown folder looks like an empty one here.
    return (await this.askListCollections()).find(({ id }) => id === collectionId)?.feeds ?? []
  }

  /** The sources of all folders, without duplicates. */
  async askAllFeeds(): Promise<Feed[]> {
    return listCollectionFeeds(await this.askListCollections())
  }

  /** The folders that hold a source. */
  async askListCollectionsForFeed(feedId: string): Promise<Collection[]> {
    return (await this.askListCollections()).filter((collection) => collection.containsFeed(feedId))
  }

  /** All sources with the folders that hold them. */
  async askFeedCollectionMapping(): Promise<Record<string, Collection[]>> {
    return mapFeedsToCollections(await this.askListCollections())
  }

  async askSave(
    collection: CollectionDraft,
    { silently = false }: SaveOptions = {},
  ): Promise<CollectionJson> {
    // Also holds for changes to an existing folder: a draft without its label is refused.
    if (!collection.label) throw new Error('The `label` is required')
    const { id } = collection
    // Without an id the folder is created, otherwise it is changed. `postCollection` gets a way to
    // read the current sources, because those in the draft may be out of date.
    const saved = await this.answers.change(orderOfSave(collection), () =>
      postCollection(COLLECTIONS, collection, (folderId) => this.askListCollectionFeeds(folderId)),
    )
    // New folders are expanded in the drawer.
    if (!id) corvane.service('preferences').setPreference(saved.id, 'show')
    // A changed folder is told by its id before the list is. A new one has no observers of its own
    // yet, so only the list is told.
    if (!silently) {
      if (id) this.fire('onCollectionChanged', id)
      this.fire('onCollectionsChanged')
    }
    return saved
  }

  /** Returns the added sources, or null when there was nothing to add. */
  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<FeedJson[] | null> {
    if (!collectionId || !feeds) throw new Error('The collectionId and feeds are required')
    if (feeds.length === 0) return null
    const ids = feeds.map(({ id }) => id)
    const answer = await this.answers.change(orderOfFeeds(ids), () =>
      postForList(`${collectionUrl(collectionId)}/feeds/.mput`, readFeed, feeds),
    )
    // Keeps just the sources that were asked for, whatever else the answer holds.
    const added = answer.filter(({ id }) => id && ids.includes(id))
    // Only a single source fails loudly. Of two sources with one refused, the other is returned
    // and the call succeeds, so callers who add several have to compare the result.
    if (ids.length === 1 && added.length === 0) {
      console.warn('>>> FAILED TO ADD FEEDS', collectionId, feeds, answer)
      throw new Error(`Failed to add ${ids[0]}`)
    }
    tellFeedsChanged(this, collectionId, ids)
    return added
  }

  askAddFeed(collectionId: string, feed: FiledFeed): Promise<FeedJson[] | null> {
    return this.askAddFeeds(collectionId, [feed])
  }

  /** Renames the source in this folder only, by adding it again with its new title. */
  askRenameFeed(collectionId: string, feed: FiledFeed): Promise<FeedJson[] | null> {
    return this.askAddFeed(collectionId, feed)
  }

  /** Adds the sources to the folder with this name, and creates it if there is none. */
  async askImportFeeds(label: string, feeds: FiledFeed[]): Promise<FeedJson[] | null> {
    // The label has to match exactly. A different case or an extra space creates another folder.
    const { id } = (await this.askLookupCollectionByLabel(label)) ?? (await this.askSave({ label }))
    return this.askAddFeeds(id, feeds)
  }

  async askRemoveFeed(collectionId: string, feedId: string): Promise<void> {
    if (!collectionId || !feedId) throw new Error('The collectionId and feedId are required')
    await this.answers.change(orderOfFeeds([feedId]), () =>
      corvane.service('net').DEL(`${collectionUrl(collectionId)}/feeds/${encodeURIComponent(feedId)}`),
    )
    // Has to wait for the removal, as the folder would otherwise still count as a holder of the
    // source.
    await deleteFeedsOutOfUse([feedId])
    tellCollectionChanged(this, collectionId)
    this.fire('onFeedChanged', feedId)
    this.fire('onFeedsChanged')
  }

  async askRemoveFeeds(collectionId: string, feedIds: string[]): Promise<void> {
    if (!collectionId || !feedIds) throw new Error('The collectionId and feedIds are required')
    // Returns before any request or event, as nothing changes.
    if (feedIds.length === 0) return
    await this.answers.change(orderOfFeeds(feedIds), () => removeFeeds(collectionUrl(collectionId), feedIds))
    await deleteFeedsOutOfUse(feedIds)
    tellFeedsChanged(this, collectionId, feedIds)
  }

  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    // The folder for everything stands for all personal ones, so one request takes the source out
    // of each. Without such an id the empty string makes `askRemoveFeed` throw.
    await this.askRemoveFeed(getAllCategoryId() ?? '', feedId)
  }

  async askRemoveFeedsFromAll(feedIds: string[]): Promise<void> {
    await this.askRemoveFeeds(getAllCategoryId() ?? '', feedIds)
  }

  async askDeleteCollection(collectionId: string): Promise<void> {
    // Taken before the first wait, so that it stands for the account that asked for the deletion.
    const checkAccount = holdAccount()
    const feeds = await this.answers.change(orderOfCollection(collectionId), async () => {
      // Read inside the change, when it is this deletion's turn, so that earlier changes to the
      // folder are counted.
      const feeds = await this.askListCollectionFeeds(collectionId)
      // The account may have changed while the sources were loading. This throws then, before the
      // delete could go out in the name of somebody else.
      checkAccount()
      await deleteIfThere(collectionUrl(collectionId))
      return feeds
    })
    // The sources were remembered from before the deletion, since the folder can't be asked for
    // them afterwards.
    await deleteFeedsOutOfUse(feeds.map(({ id }) => id))
    tellCollectionChanged(this, collectionId)
  }

  /** Another service has created a source and added it to the folder. */
  private readonly onSourceCreated = (feedId: string, collectionId: string) => {
    // Folders of the team are not kept in this list.
    if (classifyStreamId(collectionId).isEnterprise) return
    // Cleared before observers are told, so that those who ask again at once get the new source.
    this.answers.clear()
    tellFeedsChanged(this, collectionId, [feedId])
  }
}

/** Leaves out the old folder of favorites when it is empty. */
async function fetchCollections(): Promise<Collection[]> {
  const collections = await normalizeCollections(
    await getList(`${COLLECTIONS}?withStats=true`, readCollection),
  )
  // An empty folder of favorites is dropped and one with a single source stays. Other folders stay
  // even when they are empty.
  return collections.filter(({ isGlobalMust, feeds }) => !isGlobalMust || feeds.length > 0)
}

function collectionUrl(id: string): string {
  // Ids contain slashes, which would split the path: `user/mira/category/work` becomes
  // `user%2Fmira%2Fcategory%2Fwork`.
  return `${COLLECTIONS}/${encodeURIComponent(id)}`
}
