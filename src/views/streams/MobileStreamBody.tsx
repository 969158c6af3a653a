/*
 * Lays out the articles of a stream within the scroller and chooses what follows them. When the
 * viewer runs low it calls `refill`, which passes the wish on to `askMoreEntries` unless there is
 * a reason not to. Below the list, a failure gets a notice with a retry, subscribers get a footer
 * and the pull to the next stream, and others are invited to follow.
 */
import type { DisplayMode } from '../../model/display-mode'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { EntrySort, MobileDensity } from '../../model/preferences/values'
import { classifyStreamId } from '../../model/stream/stream-id'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import type { PageManager } from '../../navigation/page-manager'
import { FollowFooter } from './FollowFooter'
import { MobileStreamFooter } from './header/MobileStreamFooter'
import { MobileRelatedSources } from './MobileRelatedSources'
import { StreamFailure } from './StreamFailure'
import { StreamViewer } from './StreamViewer'
import { CustomScroller } from './scroll/CustomScroller'
import { MarkAsReadOnScroll } from './scroll/MarkAsReadOnScroll'
import { PullToNextStream } from './scroll/PullToNextStream'
import { PreviewedEntries } from './shown-entries'
import type { LoadedStream } from './use-stream'

/**
 * Typed by way of `LoadedStream`, so a change to the loading hook's result shows up here in the
 * type check.
 */
interface MobileStreamBodyProps
  extends Pick<
    LoadedStream,
    | 'askMoreEntries'
    | 'emptyPages'
    | 'entries'
    | 'error'
    | 'featuredEntries'
    | 'hasAllEntries'
    | 'isLoadingEntries'
  > {
  density: MobileDensity
  displayMode: DisplayMode
  entrySort: EntrySort
  /** The articles are to be replaced by newer ones. */
  isRefreshing: boolean
  isSubscribed: boolean
  layout: EntryLayout
  onRefresh: () => void
  pageManager: PageManager
  prompt?: StreamPrompt
  streamId: string
  title?: string
}

/** The articles of a stream, and what comes after the last one. */
export function MobileStreamBody({
  askMoreEntries,
  density,
  displayMode,
  emptyPages,
  entries,
  entrySort,
  error,
  featuredEntries,
  hasAllEntries,
  isLoadingEntries,
  isRefreshing,
  isSubscribed,
  layout,
  onRefresh,
  pageManager,
  prompt,
  streamId,
  title,
}: MobileStreamBodyProps) {
  const { isEnterprise, isFeed, isGlobal, isTag } = classifyStreamId(streamId)
  // Either list may be missing and then counts as empty. Both count towards the preview limit and
  // the footer: 3 featured and 10 other articles make 13.
  const loaded = [...(featuredEntries ?? []), ...(entries ?? [])]
  // Who does not follow the stream gets no further articles once this many are loaded, even if
  // there are more. The invitation to follow then appears without waiting for the end of the
  // stream.
  const isPreviewed = !isSubscribed && loaded.length >= PreviewedEntries

  // Asks for nothing when the stream is at its end, the preview is full or a refresh is about to
  // replace the list. The retry in `StreamFailure` calls `askMoreEntries` directly, because this
  // check would refuse it as long as the error stands.
  const refill = () => {
    // After a failure only the reader tries again.
    if (!hasAllEntries && !isPreviewed && !isRefreshing && !error) void askMoreEntries()
  }

  // The two endings exclude each other, as one needs a subscription and the other its absence. The
  // sources are counted through a set of feed ids, so five articles from two feeds give 2. During
  // a refresh the viewer is not told of the loading.
  return (
    <CustomScroller pageManager={pageManager}>
      <MarkAsReadOnScroll contextStream={streamId} pageManager={pageManager}>
        <StreamViewer
          contextStream={streamId}
          density={density}
          displayMode={displayMode}
          emptyPages={emptyPages}
          entries={entries}
          entrySort={entrySort}
          featuredEntries={featuredEntries}
          hideAuthor={!isFeed && !(displayMode === 'tablet' && layout === 'magazine')}
          hideBoardLabel={isTag && isEnterprise && !isGlobal}
          isLoadingEntries={isLoadingEntries && !isRefreshing}
          isSubscribed={isSubscribed}
          layout={layout}
          onRefillNeeded={refill}
          pageManager={pageManager}
          prompt={prompt}
          showDateHeadings
          showKeywordMarker={!isFeed}
          showSecondarySourceMarker={!isFeed}
          streamId={streamId}
          swipeDiscovery={isSubscribed}
        />
        {error && <StreamFailure onReload={() => void askMoreEntries()} />}
        {isSubscribed && hasAllEntries && (
          <>
            <MobileStreamFooter
              contextStream={streamId}
              entriesCount={loaded.length}
              sourcesCount={new Set(loaded.map((entry) => entry.getFeedId())).size}
              pageManager={pageManager}
              onRefresh={onRefresh}
            />
            <PullToNextStream pageManager={pageManager} />
          </>
        )}
        {!isSubscribed && (hasAllEntries || isPreviewed) && (
          <>
            <FollowFooter streamId={streamId} title={title} />
            {isFeed && <MobileRelatedSources feedId={streamId} />}
          </>
        )}
      </MarkAsReadOnScroll>
    </CustomScroller>
  )
}
