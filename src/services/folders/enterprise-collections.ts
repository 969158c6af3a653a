/*
 * Changes the team's folders in the cloud: saving, following, archiving and deleting them, and
 * adding or removing their sources. A change runs through `answers.change` under the ids of the
 * folders or sources it touches, so that changes of the same one wait for each other. The events
 * follow once the request has succeeded, and listeners then read the lists of the parent class
 * again. Between `load` and `unload` it also hears of sources that other services create and of a
 * new folder order.
 */
import { hear } from '../../core/base/hear'
import { deleteIfThere, postForList, postForRecord } from '../../core/base/http'
import { holdAccount } from '../../core/base/in-order'
import { readAnything } from '../../model/field-readers'
import type { CollectionDraft, CollectionJson } from '../../model/library/collection'
import type { FeedJson, FiledFeed } from '../../model/library/feed'
import { readCollection, readFeed } from '../../model/library/library-fields'
import { getDefaultCollectionEmailSettings } from '../../model/library/team-sharing'
import { classifyStreamId, getEnterpriseAllCategoryId } from '../../model/stream/stream-id'
import { type SaveOptions, tellCollectionChanged, tellFeedsChanged } from './collection-events'
import {
  deleteFeedsOutOfUse,
  orderOfCollection,
  orderOfFeeds,
  orderOfSave,
  postCollection,
  removeFeeds,
} from './collection-requests'
import {
  EnterpriseCollectionLists,
  FOLLOWED_COLLECTIONS,
  TEAM_COLLECTIONS,
  teamCollectionUrl,
} from './enterprise-collection-lists'

export class EnterpriseCollections extends EnterpriseCollectionLists {
  /**
   * Ends the listening begun by `load`. Since `load` replaces this list, `unload` must come before
   * another `load`, or the earlier listeners could no longer be stopped.
   */
  private stops: (() => void)[] = []

  load(): void {
    const { onSourceCreated } = this
    this.stops = [
      hear('alerts', { onSourceCreated }),
      hear('websitefeeds', { onSourceCreated }),
      hear('preferences', {
        // The order is a preference and is applied whenever a ranked list is asked for, so the
        // kept folders stay valid and only the event is needed.
        onPreferenceChanged: (name) => {
          if (name === 'teamCategoriesOrderingId') this.fire('onCollectionsOrderChanged')
        },
      }),
    ]
  }

  unload(): void {
    for (const stop of this.stops) stop()
  }

  /** The user who creates a folder also follows it. */
  async askSave(
    collection: CollectionDraft,
    { silently = false }: SaveOptions = {},
  ): Promise<CollectionJson & { feeds: FeedJson[] }> {
    if (!collection?.label) throw new Error('label is required')
    const { id, label } = collection
    // An existing folder waits for changes of itself and of the sources in the draft, a new one
    // for nothing. `postCollection` replaces the sources of an existing folder by those that the
    // callback returns.
    const saved = await this.answers.change(orderOfSave(collection), () =>
      postCollection(TEAM_COLLECTIONS, completeSettings(collection), (folderId) =>
        this.askListCollectionFeeds(folderId),
      ),
    )
    if (id) {
      if (!silently) tellCollectionChanged(this, id)
      // Not awaited, so the caller gets its folder without waiting for the lookup. That is
      // possible because `showNewLabel` catches its own errors.
      void this.showNewLabel(id, label, silently)
    } else {
      // Following also fires the events for the new folder. If it fails, the call rejects although
      // the folder exists, which is why a repeated move follows the copy again.
      await this.askSubscribeCollection(saved.id, { silently })
    }
    return completeFeeds(saved)
  }

  /**
   * The drafts go out with the sources they hold, whereas `askSave` reads the current ones of an
   * existing folder first.
   */
  async askSaveCollections(
    collections: CollectionDraft[],
  ): Promise<(CollectionJson & { feeds: FeedJson[] })[]> {
    if (!collections?.length || !collections.every(({ label }) => label)) {
      throw new Error('label is required for every collection')
    }
    const saved = await this.answers.change(
      collections.flatMap(({ id }) => orderOfCollection(id)),
      () =>
        postForList(`${TEAM_COLLECTIONS}/.mput`, readCollection, collections.map(completeSettings), {
          once: collections.some(({ id }) => !id),
        }),
    )
    // The user then follows all the saved folders, including those that existed before.
    await this.askSubscribeCollections(saved)
    return saved.map(completeFeeds)
  }

  async askSubscribeCollection(collectionId: string, { silently = false }: SaveOptions = {}): Promise<void> {
    if (!collectionId) throw new Error('Required parameter `id` is missing.')
    await this.answers.change(orderOfCollection(collectionId), () =>
      corvane.service('net').POST(FOLLOWED_COLLECTIONS, { id: collectionId }),
    )
    openInDrawer(collectionId)
    if (!silently) tellCollectionChanged(this, collectionId)
  }

