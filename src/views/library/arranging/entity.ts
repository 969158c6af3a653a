import { classifyStreamId } from '../../../model/stream/stream-id'
import { askSourceHolders, type SourceHolders } from '../shared/source-holders'
import { askRenamable } from './renamable'

/** A stream, with all that the pages for changing it need to know. */
export interface Entity {
  /** The folders that hold a source. Empty for all other streams. */
  holders: SourceHolders
  isSubscribed: boolean
  label: string
  streamId: string
}

export async function askEntity(streamId: string, shownLabel: string): Promise<Entity> {
  const [holders, isSubscribed, renamable] = await Promise.all([
    askSourceHolders(streamId),
    askIsSubscribed(streamId),
    // Somebody may have renamed it since the page was opened. Some streams can't be renamed, and this fails for them.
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
