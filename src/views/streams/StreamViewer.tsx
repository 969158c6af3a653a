/*
 * Lays out a stream as up to two lists, the featured articles and then the others, with a loading
 * indicator while both are empty. Props that aren't taken out by name travel to both lists in
 * `list`. The prompt, the swipe discovery and the loading state each go to at most one of the two,
 * so that none appears twice. `useRefill` gets the callback that asks for more articles, and its
 * ref sits on the element around both lists.
 */
import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { EntrySort } from '../../model/preferences/values'
import type { StreamPrompt } from '../../model/stream/stream-prompt'
import type { PageManager } from '../../navigation/page-manager'
import { Loading } from '../../ui/kit/display/Loading'
import { EntryList, EntryListHeading } from './EntryList'
import type { EntryRowOptions } from './MobileEntry'
import { isCardGrid, isFeaturedPrompt } from './prompts/prompt-place'
import { isPreview, listShownEntries, PreviewedEntries } from './shown-entries'
import { useRefill } from './use-refill'

interface StreamViewerProps extends Omit<EntryRowOptions, 'hideRelatedEntries' | 'highlightKeywords'> {
  displayMode?: DisplayMode
  /** See `useRefill`. */
  emptyPages?: number
  entries?: JSONEntry[]
  entrySort?: EntrySort
  /**
   * Their number goes into the heading, so three of them read "Top 3", unless the sort is 'popular
   * + latest'.
   */
  featuredEntries?: JSONEntry[]
  isLoadingEntries: boolean
  isSubscribed?: boolean
  layout: EntryLayout
  /** See `useRefill`. */
  onRefillNeeded?: () => void
  pageManager: PageManager
  prompt?: StreamPrompt
  showDateHeadings?: boolean
  swipeDiscovery?: boolean
  /** Stands above the list where no dates do. */
  title?: string
}

/** The articles of a stream, the featured ones first. */
export function StreamViewer({
  emptyPages,
  entries,
  entrySort,
  featuredEntries,
  isLoadingEntries,
  isSubscribed = false,
  onRefillNeeded,
  prompt,
  showDateHeadings = false,
  swipeDiscovery = false,
  title = 'Latest',
  ...list
}: StreamViewerProps) {
  const { pageManager, streamId } = list
  const stream = { isSubscribed, streamId }
  // Featured articles count too: 3 of them and 10 others make 13, and that sum is held against the
  // preview's limit.
  const entryCount = (entries?.length ?? 0) + (featuredEntries?.length ?? 0)

  // Asks for nothing while a load is running, nor in a preview that has reached
  // `PreviewedEntries`; hitting that number exactly is enough to stop.
  const refill = () => {
    const isPreviewed = isPreview(stream) && entryCount >= PreviewedEntries
    if (!isLoadingEntries && !isPreviewed) onRefillNeeded?.()
  }
  const viewerRef = useRefill(pageManager, refill, emptyPages)

  const hasFeatured = Boolean(featuredEntries?.length)
  const hasEntries = Boolean(entries?.length)
  // A card grid gets no date headings even when they are asked for, and the title stands above it
  // instead.
  const hasDates = showDateHeadings && !isCardGrid(list)
  // Without featured articles the prompt is left to the other list, since there is no first list
  // to hold it.
  const isPromptFeatured = hasFeatured && isFeaturedPrompt(prompt, list)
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
            prompt={isPromptFeatured ? prompt : undefined}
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
            prompt={isPromptFeatured ? undefined : prompt}
            showDateHeadings={hasDates}
            swipeDiscovery={swipeDiscovery && !hasFeatured}
          />
        </>
      )}
      {!hasFeatured && !hasEntries && <Loading pageCentered />}
    </div>
  )
}
