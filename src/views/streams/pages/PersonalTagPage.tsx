import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { SimpleStreamPage } from '../SimpleStreamPage'
import { PendingPage } from './PendingPage'
import { useUserId } from './use-user-id'

/** A board of the user's own, such as Read later. */
export function PersonalTagPage(page: PageProps) {
  const { prefContext, streamId = '' } = page.pageInfo
  const userId = useUserId()
  const board = useAsked(
    async () => ({ streamInfo: await corvane.service('personaltags').askMetadata(streamId) }),
    { personaltags: ['onTagChanged'] },
    `${userId} ${streamId}`,
  )

  if (!userId) return <SignedOutPage {...page} />
  if (!board.answer) return <PendingPage {...page} error={board.error} onReload={board.askAgain} />
  return (
    <SimpleStreamPage {...page} {...board.answer} isSubscribed pagePrefContext={{ contextId: prefContext }} />
  )
}

function SignedOutPage({ pageManager }: PageProps) {
  const signIn = () => void corvane.service('auth').startFlow('signin')
  return (
    <MobilePage pageManager={pageManager} title="Read later">
      <EmptyStateWithActions
        size="small"
        description="Log in to access your Read Later articles."
        actions={[{ label: 'Get started for free', onClick: signIn }]}
      />
    </MobilePage>
  )
}
