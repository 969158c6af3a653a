import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import { getSourceName } from '../../model/entry/entry-labels'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'
import { DateLabel } from '../../ui/kit/display/DateLabel'
import './MobileEntryMetadata.css'

export interface MetadataOptions {
  hideAuthor?: boolean
  hideBoardLabel?: boolean
  hideMeme?: boolean
  hideSourceTitle?: boolean
  showKeywordMarker?: boolean
  showSecondarySourceMarker?: boolean
}

interface MobileEntryMetadataProps extends MetadataOptions {
  entry: JSONEntry
  density?: MobileDensity
  displayMode?: DisplayMode
  /** In the reading view, `fullArticle`, its parts can be tapped. */
  layout?: EntryLayout
  streamId?: string
}

/** The line under a title: why the article is here, its source, author and age. */
export function MobileEntryMetadata({ entry, hideSourceTitle = false }: MobileEntryMetadataProps) {
  return (
    <div className="MobileEntry__metadata metadata">
      {!hideSourceTitle && `${getSourceName(entry)} / `}
      <DateLabel date={entry.getCrawledDate()} lastModifiedDate={entry.getLastModifiedDate()} />
    </div>
  )
}
