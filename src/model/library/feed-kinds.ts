import { announcementFeedIds, isProductAnnouncementUrl } from '../product-site'
import { WebFeedIdPrefix } from '../stream/stream-id'
import { uniqueBy } from '../unique-by'
import type { Collection } from './collection'
import type { Feed, FeedJson } from './feed'

/** Whose folder or board a page makes or shows. */
export const OwnerKinds = { personal: 'personal', team: 'team' } as const
export type OwnerKind = keyof typeof OwnerKinds

export function isFeedAlive({ state }: Pick<FeedJson, 'state'>): boolean {
  return !state || state === 'alive'
}

/** A feed that brings no new articles, for now or for good. */
export function isFeedInactive({ state }: Pick<FeedJson, 'state'>): boolean {
  return state === 'dormant' || Boolean(state?.startsWith('dead'))
}

type OwnFeed = Pick<FeedJson, 'isTandroFeed' | 'tandroFeedType'>

export function isPublicBoardFeed(feed: OwnFeed | null | undefined): boolean {
  return feed?.isTandroFeed === true && feed.tandroFeedType === 'PublicBoard'
}

/** What an AI feed finds. */
export function isWebAlertFeed(feed: OwnFeed | null | undefined): boolean {
  return feed?.isTandroFeed === true && feed.tandroFeedType === 'WebAlert'
}

/** A newsletter that comes by e-mail. */
export function isEmailFeed({ isEmailFeed }: Pick<FeedJson, 'isEmailFeed'>): boolean {
  return isEmailFeed === true
}

/** A web page without a feed of its own, turned into one. */
export function isWebFeed({ feedId }: Pick<FeedJson, 'feedId'>): boolean {
  return Boolean(feedId?.startsWith(WebFeedIdPrefix))
}

/** One of the feeds in which we announce things. */
export function isAnnouncementFeed({ feedId, id }: Pick<FeedJson, 'feedId' | 'id'>): boolean {
  return announcementFeedIds.includes(feedId ?? id ?? '')
}

export function isProductAnnouncementEntry(entry: { getFeedId(): string | undefined }): boolean {
  return isProductAnnouncementUrl(entry.getFeedId())
}

/** Every source of the folders once, where it comes first. */
export function listCollectionFeeds(folders: readonly Partial<Pick<Collection, 'feeds'>>[]): Feed[] {
  const feeds = folders.flatMap((folder) => folder.feeds ?? [])
  return uniqueBy(feeds, ({ streamId }) => streamId)
}
