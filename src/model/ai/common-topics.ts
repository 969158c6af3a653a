import type { Salience } from './layer'
import { iocTopicId } from './nlp-id'

/** A topic that an article has in common with others. */
export interface CommonTopic {
  id: string
  label?: string
  type?: string
  /** Up to 1; the cloud also gives per cent. */
  score?: number
  salienceLevel?: Salience
}

const pinnedIds = ['nlp/f/topic/10000', 'nlp/f/topic/10001', iocTopicId]

/** What the article is about, best first. Scores in per cent become fractions, in the given topics too. */
export function rankCommonTopics<Topic extends CommonTopic>(topics: readonly Topic[]): Topic[] {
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
