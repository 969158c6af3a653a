import type { LayerPart } from './layer'

/** The AI's record of a company, a topic, a vulnerability, a threat actor or the like. */
export interface Entity extends LayerPart {
  id: string
  /** The entity that has replaced it, after the cloud has merged the two. */
  supersededBy?: { id: string }
}

export function isVulnerabilityId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith('vulnerability/'))
}

/** Adds the fields that the cloud leaves out because they are the same for all vulnerabilities. */
export function normalizeEntity(entity: Entity): Entity {
  if (!isVulnerabilityId(entity.id)) return entity
  const label = entity.id.slice(entity.id.lastIndexOf('/') + 1)
  return { label, type: 'vulnerability', enterpriseFeatures: ['IxoSecurity'], ...entity }
}
