import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { MobileFeed } from '../../streams/cards/MobileFeed'

interface ViewSourcesProps {
  /** In place of the page's key. */
  streamId?: string
}

/** The sources of a folder, as they were when the page was opened: who unfollows one can follow it again. */
export function ViewSourcesPage({
  pageInfo,
  pageManager,
  streamId = pageInfo.key ?? '',
}: PageProps & ViewSourcesProps) {
  const feeds = useAsked(() => corvane.service('collections').askListCollectionFeeds(streamId), {}, streamId)
  return (
    <MobilePage pageManager={pageManager} title="Following">
      {!feeds.answer && (
        <PageLoading asked={feeds}>
          <Loading pageCentered details="feeds" />
        </PageLoading>
      )}
      {feeds.answer?.map((feed) => (
        <MobileFeed key={feed.id} feed={feed} />
      ))}
    </MobilePage>
  )
}
