/*
 * Fetches the articles related to an entry and lists them under a header that either marks or
 * sorts them. The outer component decides whether there is anything to show and passes on only
 * ids; the inner one asks the reader service for the entries, drops duplicates and remembers a
 * chosen order. Whether an article has been read is not kept here but looked up in the reader
 * service, whose events make the button draw itself again.
 */
import { useReducer, useState } from 'react'
import { useAsked, usePreference, useServiceObserver } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import { dedupeEntries } from '../../../model/stream/dedupe-entries'
import { Icon, MarkAllRead, MarkUnread } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { SectionTitle } from '../../../ui/kit/base/Heading'
import { SectionHeader } from '../../../ui/kit/base/SectionHeader'
import { Loading } from '../../../ui/kit/display/Loading'
import { ErrorText } from '../../../ui/kit/form/ErrorText'
import { Section } from '../../../ui/kit/layout/Section'
import { Select } from '../../../ui/kit/menu/Select'
import { EntryList } from '../../streams/EntryList'
import './RelatedEntriesSection.css'

interface RelatedEntriesSectionProps {
  entry: JSONEntry
  /** The header marks all as read; without it, it sorts. */
  isInlineEntry?: boolean
}

/** Other articles of the same story, for who wants stories grouped. */
export function RelatedEntriesSection({ entry, isInlineEntry = false }: RelatedEntriesSectionProps) {
  const [enableClustering] = usePreference('enableClustering')
  const entryIds = entry.listRelatedEntries().map(({ entryId }) => entryId)
  // Without related ids the inner component isn't mounted, so nothing is asked of the service.
  const isShown = enableClustering === 'yes' && entryIds.length > 0
  // The key starts afresh for another article, so an order chosen for one, with its sorted
  // entries, isn't carried over to the next. When not shown, the result is false, which React
  // draws as nothing.
  return isShown && <RelatedEntries key={entry.id} entryIds={entryIds} isInlineEntry={isInlineEntry} />
}

interface RelatedEntriesProps {
  entryIds: string[]
  isInlineEntry: boolean
}

function RelatedEntries({ entryIds, isInlineEntry }: RelatedEntriesProps) {
  // The list of ids is a new array at each drawing, so the ids are handed over joined into one
  // string, which stays equal as long as they do.
  const { answer, error, isAsking } = useAsked(
    async () =>
      dedupeEntries(await corvane.service('reader').askLookupEntries(entryIds), { isRelatedEntries: true }),
    {},
    entryIds.join(),
  )
  // Keeps the sorted entries together with their order. Once set, they take the place of the
  // answer until the component is mounted anew.
  const [sorted, setSorted] = useState<{ order: SortOrder; entries: JSONEntry[] }>()
  const entries = sorted?.entries ?? answer ?? []
  // The loading sign is only for the first time; while an answer is at hand the list stays
  // visible.
  if (isAsking && !answer) return <Loading details="related entries" />
  if (error) {
    return <ErrorText>Could not get related business event entries: {getErrorMessage(error)}</ErrorText>
  }
  if (entries.length === 0) return null
  return (
    <Section className="RelatedEntriesSection">
      <SectionHeader
        marginBottom={300}
        heading={<SectionTitle tagName="h2">Related articles</SectionTitle>}
        actions={isInlineEntry && <MarkAllButton entries={entries} />}
        sort={
          !isInlineEntry && (
            <Select
              borderless
              size="small"
              prefix="Sorting by"
              items={Object.values(RelatedEntriesSortOrders)}
              value={(sorted?.order ?? RelatedEntriesSortOrders.popularity).label}
              onItemSelect={(order) =>
                order && setSorted({ order, entries: entries.toSorted(order.compare) })
              }
            />
          )
        }
      />
      <EntryList className="RelatedEntriesSection__entries" entries={entries} hideRelatedEntries />
    </Section>
  )
}

interface SortOrder {
  label: string
  compare: (one: JSONEntry, other: JSONEntry) => number
}

/**
 * The order of the keys is the order in the menu. The times are subtracted: for 100 and 200,
 * oldest gives -100 and puts 100 first, while newest gives 100 and puts 200 first.
 */
const RelatedEntriesSortOrders: Readonly<Record<'popularity' | 'oldest' | 'newest', SortOrder>> = {
  /** The cloud's own order, as long as no other one has been chosen. */
  popularity: { label: 'Most popular', compare: () => 0 },
  oldest: { label: 'Oldest', compare: (one, other) => one.getCrawlTime() - other.getCrawlTime() },
  newest: { label: 'Newest', compare: (one, other) => other.getCrawlTime() - one.getCrawlTime() },
}

function MarkAllButton({ entries }: { entries: JSONEntry[] }) {
  // The count itself is not used; raising it makes React draw the button again.
  const [, readAgain] = useReducer((count: number) => count + 1, 0)
  // Marking changes the state in the service but none of this button's props, so without these
  // events the title and icon would stay as they were.
  useServiceObserver('reader', { onEntryMarkedAsRead: readAgain, onEntryKeptUnread: readAgain })
  const reader = corvane.service('reader')
  // Prefers the service's present copy and falls back on the entry at hand. One unread article is
  // enough: with four of five read, the button still offers to mark all as read.
  const hasUnread = entries.some((entry) => !(reader.lookupEntry(entry.id) ?? entry).isRead())

  const markAll = () => {
    // All ids are sent, also those of articles that are already in the wanted state.
    const ids = entries.map(({ id }) => id)
    if (hasUnread) void reader.askMarkEntriesAsRead(ids, { forceFlush: false })
    else reader.askKeepEntriesAsUnread(ids)
  }
  return (
    <Button
      importance="tertiary"
      size="small"
      className="RelatedEntriesSection__mark"
      title={hasUnread ? 'Mark all articles as read' : 'Mark all articles as unread'}
      iconStart={<Icon glyph={hasUnread ? MarkAllRead : MarkUnread} color="secondary" />}
      onClick={markAll}
    />
  )
}
