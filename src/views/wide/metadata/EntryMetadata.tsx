import { useEntryNews } from '../../article/use-entry'
import type { EntryMetadataBasicProps } from './EntryMetadataBasic'
import { EntryMetadataWrapper } from './EntryMetadataWrapper'
import { chooseReasons, type ReasonOptions } from './reasons'

/** The line below a title in a list: the reasons for showing the article, its source, author and age. */
export function EntryMetadata(props: EntryMetadataBasicProps & ReasonOptions) {
  const {
    entry,
    hideAiFeedMetadata,
    hideBoardLabel,
    hideMeme,
    showKeywordMarker,
    showSecondarySourceMarker,
    ...basic
  } = props
  useEntryNews(entry.id)
  const reasons = chooseReasons(entry, props)
  return <EntryMetadataWrapper {...basic} entry={entry} reasons={reasons} />
}
