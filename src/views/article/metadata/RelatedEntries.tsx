/*
 * Names some of the other sources that tell the same story and counts the rest. RelatedEntries
 * draws nothing for an entry without related ones. RelatedSources reads the preference, takes the
 * list that listOtherSources has rid of repeats, and works out which names to show and how many
 * feeds remain.
 */
import pluralize from 'pluralize'
import { usePreference } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { getRelatedSourceName } from '../../../model/entry/entry-labels'
import { isGoogleNewsUrl } from '../../../model/library/google-news'
import { classNames } from '../../../ui/kit/base/class-names'
import './RelatedEntries.css'

interface RelatedEntriesProps {
  className?: string
  entry: JSONEntry
  /** Only how many there are. */
  isCompact?: boolean
  relatedEntriesShown?: number
  transparentBackground?: boolean
}

/** "Also in Ledgerline, Lantern Street, +3 feeds" */
export function RelatedEntries(props: RelatedEntriesProps) {
  // Most articles have none, and their rows need not follow the preference.
  return props.entry.listRelatedEntries().length > 0 && <RelatedSources {...props} />
}

function RelatedSources({
  className,
  entry,
  isCompact = false,
  relatedEntriesShown = 2,
  transparentBackground = false,
}: RelatedEntriesProps) {
  const [enableClustering] = usePreference('enableClustering')
  if (enableClustering === 'no') return null

  // Gives 1 for Google News and 0 for others, so that it sorts to the end and is the first to be
  // cut by the slice. The sort is stable: the others keep their order.
  const isNamedLast = ({ feedId }: { feedId?: string }) => Number(isGoogleNewsUrl(feedId))
  const related = listOtherSources(entry).toSorted((one, other) => isNamedLast(one) - isNamedLast(other))
  const shown = isCompact ? [] : related.slice(0, relatedEntriesShown)
  const repeated = entry.listRelatedEntries().length - related.length
  // The total may exceed the entries listed, so repeats are subtracted from it. With a total of 6,
  // 4 listed of which 1 is a repeat, and 2 shown, 6 - 1 - 2 leaves "+3 feeds". Without a total the
  // result is zero or less, and no count is drawn.
  const more = (entry.getNumRelatedEntries() ?? 0) - repeated - shown.length
  const named = shown.filter(({ feedTitle }) => feedTitle)
  if (named.length === 0 && more <= 0) return null
  return (
    <div
      className={classNames(
        'RelatedEntries',
        isCompact && 'RelatedEntries--compact',
        transparentBackground && 'RelatedEntries--transparent',
        className,
      )}
    >
      {shown.length > 0 && 'Also in '}
      {named.map((source, index) => (
        <span key={source.entryId}>
          <span className="RelatedEntrySource">{getRelatedSourceName(source).trim()}</span>
          {(more > 0 || index < named.length - 1) && ', '}
        </span>
      ))}
      {more > 0 && <span className="RelatedEntries__more">+{pluralize('feed', more, true)}</span>}
    </div>
  )
}

/** A source often writes about a story more than once. */
function listOtherSources(entry: JSONEntry) {
  // Names met so far: the first entry of a name stays, later ones go. Entries without a name are
  // not taken for repeats of each other.
  const named = new Set<string>()
  return entry.listRelatedEntries().filter((related) => {
    const name = getRelatedSourceName(related)
    if (named.has(name) || (related.feedId && related.feedId === entry.feedId)) return false
    if (name) named.add(name)
    return true
  })
}
