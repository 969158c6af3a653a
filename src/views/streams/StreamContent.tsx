/*
 * Picks the one thing a stream's page shows at a time: a failure, a not-found message, an empty
 * state, a loading screen or the articles. The checks run from top to bottom and the first that
 * holds wins, so each may rely on what those above it have ruled out. The article list and the
 * empty state share one pull handler, while the failure page reloads with the plain `onRefresh`.
 */
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import { isDeadFeed, type StreamInfo } from '../../model/stream/stream-source'
import type { PageManager } from '../../navigation/page-manager'
import { H3 } from '../../ui/kit/base/Heading'
import { MobilePageMessage } from '../../ui/mobile/page/MobilePageMessage'
import { PageFailure } from '../../ui/mobile/page/PageFailure'
import { PageLoading } from '../../ui/mobile/page/PageLoading'
import { GoogleNewsSearchHeader, isGoogleNewsPreview } from './GoogleNewsSearchHeader'
import { MobileStreamBody } from './MobileStreamBody'
import { StreamEmptyState } from './StreamEmptyState'
import { PullToRefresh } from './scroll/PullToRefresh'
import type { ShownPreferences } from './use-page-preferences'
import type { LoadedStream } from './use-stream'
import type { StreamRefresh } from './use-stream-refresh'

interface StreamContentProps {
  isFeedEmpty: boolean
  isSubscribed: boolean
  /** Shows the articles that have been read. */
  onShowAll: () => void
  pageManager: PageManager
  preferences: ShownPreferences
  prompt?: StreamPrompt
  refresh: StreamRefresh
  stream: LoadedStream
  streamId: string
  streamInfo?: StreamInfo
  title?: string
}

/** What a stream's page shows below its header. */
export function StreamContent({
  isFeedEmpty,
  isSubscribed,
  onShowAll,
  pageManager,
  preferences,
  prompt,
  refresh,
  stream,
  streamId,
  streamInfo,
  title,
}: StreamContentProps) {
  const { askAgain, error, isEmpty } = stream
  const { entries, featuredEntries, onRefresh } = refresh
  // Either list is enough. A list that is still undefined and one of length 0 both count as no
  // articles.
  const hasArticles = [entries, featuredEntries].some((list) => list?.length)
  // The stream is asked again only after the reader service has been told to expect news, and a
  // rejection there keeps the later calls from running. The counts are started but not awaited.
  const pull = async () => {
    const reader = corvane.service('reader')
    await reader.askExpectNews()
    reader.refreshCounts()
    await onRefresh()
  }

  // What is there stays, and ends with what has gone wrong.
  if (error && !hasArticles) {
    return (
      <div className="Page Page--white-padded Page--centered">
        <PageFailure error={error} onReload={() => void onRefresh()} />
      </div>
    )
  }
  // Past this check `streamInfo` is defined, which the empty state and the Google News header
  // below rely on.
  if (!streamInfo || isDeadFeed(streamInfo, isEmpty)) {
    return (
      <div className="Page Page--white-padded">
        <MobilePageMessage>
          <H3 tagName="h2" margin="none" sub="Wrong feed URL or dead feed">
            Feed not found
          </H3>
        </MobilePageMessage>
      </div>
    )
  }
  if (isEmpty) {
    return (
      <StreamEmptyState
        isFeedEmpty={isFeedEmpty}
        isSubscribed={isSubscribed}
        streamId={streamId}
        streamInfo={streamInfo}
        onRefresh={pull}
        onShowAll={onShowAll}
      />
    )
  }
  // An empty array for `entries` gets past this check and goes to the body; only a list that is
  // still undefined waits here.
  if (!hasArticles && !entries) {
    return (
      <div className="Page Page--white-padded Page--centered">
        <PageLoading asked={{ askAgain, isAsking: true }} />
      </div>
    )
  }
  // `refresh` is spread after `stream`, so it wins where both have a field of the same name, and
  // the props written out below the spreads win over all three.
  return (
    <div className="Page Page--white">
      {isGoogleNewsPreview(streamInfo, isSubscribed) && <GoogleNewsSearchHeader feed={streamInfo} />}
      <PullToRefresh onRefresh={pull}>
        <MobileStreamBody
          {...preferences}
          {...stream}
          {...refresh}
          isSubscribed={isSubscribed}
          pageManager={pageManager}
          prompt={prompt}
          streamId={streamId}
          title={title}
        />
      </PullToRefresh>
    </div>
  )
}
