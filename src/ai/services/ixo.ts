/*
 * Finds entities and topics by what the user types, suggests some before anything is typed, and
 * sends the user's verdicts on the AI to the cloud. Suggestions are an autocomplete with an empty
 * search term, kept by their hint until askRefresh or forceRefresh drops them; typed searches are
 * requested each time. The feedback methods differ only in the body they build, and sendFeedback
 * posts it to the address of the article.
 */
import { getList, getRecord, postForRecord } from '../../core/base/http'
import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import { type Entity, readEntity } from '../../model/ai/entity'
import { expandBoostTypes, expandEntityTypes, malwareTypeIds } from '../../model/ai/entity-types'
import type { LayerPart } from '../../model/ai/layer'
import { isBusinessEventId, isEntityId, isTopicId } from '../../model/ai/nlp-id'
import type { EntryJson } from '../../model/entry/entry-json'
import {
  needed,
  neededListOf,
  readAnything,
  readLabel,
  readLabelled,
  readListOf,
  readRecordOf,
  readText,
} from '../../model/field-readers'
import type { DiscoveryTopic, FoundTopic } from '../../model/library/discover-topic'
import { readFeed } from '../../model/library/library-fields'
import { includesNormalized } from '../../model/text/diacritics'
import { fetchEntities } from '../../services/queries/entities'
import { staffUrl } from './staff-tools'

interface PartSearch {
  count?: number
  disambiguated?: boolean
  /** Types of entities: the only ones to find, and among them those that come first. */
  filterTypes?: readonly string[]
  boostTypes?: readonly string[]
}

interface FoundParts {
  entities: Entity[]
}

const readFoundParts = readRecordOf({ entities: neededListOf(readEntity) })

/**
 * The id and the name may be missing here, because askDiscoveryTopic fills both from the id it was
 * asked for.
 */
const readDiscoveryTopic = readRecordOf({
  topicId: readText,
  topic: readLabel,
  feedInfos: neededListOf(readFeed),
  relatedTopics: readListOf(readRecordOf({ topic: needed(readLabel) })),
})

interface SuggestionOptions {
  /** The type of the entities. */
  hint?: string
  count?: number
  forceRefresh?: boolean
  /** They are not found again. */
  selectedParts?: readonly (LayerPart | string)[]
}

/** 1 when the AI was right, -1 when it was wrong. */
type Feedback = 1 | -1

/** Suggested topics, and which of them the user has taken. */
interface SuggestionReport {
  source: string
  offered: string[]
  added: string[]
  versionCode: string
  context: string
}

const ENTRY_FEEDBACK = '!{cloud}/v3/entries/feedback'

/** The assistant: finds entities and takes feedback. */
export class Ixo extends Observable {
  /** Suggested entities by their type. */
  private readonly suggestions = new KeptAnswers<Record<string, Entity[]>>()

  async askRefresh(): Promise<void> {
    this.suggestions.clear()
  }

  async askAutocompleteParts(searchTerm: string, options: PartSearch = {}): Promise<FoundParts> {
    const { count = 10, disambiguated = false, filterTypes = [], boostTypes = [] } = options
    // Types of malware are a fixed set of ids that is searched here by name, not by the cloud's
    // search. The other options, count among them, have no effect then.
    if (filterTypes.includes('malwareType')) return { entities: await findMalwareTypes(searchTerm) }

    // Options that are off or empty turn into undefined: no filterTypes join to an empty text,
    // which || replaces. The boostTypes matter only beside filterTypes; without a filter they are
    // dropped even when given.
    const query = buildQueryString({
      query: searchTerm,
      count,
      v2: true,
      disambiguated: disambiguated || undefined,
      type: expandEntityTypes(filterTypes).join() || undefined,
      boostType: (filterTypes.length > 0 && expandBoostTypes(boostTypes).join()) || undefined,
    })
    const found = await getRecord(`!{cloud}/v3/search/entities?${query}`, readFoundParts)
    // People choose one by its name.
    const named = found?.entities.filter(({ label }) => label) ?? []
    // Entities without a name are gone by now, so there can be fewer than count.
    return { entities: named.map(tidyEntity) }
  }

  async askTopicSuggestions(options: SuggestionOptions): Promise<Entity[]> {
    const { hint, count = 30, forceRefresh = false, selectedParts = [] } = options
    if (!hint || hint === 'customKeyword') return []
    // Has to come before the question below, which would otherwise be answered from the kept list.
    if (forceRefresh) this.suggestions.forget(hint)
    // Kept before the selected parts are taken out, so that one list serves every selection.
    const entities = await this.suggestions.ask(hint, async () => {
      return (await this.askAutocompleteParts('', { count, filterTypes: [hint] })).entities
    })
    const selectedIds = selectedParts.map((part) => (typeof part === 'string' ? part : part.id))
    // Makes a new array and leaves the kept one whole: a part that the user deselects is suggested
    // again. The result shrinks by what is selected and isn't filled up.
    return entities.filter(({ id }) => !selectedIds.includes(id))
  }

