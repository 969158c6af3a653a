/*
 * Joins the personal and the team folders behind one set of calls. Lists are merged from both
 * services, while a change to one folder goes to the service that `ownerOf` reads from its id. The
 * folders themselves live in those services; a move between them leaves its trace in `begunMoves`
 * until it is done. Such a move saves a copy, tells the listeners, moves the rules and then
 * deletes the old folder, in that order, so that a failure on the way leaves the old folder in
 * place and a second attempt can go on from there.
 */
import { holdAccount, inOrder } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import type { DropPosition } from '../../model/leftnav/reorder'
import type { Collection, CollectionJson } from '../../model/library/collection'
import type { Feed, FiledFeed } from '../../model/library/feed'
import { buildFeedLookup } from '../../model/library/normalize-collections'
import { RestrictedTopicAudiences, type TopicAudience } from '../../model/library/topic-audiences'
import {
  classifyStreamId,
  getAllCategoryId,
  getAllStreamsId,
  getEnterpriseAllCategoryId,
  getFavoritesCategoryId,
  getUserEnterpriseCategoryId,
} from '../../model/stream/stream-id'
import { uniqueBy } from '../../model/unique-by'
import { begunMoves } from '../begun-moves'

interface CollectionsEvents {
  /** Fired as soon as the new folder exists, which has another id than the old one. */
  onCollectionMovedToTeam: [collection: CollectionJson, position?: DropPosition]
  /**
   * Like the event above, it comes before the rules are moved and the old folder is deleted, so
   * both folders can exist when a listener runs.
   */
  onCollectionMovedToPersonal: [collection: CollectionJson, position?: DropPosition]
}

/** Recommendations are based on one of the sources that the user reads most. This is the number of candidates. */
const FAVORITE_FEEDS = 10

/** Personal and team folders together. */
export class Collections extends Observable<CollectionsEvents> {
  /** Personal folders first, then the team folders that the user follows. */
  async askListCollections(): Promise<Collection[]> {
    // Both services are asked at once. `Promise.all` keeps the order of this array, whichever
    // answers first, and rejects if one of them fails.
    const folders = await Promise.all([
      corvane.service('personalcollections').askListCollections(),
      corvane.service('enterprisecollections').askListSubscribedCollections(),
    ])
    return folders.flat()
  }

  /** All folders by id, including team folders that the user doesn't follow. */
  async askCollectionsIndex({ withArchived = false } = {}): Promise<Record<string, Collection>> {
    const team = corvane.service('enterprisecollections')
    // Archived folders take another question, so an empty list stands in for them unless the
    // caller wants them.
    const folders = await Promise.all([
      corvane.service('personalcollections').askListCollections(),
      team.askListCollections(),
      withArchived ? team.askListArchivedCollections() : [],
    ])
    return Object.fromEntries(folders.flat().map((folder) => [folder.id, folder]))
  }

  /** The labels of all folders by stream id. */
  async askLabelsIndex(): Promise<Record<string, string>> {
    const labels = Object.values(await this.askCollectionsIndex()).map(({ id, label }) => [id, label])
    const globalLabels = [
      [getFavoritesCategoryId(), 'Favorites (old)'],
      [getUserEnterpriseCategoryId(), 'All My Team Feeds'],
      [getEnterpriseAllCategoryId(), 'All Team Feeds'],
      [getAllCategoryId(), 'All Personal Feeds'],
      [getAllStreamsId(), 'All Feeds'],
    ]
    // The global entries come last, so their labels win if an id occurs twice. Those without an id
    // are dropped, as `Object.fromEntries` would file them under the key "undefined".
    return Object.fromEntries([...labels, ...globalLabels.filter(([id]) => id)])
  }

  /**
   * The team service returns undefined for a personal folder without loading anything, and then
   * the personal service is asked. The stream of all folders is answered by the team service, with
   * a record that holds no sources.
   */
  async askLookupCollection(collectionId: string | undefined): Promise<Collection | undefined> {
    if (!collectionId) return undefined
    return (
      (await corvane.service('enterprisecollections').askLookupCollection(collectionId)) ??
      corvane.service('personalcollections').askLookupCollection(collectionId)
    )
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    return ownerOf(collectionId).askListCollectionFeeds(collectionId)
  }

  /**
   * Asks about all sources at once and waits for every answer, so one failed question rejects the
   * whole. An empty folder gives false.
   */
  async askCollectionHasFeedWithTopic(collectionId: string, audience: TopicAudience): Promise<boolean> {
    const feeds = await this.askListCollectionFeeds(collectionId)
    const answers = feeds.map(({ id }) => corvane.service('feeds').askFeedHasTopic(id, audience))
    return (await Promise.all(answers)).includes(true)
  }

  askCollectionHasCybersecurityTopic(collectionId: string): Promise<boolean> {
    return this.askCollectionHasFeedWithTopic(collectionId, RestrictedTopicAudiences.cybersecurity)
  }

