import type { FeedJson } from './feed'

/** What at least two of the sources write about, most frequent first. */
export function computeRelatedTopics(feeds: readonly FeedJson[], excludedTopic?: string): string[] {
  const counts = countTopics(feeds.flatMap(({ topics }) => topics ?? []))
  return counts.filter(({ topic, count }) => count > 1 && topic !== excludedTopic).map(({ topic }) => topic)
}

/** How often each topic is named, most frequent first. */
export function countTopics(topics: readonly string[]): { topic: string; count: number }[] {
  const counts = new Map<string, number>()
  for (const topic of topics) counts.set(topic, (counts.get(topic) ?? 0) + 1)
  return [...counts].map(([topic, count]) => ({ topic, count })).sort((one, other) => other.count - one.count)
}
