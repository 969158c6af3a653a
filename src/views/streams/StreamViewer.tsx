import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { EntrySort } from '../../model/preferences/values'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import type { PageManager } from '../../navigation/page-manager'
import { Loading } from '../../ui/kit/display/Loading'
import { PageScrollElementContext } from '../../ui/motion/page-scroll-element'
import { EntryList, EntryListHeading } from './EntryList'
import type { EntryRowOptions } from './MobileEntry'
import { isPreview, listShownEntries, PreviewedEntries } from './shown-entries'

interface StreamViewerProps extends Omit<EntryRowOptions, 'hideRelatedEntries' | 'highlightKeywords'> {
  displayMode?: DisplayMode
  entries?: JSONEntry[]
  entrySort?: EntrySort
  featuredEntries?: JSONEntry[]
  isLoadingEntries: boolean
  isSubscribed?: boolean
  layout: EntryLayout
  /**
   * The end of the list is near, or in sight. Called again whenever the list has changed or scrolled: it decides
   * whether there is more to load, and asks for nothing after a failure.
   */
  onRefillNeeded?: () => void
  pageManager: PageManager
  prompt?: StreamPrompt
  showDateHeadings?: boolean
  swipeDiscovery?: boolean
  /** Stands above the list where no dates do. */
  title?: string
}

/** So many screens of articles are loaded ahead. */
const SCREENS_AHEAD = 5

/** The articles of a stream, the featured ones first. */
export function StreamViewer({
  entries,
  entrySort,
  featuredEntries,
  isLoadingEntries,
  isSubscribed = false,
  onRefillNeeded,
  showDateHeadings = false,
  swipeDiscovery = false,
  title = 'Latest',
  ...list
}: StreamViewerProps) {
  const { displayMode, layout, pageManager, streamId } = list
  const scrollElement = useContext(PageScrollElementContext)
  const viewerRef = useRef<HTMLDivElement>(null)
  const stream = { isSubscribed, streamId }
  const entryCount = (entries?.length ?? 0) + (featuredEntries?.length ?? 0)

  const refill = useEffectEvent(() => {
    const isPreviewed = isPreview(stream) && entryCount >= PreviewedEntries
    if (!isLoadingEntries && !isPreviewed) onRefillNeeded?.()
  })

  useEffect(() => {
    const observer = {
      onPageScroll(scrollTop: number, clientHeight: number, scrollHeight: number) {
        const isNearEnd = scrollTop + clientHeight > scrollHeight - SCREENS_AHEAD * clientHeight
        if (scrollTop > 0 && isNearEnd) refill()
      },
    }
    pageManager.registerObserver(observer)
    return () => pageManager.unregisterObserver(observer)
  }, [pageManager])

  // A list that ends in sight never scrolls, so nobody would ask for the rest. Before paint: then no frame looks done.
  // biome-ignore lint/correctness/useExhaustiveDependencies: measured after each page
  useLayoutEffect(() => {
    const end = viewerRef.current?.getBoundingClientRect().bottom ?? 0
    if (scrollElement && end < scrollElement.getBoundingClientRect().bottom) refill()
  }, [entries, featuredEntries, isLoadingEntries, scrollElement])

  const hasFeatured = Boolean(featuredEntries?.length)
  const hasEntries = Boolean(entries?.length)
  const hasDates = showDateHeadings && !(displayMode === 'tablet' && layout === 'cards')
  return (
    <div ref={viewerRef}>
      {hasFeatured && (
        <>
          <EntryListHeading>
            {entrySort === 'popular + latest' ? 'Most popular' : `Top ${featuredEntries?.length}`}
          </EntryListHeading>
          <EntryList
            {...list}
            entries={featuredEntries}
            isLoading={isLoadingEntries && !hasEntries}
            swipeDiscovery={swipeDiscovery}
          />
        </>
      )}
      {hasEntries && (
        <>
          {!hasDates && <EntryListHeading>{title}</EntryListHeading>}
          <EntryList
            {...list}
            entries={listShownEntries(entries, stream)}
            isLoading={isLoadingEntries}
            showDateHeadings={hasDates}
            swipeDiscovery={swipeDiscovery && !hasFeatured}
          />
        </>
      )}
      {!hasFeatured && !hasEntries && <Loading pageCentered />}
    </div>
  )
}
