import { getRecord, postForList, postForRecord } from '../../core/base/http'
import { holdAccount, inOrder } from '../../core/base/in-order'
import { KeptAnswers } from '../../core/base/kept-answers'
import { settings } from '../../core/base/settings'
import { buildQueryString } from '../../model/address/query-string'
import { forceHttps } from '../../model/address/secure-url'
import { getAiFeedAlertId } from '../../model/ai/web-alert'
import { JSONEntry } from '../../model/entry/entry'
import { readEntries } from '../../model/entry/read-entry'
import {
  needed,
  neededListOf,
  readAnything,
  readListOf,
  readRecordOf,
  readText,
} from '../../model/field-readers'
import type { Feed, FeedJson } from '../../model/library/feed'
import { readFeed } from '../../model/library/library-fields'
import { normalizeFeed, normalizeFeeds } from '../../model/library/normalize-feeds'
import { CybersecurityOnlyTopics, type TopicAudience } from '../../model/library/topic-audiences'
import { classifyStreamId, WebFeedIdPrefix } from '../../model/stream/stream-id'
import { readStreamIds } from '../reader/stream-page'
import { FollowedFeeds, writesAbout } from './followed-feeds'

interface MetadataOptions {
  /** Only returns what is known without asking the cloud. */
  cachedOnly?: boolean
  /** Asks the cloud again, unless the user follows the source. */
  skipCache?: boolean
}

interface SearchOptions {
  /** Matches whole words only. */
  fullTerm?: boolean
  numResults?: number
  locale?: string
}

interface SiteSearchOptions extends SearchOptions {
  /** The user is still typing the text. */
  autocomplete?: boolean
  /** Also finds the source of a website. */
  withWebsite?: boolean
}

interface FoundFeeds {
  feeds: Feed[]
  websiteFeed?: FeedJson
}

interface Recommendations<Source> {
  source?: Source
  recommendations: Source[]
  topics?: { topic: string }[]
}

const readRecommendations = readRecordOf<Partial<Recommendations<FeedJson>>>({
  source: readFeed,
  recommendations: neededListOf(readFeed),
  topics: readListOf(readRecordOf({ topic: needed(readText) })),
})
const readFoundFeeds = readRecordOf({ results: neededListOf(readFeed), websiteHit: readFeed })

type KnownFeeds = KeptAnswers<Record<string, Feed>>

const FEEDS = '!{cloud}/v3/feeds'
const SEARCH = '!{cloud}/v3/search/feeds'

/** The sources that the user follows, and the data of all others. */
export class Feeds extends FollowedFeeds {
  /**
   * Sources that were looked up or found. Replaced for each identity, so that late answers don't reach the next user.
   */
  private known: KnownFeeds = new KeptAnswers()

  unload(): void {
    this.known = new KeptAnswers()
  }

  onUserIdentified(): void {
    this.known = new KeptAnswers()
  }

  async askRefresh(): Promise<void> {
    this.known = new KeptAnswers()
  }

  /** The data of any source. A source that the cloud doesn't know is returned as dead. */
  async askMetadata(feedId: string, options: MetadataOptions = {}): Promise<Feed | undefined> {
    const feed = await this.askOwnMetadata(feedId, options)
    return feed?.canonicalFeedId ? this.askOwnMetadata(feed.canonicalFeedId, options) : feed
  }

  /** Leaves out sources that the cloud doesn't know. */
  async askFeedsMetadata(feedIds: string[]): Promise<Feed[]> {
    const feeds = await normalizeFeeds(await postForList(`${FEEDS}/.mget`, readFeed, feedIds))
    const byId = new Map(feeds.map((feed) => [feed.id, feed]))
    return feedIds.flatMap((id) => byId.get(id) ?? [])
  }

  async askFeedHasTopic(feedId: string, audience: TopicAudience): Promise<boolean> {
    const topics = CybersecurityOnlyTopics[audience]
    if (!topics) return false
    const feed = await this.askMetadata(feedId)
    return feed !== undefined && writesAbout(feed, topics)
  }

  /** Returns the three latest articles. */
  async askRecentEntries(feedId: string): Promise<JSONEntry[] | undefined> {
    const url = `${feedUrl(feedId)}?numRecentEntries=3`
    const answer = await getRecord(url, readRecordOf({ recentEntries: readListOf(readAnything) }))
    return answer?.recentEntries
      ? readEntries(answer.recentEntries).map((info) => new JSONEntry(info))
      : undefined
  }

  /** Sources that are similar to this one, or that are about this topic. */
  async askFeedRecommendations(streamId: string, count = 20, locale = 'en'): Promise<Recommendations<Feed>> {
    const { known } = this
    const query = buildQueryString({ count, locale })
    const answer = await getRecord(
      `!{cloud}/v3/recommendations/feeds/${encodeURIComponent(streamId)}?${query}`,
      readRecommendations,
    )
    const [source] = await completeFeeds([answer?.source], known)
    return { ...answer, source, recommendations: await completeFeeds(answer?.recommendations, known) }
  }

  /** Leaves out sources that the user follows. */
  async askUnsubscribedFeedRecommendations(streamId: string): Promise<Feed[]> {
    if (await corvane.service('enterprise').askIsAdvancedPrivacyOn()) return []
    const { recommendations } = await this.askFeedRecommendations(streamId)
    return this.askFilterOutSubscribedFeeds(recommendations)
  }

  /** Compares the addresses of the feeds and of their websites. */
  async askFilterOutSubscribedFeeds(feeds: Feed[]): Promise<Feed[]> {
    const followed = await this.askUserSubscribedFeeds()
    const addresses = new Set(followed.map(getFeedAddress))
    const websites = new Set(followed.map(({ website }) => website && forceHttps(website)))
    return feeds.filter(
      (feed) =>
        !addresses.has(getFeedAddress(feed)) && !(feed.website && websites.has(forceHttps(feed.website))),
    )
  }

