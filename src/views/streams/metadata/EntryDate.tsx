import type { JSONEntry } from '../../../model/entry/entry'
import { DateLabel } from '../../../ui/kit/display/DateLabel'

/** The age of an article, or its date. */
export function EntryDate({ entry, fullDate = false }: { entry: JSONEntry; fullDate?: boolean }) {
  return (
    <DateLabel
      date={entry.getCrawledDate()}
      fullDate={fullDate}
      lastModifiedDate={entry.getLastModifiedDate()}
    />
  )
}
