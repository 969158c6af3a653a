import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { FeedJson } from '../../model/library/feed'

interface TopicPage {
  pageIndex: number
  pageTotal: number
  topics: { id: string; label: string; featured?: FeedJson }[]
}

/** The catalogue of topics on the server. */
export class Topics extends Observable {
  async askTopics(pageIndex?: number): Promise<TopicPage> {
    return unbuilt(pageIndex)
  }

  async askTopTopics(language: string): Promise<unknown> {
    return unbuilt(language)
  }
}
