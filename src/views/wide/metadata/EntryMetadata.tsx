import { useEntryNews } from '../../article/use-entry'
import type { EntryMetadataBasicProps } from './EntryMetadataBasic'
import { EntryMetadataWrapper } from './EntryMetadataWrapper'
import { chooseReasons, type ReasonOptions } from './reasons'

/** The line below a title in a list: the reasons for showing the article, its source, author and age. */
export function EntryMetadata(props: EntryMetadataBasicProps & ReasonOptions) {
  const {
    entry: listedEntry,
    hideAiFeedMetadata,
    hideBoardLabel,
    hideMeme,
    showKeywordMarker,
    showSecondarySourceMarker,
    ...basic
  } = props
  useEntryNews(listedEntry.id)
  // After a refresh, the reader has a new record of the article, and only that one changes.
  const entry = corvane.service('reader').lookupEntry(listedEntry.id) ?? listedEntry
  const reasons = chooseReasons(entry, props)
  return <EntryMetadataWrapper {...basic} entry={entry} reasons={reasons} />
}
