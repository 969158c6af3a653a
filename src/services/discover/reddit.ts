/*
 * Turns a typed text into one or two Reddit addresses and searches for the feeds of each. The
 * results are joined in the order of the addresses.
 */
import { Observable } from '../../core/base/observable'
import { RedditApiOrigin, RedditDomain } from '../../model/address/outside-services'
import type { Feed } from '../../model/library/feed'

/** Subreddits to follow. */
export class Reddit extends Observable {
  /** By the name of a subreddit, an address there, or words. */
  async askFeeds(query: string): Promise<Feed[]> {
    const addresses = listPaths(query).map((path) => `${RedditApiOrigin}/${path}`)
    return (await Promise.all(addresses.map((address) => this.askFeedsFromUri(address)))).flat()
  }

  askFeedsFromUri(address: string): Promise<Feed[]> {
    return corvane.service('feeds').askSearchFeeds(address, { fullTerm: true, numResults: 3 })
  }
}

function listPaths(query: string): string[] {
  const name = query.replace(/\s/g, '')
  if (query.startsWith('r/')) return [name]
  const domain = query.indexOf(RedditDomain)
  if (domain >= 0) return [query.slice(domain + RedditDomain.length).replace(/^\//, '')]
  // "low tide" gives "r/lowtide", then "search/?q=low%20tide".
  return [`r/${name}`, `search/?q=${encodeURIComponent(query)}`]
}
