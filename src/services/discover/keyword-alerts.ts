import { Observable } from '../../core/base/observable'

interface KeywordAlertsEvents {
  onKeywordAlertReplaced: [oldFeedId: string, newFeedId: string]
}

/** Feeds that follow a word in the news. */
export class KeywordAlerts extends Observable<KeywordAlertsEvents> {}
