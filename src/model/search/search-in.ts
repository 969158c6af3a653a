import { buildQueryString } from '../address/query-string'

interface SearchInOptions {
  /** The stream to search. */
  scope?: string
  term?: string
  /** A value of `DateRanges`, or its key. */
  time?: string
}

/** The route of the search page. */
export function buildSearchInUri(options?: SearchInOptions): string {
  if (!options) return 'search/in'
  const { scope, term, time } = options
  return `search/in?${buildQueryString({ scope, term, time })}`
}
