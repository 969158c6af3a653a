import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageManager } from '../../../navigation/page-manager'
import { askRemoveSource } from '../shared/source-holders'
import type { Entity } from './entity'

/** The label of the button that removes the stream. */
export function getRemovalWord(streamId: string): 'Delete' | 'Remove' | 'Unfollow' {
  const { isEnterprise, isFeed } = classifyStreamId(streamId)
  return isEnterprise ? 'Unfollow' : isFeed ? 'Remove' : 'Delete'
}

/**
 * Removes the stream and leaves the page. When nothing is left of the stream, its own page is left, too. Who has gone
 * elsewhere meanwhile stays there.
 */
export async function askRemoveEntity(
  entity: Entity,
  isTeamIncluded: boolean,
  pageManager: PageManager,
): Promise<void> {
  const { label, streamId } = entity
  const { isEnterprise, isFeed, isTag } = classifyStreamId(streamId)
  const nextRoute = pageManager.getParentPageManager()?.getNavigo().getNextStreamInfo()?.uri
  const tabsManager = corvane.service('tabsManager')

  if (isFeed) {
    await askRemoveSource(streamId, entity.holders, isTeamIncluded)
    const isFollowed = await corvane.service('feeds').askIsSubscribed(streamId)
    if (!pageManager.isCurrent()) return
    if (nextRoute && !isFollowed) await tabsManager.askOpenPage(nextRoute)
    else await pageManager.askLeave()
  } else if (isEnterprise) {
    if (isTag) await corvane.service('enterprisetags').askUnsubscribeTag(streamId)
    else await corvane.service('enterprisecollections').askUnsubscribeCollection(streamId)
    if (pageManager.isCurrent()) await pageManager.askLeave()
  } else {
    if (isTag) await corvane.service('personaltags').askDeleteTag(streamId)
    else await corvane.service('personalcollections').askDeleteCollection(streamId)
    if (pageManager.isCurrent()) await tabsManager.askOpenDefaultStartPage()
    corvane.service('toast').showMessage(`${label} ${isTag ? 'board' : 'feed'} deleted`)
  }
}