  /**
   * Fires a single event for the whole list, without one per folder. One missing id stops
   * everything before the request.
   */
  async askSubscribeCollections(collections: CollectionJson[]): Promise<void> {
    const ids = collections.map(({ id }) => id)
    if (!ids.every(Boolean)) throw new Error('id is required for every collection')
    await this.answers.change(ids.flatMap(orderOfCollection), () =>
      corvane.service('net').POST(`${FOLLOWED_COLLECTIONS}/.mput`, collections),
    )
    for (const id of ids) openInDrawer(id)
    this.fire('onCollectionsChanged')
  }

  /**
   * The preference that shows the folder in the drawer isn't touched.
   */
  async askUnsubscribeCollection(collectionId: string): Promise<void> {
    if (!collectionId) throw new Error('Required parameter `id` is missing.')
    await this.changeCollection(collectionId, () =>
      corvane.service('net').DEL(`${FOLLOWED_COLLECTIONS}/${encodeURIComponent(collectionId)}`),
    )
  }

  async askSubscribeUser(collectionId: string, userId: string): Promise<void> {
    if (!collectionId || !userId) throw new Error('collectionId and userId are required')
    await this.askSubscribeUsers(collectionId, [userId])
  }

  async askSubscribeUsers(collectionId: string, userIds: string[]): Promise<void> {
    if (!collectionId || !userIds) throw new Error('collectionId and userId list are required')
    // Sends the bare ids. Following for others leaves the current user's drawer alone, unlike
    // `askSubscribeCollection`.
    await this.changeCollection(collectionId, () =>
      corvane.service('net').PUT(`${teamCollectionUrl(collectionId)}/users/.mput`, userIds),
    )
  }

  async askUnsubscribeUser(collectionId: string, userId: string): Promise<void> {
    if (!collectionId || !userId) throw new Error('collectionId and userId are required')
    await this.changeCollection(collectionId, () =>
      corvane.service('net').DEL(`${teamCollectionUrl(collectionId)}/users/${encodeURIComponent(userId)}`),
    )
  }

  /**
   * Uses the same address as the deletion. The difference is `deleteContent=true`, which is absent
   * here.
   */
  async askArchiveCollection(collectionId: string): Promise<void> {
    if (!collectionId) throw new Error('collectionId is required')
    await this.changeCollection(collectionId, () =>
      corvane.service('net').DEL(teamCollectionUrl(collectionId)),
    )
  }

  /**
   * Posts the given record as it is, without reading the current sources as `askSave` does.
   */
  async askUnarchiveCollection(collection: CollectionJson): Promise<void> {
    if (!collection.label || !collection.id) throw new Error('Label and ID are required')
    await this.changeCollection(collection.id, () =>
      corvane.service('net').POST(TEAM_COLLECTIONS, collection),
    )
  }

  /** Deletes the folder for ever, with all that belongs to it. */
  async askDeleteCollection(collectionId: string): Promise<void> {
    if (!collectionId) throw new Error('collectionId is required')
    const checkAccount = holdAccount()
    try {
      const feeds = await this.answers.change(orderOfCollection(collectionId), async () => {
        // Read before the deletion, because the folder can't tell its sources afterwards. Being
        // inside the change, it also waits for earlier changes of this folder.
        const feeds = await this.askListCollectionFeeds(collectionId)
        checkAccount()
        await deleteIfThere(`${teamCollectionUrl(collectionId)}?deleteContent=true`)
        return feeds
      })
      // Has to follow the deletion, as this folder would otherwise still count as one that holds
      // them. An error here also skips the events below.
      await deleteFeedsOutOfUse(feeds.map(({ id }) => id))
    } catch (error) {
      console.error('Failed to delete collection:', error)
      throw error
    }
    tellCollectionChanged(this, collectionId)
  }

  async askSaveCoverImage(collectionId: string, image: File): Promise<void> {
    const form = new FormData()
    form.set('cover', image)
    await this.changeCollection(collectionId, () =>
      corvane.service('net').POST(teamCollectionUrl(collectionId), form),
    )
  }

  async askSendNewsletter(collectionId: string): Promise<unknown> {
    if (!collectionId) throw new Error('collectionId are required')
    const answer = await this.answers.change(orderOfCollection(collectionId), () =>
      postForRecord(`${teamCollectionUrl(collectionId)}/newsletter`, readAnything, {}, { once: true }),
    )
    this.fire('onCollectionsChanged')
    return answer
  }

