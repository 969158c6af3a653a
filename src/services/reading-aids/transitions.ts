import { type Occasions, observeOccasions } from '../../core/base/hear'
import { Observable } from '../../core/base/observable'
import type { Collection } from '../../model/library/collection'
import type { Feed } from '../../model/library/feed'
import { listCollectionFeeds } from '../../model/library/feed-kinds'
import type { Tag } from '../../model/library/tag'
import { askLookupGlobalStreams } from '../../model/stream/global-streams'
import { classifyStreamId } from '../../model/stream/stream-id'

interface TransitionsEvents {
  /** Other streams may come before and after one now. */
  onStreamTransitionsChanged: []
}

export type StreamRecord = Collection | Feed | Tag

/** After these events another stream may be the next one. */
const CHANGES: Occasions = {
  collections: ['onCollectionMovedToPersonal', 'onCollectionMovedToTeam'],
  enterprisecollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
  enterprisetags: ['onBoardsOrderChanged', 'onTagsChanged'],
  personalcollections: ['onCollectionsChanged', 'onCollectionsOrderChanged'],
  preferences: ['onPreferencesReady'],
  reader: ['onUnreadCountsChanged'],
}

/** In ms. While somebody scrolls past articles, the counts change many times a second. */
const PAUSE = 100

/**
 * Which stream comes before and after another: the nearest that has unread articles. Sources follow each other through
 * all folders, folders and boards as the left navigation lists them.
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

  /** After the last one come all folders. */
  askSuggestNextStream(streamId?: string): Promise<StreamRecord | undefined> {
    return askSuggest(streamId, (streams) => {
      const place = streams.findIndex(({ id }) => id === streamId)
      return place < 0 ? undefined : streams.slice(place + 1).find(hasUnread)
    })
  }

  /** Before the first source come all folders; before the first folder, the first that has unread articles. */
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

/** Before and after the stream of all folders comes the same stream again. */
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
