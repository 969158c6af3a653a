import type { EntryLayout } from '../../model/preferences/entry-layouts'
import type { MobileDensity } from '../../model/preferences/values'
import type { PageManager } from '../../navigation/page-manager'
import type { MetadataOptions } from './MobileEntryMetadata'

/** What a list decides about all its rows. */
export interface EntryRowOptions extends Omit<MetadataOptions, 'hideSourceTitle'> {
  /** The stream that somebody reads here. What is marked or saved is counted for it. */
  contextStream?: string
  /** The stream of the list. A feed's own list needs no names of sources. */
  streamId?: string
  layout?: EntryLayout
  density?: MobileDensity
  hideRelatedEntries?: boolean
  highlightKeywords?: boolean
  /** Without it a long press offers nothing. */
  pageManager?: PageManager
}

export interface MobileEntryProps extends EntryRowOptions {
  entryId: string
  className?: string
  selected?: boolean
  /** Shows once, by itself, how the row slides. */
  demo?: boolean
}

/** An article in a list. */
export function MobileEntry(_props: MobileEntryProps) {
  return null
}
