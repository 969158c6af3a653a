/*
 * Fills the page while its stream is being looked up, or when the lookup has failed. An error
 * turns the loading sign into a message with a Reload button, which hands control back to the
 * caller through onReload.
 */
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'

interface PendingPageProps extends PageProps {
  /**
   * Any falsy value, not only undefined, counts as still loading.
   */
  error?: unknown
  onReload: () => void
}

/** Stands in for the page of a stream until it is known what stream that is. */
export function PendingPage({ error, onReload, pageInfo, pageManager }: PendingPageProps) {
  return (
    <MobilePage pageManager={pageManager} title={undefined}>
      <div className="OpenAnimationFull" data-key={pageInfo.key}>
        {error ? (
          <EmptyStateWithActions
            header="Something went wrong"
            description={getErrorMessage(error)}
            actions={[{ label: 'Reload', onClick: onReload }]}
          />
        ) : (
          <Loading pageCentered />
        )}
      </div>
    </MobilePage>
  )
}
