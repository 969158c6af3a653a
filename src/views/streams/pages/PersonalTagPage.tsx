/*
 * Shows a board of the signed-in user, or an invitation to log in when there is no user. The
 * metadata are asked again for another user or board and when tags change.
 */
import { useAsked } from '../../../core/base/service-hooks'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { PendingPage } from '../PendingPage'
import { SignedOutPage } from '../SignedOutPage'
import { SimpleStreamPage } from '../SimpleStreamPage'
import { useUserId } from '../use-user-id'

/** A board of the user's own, such as Read later. */
export function PersonalTagPage(page: PageProps) {
  const { prefContext, streamId = '' } = page.pageInfo
  const userId = useUserId()
  const board = useAsked(
    async () => ({ streamInfo: await corvane.service('personaltags').askMetadata(streamId) }),
    { personaltags: ['onTagChanged'] },
    `${userId} ${streamId}`,
  )

  // This stands after the hooks, which React needs in the same order on each render, and before
  // the check of the answer, so that somebody signed out sees the invitation instead of a pending
  // page.
  if (!userId) {
    return (
      <SignedOutPage
        description="Log in to access your Read Later articles."
        nextUri={`${ProductWebOrigin}/shortcuts/readlater`}
        pageManager={page.pageManager}
        title="Read later"
      />
    )
  }
  if (!board.answer) return <PendingPage {...page} asked={board} />
  return (
    <SimpleStreamPage {...page} {...board.answer} isSubscribed pagePrefContext={{ contextId: prefContext }} />
  )
}
