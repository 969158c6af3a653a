import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { Entity } from '../../model/ai/entity'
import type { LayerPart } from '../../model/ai/layer'
import type { DiscoveryTopic, FoundTopic } from '../../model/library/discover-topic'

interface PartSearch {
  count?: number
  disambiguated?: boolean
  /** Types of entities: the only ones to find, and among them those that come first. */
  filterTypes?: readonly string[]
  boostTypes?: readonly string[]
}

interface SuggestionOptions {
  /** The type of the entities. */
  hint?: string
  count?: number
  forceRefresh?: boolean
  /** They are left out. */
  selectedParts?: readonly (LayerPart | string)[]
}

/** 1 when the AI was right, -1 when it was wrong. */
type Feedback = 1 | -1

/** The assistant: finds entities and takes feedback. */
export class Ixo extends Observable {
  async askAutocompleteParts(searchTerm: string, options: PartSearch = {}): Promise<{ entities: Entity[] }> {
    return unbuilt(searchTerm, options)
  }

  async askTopicSuggestions(options: SuggestionOptions): Promise<Entity[]> {
    return unbuilt(options)
  }

  async askTopicAutocomplete(query: string, count: number, locale = 'en'): Promise<FoundTopic[]> {
    return unbuilt(query, count, locale)
  }

  /** Nothing for a topic that the cloud doesn't know in this language. */
  async askDiscoveryTopic(topicId: string, locale = 'en'): Promise<DiscoveryTopic | undefined> {
    return unbuilt(topicId, locale)
  }

  /** The type is only needed where the resource is no entity, topic or business event. */
  async askSaveFeedback(
    entryId: string,
    resourceId: string | undefined,
    feedback: Feedback,
    feedbackOrigin: string,
    type?: string,
  ): Promise<void> {
    unbuilt(entryId, resourceId, feedback, feedbackOrigin, type)
  }

  /** These words of the article don't mean the topic. */
  async askReportMentionMistake(entryId: string, mention: string, topicId: string): Promise<void> {
    unbuilt(entryId, mention, topicId)
  }

  /** The summary of the article is no good. */
  async askSaveIxoSummaryFeedback(entryId: string): Promise<void> {
    unbuilt(entryId)
  }
}
