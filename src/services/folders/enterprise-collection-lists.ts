/*
 * Loads the team's folders, the archived ones, those the user follows and the followers of a
 * folder, and answers questions about them. Each of these lists is fetched when first asked for
 * and kept in `answers`, and the other methods filter or regroup the kept lists. Access to the
 * team is checked before a list is asked for, so a user without it causes no request. Array copies
 * are handed out for the folder lists, but the folder records in them are shared, so a change to a
 * record shows wherever that record is held.
 */
import { getList } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { readTeamMember, type TeamMember } from '../../model/account/team'
import { readLabelled, readListOf, readRecordOf } from '../../model/field-readers'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { listCollectionFeeds } from '../../model/library/feed-kinds'
import { readCollection } from '../../model/library/library-fields'
import { normalizeCollections } from '../../model/library/normalize-collections'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { CollectionEvents } from './collection-events'
import { buildGlobalCollection, mapFeedsToCollections, rankCollections } from './collection-lists'

export const TEAM_COLLECTIONS = '!{cloud}/v3/enterprise/collections'
export const FOLLOWED_COLLECTIONS = '!{cloud}/v3/subscriptions/collections'

interface Answers {
  collections: Collection[]
  archivedCollections: Collection[]
  subscribedCollections: Collection[]
  /**
   * Followers are kept per folder, each under its own key.
   */
  [followers: `followers of ${string}`]: TeamMember[]
}

const readSubscriptions = readRecordOf({ collectionSubscriptions: readListOf(readLabelled) })

/** The folders of the team and their followers. A user without a team gets empty lists. */
export class EnterpriseCollectionLists extends Observable<CollectionEvents> {
  /**
   * Open to subclasses, which send their changes through it as well.
   */
  protected readonly answers = new KeptAnswers<Answers>(() => this.fire('onCollectionsChanged'))

  /**
   * Sends no request itself: the lists are fetched again when somebody next asks for them.
   */
  async askRefresh(): Promise<void> {
    this.answers.clear()
  }

  /** All folders except archived ones. */
  async askListCollections(): Promise<Collection[]> {
    if (!corvane.hasBusinessAccess()) return []
    // The copy lets callers sort or cut the list without touching the kept one.
    return [...(await this.answers.ask('collections', () => fetchCollections('withStats=true')))]
  }

  async askListArchivedCollections(): Promise<Collection[]> {
    if (!corvane.hasBusinessAccess()) return []
    const archived = await this.answers.ask('archivedCollections', async () => {
      const collections = await fetchCollections('includeArchived=true')
      // This answer also contains the folders that aren't archived, so they are filtered out
      // before the list is kept.
      return collections.filter(({ collectionArchived }) => collectionArchived)
    })
    return [...archived]
  }

  /** The folders that the user follows. */
  async askListSubscribedCollections(): Promise<Collection[]> {
    if (!corvane.hasBusinessAccess()) return []
    const subscribed = await this.answers.ask('subscribedCollections', async () => {
      // Asking for all folders through the kept answer spares a second request, and both lists
      // then share the same folder records.
      const [collections, [subscriptions]] = await Promise.all([
        this.askListCollections(),
        getList(FOLLOWED_COLLECTIONS, readSubscriptions),
      ])
      // The cloud wraps the subscriptions in the first record of a list. If the list is empty,
      // `new Set(undefined)` is an empty set and no folder counts as followed.
      const ids = new Set(subscriptions?.collectionSubscriptions?.map(({ id }) => id))
      // Keeps the order of all folders. A subscription to an archived folder drops out, because
      // that folder isn't among them.
      return collections.filter(({ id }) => ids.has(id))
    })
    return [...subscribed]
  }

  /**
   * The rest of `askListCollections` without the followed folders, so archived ones are missing
   * here too.
   */
  async askListNonSubscribedCollections(): Promise<Collection[]> {
    const [collections, subscribed] = await Promise.all([
      this.askListCollections(),
      this.askListSubscribedCollections(),
    ])
    const ids = new Set(subscribed.map(({ id }) => id))
    return collections.filter(({ id }) => !ids.has(id))
  }

  /** The folders that the user follows, in the user's order. */
  async askListRankedSubscribedCollections(): Promise<Collection[]> {
    return rankCollections(await this.askListSubscribedCollections(), 'teamCategoriesOrderingId')
  }

