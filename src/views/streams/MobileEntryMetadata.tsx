import type { DisplayMode } from '../../model/display-mode'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'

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
export function MobileEntryMetadata(_props: MobileEntryMetadataProps) {
  return null
}
