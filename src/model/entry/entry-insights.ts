import {
  campaignIdPrefix,
  malwareFamilyIdPrefix,
  mitreAttackIdPrefix,
  mitreTacticIdPrefix,
  threatActorIdPrefix,
  vulnerabilityIdPrefix,
} from '../ai/nlp-id'
import { getTopVulnerability } from '../ai/vulnerability'
import { uniqueBy } from '../unique-by'
import type {
  DuplicateEntry,
  EntityMention,
  EntryAnnotation,
  EntryJson,
  EntryMeme,
  EntryReference,
  IndicatorMention,
  IndicatorsOfCompromise,
  MatchedFilter,
  Procedures,
  RelatedEntry,
  TopicMention,
} from './entry-json'
import { EntryTags } from './entry-tags'

/** What the AI has found in an article, and the other articles that belong to it. */
export class EntryInsights extends EntryTags {
  /** The trending story that the article belongs to. */
  meme?: EntryMeme
  /** The passage that an answer of the AI quotes. */
  llmCitation?: string
  /** Copies of the article from other sources, which a list hides behind this one. */
  readonly clientDuplicates = new Set<DuplicateEntry>()

  listEntities(idPrefix = ''): EntityMention[] {
    return (this.jsonInfo.entities ?? []).filter(({ id }) => id.startsWith(idPrefix))
  }

  findEntity(entityId: string): EntityMention | undefined {
    return this.jsonInfo.entities?.find(({ id }) => id === entityId)
  }

  listCommonTopics(): TopicMention[] {
    return [...(this.jsonInfo.commonTopics ?? [])]
  }

  listBusinessEvents(): EntryAnnotation[] {
    return [...(this.jsonInfo.businessEvents ?? [])]
  }

  getCyberAttacks(): { id: string }[] {
    return this.jsonInfo.cyberAttacks ?? []
  }

  getCampaigns(): EntityMention[] {
    return this.listEntities(campaignIdPrefix)
  }

  getMalwareFamilies(): EntityMention[] {
    return this.listEntities(malwareFamilyIdPrefix)
  }

  getThreatActors(): EntityMention[] {
    return this.listEntities(threatActorIdPrefix)
  }

  /** Only includes techniques that the article names. */
  getMitreAttacks(): { tactics: EntityMention[]; techniques: EntityMention[] } {
    const attacks = this.listEntities(mitreAttackIdPrefix)
    const isTactic = ({ id }: EntityMention) => id.startsWith(mitreTacticIdPrefix)
    return {
      tactics: attacks.filter(isTactic),
      techniques: attacks.filter((attack) => !isTactic(attack) && attack.mentions?.length),
    }
  }

  getVulnerabilities(): EntityMention[] {
    return this.listEntities(vulnerabilityIdPrefix)
  }

  getTopVulnerability(): EntityMention | undefined {
    return getTopVulnerability(this.getVulnerabilities())
  }

  getEstimatedCVSSCategory(): string | undefined {
    return this.getTopVulnerability()?.vulnerabilityInfo?.cvssCategoryEstimate
  }

  showCVSS(): boolean {
    const { cvssScore, cvssCategoryEstimate } = this.getTopVulnerability()?.vulnerabilityInfo ?? {}
    return cvssScore !== undefined || Boolean(cvssCategoryEstimate)
  }

  getIndicatorsOfCompromise(): IndicatorsOfCompromise | undefined {
    return this.jsonInfo.indicatorsOfCompromise
  }

  hasIoCMentions(): boolean {
    return Boolean(this.jsonInfo.indicatorsOfCompromise?.mentions?.length)
  }

  getIocMentionById(mentionId: string): IndicatorMention | undefined {
    return this.jsonInfo.indicatorsOfCompromise?.mentions?.find(({ id }) => id === mentionId)
  }

  getAttackNavigator(): EntryJson['attackNavigator'] {
    return this.jsonInfo.attackNavigator
  }

  getProcedures(): Procedures | undefined {
    const { procedures } = this.jsonInfo
    return isItemsResponse(procedures) ? procedures : undefined
  }

  getFirstReference(): EntryReference | undefined {
    return this.jsonInfo.references?.items?.[0]
  }

  /** Returns nothing unless the article is a document that a user has uploaded. */
  getFileId(): string | undefined {
    return this.jsonInfo.createdBy?.fileId
  }

  getClusters(): { id?: string }[] {
    return this.jsonInfo.clusters ?? []
  }

  getClusterIds(): string[] {
    return this.getClusters().flatMap(({ id }) => id || [])
  }

  listServerDuplicates(): DuplicateEntry[] {
    return this.jsonInfo.duplicates ?? []
  }

  /** Lists each copy once. The records are the entry's own: to mark a copy as read, change its `unread`. */
  listDuplicates(): DuplicateEntry[] {
    const duplicates = [...this.clientDuplicates, ...this.listServerDuplicates()]
    return uniqueBy(duplicates, ({ entryId }) => entryId)
  }

  listRelatedEntries(): RelatedEntry[] {
    return this.jsonInfo.related ?? []
  }

  getNumRelatedEntries(): number | undefined {
    return this.jsonInfo.numRelatedEntries
  }

  setFeaturedMeme(meme: EntryMeme | undefined) {
    this.meme = meme
  }

  getMeme(): EntryMeme | undefined {
    return this.meme
  }

  /** The trending story that the cloud has chosen for the article. */
  getFeaturedMeme(): EntryMeme | undefined {
    return this.jsonInfo.featuredMeme
  }

  getIxoSummary(): EntryJson['ixoSummary'] {
    return this.jsonInfo.ixoSummary
  }

  getLlmCitation(): string | undefined {
    return this.llmCitation
  }

  setLlmCitation(citation: string | undefined) {
    this.llmCitation = citation
  }

  /** The mute filters that hide the article. */
  listFilters(): MatchedFilter[] {
    return this.jsonInfo.filters ?? this.jsonInfo.mutedTerms ?? []
  }
}

/** Newer answers contain a record with items, older ones a plain list. */
export function isItemsResponse<Answer extends object>(
  answer: Answer | undefined,
): answer is Extract<Answer, { items: unknown }> {
  return answer !== undefined && 'items' in answer
}
