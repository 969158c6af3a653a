import type { Collection } from '../library/collection'
import type { Feed } from '../library/feed'
import type { Priority } from '../library/priority'
import type { Tag } from '../library/tag'
import { isProductAnnouncementUrl } from '../product-site'
import { classifyStreamId } from './stream-id'

/** The record behind a stream page. */
export type StreamInfo = Collection | Feed | Priority | Tag

interface StreamSource {
  id: string
  state?: string
}

export function isFeedSource(source: StreamSource): source is Feed {
  return source.id.startsWith('feed/')
}

export function isBoardSource(source: StreamSource): source is Tag {
  return classifyStreamId(source.id).isTag
}

/** A feed that brings nothing new may still have articles; only an empty one is shown as dead. */
export function isDeadFeed(source: StreamSource, isStreamEmpty: boolean): boolean {
  return isFeedSource(source) && source.state === 'dead' && isStreamEmpty
}

export function isFavoritableStream(streamId: string | undefined, isTeamAllowed: boolean): boolean {
  if (!streamId || isProductAnnouncementUrl(streamId)) return false
  const { isEnterprise, isGlobal } = classifyStreamId(streamId)
  return !isGlobal && (!isEnterprise || isTeamAllowed)
}

/** "Title – Site" without the site. */
export function trimTitleSuffix<Text extends string | undefined>(text: Text): Text | string {
  return text?.split(' – ')[0] ?? text
}
