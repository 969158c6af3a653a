import { RedditDomain, TwitterDomain, XDomain } from '../../../../model/address/outside-services'
import { parseUrl } from '../../../../model/address/url-parts'
import { isOnSite } from '../../../../model/address/web-address'
import { industriesByKeyword } from '../../../../model/industries/industry-keywords'
import type { FoundTopic } from '../../../../model/library/discover-topic'
import type { Feed } from '../../../../model/library/feed'
import { isRedditRssUrl, isRedditUrl } from '../../../../model/library/reddit'
import { computeRelatedTopics } from '../../../../model/library/related-topics'
import { isTwitterFeed, isTwitterUrl } from '../../../../model/library/twitter'
import { straightenDoubleQuotes } from '../../../../model/text/straighten-quotes'
import { sleep } from '../../../../model/time/sleep'
import type { StarterKit } from '../../../../services/discover/starter-kits'
import { discoverRoute } from '../discover-tab'

export interface FoundSources {
  /** The text that was finally searched for, to show in the search field. */
  query: string
  /** The source that was asked about comes first, and may be in the list a second time. */
  feeds: Feed[]
  relatedTopics: string[]
  starterKits?: StarterKit[]
  /** The topic has no sources in the user's language, so these are English ones. */
  isEnglishInstead?: boolean
}

/** Another tab is better at finding this. It opens by the route. */
interface FoundElsewhere {
  route: string
}

export type SearchOutcome = FoundSources | FoundElsewhere

const SOURCES = 50
const RELATED_TOPICS = 12
/** In ms. A faster answer waits, because the user would not notice that the list has changed. */
const SHORTEST_WAIT = 320

/** Finds the topic of that name, or else sources by their name or address. */
export async function askSubmitted(text: string, language: string): Promise<SearchOutcome> {
  if (text.startsWith('#')) return askAboutTopic(toTopic(text), language)
  const topic = straightenDoubleQuotes(text).toLowerCase()
  const isTopic = !isSocialAddress(text) && (await corvane.service('discover').askCheckTopicExists(topic))
  return isTopic ? askAboutTopic(toTopic(topic), language) : askByName(text, language)
}

export async function askByName(name: string, language: string, source?: Feed): Promise<SearchOutcome> {
  if (isRedditAddress(name)) return { route: discoverRoute('redditFeeds', 'search', name) }
  if (isTwitterAddress(name)) return { route: discoverRoute('twitterFeeds', 'search', name) }
  const options = { locale: language, numResults: SOURCES }
  const found = await corvane.service('feeds').askSearchFeeds(straightenDoubleQuotes(name), options)
  const feeds = source ? [source, ...found] : found
  // The cloud may know the website without knowing this page of it.
  const origin = feeds.length === 0 ? getOrigin(name) : undefined
  if (origin && origin !== name) return { ...(await askByName(origin, language)), query: name }
  return { query: name, feeds, relatedTopics: computeRelatedTopics(found, name).slice(0, RELATED_TOPICS) }
}

export async function askSimilar(source: Feed, language: string): Promise<SearchOutcome> {
  const { feedId, id, title = '', website } = source
  if (website && isRedditRssUrl(feedId)) return { route: discoverRoute('redditFeeds', 'search', website) }
  if (website && isTwitterFeed(feedId)) return { route: discoverRoute('twitterFeeds', 'search', website) }
  const answer = await corvane.service('feeds').askFeedRecommendations(id, SOURCES, language)
  if (answer.recommendations.length === 0) return askByName(title, language, source)
  return {
    query: title,
    feeds: [source, ...answer.recommendations],
    relatedTopics: listNames(answer.topics),
  }
}

/** Finds sources similar to the one with this title. Returns nothing when there is no such source. */
export async function askSimilarTo(title: string, language: string): Promise<SearchOutcome | undefined> {
  const options = { locale: language, numResults: 1 }
  const [source] = await corvane.service('feeds').askSearchFeeds(title, options)
  return source && askSimilar(source, language)
}

export async function askAboutTopic(
  { id, label = id }: FoundTopic,
  language: string,
): Promise<SearchOutcome> {
  const ixo = corvane.service('ixo')
  const wait = sleep(SHORTEST_WAIT)
  const own = await ixo.askDiscoveryTopic(id, language)
  const found = own ?? (language === 'en' ? undefined : await ixo.askDiscoveryTopic(id, 'en'))
  if (!found) return askByName(label, language)
  const starterKits = await corvane
    .service('starterkits')
    .askStarterKits(industriesByKeyword.get(label) ?? [])
  await wait
  return {
    query: `#${label}`,
    feeds: (found.feedInfos ?? []).slice(0, SOURCES),
    relatedTopics: listNames(found.relatedTopics),
    starterKits,
    isEnglishInstead: !own,
  }
}

/** Takes the name with or without "#". */
export function toTopic(name: string): FoundTopic {
  const id = name.replace(/^#/, '')
  return { id, label: id }
}

export function isSocialAddress(text: string): boolean {
  return isRedditAddress(text) || isTwitterAddress(text)
}

/** `isRedditUrl` only compares the beginning, which may be that of a longer host name. */
function isRedditAddress(text: string): boolean {
  return isRedditUrl(text) && isOnSite(text, RedditDomain)
}

function isTwitterAddress(text: string): boolean {
  return isTwitterUrl(text) && isOnSite(text, TwitterDomain, XDomain)
}

function getOrigin(text: string): string | undefined {
  try {
    return parseUrl(text).origin
  } catch {
    return undefined
  }
}

function listNames(topics: { topic: string }[] = []): string[] {
  return topics.map(({ topic }) => topic)
}
