import { settings } from '../../core/base/settings'
import { pageRoute } from '../address/page-route'
import { cyberAttackIdPrefix, iocIdPrefix, vulnerabilityIdPrefix } from '../ai/nlp-id'
import type { PageTab } from './page-tab'

/** The origin of the website. It is part of stored ids, so it does not depend on the server that the app uses. */
export const ProductWebOrigin = settings.webOrigin

export const AiFeedIdPrefix = `feed/${ProductWebOrigin}/f/alert/`
export const WebFeedIdPrefix = `feed/${ProductWebOrigin}/web/`
export const NewsletterFeedIdPrefix = `feed/${ProductWebOrigin}/email/`

/** Labels of the folders that every account has. */
export const CategoryLabels = {
  all: 'global.all',
  favorites: 'global.must',
  uncategorized: 'global.uncategorized',
} as const

/** Labels of the boards that every account has. */
export const TagLabels = {
  all: 'global.all',
  files: 'global.files',
  read: 'global.read',
  starred: 'starred',
  savedTandro: 'tandro.saved',
  saved: 'global.saved',
  feedback: 'global.feedback',
  annotated: 'global.annotated',
  unsaved: 'global.unsaved',
} as const

/** The label of the folder and of the board that stand for all that the user follows of the team. */
const followedOfTeam = 'global.enterprise'

export type StreamKind = 'category' | 'tag' | 'filter' | 'priority'

export type StreamIdFlags = ReturnType<typeof classifyStreamId>

/**
 * Says what kind of stream an id belongs to. The ids of folders, boards, filters and priorities have the form
 * `user/<userId>/<kind>/<label>` or `enterprise/<teamId>/<kind>/<label>`. All others are recognised by their
 * beginnings.
 */
export function classifyStreamId(id: string | null | undefined) {
  const text = id ?? ''
  const isFeed = text.startsWith('feed/')
  const isToday = text.startsWith('my/')
  const isEntity = text.startsWith('nlp/f/') || text.startsWith(vulnerabilityIdPrefix)
  const [owner, , kind, label = ''] = isFeed || isToday || isEntity ? [] : text.split('/')
  const isCategory = kind === 'category'
  const isTag = kind === 'tag'
  const isGlobalEnterprise = label.includes(followedOfTeam)

  return {
    isCategory,
    isAll: isCategory && label === CategoryLabels.all,
    isFavorites: isCategory && label === CategoryLabels.favorites,
    isUncategorized: isCategory && label === CategoryLabels.uncategorized,

    isTag,
    isAllTag: isTag && label === TagLabels.all,
    isAnnotated: isTag && label === TagLabels.annotated,
    isFiles: isTag && label === TagLabels.files,
    isReadLater: isTag && label === TagLabels.saved,
    isRecentlyRead: isTag && label === TagLabels.read,
    isUnsaved: isTag && label === TagLabels.unsaved,
    isFeedback: label === TagLabels.feedback,

    isFilter: kind === 'filter',
    isPriority: kind === 'priority',
    isImportant: kind === 'important' && label === 'global.all',

    isPersonal: owner === 'user',
    isEnterprise: owner === 'enterprise' || isGlobalEnterprise,
    isGlobal: label.includes('global'),
    isGlobalEnterprise,

    isFeed,
    isAiFeed: text.startsWith(AiFeedIdPrefix),
    isEmailFeed: text.startsWith(NewsletterFeedIdPrefix),
    isWebFeed: text.startsWith(WebFeedIdPrefix),

    isEntity,
    isCyberAttack: text.startsWith(cyberAttackIdPrefix),
    isIoC: text.startsWith(iocIdPrefix),

    isMeme: /^topic\/(f\/meme\/|\/meme\/|vulnerabilities\/meme)/.test(text),
    isThreatLandscape: text === 'block/threatLandscape',
    isToday,
  }
}

