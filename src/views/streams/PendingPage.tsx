import type { ComponentProps } from 'react'
import type { PageProps } from '../../navigation/page-manager'
import { MobilePage } from '../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../ui/mobile/page/PageLoading'

/** Stands in for the page of a stream until it is known what stream that is. */
export function PendingPage({
  asked,
  pageInfo,
  pageManager,
}: PageProps & Pick<ComponentProps<typeof PageLoading>, 'asked'>) {
  return (
    <MobilePage pageManager={pageManager} title={undefined}>
      <div className="OpenAnimationFull" data-key={pageInfo.key}>
        <div className="Page Page--white-padded Page--centered">
          <PageLoading asked={asked} />
        </div>
      </div>
    </MobilePage>
  )
}
