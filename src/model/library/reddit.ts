import { RedditApiOrigin, RedditDomain } from '../address/outside-services'
import { ProductLinks } from '../product-site'

export const RedditTutorialUrl = `${ProductLinks.newFeatures}/reddit`

/** Whether a typed or pasted text begins like the address of a page on Reddit. */
export function isRedditUrl(url: string): boolean {
  return [`https://www.${RedditDomain}`, `www.${RedditDomain}`, RedditDomain].some((start) =>
    url.startsWith(start),
  )
}

export function isRedditRssUrl(text: string | null | undefined): boolean {
  return Boolean(text?.includes(RedditDomain) && text.includes('.rss'))
}

export function hasRedditUrl(text: string | null | undefined): boolean {
  return Boolean(text?.includes(`${RedditDomain}/`))
}

/** Whether the feed is a subreddit that is followed through the API. */
export function isRedditApiFeed(feedId: string | null | undefined): boolean {
  return Boolean(feedId?.startsWith(`feed/${RedditApiOrigin}/`))
}
