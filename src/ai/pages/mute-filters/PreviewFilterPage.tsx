/*
 * Shows the articles that a rule has hidden, loaded in one of two ways. A rule with a `term` goes
 * to `MutedEntries`, which queries for hidden articles, and one without goes to `FoundEntries`,
 * which reads the rule as a stream. Both hand over to `Entries`, which draws the loading state,
 * the message for no articles, or the list.
 */
import type { ComponentProps } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import type { Filter } from '../../../model/library/filter'
import type { MuteFilter } from '../../../model/library/mute-filter'
import type { PageProps } from '../../../navigation/page-manager'
import { VisuallyHidden } from '../../../ui/kit/base/VisuallyHidden'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { useDisplayMode } from '../../../ui/mobile/use-display'
import { ExampleEntryList } from '../../../views/streams/cards/ExampleEntryList'
import { useStream } from '../../../views/streams/use-stream'
import { getRuleName, type MuteRule } from '../../mute-filters/rule-actions'
import { useMutedEntries } from '../../mute-filters/use-muted-entries'

/**
 * Limits the query for mute filters and sets the batch size of the stream for older rules.
 */
const MOST = 50

interface PreviewFilterProps {
  /** Missing when a link has opened the page. */
  filter?: MuteRule
}

/** Shows which articles a filter has hidden lately. */
export function PreviewFilterPage({ filter, pageManager }: PageProps & PreviewFilterProps) {
  const isTablet = useDisplayMode() === 'tablet'
  return (
    <MobilePage
      // On a tablet, articles are aligned with the text of the page.
      isPadded={isTablet}
      pageManager={pageManager}
      title={filter ? `${getRuleName(filter)} filter` : 'Mute filter'}
    >
      {!filter ? (
        <MobilePageMessage>No filter chosen</MobilePageMessage>
      ) : 'term' in filter ? (
        <MutedEntries filter={filter} />
      ) : (
        <FoundEntries filter={filter} />
      )}
    </MobilePage>
  )
}

function MutedEntries({ filter }: { filter: MuteFilter }) {
  const { numEntries, salience, streamId, term } = filter
  // With a count of 0 there is nothing to ask for, but the hook must still be called, so it gets
  // undefined as its query. `Entries` then receives an empty array and shows its message at once.
  // With a count of 6, the entries stay undefined until the answer is there.
  const query = numEntries > 0 ? { filteredOnly: true, salience, streamId, term } : undefined
  const asked = useMutedEntries(query, MOST)
  return <Entries asked={asked} entries={query ? asked.answer : []} />
}

function FoundEntries({ filter }: { filter: Filter }) {
  // An older filter can be read as a stream under its own `id`, so it needs no words to search
  // for.
  const { askAgain, entries, error } = useStream({ streamId: filter.id, entryBatchSize: MOST })
  // The stream gives no loading flag here, so having no error counts as still asking. That matters
  // only while `entries` is undefined, because `Entries` ignores `asked` afterwards.
  return <Entries asked={{ askAgain, error, isAsking: !error }} entries={entries} />
}

interface EntriesProps extends Pick<ComponentProps<typeof PageLoading>, 'asked'> {
  /** Missing while the articles are loading. */
  entries?: readonly JSONEntry[]
}

/**
 * Undefined and empty differ here: undefined means that the articles are loading or have failed to
 * load, an empty array that there are none to show.
 */
function Entries({ asked, entries }: EntriesProps) {
  if (!entries) {
    const error = `Invalid filter / Error: ${getErrorMessage(asked.error)}`
    return <PageLoading asked={{ ...asked, error }} />
  }
  if (entries.length === 0) return <MobilePageMessage>No recent filtered articles</MobilePageMessage>
  return (
    <>
      <VisuallyHidden excludeFromLayout>
        <h2>Muted articles</h2>
      </VisuallyHidden>
      <ExampleEntryList entries={entries} />
    </>
  )
}
