import {
  needed,
  readAnything,
  readFlag,
  readListOf,
  readNumber,
  readRecordOf,
  readTableOf,
  readText,
} from '../field-readers'
import { type LayerPart, partFields } from './layer'

/**
 * The AI's record of a company, a topic, a vulnerability, a threat actor or the like. It names the fields of all kinds,
 * so that none is used without having been read.
 */
export interface Entity extends LayerPart {
  id: string
  /** The entity that has replaced it, after the cloud has merged the two. */
  supersededBy?: { id: string }

  // Of vulnerabilities.
  cveid?: string
  cvssV3?: {
    baseScore?: number
    attackVector?: string
    attackComplexity?: string
    availabilityImpact?: string
  }
  exploits?: unknown[]
  patched?: boolean
  trending?: boolean
  /** A small chart of how often the vulnerability was mentioned over time. */
  smallGraphUrl?: string

  // Of indicators of compromise, when asked for.
  relationships?: { actors?: RelatedEntity[]; malwares?: RelatedEntity[] }
  /** `graph`: how many articles named it, by day. */
  stats?: { graph?: Record<string, number> }
}

export interface RelatedEntity {
  count?: number
  entity: { id: string }
}

const readId = readRecordOf({ id: needed(readText) })
const readRelated = readListOf(readRecordOf<RelatedEntity>({ count: readNumber, entity: needed(readId) }))

export const readEntity = readRecordOf<Entity>({
  ...partFields,
  id: needed(readText),
  supersededBy: readId,
  cveid: readText,
  cvssV3: readRecordOf({
    baseScore: readNumber,
    attackVector: readText,
    attackComplexity: readText,
    availabilityImpact: readText,
  }),
  exploits: readListOf(readAnything),
  patched: readFlag,
  trending: readFlag,
  smallGraphUrl: readText,
  relationships: readRecordOf({ actors: readRelated, malwares: readRelated }),
  stats: readRecordOf({ graph: readTableOf(readNumber) }),
})

export function isVulnerabilityId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith('vulnerability/'))
}

/** Adds the fields that the cloud leaves out because they are the same for all vulnerabilities. */
export function normalizeEntity(entity: Entity): Entity {
  if (!isVulnerabilityId(entity.id)) return entity
  const label = entity.id.slice(entity.id.lastIndexOf('/') + 1)
  return { label, type: 'vulnerability', enterpriseFeatures: ['IxoSecurity'], ...entity }
}