  /** Returns true for the stream of all folders, which everybody follows. */
  async askIsSubscribed(collectionId: string): Promise<boolean> {
    if (!collectionId) throw new Error('collectionId is required')
    // Decided by the id, before any list is loaded.
    if (classifyStreamId(collectionId).isGlobal) return true
    return (await this.askListSubscribedCollections()).some(({ id }) => id === collectionId)
  }

  async askListCollectionSubscribedUsers(collectionId: string): Promise<TeamMember[]> {
    if (!collectionId) throw new Error('collectionId is required')
    if (!corvane.hasBusinessAccess()) return []
    // Unlike the folder lists, this one is handed out without a copy, so callers must not change
    // it.
    return this.answers.ask(`followers of ${collectionId}`, () =>
      getList(`${teamCollectionUrl(collectionId)}/users`, readTeamMember),
    )
  }

  /** Also finds archived folders, and those that only exist in the app, such as the one for all folders. */
  async askLookupCollection(collectionId: string): Promise<Collection | undefined> {
    if (!collectionId) return undefined
    const { isAll, isCategory, isEnterprise, isGlobalEnterprise } = classifyStreamId(collectionId)
    if (isAll) return buildGlobalCollection(collectionId, 'All')
    if (isCategory && isGlobalEnterprise) return buildGlobalCollection(collectionId, 'All Team Feeds')
    // Ends here for personal folders, without a request, so that a caller can go on to ask the
    // personal service.
    if (!isEnterprise) return undefined
    const isWanted = ({ id }: Collection) => id === collectionId
    // The archived folders are loaded only if the others don't contain the id, which means that an
    // unknown id costs both lists.
    return (
      (await this.askListCollections()).find(isWanted) ??
      (await this.askListArchivedCollections()).find(isWanted)
    )
  }

  /**
   * Compares the exact label, including case, and returns the first match. Archived folders aren't
   * searched.
   */
  async askLookupCollectionByLabel(label: string): Promise<Collection | undefined> {
    return (await this.askListCollections()).find((collection) => collection.label === label)
  }

  askMetadata(collectionId: string): Promise<Collection | undefined> {
    return this.askLookupCollection(collectionId)
  }

  async askListCollectionFeeds(collectionId: string): Promise<Feed[]> {
    if (!collectionId) throw new Error('`collectionId` is required')
    // Both global streams are answered before the lookup, as its records for them have no sources.
    // The stream of all folders gives the sources of the whole team, the global team stream those
    // of the followed folders. An unknown id gives an empty list.
    const { isAll, isGlobalEnterprise } = classifyStreamId(collectionId)
    if (isAll) return this.askAllFeeds()
    if (isGlobalEnterprise) return this.askUserSubscribedFeeds()
    return (await this.askLookupCollection(collectionId))?.feeds ?? []
  }

  /** The sources of all team folders, without duplicates. */
  async askAllFeeds(): Promise<Feed[]> {
    return listCollectionFeeds(await this.askListCollections())
  }

  /** The sources of the folders that the user follows, without duplicates. */
  async askUserSubscribedFeeds(): Promise<Feed[]> {
    return listCollectionFeeds(await this.askListSubscribedCollections())
  }

  /** The folders that hold a source. */
  async askListCollectionsForFeed(feedId: string): Promise<Collection[]> {
    if (!feedId) throw new Error('The `feedId` is required.')
    // Archived folders aren't searched, so a source that is only in one of those gives an empty
    // list.
    return (await this.askListCollections()).filter((collection) => collection.containsFeed(feedId))
  }

  /** All sources with the folders that hold them. */
  async askFeedCollectionMapping(): Promise<Record<string, Collection[]>> {
    return mapFeedsToCollections(await this.askListCollections())
  }
}

/**
 * The id is encoded so that it stays a single part of the path: `a/b` becomes `a%2Fb`.
 */
export function teamCollectionUrl(id: string): string {
  return `${TEAM_COLLECTIONS}/${encodeURIComponent(id)}`
}

/**
 * Creates new records at each call, so callers keep the result under `answers` to share them.
 */
async function fetchCollections(query: string): Promise<Collection[]> {
  return normalizeCollections(await getList(`${TEAM_COLLECTIONS}?${query}`, readCollection))
}
