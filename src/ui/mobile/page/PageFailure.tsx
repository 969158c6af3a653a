import { getErrorMessage } from '../../../model/error-message'
import { EmptyStateWithActions } from './EmptyStateWithActions'

interface PageFailureProps {
  error: unknown
  onReload: () => void
}

/** What a page shows when it could not load what it is about. */
export function PageFailure({ error, onReload }: PageFailureProps) {
  return (
    <EmptyStateWithActions
      role="alert"
      header="Something went wrong"
      description={getErrorMessage(error)}
      actions={[{ label: 'Reload', onClick: onReload }]}
    />
  )
}
