/*
 * Shows a team folder to those who are signed in, with a Follow button while they aren't
 * subscribed. Folder and subscription are asked together, and preferences are read from the folder
 * once it is there. Signed-out users get a login message, whatever the lookup brings.
 */
import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { FollowStreamButton } from '../FollowStreamButton'
import { IxoAwareStreamPage } from '../IxoAwareStreamPage'
import { PendingPage } from '../PendingPage'
import { usePagePrefContext } from '../use-page-pref-context'
import { useUserId } from '../use-user-id'
import { LogInPage } from './LogInPage'

/** A folder of the team. */
export function TeamCollectionPage(page: PageProps) {
  const { streamId = '' } = page.pageInfo
  const userId = useUserId()
  const folders = corvane.service('enterprisecollections')
  const folder = useAsked(
    async () => {
      // Both answers arrive as one, so the header can't show Follow before the subscription is
      // known. If either request fails, the whole lookup does.
      const [collection, isSubscribed] = await Promise.all([
        folders.askLookupCollection(streamId),
        folders.askIsSubscribed(streamId),
      ])
      return { collection, isSubscribed }
    },
    { enterprisecollections: ['onCollectionChanged'] },
    `${userId} ${streamId}`,
  )
  const preferences = usePagePrefContext(page.pageInfo, folder.answer?.collection)

  // The hooks above run for signed-out users too: returning any earlier would change their number
  // between renders when somebody logs in.
  if (!userId) return <LogInPage {...page}>Log in to access this Feed</LogInPage>
  if (!folder.answer) return <PendingPage {...page} asked={folder} />
  const { collection, isSubscribed } = folder.answer
  return (
    <IxoAwareStreamPage
      {...page}
      {...preferences}
      collection={collection}
      isSubscribed={isSubscribed}
      actions={
        isSubscribed ? undefined : (
          <FollowStreamButton isInHeader askFollow={() => folders.askSubscribeCollection(streamId)} />
        )
      }
    />
  )
}
