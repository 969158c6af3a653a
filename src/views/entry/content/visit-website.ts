import type { JSONEntry } from '../../../model/entry/entry'

/** Opens the article where it was published. */
export function visitWebsite(entry: JSONEntry) {
  if (entry.metadata.isNewsletter) {
    corvane.service('toast').showMessage('Newsletter articles do not have a web page')
  } else {
    void corvane.service('tabsManager').askOpenExternalUrl(entry.getBestLink())
  }
}
