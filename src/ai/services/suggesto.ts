import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import type { DiscoveryTopic, FeaturedTopic } from '../../model/library/discover-topic'
import { DiscoverTopicSlugs } from '../../model/library/discover-topics'
import type { Feed } from '../../model/library/feed'
import { countTopics } from '../../model/library/related-topics'

/** Topics to explore: those of a language, and those that suit the user. */
export class Suggesto extends Observable {
  private kept = new KeptAnswers<{ ownTopics: string[] }>()

  onUserIdentified(): void {
    this.kept = new KeptAnswers()
  }

  /** English ones for a language without any. */
  listTopics(locale: string): string[] {
    return [...new Set(DiscoverTopicSlugs[locale] ?? DiscoverTopicSlugs.en)]
  }

  /** The user's own topics come first. */
  async askDiscoverTopics(count: number, locale = 'en'): Promise<FeaturedTopic[]> {
    const own = await this.kept.ask('ownTopics', askOwnTopics)
    const slugs = [...new Set([...own, ...this.listTopics(locale)])]
    const topics = await Promise.all(slugs.map((slug) => askTopic(slug, locale)))

    const featured = new Map<string, FeaturedTopic>()
    for (const topic of topics) {
      const [feed] = shuffle(topic?.feedInfos?.slice(0, 3) ?? [])
      if (!topic || !feed || featured.has(feed.id)) continue
      featured.set(feed.id, { topicId: topic.topicId, label: topic.topic, featured: feed })
    }
    return [...featured.values()].slice(0, count)
  }
}

async function askTopic(slug: string, locale: string): Promise<DiscoveryTopic | undefined> {
  try {
    return await corvane.service('ixo').askDiscoveryTopic(slug, locale)
  } catch (error) {
    console.warn('Could not fetch a topic', error)
    return undefined
  }
}

/** What the user's folders are about: the main topic of each, then some of the others. */
async function askOwnTopics(): Promise<string[]> {
  const ranked = rankTopicsByFolder(await corvane.service('feeds').askUserSubscribedFeeds())
  const main = ranked.flatMap(([first]) => first ?? []).sort((one, other) => other.count - one.count)
  const others = ranked.flatMap(([, second, third, fourth]) => [
    ...(second ? [second] : []),
    ...(third && third.count > 3 ? [third] : []),
    ...(fourth && fourth.count > 5 ? [fourth] : []),
  ])
  return [...new Set([...main, ...shuffle(others)].map(({ topic }) => topic))]
}

/** The topics that at least two sources of a folder have in common, most frequent first. */
function rankTopicsByFolder(feeds: readonly Feed[]) {
  const topicsByFolder = new Map<string, string[]>()
  for (const { categories, topics = [] } of feeds) {
    const folderIds = categories.length > 0 ? categories.map(({ id }) => id) : ['#uncategorized']
    for (const id of folderIds) topicsByFolder.set(id, [...(topicsByFolder.get(id) ?? []), ...topics])
  }
  return [...topicsByFolder.values()].map((topics) => countTopics(topics).filter(({ count }) => count > 1))
}

function shuffle<Item>(items: readonly Item[]): Item[] {
  return items
    .map((item) => ({ item, place: Math.random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ item }) => item)
}
