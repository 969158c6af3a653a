import { holdAccount } from '../../core/base/in-order'
import { Observable } from '../../core/base/observable'
import { failWhenSlow } from '../../core/base/tell-when-slow'
import type { Feed } from '../../model/library/feed'
import { buildGoogleNewsFeedId, buildGoogleNewsSiteQuery } from '../../model/library/google-news'

interface KeywordAlertsEvents {
  /** Pages that show the old feed have to continue with the new one. */
  onKeywordAlertReplaced: [oldFeedId: string, newFeedId: string]
}

export interface KeywordSearch {
  keyword: string
  /** The only website that is searched. */
  domain?: string
  languageCode: string
}

export interface KeywordAlertSettings extends KeywordSearch {
  /** The current id of the feed. */
  id: string
  title: string
}

/** Feeds that find a keyword in the news. */
export class KeywordAlerts extends Observable<KeywordAlertsEvents> {
  /** Returns nothing when the language has no news. */
  async askSuggestFeed({ keyword, domain, languageCode }: KeywordSearch): Promise<Feed | undefined> {
    // Phone keyboards add a blank after a word, which would make it another search.
    const words = keyword.trim()
    if (!words) throw new Error('The keyword is required.')
    const feedId = buildGoogleNewsFeedId(buildGoogleNewsSiteQuery(words, domain), languageCode)
    if (!feedId) return undefined
    const options = { locale: languageCode, numResults: 1 }
    const [feed] = await corvane.service('feeds').askSearchFeeds(feedId, options)
    return feed
  }

  /** Replaces the feed in all its folders, and returns the id of the new one. */
  async askSave({ id, title, ...search }: KeywordAlertSettings): Promise<string> {
    const checkAccount = holdAccount()
    // Nothing has been changed yet, so this may time out. Later, a second attempt beside the first could leave two new
    // feeds.
    const [feed, folders] = await failWhenSlow(Promise.all([this.askSuggestFeed(search), listFolders(id)]))
    checkAccount()
    if (!feed || feed.state.startsWith('dead')) throw new Error('Failed to update dead feeds')
    if (folders.length === 0) throw new Error('None of your folders has this keyword alert')
    // If the folder already holds the feed, this only changes the title.
    await Promise.all(
      folders.map(({ folderId, service }) => service.askAddFeed(folderId, { id: feed.id, title })),
    )
    if (feed.id === id) return id

    await Promise.all(folders.map(({ folderId, service }) => service.askRemoveFeed(folderId, id)))
    checkAccount()
    corvane.service('preferences').passOn(id, feed.id)
    this.fire('onKeywordAlertReplaced', id, feed.id)
    return feed.id
  }
}

/** The folders that hold the feed and that the user may change. */
async function listFolders(feedId: string) {
  const services = [
    corvane.service('personalcollections'),
    ...(corvane.hasAdminBusinessAccess() ? [corvane.service('enterprisecollections')] : []),
  ]
  const folders = services.map(async (service) => {
    // Another device may have moved it.
    await service.askRefresh()
    const held = await service.askListCollectionsForFeed(feedId)
    return held.map(({ id }) => ({ folderId: id, service }))
  })
  return (await Promise.all(folders)).flat()
}
