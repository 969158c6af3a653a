import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { FeaturedTopic } from '../../model/library/discover-topic'

/** Topics to explore: those of a language, and those that suit the user. */
export class Suggesto extends Observable {
  /** English ones for a language without any. */
  listTopics(locale: string): string[] {
    return unbuilt(locale) ?? []
  }

  /** The user's own topics come first. */
  async askDiscoverTopics(count: number, locale = 'en'): Promise<FeaturedTopic[]> {
    return unbuilt(count, locale)
  }
}
