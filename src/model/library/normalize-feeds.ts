/*
 * Completes source records in place, so that later code finds a title, counts, pictures and a page
 * address on each. The id is repaired first, because the page address, the reading preference and
 * the checks for Google services all start from it. Results for Google News and Google Alerts are
 * then laid over the general fields. A record may pass through again, so the steps have to accept
 * their own output.
 */
import { GoogleNewsOrigin } from '../address/outside-services'
import { toWebAddress } from '../address/web-address'
import { getFeedPageUri, streamIdToUri } from '../stream/stream-id'
import { stripTags } from '../text/html-text'
import type { Feed, FeedJson } from './feed'
import { choosePictures } from './feed-pictures'
import { isGoogleAlertUrl, stripGoogleAlertTitlePrefix } from './google-alerts'
import {
  getGoogleNewsFeedLanguage,
  getGoogleNewsQuery,
  isGoogleNewsUrl,
  parseGoogleNewsSiteQuery,
} from './google-news'

type TitledFeed = Pick<Feed, 'id' | 'title'>

/**
 * The bare host, used to recognise titles that are only the address of the search.
 */
const newsHost = GoogleNewsOrigin.replace('https://', '')

/**
 * Completes the given records in place. Repeat this for complete ones, because some fields depend on the preferences.
 */
export async function normalizeFeeds(feeds: readonly FeedJson[] | null | undefined): Promise<Feed[]> {
  return (feeds ?? []).filter(hasId).map(normalizeFeed)
}

/** The cloud may answer an empty record, which would be a row that nobody can open. */
export function hasId({ id, feedId }: FeedJson): boolean {
  return Boolean(id || feedId)
}

/**
 * Pictures, Google News and Google Alert fields are all computed from the cleaned record before
 * any of them is merged, so none of the three sees the changes of another. Where they set the same
 * field, the later argument of `Object.assign` wins.
 */
export function normalizeFeed(json: FeedJson): Feed {
  const id = (json.id || json.feedId || '').replace(/feed:\/\//gi, 'http://')
  const feed = Object.assign(json, {
    id,
    title: stripTags(json.title)
      .trim()
      .replace(/ - medium$/i, ''),
    description: json.description ?? '',
    website: readWebsite(json.website),
  })
  const uri = streamIdToUri(id) ?? ''
  // Asked on each pass and written over the old value, so a changed preference takes effect when
  // the record is completed again.
  const navigation = corvane
    .service('preferences')
    .getPagePreference('entryNavigation', { contextId: getFeedPageUri(id) })

  // `Object.assign`, because a spread into a new record takes ten times as long.
  Object.assign(feed, choosePictures(feed), readGoogleNews(feed), readGoogleAlert(feed))
  // `||` raises a subscriber count of 0 to 1, while `??` keeps a real 0 in the other counts and
  // only fills in missing ones.
  return Object.assign(feed, {
    subscribers: feed.subscribers || 1,
    categories: feed.categories ?? [],
    state: feed.state ?? 'alive',
    velocity: feed.velocity ?? 0,
    numLongReadEntriesPastMonth: feed.numLongReadEntriesPastMonth ?? 0,
    numLongReadEntriesPastWeek: feed.numLongReadEntriesPastWeek ?? 0,
    numReadEntriesPastMonth: feed.numReadEntriesPastMonth ?? 0,
    numReadEntriesPastWeek: feed.numReadEntriesPastWeek ?? 0,
    numTaggedEntriesPastMonth: feed.numTaggedEntriesPastMonth ?? 0,
    numTaggedEntriesPastWeek: feed.numTaggedEntriesPastWeek ?? 0,
    totalReadingTimePastMonth: feed.totalReadingTimePastMonth ?? 0,
    totalReadingTimePastWeek: feed.totalReadingTimePastWeek ?? 0,
    streamId: id,
    uri,
    navigation: navigation ?? 'inline',
    following: true,
  })
}

/** Makes the website safe for a link: adds a missing scheme, and drops addresses with any scheme but http and https. */
function readWebsite(website: string | undefined): string | undefined {
  const hasScheme = /^[^/.]*:/.test(website ?? '')
  return hasScheme ? toWebAddress(website) : website
}

/** Searches of Google News are shown as keywords. */
function readGoogleNews({ id, title }: TitledFeed) {
  const query = getGoogleNewsQuery(id)
  // A Google News address without a search is only marked as such and keeps its title and
  // description.
  if (!query) return isGoogleNewsUrl(id) ? { isGoogleNews: true } : undefined

  const { domain, keyword } = parseGoogleNewsSiteQuery(query)
  const defaultTitle = domain ? `${keyword} in ${domain}` : keyword
  // With the keyword `sea wall` and the domain `a.test`, the title `"sea wall" - Google News`
  // becomes `sea wall in a.test`. A title without that ending is kept, unless it is empty or
  // contains the host, in which case the keyword replaces it.
  const ownTitle = title.endsWith(' Google News') ? defaultTitle : title
  const place = domain ? `within ${domain}` : "across the world's top news publications"
  return {
    isGoogleNews: true,
    googleNewsQuery: query,
    googleNewsKeyword: keyword,
    googleNewsDomain: domain,
    googleNewsLanguage: getGoogleNewsFeedLanguage(id),
    defaultTitle,
    title: ownTitle && !ownTitle.includes(newsHost) ? ownTitle : keyword,
    description: `Track mentions of ${keyword} ${place}`,
  }
}

const alertSuffix = ' – Google Alert'

function readGoogleAlert({ id, title }: TitledFeed) {
  // A title that already has the suffix keeps its description too, which makes repeated passes
  // stable.
  if (!isGoogleAlertUrl(id) || title.endsWith(alertSuffix)) return undefined
  const subject = stripGoogleAlertTitlePrefix(title)
  // Without a subject only the description changes, so a title like `Kelp` stays.
  if (!subject) return { description: 'Get the content of your Google Alerts delivered to your Tandro' }
  return {
    title: subject + alertSuffix,
    description: `Get the content of your ${subject} Google Alert delivered to your Tandro`,
  }
}
