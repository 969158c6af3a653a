/*
 * Shows a team board to those who are signed in, and offers to follow it unless they do already.
 * Metadata and subscription are asked as one answer, anew when tags change. The order of the
 * checks matters: first the user, then the answer, and only then the board.
 */
import { useAsked } from '../../../core/base/service-hooks'
import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageProps } from '../../../navigation/page-manager'
import { FollowStreamButton } from '../FollowStreamButton'
import { PendingPage } from '../PendingPage'
import { SimpleStreamPage } from '../SimpleStreamPage'
import { usePagePrefContext } from '../use-page-pref-context'
import { useUserId } from '../use-user-id'
import { LogInPage } from './LogInPage'

/** A board of the team. */
export function TeamTagPage(page: PageProps) {
  const { streamId = '' } = page.pageInfo
  const userId = useUserId()
  const boards = corvane.service('enterprisetags')
  const board = useAsked(
    async () => {
      // For a global board the left side of the || is true, so no subscription is asked and the
      // page gets isSubscribed as true. That is also what keeps Follow out of its header. For
      // other boards the service decides.
      const [streamInfo, isSubscribed] = await Promise.all([
        boards.askMetadata(streamId),
        // What the team has annotated is no board that anybody could follow.
        classifyStreamId(streamId).isGlobal || boards.askIsSubscribed(streamId),
      ])
      return { streamInfo, isSubscribed }
    },
    { enterprisetags: ['onTagChanged'] },
    `${userId} ${streamId}`,
  )
  // Unlike a folder, a board passes no metadata here, so its preferences depend on the page info
  // alone.
  const preferences = usePagePrefContext(page.pageInfo)

  if (!userId) return <LogInPage {...page}>Log in to access this Board</LogInPage>
  if (!board.answer) return <PendingPage {...page} asked={board} />
  const { isSubscribed, streamInfo } = board.answer
  return (
    <SimpleStreamPage
      {...page}
      {...preferences}
      streamInfo={streamInfo}
      isSubscribed={isSubscribed}
      actions={
        isSubscribed ? undefined : (
          <FollowStreamButton isInHeader askFollow={() => boards.askSubscribeTag(streamId)} />
        )
      }
    />
  )
}
