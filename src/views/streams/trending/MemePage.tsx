/*
 * Shows one story: its reference article as a card, and below it the related articles in an order
 * that the reader picks from a drawer. A single list, reference first, feeds the page's navigator,
 * the rows and the button that marks all as read, so the three agree on what belongs to the story.
 * Sorting happens here on the loaded answer; a new order asks the cloud for nothing.
 */
import pluralize from 'pluralize'
import { useMemo, useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { SelectDrawer } from '../../../ui/mobile/drawer/SelectDrawer'
import { MoreOptionsButton } from '../../../ui/mobile/header/MoreOptionsButton'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { EntryListHeading } from '../EntryList'
import { MarkAsReadButton } from '../header/MarkAsReadButton'
import { MobileEntry } from '../MobileEntry'
import { StreamViewer } from '../StreamViewer'
import { useListedEntries } from '../use-listed-entries'

/** The cloud lists what most people read first. */
const MemeSortOrders = {
  POPULARITY: { label: 'Most popular', compare: () => 0 },
  OLDEST: { label: 'Oldest', compare: (one: JSONEntry, other: JSONEntry) => getTime(one) - getTime(other) },
  NEWEST: { label: 'Newest', compare: (one: JSONEntry, other: JSONEntry) => getTime(other) - getTime(one) },
}
type MemeSortOrder = keyof typeof MemeSortOrders

/**
 * Milliseconds of the crawl date, so a difference of two is a valid comparison. The table above
 * may name this function before it is defined, because its comparisons run only when a list is
 * sorted.
 */
const getTime = (entry: JSONEntry) => entry.getCrawledDate().getTime()

/**
 * The drawer offers the orders as they stand in the table. Object.entries types the keys as plain
 * strings, hence the cast.
 */
const sortOptions = Object.entries(MemeSortOrders).map(([value, { label }]) => ({
  label,
  value: value as MemeSortOrder,
}))

/** One story as many sources tell it. */
export function MemePage({ pageInfo, pageManager }: PageProps) {
  const { key: clusterId = '' } = pageInfo
  const displayMode = useDisplayMode()
  const [sortingOrder, setSortingOrder] = useState<MemeSortOrder>('POPULARITY')
  const [isSortDrawerOpen, setIsSortDrawerOpen] = useState(false)
  const story = useAsked(() => corvane.service('meme').askMemeEntries(clusterId), {}, clusterId)
  // The list has to stay the same array between renders, or useListedEntries would hand it to the
  // navigator each time. toSorted copies, so the answer keeps the cloud's order, and a comparison
  // that gives 0 brings that order back. With related articles of 10, 12 and 11 o'clock, OLDEST
  // gives 10, 11, 12, NEWEST 12, 11, 10, and POPULARITY 10, 12, 11 again.
  const entries = useMemo(() => {
    if (!story.answer) return []
    const { referenceEntry, relatedEntries } = story.answer
    return [referenceEntry, ...relatedEntries.toSorted(MemeSortOrders[sortingOrder].compare)]
  }, [story.answer, sortingOrder])
  useListedEntries({ contextStream: clusterId, entries, pageManager })

  const [referenceEntry, ...relatedEntries] = entries
  // An empty list means that there is no answer. This return must stay below all the hooks, which
  // React needs in the same order on each render. An error of the request itself goes before the
  // fallback text.
  if (!referenceEntry) {
    return (
      <MobilePage pageManager={pageManager} title={undefined}>
        <PageLoading asked={{ ...story, error: story.error ?? 'This story is gone' }} />
      </MobilePage>
    )
  }
  const row = { contextStream: clusterId, hideAuthor: true, hideMeme: true, pageManager }
  return (
    <MobilePage
      actionsRight={
        <>
          <MarkAsReadButton onClick={() => void askMarkAsRead(entries, clusterId)} />
          <MoreOptionsButton onClick={() => setIsSortDrawerOpen(true)} />
        </>
      }
      isPadded={false}
      pageManager={pageManager}
      title={referenceEntry.getMeme()?.label}
    >
      <EntryListHeading light>Trending</EntryListHeading>
      <MobileEntry {...row} className="MobileEntry__ixo" entryId={referenceEntry.id} layout="cards" />
      {relatedEntries.length > 0 && (
        <StreamViewer
          {...row}
          displayMode={displayMode}
          entries={relatedEntries}
          isLoadingEntries={false}
          layout="magazine"
          title="Full coverage"
        />
      )}
      {isSortDrawerOpen && (
        <SelectDrawer
          title="Sorting by"
          options={sortOptions}
          selectedValue={sortingOrder}
          onChange={setSortingOrder}
          onCloseDrawer={() => setIsSortDrawerOpen(false)}
        />
      )}
    </MobilePage>
  )
}

/**
 * The caller drops the promise, so a failure has to end here, as a toast.
 */
async function askMarkAsRead(entries: JSONEntry[], contextStream: string) {
  const toast = corvane.service('toast')
  const ids = entries.map(({ id }) => id)
  try {
    await corvane.service('reader').askMarkEntriesAsRead(ids, { contextStream })
    // The count includes the reference article and those read before: one reference and four
    // related ones make "5 articles", a lone one "1 article".
    toast.showMessage(`${pluralize('article', ids.length, true)} marked as read`)
  } catch (error) {
    toast.showError(`Error ${getErrorMessage(error)}`)
  }
}
