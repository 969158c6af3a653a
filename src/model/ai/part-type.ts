import { isVulnerabilityId } from './entity'
import { businessEventIdPrefix, cyberAttackIdPrefix, iocIdPrefix } from './nlp-id'

/** One thing that a layer of an AI rule looks for; a bare text is a severity. */
type Part = string | { id?: string; type?: string; text?: string; entities?: unknown }

/** The kind of a part: what some ids say wins over the part's own type, and that over its text. */
export function getPartType(part: Part): string {
  if (typeof part === 'string') return 'security'
  const { id = '', type, text } = part
  if (part.entities) return type ?? 'other'

  if (id.startsWith(iocIdPrefix)) return 'indicatorOfCompromise'
  if (id.startsWith(cyberAttackIdPrefix)) return 'cyberEvent'
  if (isVulnerabilityId(id)) return 'security'
  if (type) return type

  if (text?.startsWith('site:')) return 'domain'
  if (text?.startsWith('lang:')) return 'language'
  if (text) return isSeverityPart(text) ? 'security' : 'customKeyword'

  if (id.startsWith(businessEventIdPrefix)) return 'businessEvent'
  return id.split('/')[2] === 'tag' ? 'likeBoard' : 'other'
}

export function isSeverityPart(part: Part | null | undefined): boolean {
  const text = typeof part === 'string' ? part : part?.text
  return text === 'LOW' || text === 'MEDIUM' || text === 'HIGH'
}
