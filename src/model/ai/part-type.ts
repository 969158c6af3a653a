import { isVulnerabilityId } from './entity'
import type { LayerPart } from './layer'
import { businessEventIdPrefix, cyberAttackIdPrefix, iocIdPrefix } from './nlp-id'
import { isSeverity } from './severity'

/** The kinds of parts and layers that the app has names for. The cloud may know others. */
export type PartType =
  | 'biopharmaCompanies'
  | 'businessEvent'
  | 'campaign'
  | 'consumerBehaviorStats'
  | 'contentType'
  | 'customTopic'
  | 'cxoMentions'
  | 'cyberEvent'
  | 'dataMention'
  | 'detectionRule'
  | 'disease'
  | 'domain'
  | 'emergingTrend'
  | 'gene'
  | 'indicatorOfCompromise'
  | 'industryTopic'
  | 'innovation'
  | 'likeBoard'
  | 'llm'
  | 'location'
  | 'malwareFamily'
  | 'malwareType'
  | 'matches'
  | 'mitreAttack'
  | 'org'
  | 'person'
  | 'product'
  | 'publisher'
  | 'proofOfExploit'
  | 'regulatoryChange'
  | 'security'
  | 'sustainability'
  | 'technology'
  | 'threatActor'
  | 'threatIntelReport'
  | 'topic'
  | 'topStories'
  | 'various'
  | 'vendor'
  | 'vulnerability'
  | 'ttpMalwareFamily'
  | 'ttpMitreAttack'
  | 'ttpThreatActor'

/** The kind of a part: what some ids say wins over the part's own type, and that over its text. */
export function getPartType(part: string | Pick<LayerPart, 'id' | 'type' | 'text' | 'entities'>): string {
  // A text alone is a severity.
  if (typeof part === 'string') return 'security'
  const { id = '', type, text } = part
  if (part.entities) return type ?? 'other'

  if (id.startsWith(iocIdPrefix)) return 'indicatorOfCompromise'
  if (id.startsWith(cyberAttackIdPrefix)) return 'cyberEvent'
  if (isVulnerabilityId(id)) return 'security'
  if (type) return type

  if (text?.startsWith('site:')) return 'domain'
  if (text?.startsWith('lang:')) return 'language'
  if (text) return isSeverity(text) ? 'security' : 'customKeyword'

  if (id.startsWith(businessEventIdPrefix)) return 'businessEvent'
  return id.split('/')[2] === 'tag' ? 'likeBoard' : 'other'
}

export function isSeverityPart(part: string | Pick<LayerPart, 'text'> | null | undefined): boolean {
  return isSeverity(typeof part === 'string' ? part : part?.text)
}
