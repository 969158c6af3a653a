import type { JSONEntry } from '../../../model/entry/entry'
import { DateLabel } from '../../../ui/kit/display/DateLabel'

/** The age of an article. The reading view tells the date, and on hover that of the article itself. */
export function EntryDate({ entry, fullDate = false }: { entry: JSONEntry; fullDate?: boolean }) {
  const lastModifiedDate = fullDate ? entry.getLastModifiedDate() : undefined
  return (
    <DateLabel
      className="MobileEntry__date"
      date={entry.getCrawledDate()}
      fullDate={fullDate}
      lastModifiedDate={lastModifiedDate}
    />
  )
}
