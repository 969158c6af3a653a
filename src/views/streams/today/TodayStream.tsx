/*
 * Draws one tab in one of four states: loading, empty, failed, or a list of sections with what
 * follows it. All of them are derived from `today`, which also has the functions for loading more,
 * trying again and starting over. The order of the checks matters, since articles that are there
 * win over any error.
 */
import type { PageManager } from '../../../navigation/page-manager'
import { PageFailure } from '../../../ui/mobile/page/PageFailure'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { EntryList, EntryListHeading } from '../EntryList'
import { MobileStreamFooter } from '../header/MobileStreamFooter'
import { StreamFailure } from '../StreamFailure'
import { MarkAsReadOnScroll } from '../scroll/MarkAsReadOnScroll'
import { PullToNextStream } from '../scroll/PullToNextStream'
import type { ShownPreferences } from '../use-page-preferences'
import { useRefill } from '../use-refill'
import { TodayEmptyState } from './TodayEmptyState'
import { type TodayTab, TodayTabs } from './today-tabs'
import type { LoadedToday } from './use-today'

/**
 * The three picked preferences and `pageManager` are handed on to each `EntryList` as they are.
 */
interface TodayStreamProps extends Pick<ShownPreferences, 'density' | 'displayMode' | 'layout'> {
  activeTab: TodayTab
  pageManager: PageManager
  today: LoadedToday
}

/** The news of a tab, section by section. */
export function TodayStream({ activeTab, today, ...list }: TodayStreamProps) {
  const { displayMode, layout, pageManager } = list
  const { entries, error, filled, hasAll, hasSections, isEmpty, isInterrupted, isLoading } = today
  // Explore has no `getWholeStreamId`, so neither the footer nor the pull to the next stream
  // appears there.
  const { contextStream, getWholeStreamId } = TodayTabs[activeTab]
  const listRef = useRefill(pageManager, () => {
    // `isLoading` is also true while loaded articles are still being drawn.
    if (!isLoading) void today.askMore()
  })
  // An error alone is not yet a failure. When the first of three sections is refused, the other
  // two are still to come, and the message waits until all have been asked for or the connection
  // is lost.
  const hasFailed = error !== undefined && !isLoading && (hasAll || isInterrupted)

  if (filled.length === 0) {
    // This also covers the moment when nothing is known yet, so the reader never sees an empty
    // page by mistake.
    if (!isEmpty && !hasFailed) {
      // The key gives each tab a `PageLoading` of its own, so that a wait on one tab does not
      // count for the next.
      return (
        <div className="Page Page--white-padded Page--centered">
          <PageLoading key={activeTab} asked={{ askAgain: today.askAgain, isAsking: true }} />
        </div>
      )
    }
    // Empty comes before failed. Reloading starts over here, as there are no articles to keep.
    return (
      <div className="Page Page--white-padded Page--centered">
        {isEmpty ? (
          <TodayEmptyState hasSections={hasSections} />
        ) : (
          <PageFailure error={error} onReload={() => void today.askStartOver()} />
        )}
      </div>
    )
  }
  // Sections without a stream, as in Explore, take their label as key, so labels must differ
  // there. Only the last section shows that more is loading: with three of them, the one at place
  // 2. A failure below the list asks just for what is missing and leaves the articles above in
  // place. It can stand together with the footer when all sections have been asked for but some
  // failed.
  return (
    <MarkAsReadOnScroll contextStream={contextStream} pageManager={pageManager}>
      <div className="Page Page--white">
        <div ref={listRef}>
          {filled.map((section, place) => (
            <section key={section.streamId ?? section.label}>
              <EntryListHeading light={activeTab === 'explore'}>{section.label}</EntryListHeading>
              <EntryList
                {...list}
                contextStream={contextStream}
                entries={section.entries}
                hideAuthor={!(displayMode === 'tablet' && layout === 'magazine')}
                isLoading={isLoading && place === filled.length - 1}
                showKeywordMarker
                streamId={section.streamId}
                swipeDiscovery={place === 0 && activeTab !== 'explore'}
              />
            </section>
          ))}
        </div>
        {hasFailed && <StreamFailure onReload={() => void today.askMissing()} />}
        {hasAll && getWholeStreamId && (
          <>
            <MobileStreamFooter
              contextStream={contextStream}
              entriesCount={entries.length}
              sourcesCount={new Set(entries.map((entry) => entry.getFeedId())).size}
              pageManager={pageManager}
              onRefresh={() => void today.askStartOver()}
            />
            <PullToNextStream
              pageManager={pageManager}
              nextStreamId={getWholeStreamId()}
              nextStreamLabel="All"
            />
          </>
        )}
      </div>
    </MarkAsReadOnScroll>
  )
}
