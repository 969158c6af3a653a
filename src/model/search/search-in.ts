import { pageRoute } from '../address/page-route'

interface SearchInOptions {
  /** The stream to search. */
  scope?: string
  term?: string
  /** A value of `DateRanges`, or its key. */
  time?: string
}

/** The route of the search page. */
export function buildSearchInUri({ scope, term, time }: SearchInOptions = {}): string {
  return pageRoute('search', 'in', { scope, term, time })
}
