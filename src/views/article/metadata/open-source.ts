/*
 * Opens a feed's subscription page without waiting for the outcome.
 */
import { pageRoute } from '../../../model/address/page-route'

export function openSource(feedId: string) {
  void corvane.service('tabsManager').askOpenNewPage(pageRoute('subscription', feedId))
}