/** Builds the id of a personal stream. Without a user id, "-" stands for the user who is signed in. */
export function buildStreamId(kind: StreamKind, label: string, userId?: string | null): string {
  if (!label) throw new Error('A stream id needs a label')
  const owner = `user/${userId ?? '-'}`
  const isOldReadLater = label === TagLabels.starred || label === TagLabels.savedTandro
  return isOldReadLater ? `${owner}/tag/${TagLabels.saved}` : `${owner}/${kind}/${label}`
}

export function buildUserStreamId(kind: StreamKind, label: string): string {
  return buildStreamId(kind, label, corvane.getUserId())
}

export function buildReadLaterTagId(): string {
  return buildUserStreamId('tag', TagLabels.saved)
}

// The functions below return nothing when there is no user or no team to whom the stream would belong.

export const getAllCategoryId = () => getUserStreamId('category', CategoryLabels.all)
export const getFavoritesCategoryId = () => getUserStreamId('category', CategoryLabels.favorites)
export const getUncategorizedCategoryId = () => getUserStreamId('category', CategoryLabels.uncategorized)
export const getUserEnterpriseCategoryId = () => getUserStreamId('category', followedOfTeam)

export const getAllTagId = () => getUserStreamId('tag', TagLabels.all)
export const getAnnotatedTagId = () => getUserStreamId('tag', TagLabels.annotated)
export const getReadLaterTagId = () => getUserStreamId('tag', TagLabels.saved)
export const getRecentlyReadTagId = () => getUserStreamId('tag', TagLabels.read)
export const getUserEnterpriseTagId = () => getUserStreamId('tag', followedOfTeam)

export const getEnterpriseAllCategoryId = () => getTeamStreamId('category', CategoryLabels.all)
export const getEnterpriseAllTagId = () => getTeamStreamId('tag', TagLabels.all)
export const getEnterpriseAnnotatedTagId = () =>
  corvane.hasBusinessAccess() ? getTeamStreamId('tag', TagLabels.annotated) : undefined

/** The ids of all personal and all team sources, separated by a comma. */
export const getAllStreamsId = () =>
  corvane.hasBusinessAccess() ? [getAllCategoryId(), getEnterpriseAllCategoryId()].join() : undefined

function getUserStreamId(kind: StreamKind, label: string): string | undefined {
  const userId = corvane.getUserId()
  return userId ? buildStreamId(kind, label, userId) : undefined
}

function getTeamStreamId(kind: StreamKind, label: string): string | undefined {
  const teamId = corvane.getEnterpriseId()
  return teamId ? `enterprise/${teamId}/${kind}/${label}` : undefined
}

export function isFavoritesCategory(id: string | undefined): boolean {
  return classifyStreamId(id).isFavorites
}

/** The key under which the preferences of the stream's page are stored. It is not the page's route. */
export function getStreamPageUri(id: string): string {
  const { isCategory, isFeed, isPriority, isTag } = classifyStreamId(id)
  if (isCategory) return id === getAllCategoryId() ? 'latest' : `collection/content/${id}`
  if (isTag) return `board/content/${id}`
  if (isFeed) return getFeedPageUri(id)
  return isPriority ? `priority/content/${id}` : id
}

export function getFeedPageUri(feedId: string): string {
  return `subscription/${feedId}`
}

/** The route that opens the stream's page. Returns nothing when the stream has none. */
export function streamIdToUri(id: string, { tab = 'content' }: { tab?: PageTab } = {}): string | undefined {
  if (!id) return undefined
  if (!id.includes('/')) return id

  const { isCategory, isFeed, isFiles, isPriority, isTag } = classifyStreamId(id)
  if (isFiles) return 'files'
  if (isFeed) return pageRoute('subscription/content', id)
  if (isPriority) return `priority/content/${id}`
  if (isCategory || isTag) {
    const [owner, ownerId, kind, ...label] = id.split('/')
    const page = isCategory ? 'collection' : 'board'
    return `${page}/${tab}/${owner}/${ownerId}/${kind}/${encodeURIComponent(label.join('/'))}`
  }
  console.warn('[pageInfoUtils] Unknown streamId type in `streamIdToUri.`')
  return undefined
}
