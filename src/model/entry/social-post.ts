/*
 * Recognises tweets, Bluesky posts, Reddit posts, LinkedIn feeds and YouTube links, and gathers
 * what is needed to show each as a post. describeSocialPost runs the checks independently of each
 * other and returns them as one set of traits, in which the details of a network that doesn't
 * match are undefined. The entry is read and not changed.
 */
import { BlueskyOrigins } from '../address/outside-services'
import { toWebAddress } from '../address/web-address'
import { isRedditApiFeed } from '../library/reddit'
import {
  getTweetAuthorHandle,
  getTweetAuthorIcon,
  getTweetAuthorName,
  getTweetLink,
  getTweetText,
  getTwitterFeedTitle,
  isRetweetOf,
  isTwitterFeed,
} from '../library/twitter'
import { htmlToText } from '../text/html-text'
import type { BlueskyPost, RedditPost, SourceTraits, Tweet } from './entry-metadata'
import type { EntryTitles } from './entry-titles'
import { getVideoId } from './video-visual'

/** Entries of social networks are posts, which often only point to an article. */
export function describeSocialPost(entry: EntryTitles): SourceTraits {
  const { feedId, jsonInfo } = entry
  // A Twitter feed's entry without content has no text to show as a tweet, so it counts as an
  // ordinary entry.
  const isTweet = isTwitterFeed(feedId) && Boolean(jsonInfo.content?.content)
  const isRedditFeed = isRedditApiFeed(feedId)
  return {
    isTwitterFeed: isTweet,
    tweet: isTweet ? readTweet(entry) : undefined,
    blueskyPost: readBlueskyPost(entry),
    isRedditFeed,
    redditPost: isRedditFeed ? readRedditPost(entry) : undefined,
    isLinkedinFeed: /^https:\/\/www\.linkedin\.com\/(company|in|newsletters)\//.test(
      jsonInfo.origin?.htmlUrl ?? '',
    ),
    youtube: getVideoId(entry.getAlternateLink()),
  }
}

function readTweet(entry: EntryTitles): Tweet {
  const { jsonInfo, metadata } = entry
  const author = {
    authorName: getTweetAuthorName(jsonInfo),
    authorHandle: getTweetAuthorHandle(jsonInfo),
    icon: getTweetAuthorIcon(jsonInfo),
  }
  // With a linked article the tweet's text and link are added, and the check for a retweet is
  // skipped.
  if (metadata.hasLinkedArticle) {
    return { ...author, content: getTweetText(jsonInfo), link: getTweetLink(jsonInfo) }
  }
  const feedOwner = getTwitterFeedTitle(jsonInfo.origin?.title ?? '')
  const isRetweet = isRetweetOf(entry.getContent(), feedOwner)
  return isRetweet ? { ...author, isRetweet, twitterFeedAuthorHandle: feedOwner } : author
}

function readBlueskyPost({ feedId, jsonInfo }: EntryTitles): BlueskyPost | undefined {
  const { username, fullname } = jsonInfo.authorDetails ?? {}
  const link = jsonInfo.alternate?.[0]?.href
  // Without a feed id the comparison gives undefined, which counts as no match.
  const isPost = BlueskyOrigins.some((origin) => feedId?.startsWith(`feed/${origin}`))
  // Name, handle and link are all required, while the text may be empty, as in a post that is just
  // a picture.
  if (!isPost || !username || !fullname || !link) return undefined
  const content = htmlToText(jsonInfo.content?.content).trim()
  return { authorName: fullname, authorHandle: `@${username}`, content, link }
}

function readRedditPost({ jsonInfo }: EntryTitles): RedditPost {
  const { author, origin, originId } = jsonInfo
  // "solar Subreddit Posts" gives "solar", and a title without that ending stays whole. A missing
  // author stays undefined instead of becoming a bare "u/".
  return {
    commentsLink: toWebAddress(originId),
    subredditName: origin?.title?.split(' Subreddit Posts')[0],
    userName: author && `u/${htmlToText(author).trim()}`,
  }
}