  async askSearchFeeds(query: string, options: SearchOptions = {}): Promise<Feed[]> {
    const { fullTerm, numResults, locale } = options
    return (await this._askSearchFeeds(query, { fullTerm, numResults, locale })).feeds
  }

  /** Returns nothing for a single letter or for a "#" topic. */
  async _askSearchFeeds(
    query: string,
    {
      fullTerm = false,
      numResults = 10,
      locale = 'en',
      autocomplete = false,
      withWebsite = false,
    }: SiteSearchOptions = {},
  ): Promise<FoundFeeds> {
    if (!query || query.length < 2 || query.startsWith('#')) return { feeds: [] }
    const { known } = this
    const search = {
      q: query,
      n: numResults,
      withWebsite,
      autocomplete,
      fullTerm,
      locale: locale || undefined,
    }
    const answer = await getRecord(`${SEARCH}?${buildQueryString(search)}`, readFoundFeeds)
    return { feeds: await completeFeeds(answer?.results, known), websiteFeed: answer?.websiteHit }
  }

  /** Creates an address for newsletters, and a source for what is sent to it. */
  async askGenerateNewsletterEmail(): Promise<{ emailAddress: string; feedId: string }> {
    const answer = await postForRecord(
      `${FEEDS}/newsletters`,
      readRecordOf({ emailAddress: needed(readText), feedId: needed(readText) }),
      {},
      { once: true },
    )
    if (!answer) throw new Error('There is no new address')
    return answer
  }

  /** Whether a stream has any articles, read or unread. */
  async askHasContent(streamId: string): Promise<boolean> {
    const query = buildQueryString({ streamId, unreadOnly: false, count: 1 })
    const answer = await getRecord(`!{cloud}/v3/streams/ids?${query}`, readStreamIds)
    return Boolean(answer?.ids?.length)
  }

  /** Creates a source from a search for medical articles. */
  async askCreateEmbaseFeed(query: string): Promise<FeedJson | undefined> {
    const search = `${settings.embaseSearch}?${buildQueryString({ query })}`
    const answer = await getRecord(`${SEARCH}?${buildQueryString({ query: search })}`, readFoundFeeds)
    return answer?.results?.[0]
  }

  /** Completes records from the cloud, and keeps them for `askMetadata`. */
  askEnrichAndCacheFeeds(feeds: FeedJson[]): Promise<Feed[]> {
    return completeFeeds(feeds, this.known)
  }

  /** Renames the source in all personal folders that hold it, and in those of the team. */
  async askRenameFeed(
    feedId: string,
    title: string,
    { inTeam = corvane.hasEditorBusinessAccess() } = {},
  ): Promise<void> {
    const checkAccount = holdAccount()
    const services = [
      corvane.service('personalcollections'),
      ...(inTeam ? [corvane.service('enterprisecollections')] : []),
    ]
    await Promise.all(
      services.map(async (service) => {
        const folders = await service.askListCollectionsForFeed(feedId)
        checkAccount()
        await Promise.all(folders.map(({ id }) => service.askAddFeed(id, { id: feedId, title })))
      }),
    )
  }

  /**
   * Deletes an AI feed, or the feed of a web page, when no folder holds it any more. Waits for pending changes, because
   * one of them may add it to a folder. Never fails.
   */
  async askDeleteIfNotInAccount(feedId: string): Promise<void> {
    try {
      await inOrder(`feed:${feedId}`, () => this.deleteIfOutOfUse(feedId))
    } catch (error) {
      console.warn('[feeds] failed to delete a source that nobody follows any more', feedId, error)
    }
  }

  private async deleteIfOutOfUse(feedId: string) {
    const checkAccount = holdAccount()
    if (await this.askLookupFeed(feedId)) return
    // An archived folder may be restored with all its sources.
    const archived = await corvane.service('enterprisecollections').askListArchivedCollections()
    if (archived.some((folder) => folder.containsFeed(feedId))) return

    checkAccount()
    const alertId = getAiFeedAlertId(feedId)
    if (alertId) await corvane.service('alerts').askDelete(alertId)
    else if (classifyStreamId(feedId).isWebFeed)
      await corvane.service('websitefeeds').askDelete(feedId.slice(WebFeedIdPrefix.length))
  }

  private async askOwnMetadata(
    feedId: string,
    { cachedOnly = false, skipCache = false }: MetadataOptions,
  ): Promise<Feed | undefined> {
    if (!feedId) return undefined
    const followed = await this.askLookupFeed(feedId)
    if (followed) return followed
    if (skipCache) this.known.forget(feedId)
    if (cachedOnly && !this.known.has(feedId)) return undefined
    // Completes the record again, because some fields depend on the preferences.
    return normalizeFeed(await this.known.ask(feedId, () => fetchFeed(feedId)))
  }
}

async function completeFeeds(
  feeds: (FeedJson | undefined)[] | undefined,
  known: KnownFeeds,
): Promise<Feed[]> {
  const completed = await normalizeFeeds(feeds?.filter((feed) => feed !== undefined))
  for (const feed of completed) known.set(feed.id, feed)
  return completed
}

async function fetchFeed(feedId: string): Promise<Feed> {
  const feed = await getRecord(feedUrl(feedId), readFeed)
  return normalizeFeed(feed?.id ? feed : { id: feedId, feedId, state: 'dead', created: 0 })
}

function feedUrl(feedId: string): string {
  return `${FEEDS}/${encodeURIComponent(feedId)}`
}

/** Returns the same address for http and https. */
function getFeedAddress({ id }: Feed): string {
  return forceHttps(id.replace(/^feed\//, ''))
}
