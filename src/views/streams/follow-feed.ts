import { askSignup } from '../../auth/ask-signup'
import { pageRoute } from '../../model/address/page-route'

/** Leads to the folders in which the source can be. */
export function followFeed(feedId: string) {
  if (!corvane.getUserId()) return askSignup()
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('followFeed', feedId), { helperPage: true })
}
