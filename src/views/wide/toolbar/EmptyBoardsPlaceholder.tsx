/*
 * Invites the user to create a first board when there are none to show.
 */
import { askSignup } from '../../../auth/ask-signup'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'

export function EmptyBoardsPlaceholder({ onCreateClick }: { onCreateClick: () => void }) {
  // A visitor without a user ID is asked to sign up instead, and `onCreateClick` is not called for
  // them.
  const create = () => (corvane.getUserId() ? onCreateClick() : askSignup())
  return (
    <EmptyStateWithActions
      actions={[{ label: 'Create your first board', onClick: create }]}
      description="Organize your saved articles by project, topic, and more."
      header="Save to boards"
      illustration="/images/illustrations/ixo-reading-day.svg"
      illustrationDark="/images/illustrations/ixo-reading-night.svg"
      size="small"
    />
  )
}
