import type { FeedJson } from '../../src/model/library/feed'
import { Durations } from '../../src/model/time/durations.ts'
import type { Reader } from './library.ts'
import { isFromSite } from './matching.ts'
import { originOf, type Source, service } from './resources/source-seeds.ts'
import type { World } from './world.ts'

/**
 * A source by its id. Some services have one for whatever is asked of them: a keyword, a community, a person. Those
 * are made when somebody looks for them.
 */
export function findSource(world: World, id: string): Source | undefined {
  const source = world.sources.get(id) ?? makeSource(world, id)
  if (source) world.sources.set(id, source)
  return source
}

/** What these services call their feeds; "$1" is what was asked for. */
const services: [address: RegExp, title: string, website: string][] = [
  [/^https:\/\/api\.reddit\.com\/?$/, 'Your Reddit homepage', 'https://www.reddit.com/'],
  [/^https:\/\/api\.reddit\.com\/r\/(\w+)\/?$/, '$1 Subreddit Posts', 'https://www.reddit.com/r/$1'],
  [
    /^https:\/\/api\.reddit\.com\/search\/?\?q=([^&]+).*$/,
    '$1 - Reddit search',
    'https://www.reddit.com/search/?q=$1',
  ],
  [/^https:\/\/twitter\.com\/?$/, 'Your timeline Tweets', 'https://twitter.com/'],
  [/^https:\/\/twitter\.com\/i\/lists\/(\d+)$/, 'List $1 Tweets', 'https://twitter.com/i/lists/$1'],
  [/^https:\/\/twitter\.com\/hashtag\/(\w+)$/, '#$1 Tweets', 'https://twitter.com/hashtag/$1'],
  [/^https:\/\/twitter\.com\/search\?q=([^&]+).*$/, '$1 Tweets', 'https://twitter.com/search?q=$1'],
  [/^https:\/\/twitter\.com\/(\w+)$/, '$1 Tweets', 'https://twitter.com/$1'],
  [
    /^https:\/\/news\.google\.com\/.*\/q\/([^/]+)\/.*$/,
    '"$1" - Google News',
    'https://news.google.com/search?q=$1',
  ],
]

function makeSource(world: World, id: string): Source | undefined {
  const address = id.replace(/^feed\//, '')
  const [pattern, title = '', website = ''] = services.find(([pattern]) => pattern.test(address)) ?? []
  if (!pattern) return undefined
  const name = decode(address.replace(pattern, '$1')) ?? ''
  const source = service(address, {
    title: title.replace('$1', () => name),
    website: address.replace(pattern, website),
  })
  return isInVain(world, id) ? { ...source, state: 'dead' } : source
}

/** The news search follows no words on a site that it has never heard of. */
function isInVain({ sources }: World, id: string): boolean {
  const [, site] = /(?<!\S)site:(\S+)/i.exec(keywordOf(id) ?? '') ?? []
  return site !== undefined && ![...sources.values()].some((source) => isFromSite(originOf(source), site))
}

/** What a source of the news search looks for. */
export function keywordOf(feedId: string): string | undefined {
  const [, words] = /^feed\/https:\/\/news\.google\.com\/.*\/q\/([^/]+)\//.exec(feedId) ?? []
  return words && decode(words)
}

function decode(text: string): string | undefined {
  try {
    return decodeURIComponent(text)
  } catch {
    return undefined
  }
}

/** A source as one reader gets it: called what they call it, with how much they read of it. */
export function describeSource(
  { world, account }: Reader,
  { id, title }: { id: string; title?: string },
): FeedJson {
  const source = findSource(world, id) ?? { id, title: id }
  const reads = [...account.history].filter(([entryId]) => world.entries.get(entryId)?.origin.streamId === id)
  const since = (days: number) => reads.filter(([, time]) => time > Date.now() - days * Durations.day).length
  return {
    ...source,
    ...(title && { title }),
    feedId: id,
    numReadEntriesPastMonth: since(30),
    numReadEntriesPastWeek: since(7),
  }
}
