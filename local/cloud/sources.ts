import type { FeedJson } from '../../src/model/library/feed'
import type { Reader } from './library.ts'
import { type Source, service } from './resources/source-seeds.ts'
import type { World } from './world.ts'

/**
 * A source by its id. Some services have one for whatever is asked of them: a keyword, a community, a person. Those
 * are made when somebody looks for them.
 */
export function findSource(world: World, id: string): Source | undefined {
  const source = world.sources.get(id) ?? makeSource(id)
  if (source) world.sources.set(id, source)
  return source
}

function makeSource(id: string): Source | undefined {
  const address = id.replace(/^feed\//, '')
  const keyword = keywordOf(id)
  if (keyword) {
    const website = `https://news.google.com/search?q=${encodeURIComponent(keyword)}`
    return service(address, { title: `"${keyword}" - Google News`, website })
  }
  const [, community] = /^https:\/\/api\.reddit\.com\/r\/(\w+)$/.exec(address) ?? []
  if (community) {
    const website = `https://www.reddit.com/r/${community}`
    return service(address, { title: `${community} Subreddit Posts`, website })
  }
  const [, person] = /^https:\/\/twitter\.com\/(\w+)$/.exec(address) ?? []
  return person ? service(address, { title: `${person} Tweets`, website: address }) : undefined
}

/** What a source of the news search looks for. */
export function keywordOf(feedId: string): string | undefined {
  const [, words] = /^feed\/https:\/\/news\.google\.com\/.*\/q\/([^/]+)\//.exec(feedId) ?? []
  try {
    return words && decodeURIComponent(words)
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
  const since = (days: number) => reads.filter(([, time]) => time > Date.now() - days * 86_400_000).length
  return {
    ...source,
    ...(title && { title }),
    feedId: id,
    numReadEntriesPastMonth: since(30),
    numReadEntriesPastWeek: since(7),
  }
}
