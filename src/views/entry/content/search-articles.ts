import { buildSearchInUri } from '../../../model/search/search-in'
import { DateRanges } from '../../../model/time/date-ranges'

/** What has been written everywhere, in the last month. */
export function searchArticles(term: string | undefined) {
  const route = buildSearchInUri({ scope: 'topic/global.popular', term, time: DateRanges.month })
  void corvane.service('tabsManager').askOpenNewPage(route)
}