  async askAddFeed(collectionId: string, feed: FiledFeed): Promise<void> {
    if (!collectionId || !feed?.id) throw new Error('The collectionId and feedId are required.')
    await ownerOf(collectionId).askAddFeed(collectionId, feed)
  }

  async askAddFeeds(collectionId: string, feeds: FiledFeed[]): Promise<void> {
    if (!collectionId || !feeds) throw new Error('The collectionId and feeds are required.')
    await ownerOf(collectionId).askAddFeeds(collectionId, feeds)
  }

  async askRemoveFeed(collectionId: string, feedId: string): Promise<void> {
    if (!collectionId || !feedId) throw new Error('The collectionId and feedId are required.')
    await ownerOf(collectionId).askRemoveFeed(collectionId, feedId)
  }

  async askRemoveFeeds(collectionId: string, feedIds: string[]): Promise<void> {
    if (!collectionId || !feedIds) throw new Error('The collectionId and feedIds are required.')
    await ownerOf(collectionId).askRemoveFeeds(collectionId, feedIds)
  }

  /** Adds the source to the new folder before removing it from the old one, so that it is never in neither of them. */
  async askMoveFeed(feed: FiledFeed, fromCollectionId: string, toCollectionId: string): Promise<void> {
    if (!feed || !fromCollectionId || !toCollectionId) {
      throw new Error('The collectionToId, collectionFromId, and feed are required.')
    }
    // Adding and then removing would take the source out of the folder it should stay in.
    if (fromCollectionId === toCollectionId) return
    // The subject differs from the `feed:` one under which the team service queues the add and the
    // remove: a step that waits for a subject held by its own move would never start.
    await inOrder(`move of feed:${feed.id}`, async () => {
      await this.askAddFeed(toCollectionId, feed)
      await this.askRemoveFeed(fromCollectionId, feed.id)
    })
  }

  /** Removes the source from all personal and team folders. */
  async askRemoveFeedFromAll(feedId: string): Promise<void> {
    const checkAccount = holdAccount()
    const folders = await corvane.service('feeds').askListAllCollectionsForFeed(feedId)
    const isPersonal = ({ id }: Collection) => classifyStreamId(id).isPersonal
    checkAccount()
    // With one personal and one team folder both services are called, with two team folders just
    // the team's. With no folder neither is, since `some` is false and `every` is true for an
    // empty list.
    if (folders.some(isPersonal)) await corvane.service('personalcollections').askRemoveFeedFromAll(feedId)
    checkAccount()
    if (!folders.every(isPersonal))
      await corvane.service('enterprisecollections').askRemoveFeedFromAll(feedId)
  }

  /** Also moves the folder's priorities and mute filters. */
  async askMoveCollectionToTeam(collection: Collection, position?: DropPosition): Promise<CollectionJson> {
    if (!collection) throw new Error('[askMoveCollectionToTeam] collection required')
    // The position isn't saved here, it just travels with the event.
    return moveCollection(collection, corvane.service('enterprisecollections'), (moved) =>
      this.fire('onCollectionMovedToTeam', moved, position),
    )
  }

  /** Also moves the folder's priorities and mute filters. */
  async askMoveCollectionToPersonal(
    collection: Collection,
    position?: DropPosition,
  ): Promise<CollectionJson> {
    if (!collection) throw new Error('[askMoveCollectionToPersonal] collection required')
    return moveCollection(collection, corvane.service('personalcollections'), (moved) =>
      this.fire('onCollectionMovedToPersonal', moved, position),
    )
  }

  /** Sources that are similar to one that the user often reads in this folder. */
  async askUnsubscribedFeedRecommendations(streamId: string): Promise<Feed[]> {
    if (await corvane.service('enterprise').askIsAdvancedPrivacyOn()) return []
    // `toSorted` sorts a copy, so the list that the service handed out keeps its order.
    const byReads = (await this.askReadFeeds(streamId)).toSorted(
      (a, b) => b.numReadEntriesPastMonth - a.numReadEntriesPastMonth,
    )
    const favorites = byReads.slice(0, FAVORITE_FEEDS)
    // With 25 sources the 10 most read are candidates, and a random 0.73 picks index 7. Without
    // sources the index is 0 and `chosen` is undefined, which gives an empty list.
    const chosen = favorites[Math.floor(Math.random() * favorites.length)]
    return chosen ? corvane.service('feeds').askUnsubscribedFeedRecommendations(chosen.id) : []
  }

  /** Returns the folder with these sources added, for a page that does not wait for the cloud. */
  mockAddFeeds(collection: Collection, feeds: Feed[]): Collection {
    return withFeeds(
      collection,
      uniqueBy([...collection.feeds, ...feeds], ({ id }) => id),
    )
  }

  /**
   * The counterpart of `mockAddFeeds`: nothing is sent, and sources that the folder doesn't hold
   * are ignored.
   */
  mockRemoveFeeds(collection: Collection, feeds: Feed[]): Collection {
    const removed = new Set(feeds.map(({ id }) => id))
    return withFeeds(
      collection,
      collection.feeds.filter(({ id }) => !removed.has(id)),
    )
  }

