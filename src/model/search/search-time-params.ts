/*
 * Turns search options into query text in which each piece brings its own "&", so that pieces can
 * be left out freely. Named ranges are counted back from the present moment, custom ones use the
 * given ends.
 */
import { subDays, subMonths, subYears } from 'date-fns'
import { buildQueryString } from '../address/query-string'
import type { DateRange } from '../time/date-ranges'
import type { SearchOptions } from './search-options'

/**
 * Months and years go by the calendar: where the earlier month is shorter, its last day is taken.
 * A range without an entry here has no limits.
 */
const starts: Partial<Record<DateRange, (now: Date) => Date>> = {
  Last24Hours: (now) => subDays(now, 1),
  Last7Days: (now) => subDays(now, 7),
  Last30Days: (now) => subDays(now, 30),
  Last3Months: (now) => subMonths(now, 3),
  Last6Months: (now) => subMonths(now, 6),
  LastYear: (now) => subYears(now, 1),
}

/** Ranking, time and page of a search, to be put behind an address that has a query already. */
export function buildSearchTimeParams(options: SearchOptions, continuation?: string | null): string {
  const { ranked, time } = options
  const range = time && `&${buildQueryString(getRange(time, options))}`
  return [ranked && `&ranked=${ranked}`, range, continuation && `&continuation=${continuation}`]
    .filter(Boolean)
    .join('')
}

function getRange(time: DateRange, { start, end }: SearchOptions) {
  if (time === 'Custom') return { newerThan: start?.getTime(), olderThan: end?.getTime() }
  // Read once, so that both ends of the range are measured from the same moment.
  const now = new Date()
  const newerThan = starts[time]?.(now).getTime()
  return newerThan === undefined ? {} : { newerThan, olderThan: now.getTime() }
}
