import type { Feed } from './feed'

/** A topic that was found by what somebody types. */
export interface FoundTopic {
  id: string
  label?: string
}

/** A topic with its sources. */
export interface DiscoveryTopic {
  topicId: string
  topic: string
  feedInfos?: Feed[]
  relatedTopics?: { topic: string }[]
}

/** A topic with the source that stands for it. */
export interface FeaturedTopic {
  topicId: string
  label: string
  featured: Feed
}
