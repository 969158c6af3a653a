import { askWithin } from '../../core/base/ask-within'
import { PATIENCE } from '../../core/base/tell-when-slow'
import type { EntryUser } from '../../model/entry/entry-json'
import type { Feed } from '../../model/library/feed'
import type { Priority } from '../../model/library/priority'
import { classifyStreamId } from '../../model/stream/stream-id'
import { shortenName } from '../../model/text/shorten'

/** Data of the user's library that is added to articles. */
export interface LibraryIndex {
  feeds: ReadonlyMap<string, Feed>
  /** By board id. */
  boardLabels: Readonly<Record<string, string>>
  priorities: ReadonlyMap<string, Priority>
  /** People who may have saved the article or written notes. */
  users: ReadonlyMap<string | undefined, EntryUser>
  /** The AI feeds of the folder that is being read. */
  aiFeeds: Feed[]
  /** False when a part of it could not be loaded, or not in time. */
  isComplete: boolean
}

/** Never fails: articles can be read without parts of the library. */
export async function askLibraryIndex(streamId: string | undefined): Promise<LibraryIndex> {
  const answers = await Promise.all([
    askWithin(PATIENCE, corvane.service('feeds').askAllFeeds()),
    askWithin(PATIENCE, corvane.service('tags').askLabelsIndex()),
    askWithin(PATIENCE, corvane.service('priorities').askListPriorities()),
    askWithin(PATIENCE, askUsers()),
    askWithin(PATIENCE, askFolderFeeds(streamId)),
  ])
  const [feeds = [], boardLabels = {}, priorities = [], users = [], folderFeeds = []] = answers
  return {
    feeds: new Map(feeds.map((feed) => [feed.id, feed])),
    boardLabels,
    priorities: new Map(priorities.map((priority) => [priority.id, priority])),
    users: new Map(
      users.map((user) => [user.userId, { ...user, name: user.name && shortenName(user.name) }]),
    ),
    aiFeeds: folderFeeds.filter(({ tandroFeedType }) => tandroFeedType === 'WebAlert'),
    isComplete: !answers.includes(undefined),
  }
}

async function askUsers(): Promise<EntryUser[]> {
  if (corvane.hasBusinessAccess()) return corvane.service('enterprise').askListUsers()
  return corvane.getUserId() ? [corvane.service('profile').getUserInfo()] : []
}

async function askFolderFeeds(streamId: string | undefined): Promise<Feed[]> {
  const { isCategory, isPersonal } = classifyStreamId(streamId)
  if (!streamId || !isCategory) return []
  return corvane
    .service(isPersonal ? 'personalcollections' : 'enterprisecollections')
    .askListCollectionFeeds(streamId)
}
