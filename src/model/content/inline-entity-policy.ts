import { isVulnerabilityId } from '../ai/entity'
import { isIocId } from '../ai/nlp-id'
import type { EntityMention } from '../entry/entry-json'

interface InlineEntityOptions {
  /** Whether entities are marked at all. */
  inlineEntities: boolean
  /** Shows every technique of an attack, not only the first mention of those that the article is about. */
  inlineMitreAttacks: boolean
}

/** Threats are marked even where the article only mentions them. */
const threatTypes = ['campaign', 'malwareFamily', 'threatActor']

/**
 * Decides which mentions become entities that can be tapped, while one article is marked. Vulnerabilities, indicators
 * of compromise and techniques do at every mention, others at the first.
 */
export class InlineEntityPolicy {
  private readonly entities: Map<string, EntityMention>
  private readonly options: InlineEntityOptions
  private readonly usedEntityIds = new Set<string>()

  constructor(entities: readonly EntityMention[], options: InlineEntityOptions) {
    this.entities = new Map(entities.map((entity) => [entity.id, entity]))
    this.options = options
  }

  shouldInlineEntity(entityId: string): boolean {
    if (!this.options.inlineEntities) return false
    if (isSpecial(entityId)) return true
    const type = this.entities.get(entityId)?.type ?? ''
    if (type === 'mitreAttack') return true
    return threatTypes.includes(type) ? !this.usedEntityIds.has(entityId) : this.isFirstOfSubject(entityId)
  }

  isInlineEntityVisible(entityId: string): boolean {
    if (!this.options.inlineEntities) return false
    if (isSpecial(entityId)) return true
    if (!this.shouldHighlightEntity(entityId)) return this.entities.has(entityId)
    return this.options.inlineMitreAttacks || this.isFirstOfSubject(entityId)
  }

  /** Techniques are marked like the words of a rule, too. */
  shouldHighlightEntity(entityId: string): boolean {
    return !isSpecial(entityId) && this.entities.get(entityId)?.type === 'mitreAttack'
  }

  markInlined(entityId: string) {
    this.usedEntityIds.add(entityId)
  }

  /** Whether the article is about it, and has not been marked with it yet. */
  private isFirstOfSubject(entityId: string): boolean {
    const entity = this.entities.get(entityId)
    const isSubject = entity?.salienceLevel === 'about' && entity.disambiguated
    return Boolean(isSubject) && !this.usedEntityIds.has(entityId)
  }
}

function isSpecial(entityId: string): boolean {
  return isVulnerabilityId(entityId) || isIocId(entityId)
}
