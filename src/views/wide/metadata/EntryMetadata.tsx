import type { JSONEntry } from '../../../model/entry/entry'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'

interface EntryMetadataProps {
  /** The list's own. */
  contextStream?: string
  entry: JSONEntry
}

/** Why an article is here, its source, author and age, in a list. */
export function EntryMetadata({ contextStream, entry }: EntryMetadataProps) {
  return <MobileEntryMetadata entry={entry} streamId={contextStream} />
}
