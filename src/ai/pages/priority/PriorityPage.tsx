import { useAsked, useServiceObserver } from '../../../core/base/service-hooks'
import { pageRoute } from '../../../model/address/page-route'
import type { PageProps } from '../../../navigation/page-manager'
import { PendingPage } from '../../../views/streams/PendingPage'
import { SimpleStreamPage } from '../../../views/streams/SimpleStreamPage'
import { usePagePrefContext } from '../../../views/streams/use-page-pref-context'

/** Shows the articles that match a priority. */
export function PriorityPage(page: PageProps) {
  const { streamId = '' } = page.pageInfo
  const priority = useAsked(
    async () => ({ streamInfo: await corvane.service('priorities').askPriority(streamId) }),
    {},
    streamId,
  )
  const { pagePrefContext, unreadOnly } = usePagePrefContext(page.pageInfo, priority.answer?.streamInfo)

  const priorityObserver = {
    // The priority was changed, moved or deleted: the page starts again with what exists now.
    onPriorityChanged(priorityId: string, newPriorityId = priorityId) {
      if (priorityId !== streamId) return
      const route = pageRoute('priority/content', newPriorityId)
      if (page.pageManager.isCurrent()) void page.pageManager.askReplaceLocation(route)
      // Below an article, the list stays: the user may want to read on from there.
      else priority.askAgain()
    },
  }
  useServiceObserver('enterprisepriorities', priorityObserver)
  useServiceObserver('personalpriorities', priorityObserver)

  if (!priority.answer) return <PendingPage {...page} asked={priority} />
  return (
    <SimpleStreamPage
      {...page}
      {...priority.answer}
      isSubscribed
      pagePrefContext={pagePrefContext}
      unreadOnly={unreadOnly}
    />
  )
}