  async askTopicAutocomplete(query: string, count: number, locale = 'en'): Promise<FoundTopic[]> {
    // Takes off one leading # before the length is checked. So "#ai" is searched as "ai", while
    // "#a" is too short and gives an empty list without a request.
    const words = query.replace(/^#/, '')
    if (words.length < 2 || words.length > 200) return []
    const search = buildQueryString({ query: words, count, locale })
    return getList(`!{cloud}/v3/search/discovery?${search}`, readLabelled)
  }

  /** Nothing for a topic that the cloud doesn't know in this language. */
  async askDiscoveryTopic(topicId: string, locale = 'en'): Promise<DiscoveryTopic | undefined> {
    const path = `!{cloud}/v3/recommendations/topics/${encodeURIComponent(topicId)}`
    const found = await getRecord(`${path}?${buildQueryString({ locale })}`, readDiscoveryTopic)
    if (!found) return undefined
    // A topic without a name is shown by its id, and one without feeds gets an empty list.
    const { topic = topicId, feedInfos = [], relatedTopics } = found
    return {
      topicId: found.topicId ?? topicId,
      topic,
      feedInfos: await corvane.service('feeds').askEnrichAndCacheFeeds(feedInfos),
      relatedTopics,
    }
  }

  /** The type is only needed where the resource is no entity, topic or business event. */
  async askSaveFeedback(
    entryId: string,
    resourceId: string | undefined,
    feedback: Feedback,
    feedbackOrigin: string,
    type?: string,
  ): Promise<void> {
    // An id that is recognised decides the subject, and type is then ignored. Type counts only
    // when describeResource finds nothing.
    const subject = describeResource(resourceId) ?? (type ? { type } : undefined)
    // Thrown before anything is sent, so no verdict without a subject reaches the cloud.
    if (!subject) throw new Error('unsupported resource type')
    await sendFeedback(entryId, { feedback, feedbackOrigin, ...subject })
  }

  /** These words of the article don't mean the topic. */
  async askReportMentionMistake(entryId: string, mention: string, topicId: string): Promise<void> {
    await sendFeedback(entryId, { type: 'mention', mention, feedback: -1, topicId })
  }

  /** The summary of the article is no good. */
  async askSaveIxoSummaryFeedback(entryId: string): Promise<void> {
    await sendFeedback(entryId, { feedback: -1, type: 'ixo-summary' })
  }

  async askSaveAnalytics(report: SuggestionReport): Promise<void> {
    await corvane.service('net').POST('!{cloud}/v3/recommendations/analytics', report)
  }

  /** For the team that teaches the AI: what it makes of an article. */
  askCommonTopicDebugInfo(entry: EntryJson): Promise<unknown> {
    // The method isn't async, so where staffUrl throws, the error comes at the call itself and not
    // as a rejected promise.
    const url = staffUrl('/ml-topics-server/infer?exportDetails=true')
    return postForRecord(url, readAnything, { items: [entry] }, { authenticated: true })
  }
}

async function findMalwareTypes(term: string) {
  const entities = await fetchEntities(malwareTypeIds)
  return entities.filter(({ label }) => includesNormalized(label, term))
}

/**
 * Badges that aren't listed here keep the name the cloud gave them.
 */
const badgeNames = new Map([
  ['MALPEDIA', 'Malpedia'],
  ['WIKIPEDIA', 'Wikipedia'],
])

function tidyEntity(entity: Entity): Entity {
  const { badges, description, label } = entity
  // Case doesn't matter: "Smart topic about Ransomware" for the label "ransomware" is shortened,
  // as it says nothing new. Without a description the comparison is false.
  const onlyRepeatsLabel = description?.toLowerCase() === `smart topic about ${label}`.toLowerCase()
  // Spreading false or undefined adds nothing, so an entity without badges doesn't gain an empty
  // field. The copy leaves the given entity unchanged.
  return {
    ...entity,
    ...(onlyRepeatsLabel && { description: 'smart topic' }),
    ...(badges && { badges: badges.map((badge) => badgeNames.get(badge) ?? badge) }),
  }
}

/**
 * Each kind of id has its own field in the body besides the type. Undefined leaves it to
 * askSaveFeedback to fall back on its type argument.
 */
function describeResource(id: string | undefined) {
  if (isEntityId(id)) return { type: 'entity', entityId: id }
  if (isTopicId(id)) return { type: 'common-topics', topicId: id }
  if (isBusinessEventId(id)) return { type: 'business-event', businessEventId: id }
  return undefined
}

async function sendFeedback(entryId: string, feedback: object) {
  await corvane.service('net').POST(`${ENTRY_FEEDBACK}/${encodeURIComponent(entryId)}`, feedback)
}
