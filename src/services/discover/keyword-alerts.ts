import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { failWhenSlow } from '../../core/base/tell-when-slow'
import type { Feed } from '../../model/library/feed'
import { buildGoogleNewsFeedId, buildGoogleNewsSiteQuery } from '../../model/library/google-news'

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
  /** Returns nothing when words can't be followed in the language. */
  async askSuggestFeed({ keyword, domain, languageCode }: KeywordSearch): Promise<Feed | undefined> {
    // Keyboards end a word with a blank, and that would be another search.
    const words = keyword.trim()
    if (!words) throw new Error('The keyword is required.')
    const feedId = buildGoogleNewsFeedId(buildGoogleNewsSiteQuery(words, domain), languageCode)
    if (!feedId) return undefined
    const options = { locale: languageCode, numResults: 1 }
    const [feed] = await corvane.service('feeds').askSearchFeeds(feedId, options)
    return feed
  }

  /** Answers the id of the feed that now stands in all folders of the old one. */
  async askSave({ id, title, ...search }: KeywordAlertSettings): Promise<string> {
    const checkAccount = holdAccount()
    // Until here nothing has changed. Two saves that go further would leave both new feeds in the folders.
    const [feed, folders] = await failWhenSlow(Promise.all([this.askSuggestFeed(search), listFolders(id)]))
    checkAccount()
    if (!feed || feed.state.startsWith('dead')) throw new Error('Failed to update dead feeds')
    if (folders.length === 0) throw new Error('None of your folders has this keyword alert')
    // In a folder that has the feed already, this changes its title.
    await Promise.all(
      folders.map(({ folderId, service }) => service.askAddFeed(folderId, { id: feed.id, title })),
    )
    if (feed.id === id) return id

    await Promise.all(folders.map(({ folderId, service }) => service.askRemoveFeed(folderId, id)))
    this.fire('onKeywordAlertReplaced', id, feed.id)
    return feed.id
  }
}

/** Those that hold the feed, as far as the user may change them. */
async function listFolders(feedId: string) {
  const services = [
    corvane.service('personalcollections'),
    ...(corvane.hasAdminBusinessAccess() ? [corvane.service('enterprisecollections')] : []),
  ]
  const folders = services.map(async (service) => {
    const held = await service.askListCollectionsForFeed(feedId)
    return held.map(({ id }) => ({ folderId: id, service }))
  })
  return (await Promise.all(folders)).flat()
}
