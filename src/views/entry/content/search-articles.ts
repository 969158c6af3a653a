import { buildSearchInUri } from '../../../model/search/search-in'
import { DateRanges } from '../../../model/time/date-ranges'

/** Searches all sources, not only the user's own, for articles of the last month. */
export function searchArticles(term: string | undefined) {
  const route = buildSearchInUri({ scope: 'topic/global.popular', term, time: DateRanges.month })
  void corvane.service('tabsManager').askOpenNewPage(route)
}