  async askAddFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    if (!collectionId || !feed?.id) throw new Error('The collectionId and feedId are required.')
    // Queued by source and not by folder, so two different sources can be added to one folder at
    // the same time, while two changes of one source can't.
    const answer = await this.answers.change(orderOfFeeds([feed.id]), () =>
      postForList(`${teamCollectionUrl(collectionId)}/feeds`, readFeed, feed),
    )
    // The cloud answers with a list of sources. If the new one isn't in it, the request counts as
    // failed and no event is fired.
    if (!answer.some(({ id }) => id === feed.id)) {
      console.warn('>>> FAILED TO ADD FEEDS', collectionId, feed, answer)
      throw new Error(`Failed to add ${feed.id}`)
    }
    tellFeedsChanged(this, collectionId, [feed.id])
  }

  /**
   * Doesn't compare the answer with the sources, as `askAddFeed` does. An empty list ends without
   * request or event.
   */
  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<void> {
    if (!collectionId || !feeds) throw new Error('The collectionId and feeds are required.')
    if (feeds.length === 0) return
    const ids = feeds.map(({ id }) => id)
    await this.answers.change(orderOfFeeds(ids), () =>
      corvane.service('net').POST(`${teamCollectionUrl(collectionId)}/feeds/.mput`, feeds),
    )
    tellFeedsChanged(this, collectionId, ids)
  }

  /** Renames the source in this folder only, by adding it again with its new title. */
  askRenameFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    return this.askAddFeed(collectionId, feed)
  }

  /** Adds the sources to the folder with this name, and creates it if there is none. */
  async askImportFeeds(label: string, feeds: FiledFeed[]): Promise<void> {
    // An archived folder with this name isn't found, so a new one is created. With an empty list
    // of sources the folder is still created.
    const { id } = (await this.askLookupCollectionByLabel(label)) ?? (await this.askSave({ label }))
    await this.askAddFeeds(id, feeds)
  }

  async askRemoveFeed(collectionId: string, feedId: string): Promise<void> {
    if (!collectionId || !feedId) throw new Error('The collectionId and feedId are required.')
    await this.answers.change(orderOfFeeds([feedId]), () =>
      corvane.service('net').DEL(`${teamCollectionUrl(collectionId)}/feeds/${encodeURIComponent(feedId)}`),
    )
    // Comes after the removal, since the source is kept as long as a folder holds it. Other
    // sources than those made for folders pass through without a request.
    await deleteFeedsOutOfUse([feedId])
    tellFeedsChanged(this, collectionId, [feedId])
  }

  async askRemoveFeeds(collectionId: string, feedIds: string[]): Promise<void> {
    if (!collectionId || !feedIds) throw new Error('The collectionId and feedIds are required.')
    if (feedIds.length === 0) return
    // Sent in portions of 100, one after another: 250 sources take three requests. If the second
    // fails, the first 100 are already removed, and the events below aren't fired.
    await this.answers.change(orderOfFeeds(feedIds), () =>
      removeFeeds(teamCollectionUrl(collectionId), feedIds),
    )
    await deleteFeedsOutOfUse(feedIds)
    tellFeedsChanged(this, collectionId, feedIds)
  }

  /**
   * The id of all folders stands in for a single one, so one request is enough. The events carry
   * that id too, not those of the folders that held the source.
   */
  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    await this.askRemoveFeed(requireAllCollectionsId(), feedId)
  }

  async askRemoveFeedsFromAll(feedIds: string[]): Promise<void> {
    await this.askRemoveFeeds(requireAllCollectionsId(), feedIds)
  }

  /** Another service has created a source and added it to the folder. */
  private readonly onSourceCreated = (feedId: string, collectionId: string) => {
    if (!classifyStreamId(collectionId).isEnterprise) return
    // This change didn't pass through `answers.change`, so the kept lists are dropped by hand. It
    // has to happen before the events, whose listeners would otherwise read the old lists.
    this.answers.clear()
    tellFeedsChanged(this, collectionId, [feedId])
  }

  /**
   * For changes that concern one folder and need nothing from the answer. If the request fails,
   * the error goes to the caller and no event is fired.
   */
  private async changeCollection(collectionId: string, request: () => Promise<unknown>): Promise<void> {
    await this.answers.change(orderOfCollection(collectionId), request)
    tellCollectionChanged(this, collectionId)
  }

  /** The cloud may still return the old label for a moment. */
  private async showNewLabel(collectionId: string, label: string, silently: boolean) {
    try {
      const collection = await this.askLookupCollection(collectionId)
      if (!collection || collection.label === label) return
      // Changes the shared record, so the kept lists show the new label until they are fetched
      // again.
      collection.label = label
      if (!silently) this.fire('onCollectionsChanged')
    } catch (error) {
      console.warn('failed to look up the renamed folder', error)
    }
  }
}

/**
 * Fills in the default email settings only where the draft has none, and leaves the draft itself
 * unchanged.
 */
function completeSettings(collection: CollectionDraft): CollectionDraft {
  return { ...collection, emailSettings: collection.emailSettings ?? getDefaultCollectionEmailSettings() }
}

function completeFeeds(collection: CollectionJson): CollectionJson & { feeds: FeedJson[] } {
  return { ...collection, feeds: collection.feeds ?? [] }
}

/**
 * The id itself is the key of the preference, so it must be replaced when a folder gets a new one.
 */
function openInDrawer(collectionId: string) {
  corvane.service('preferences').setPreference(collectionId, 'show')
}

/**
 * There may be no such id. The error then stops the removal before anything is sent.
 */
function requireAllCollectionsId(): string {
  const id = getEnterpriseAllCategoryId()
  if (!id) throw new Error('Error removing feeds from business folders.')
  return id
}
