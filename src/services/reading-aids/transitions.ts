import { type Occasions, observeOccasions } from '../../core/base/hear'
import { Observable } from '../../core/base/observable'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { listCollectionFeeds } from '../../model/library/feed-kinds'
import type { Tag } from '../../model/library/tag'
import { askLookupGlobalStreams } from '../../model/stream/global-streams'
import { classifyStreamId } from '../../model/stream/stream-id'

interface TransitionsEvents {
  /** The next or previous streams may have changed. */
  onStreamTransitionsChanged: []
}

export type StreamRecord = Collection | Feed | Tag

/** The events after which the next or previous stream may be another one. */
const CHANGES: Occasions = {
  collections: ['onCollectionMovedToPersonal', 'onCollectionMovedToTeam'],
  enterprisecollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
  enterprisetags: ['onBoardsOrderChanged', 'onTagsChanged'],
  personalcollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
  preferences: ['onPreferencesReady'],
  reader: ['onUnreadCountsChanged'],
}

/** In ms. The counts change many times a second while the user scrolls past articles. */
const PAUSE = 100

/**
 * Finds the next and the previous stream with unread articles. Sources follow each other through all folders. Folders
 * and boards have the order of the left navigation.
 */
export class Transitions extends Observable<TransitionsEvents> {
  private stopHearing?: () => void
  private timer?: ReturnType<typeof setTimeout>

  load(): void {
    this.stopHearing = observeOccasions(CHANGES, () => this.tellSoon())
  }

  unload(): void {
    this.stopHearing?.()
    clearTimeout(this.timer)
    this.timer = undefined
  }

  /** After the last stream comes the one of all folders. */
  askSuggestNextStream(streamId?: string): Promise<StreamRecord | undefined> {
    return askSuggest(streamId, (streams) => {
      const place = streams.findIndex(({ id }) => id === streamId)
      return place < 0 ? undefined : streams.slice(place + 1).find(hasUnread)
    })
  }

  /**
   * Before the first source comes the stream of all folders. Before the first folder comes the first one with unread
   * articles.
   */
  askSuggestPreviousStream(streamId?: string): Promise<StreamRecord | undefined> {
    return askSuggest(streamId, (streams) => {
      const place = streams.findIndex(({ id }) => id === streamId)
      const before = streams.slice(0, Math.max(0, place)).findLast(hasUnread)
      return before ?? (classifyStreamId(streamId).isFeed ? undefined : streams.find(hasUnread))
    })
  }

  private tellSoon() {
    this.timer ??= setTimeout(() => {
      this.timer = undefined
      this.fire('onStreamTransitionsChanged')
    }, PAUSE)
  }
}

/** For the stream of all folders, the next and the previous stream are that stream itself. */
async function askSuggest(
  streamId: string | undefined,
  choose: (streams: StreamRecord[]) => StreamRecord | undefined,
): Promise<StreamRecord | undefined> {
  const { userCategoryGlobalAll, userCategoryGlobalEnterprise } = await askLookupGlobalStreams()
  const { isAll, isFeed, isGlobalEnterprise } = classifyStreamId(streamId)
  if (isAll) return userCategoryGlobalAll
  if (isGlobalEnterprise) return userCategoryGlobalEnterprise
  const fallback = corvane.hasBusinessAccess() ? userCategoryGlobalEnterprise : userCategoryGlobalAll
  return choose(await (isFeed ? askListSources() : askListSections())) ?? fallback
}

async function askListSources(): Promise<Feed[]> {
  const folders = await Promise.all([askFolders(), askTeamFolders()])
  return listCollectionFeeds(folders.flat())
}

async function askListSections(): Promise<(Collection | Tag)[]> {
  const boards = corvane.service('enterprisetags').askListRankedSubscribedTags().catch(skip)
  return (await Promise.all([askTeamFolders(), boards, askFolders()])).flat()
}

function askFolders() {
  return corvane.service('personalcollections').askListRankedCollections().catch(skip)
}

function askTeamFolders() {
  return corvane.service('enterprisecollections').askListRankedSubscribedCollections().catch(skip)
}

function skip(error: unknown): never[] {
  console.warn('[transitions] goes on without a part of the library', error)
  return []
}

function hasUnread({ id }: StreamRecord): boolean {
  return corvane.service('reader').getStreamUnreadCount(id) > 0
}
