import { classifyStreamId } from '../../../model/stream/stream-id'
import { askSourceHolders, type SourceHolders } from '../shared/source-holders'
import { askRenamable } from './renamable'

/** What a stream is to the user, who can arrange it. */
export interface Entity {
  /** Where a source lies; nothing for the others. */
  holders: SourceHolders
  isSubscribed: boolean
  label: string
  streamId: string
}

export async function askEntity(streamId: string, shownLabel: string): Promise<Entity> {
  const [holders, isSubscribed, renamable] = await Promise.all([
    askSourceHolders(streamId),
    askIsSubscribed(streamId),
    // It may have got another title since the page was opened. Not everything has one of its own.
    askRenamable(streamId).catch(() => undefined),
  ])
  return { holders, isSubscribed, label: renamable?.title ?? shownLabel, streamId }
}

async function askIsSubscribed(streamId: string): Promise<boolean> {
  const { isCategory, isEnterprise, isFeed, isTag } = classifyStreamId(streamId)
  if (isFeed) return corvane.service('feeds').askIsSubscribed(streamId)
  if (!isEnterprise) return isCategory || isTag
  if (isTag) return corvane.service('enterprisetags').askIsSubscribed(streamId)
  return isCategory && corvane.service('enterprisecollections').askIsSubscribed(streamId)
}
