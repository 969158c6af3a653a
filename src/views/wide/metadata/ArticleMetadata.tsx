import type { JSONEntry } from '../../../model/entry/entry'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'

interface ArticleMetadataProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
  showTranslation: boolean
}

/** Why an article is here, its source, author and date, below its title. */
export function ArticleMetadata({ contextStream, entry }: ArticleMetadataProps) {
  return (
    <MobileEntryMetadata
      entry={entry}
      hideBoardLabel
      layout="fullArticle"
      showSecondarySourceMarker
      streamId={contextStream}
    />
  )
}
