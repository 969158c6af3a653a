/*
 * Finds the text that describes a part and the address of its page. A description goes from the
 * most specific to the most general: the CVSS range of a severity, the part's own text, that of
 * its type, and at last a common word.
 */
import { buildQueryString } from '../address/query-string'
import { ProductWebOrigin } from '../stream/stream-id'
import { entityTypes } from './entity-types'
import type { LayerPart, Severity } from './layer'
import { getPartType } from './part-type'
import { isSeverity, severityCvssTexts } from './severity'

/** Descriptions by type, for parts that have no description of their own. */
const typeDescriptions = new Map(
  Object.entries({
    businessEvent: 'business event',
    campaign: 'threat campaign',
    consumerGood: 'product',
    contentType: 'type of content',
    customKeyword: 'keyword',
    customTopic: 'list of your team',
    cyberEvent: 'cyberattack',
    dataMention: 'market data',
    detectionRule: 'detection rule',
    disease: 'disease',
    domain: 'website',
    emergingTrend: 'cultural trend',
    gene: 'gene',
    indicatorOfCompromise: 'indicator of compromise',
    industryTopic: 'industry',
    likeBoard: 'articles like those of the board',
    location: 'place',
    malwareFamily: 'malware family',
    malwareType: 'malware type',
    mitreAttack: 'attack technique',
    org: 'company',
    person: 'person',
    product: 'product',
    publisher: 'publisher',
    security: 'vulnerability',
    technology: 'technology',
    threatActor: 'threat actor',
    vendor: 'vendor',
    vulnerability: 'vulnerability',
  }),
)
const defaultTypeDescription = 'topic'

export function getPartDescription(part: LayerPart | Severity): string {
  // A severity is a bare string without fields, so it must be handled before the part is read.
  if (isSeverity(part)) return severityCvssTexts[part]
  // An empty description of the part's own is kept, since ?? passes over only null and undefined.
  // The type "org" gives "company"; "constructor" gives "topic", because a Map has no inherited
  // keys.
  return part.description ?? typeDescriptions.get(getPartType(part)) ?? defaultTypeDescription
}

/** The address of the page about the part. Returns nothing when there is none. */
export function getAiModelUrl(part: Pick<LayerPart, 'id' | 'type' | 'url'> | undefined): string | undefined {
  const { id, type, url } = part ?? {}
  if (url) return url
  // This takes the type that the part itself carries, not the one getPartType derives from an id,
  // so a part without a type gets no address here.
  const hasPage = id && type && entityTypes.has(type)
  return hasPage ? `${ProductWebOrigin}/ai/models?${buildQueryString({ id, type })}` : undefined
}