  sortPersonalCollectionsAlphabetically(): void {
    sortAlphabetically('categoriesOrderingId')
  }

  sortTeamCollectionsAlphabetically(): void {
    sortAlphabetically('teamCategoriesOrderingId')
  }

  /**
   * The two global streams must be caught before the lookup, whose records for them have no
   * sources. An unknown folder counts as empty.
   */
  private async askReadFeeds(streamId: string): Promise<Feed[]> {
    const { isAll, isGlobalEnterprise } = classifyStreamId(streamId)
    if (isAll) return corvane.service('personalcollections').askAllFeeds()
    if (isGlobalEnterprise) return corvane.service('enterprisecollections').askUserSubscribedFeeds()
    return (await this.askLookupCollection(streamId))?.feeds ?? []
  }
}

/**
 * Decides by the form of the id alone, without checking that the folder exists. An id that isn't a
 * team one goes to the personal service.
 */
function ownerOf(collectionId: string) {
  const { isEnterprise } = classifyStreamId(collectionId)
  return corvane.service(isEnterprise ? 'enterprisecollections' : 'personalcollections')
}

/** A second attempt continues where the first one has failed. */
async function moveCollection(
  collection: Collection,
  to: ReturnType<typeof ownerOf>,
  tell: (moved: CollectionJson) => void,
): Promise<CollectionJson> {
  const { id } = collection
  const from = ownerOf(id)
  const checkAccount = holdAccount()
  // Another device may have changed the folders.
  await Promise.all([from.askRefresh(), to.askRefresh()])
  const old = await from.askLookupCollection(id)
  // If the old folder is gone, an earlier attempt may have deleted it. The given record then
  // supplies the label, but not its sources, which may be out of date and would be added to the
  // copy again.
  const { label, description, feeds } = old ?? { ...collection, feeds: [] }
  const findNamesake = () => to.askLookupCollectionByLabel(label)
  const namesake = await findNamesake()
  checkAccount()
  // A folder of the same name counts as the copy only if a move of this folder has begun.
  // Otherwise it may be an unrelated one that must not receive the sources.
  const copy = begunMoves.has(id) ? namesake : undefined
  if (!old && !copy) throw new Error(`Folder not found. id=${id}`)
  // Marked before saving, so that a copy whose answer was lost is recognised next time. If the
  // name was already taken, no mark is set here, as the namesake would then pass for the copy.
  if (!namesake) begunMoves.add(id)
  // The draft has no id, so a new folder is created and the sources are posted as given.
  const askSave = () => to.askSave({ feeds, label, description })
  const moved = copy ?? (await begunMoves.askCopy(id, askSave, findNamesake))
  if (copy) await completeCopy(copy, feeds)
  tell(moved)

  // Must precede the deletion, which takes the folder's content with it. If it fails, the old
  // folder and the mark remain for the next attempt.
  await moveRules(id, moved.id)
  try {
    // The copy already holds the sources by now. That matters for sources made for folders, which
    // are deleted once no folder holds them.
    await from.askDeleteCollection(id)
  } catch (error) {
    // Maybe the folder was deleted, and only the answer was lost.
    if (await from.askLookupCollection(id)) throw error
  }
  begunMoves.delete(id)
  // Preferences can use a folder's id as key or list it in an order, so they have to follow the
  // new id.
  corvane.service('preferences').replaceId(id, moved.id)
  return moved
}

/**
 * With sources A, B and C and a copy that holds A, it adds B and C.
 */
async function completeCopy(copy: Collection, feeds: Feed[]) {
  const missing = feeds.filter(({ id }) => !copy.containsFeed(id))
  await ownerOf(copy.id).askAddFeeds(copy.id, missing)
  // Creating a team folder and following it are two requests, so the earlier attempt may have
  // stopped between them.
  if (classifyStreamId(copy.id).isEnterprise) {
    await corvane.service('enterprisecollections').askSubscribeCollection(copy.id)
  }
}

/**
 * The account is checked after each step, the last time so that the deletion that follows doesn't
 * run for another account.
 */
async function moveRules(fromCollectionId: string, toCollectionId: string) {
  const checkAccount = holdAccount()
  await corvane.service('priorities').askMovePriorities(fromCollectionId, toCollectionId)
  checkAccount()
  await corvane.service('mutefilters').askMoveMuteFilters(fromCollectionId, toCollectionId)
  checkAccount()
}

/**
 * The lookup is built anew and spread last, since the one from the old record would still answer
 * for the old sources.
 */
function withFeeds(collection: Collection, feeds: Feed[]): Collection {
  return { ...collection, feeds, ...buildFeedLookup(feeds) }
}

/** Drops the user's own order. */
function sortAlphabetically(preference: 'categoriesOrderingId' | 'teamCategoriesOrderingId') {
  // An empty list still makes `rankCollections` sort, whereas a value that is no list would leave
  // the folders as they come.
  corvane.service('preferences').setPreference(preference, '[]')
  corvane.service('toast').showMessage('Sorted alphabetically')
}
