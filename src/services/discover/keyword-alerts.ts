import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Feed } from '../../model/library/feed'

interface KeywordAlertsEvents {
  /** Pages of the old feed go on with the new one. */
  onKeywordAlertReplaced: [oldFeedId: string, newFeedId: string]
}

export interface KeywordSearch {
  keyword: string
  /** The only site that is searched for it. */
  domain?: string
  languageCode: string
}

export interface KeywordAlertSettings extends KeywordSearch {
  /** Of the feed as it is now. */
  id: string
  title: string
}

/** Feeds that follow a word in the news. */
export class KeywordAlerts extends Observable<KeywordAlertsEvents> {
  /** Nothing for a language in which words can't be followed. */
  async askSuggestFeed(search: KeywordSearch): Promise<Feed | undefined> {
    return unbuilt(search)
  }

  /** Answers the id of the feed that now stands in all folders of the old one. */
  async askSave(settings: KeywordAlertSettings): Promise<string> {
    return unbuilt(settings)
  }
}
