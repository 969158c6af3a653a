import type { PageProps } from '../../navigation/page-manager'
import { Loading } from '../../ui/kit/display/Loading'
import { MobilePage } from '../../ui/mobile/page/MobilePage'
import { PageFailure } from '../../ui/mobile/page/PageFailure'

interface PendingPageProps extends PageProps {
  error?: unknown
  onReload: () => void
}

/** Stands in for the page of a stream until it is known what stream that is. */
export function PendingPage({ error, onReload, pageInfo, pageManager }: PendingPageProps) {
  return (
    <MobilePage pageManager={pageManager} title={undefined}>
      <div className="OpenAnimationFull" data-key={pageInfo.key}>
        {error ? <PageFailure error={error} onReload={onReload} /> : <Loading pageCentered />}
      </div>
    </MobilePage>
  )
}
