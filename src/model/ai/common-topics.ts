import type { TopicMention } from '../entry/entry-json'
import { iocTopicId } from './nlp-id'

const pinnedIds = ['nlp/f/topic/10000', 'nlp/f/topic/10001', iocTopicId]

/** What an article is about, best first. Scores in per cent become fractions, in the given topics too. */
export function rankCommonTopics<Topic extends TopicMention>(topics: readonly Topic[]): Topic[] {
  const isPinned = ({ id }: Topic) => pinnedIds.includes(id)
  const kept = topics.filter(
    (topic) => isPinned(topic) || (topic.salienceLevel === 'about' && Boolean(topic.score)),
  )
  for (const topic of kept) {
    if (topic.score && topic.score > 1) topic.score /= 100
  }
  const others = kept.filter((topic) => !isPinned(topic))
  return [...kept.filter(isPinned), ...others.sort((one, other) => (other.score ?? 0) - (one.score ?? 0))]
}
