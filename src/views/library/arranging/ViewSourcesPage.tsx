import { useAsked } from '../../../core/base/service-hooks'
import type { PageProps } from '../../../navigation/page-manager'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { MobileFeed } from '../../streams/cards/MobileFeed'

interface ViewSourcesProps {
  /** Replaces the key of the page. */
  streamId?: string
}

/**
 * The sources of a folder at the time when the page was opened, so that the user can follow one again after unfollowing
 * it.
 */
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
