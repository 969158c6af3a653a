/*
 * Shows sample articles in one of three states: a loading notice, a text for no results, or the
 * list with its keywords highlighted and the author, board label and meme hidden.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import type { PageManager } from '../../../navigation/page-manager'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { EntryList } from '../EntryList'
import './ExampleEntryList.css'

interface ExampleEntryListProps {
  entries?: readonly JSONEntry[]
  loading?: boolean
  noEntriesText?: string
  pageManager?: PageManager
}

/** What a rule or a search finds, with its words marked. */
export function ExampleEntryList({
  entries = [],
  loading = false,
  noEntriesText = 'Sorry, no articles were found.',
  pageManager,
}: ExampleEntryListProps) {
  // Checked before the length, because `entries` defaults to an empty array and would otherwise
  // bring up the no-results text during loading.
  if (loading) return <Loading className="ExampleEntryList__notice" details="examples" margin="none" />
  if (entries.length === 0)
    return (
      <Text size="02" className="ExampleEntryList__notice">
        {noEntriesText}
      </Text>
    )
  return (
    <EntryList
      className="ExampleEntryList"
      entries={entries}
      hideAuthor
      hideBoardLabel
      hideMeme
      highlightKeywords
      pageManager={pageManager}
    />
  )
}
