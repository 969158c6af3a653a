/*
 * Turns an entity into the few things shown about it: a line below its name, a description,
 * related entities and whether it counts as a threat. Threat actors and malware families with
 * details of their own take these from there, while the rest get a plain description and perhaps a
 * hint that there is more to read.
 */
import type { Entity } from '../../../model/ai/entity'
import type { ThreatEntityType } from '../../../model/ai/entity-types'

export interface AssociatedEntity {
  id: string
  label?: string
}

/** What the cloud adds to those who attack, and to what they attack with. */
export interface KnownEntity extends Entity {
  threatActorDetails?: {
    associatedMalwares?: AssociatedEntity[] | null
    /** ISO 3166 code of two letters. */
    country?: string
    malpediaDescription?: string
  }
  malwareDetails?: { associatedThreatActors?: AssociatedEntity[] | null; malpediaDescription?: string }
}

interface EntityDescription {
  sub?: string
  description?: string
  /**
   * Missing for entities without threat details; null is passed on as it came, so readers must
   * expect both.
   */
  associatedEntities?: AssociatedEntity[] | null
  isThreatEntity: boolean
}

/** The countries from which threat actors are known to work. */
const ThreatActorCountries: Record<string, string | undefined> = {
  AE: 'United Arab Emirates',
  BR: 'Brazil',
  BY: 'Belarus',
  CN: 'China',
  ES: 'Spain',
  FR: 'France',
  IL: 'Israel',
  IN: 'India',
  IR: 'Iran',
  KP: 'North Korea',
  KR: 'South Korea',
  LB: 'Lebanon',
  LY: 'Libya',
  NG: 'Nigeria',
  PK: 'Pakistan',
  RO: 'Romania',
  RU: 'Russian Federation',
  SY: 'Syrian Arab Republic',
  TN: 'Tunisia',
  TR: 'Turkey',
  UA: 'Ukraine',
  US: 'USA',
  VN: 'Viet Nam',
}

const ThreatEntityTypeLabels: Record<ThreatEntityType, string> = {
  campaign: 'Campaign',
  malwareFamily: 'Malware family',
  mitreAttack: 'MITRE attack',
  threatActor: 'Threat actor',
}

/**
 * A type outside the table, such as `org`, gives undefined.
 */
export function getThreatTypeLabel(type = ''): string | undefined {
  return type in ThreatEntityTypeLabels ? ThreatEntityTypeLabels[type as ThreatEntityType] : undefined
}

export function describeEntity(entity: KnownEntity): EntityDescription {
  const { description, knowledgeBaseUrl, malwareDetails, threatActorDetails, type } = entity
  // The type alone is not enough: without details the entity ends in the last case and is no
  // threat entity.
  if (type === 'threatActor' && threatActorDetails) {
    const { associatedMalwares, country = '', malpediaDescription } = threatActorDetails
    // An unknown or absent code finds no name, and the line is then just "Threat Actor"; `KP`
    // gives "Threat Actor > North Korea".
    const countryName = ThreatActorCountries[country]
    return {
      sub: countryName ? `Threat Actor > ${countryName}` : 'Threat Actor',
      description: malpediaDescription || description,
      associatedEntities: associatedMalwares,
      isThreatEntity: true,
    }
  }
  if (type === 'malwareFamily' && malwareDetails) {
    // With `||` below, an empty text also gives way to the entity's own description.
    return {
      sub: ThreatEntityTypeLabels.malwareFamily,
      description: malwareDetails.malpediaDescription || description,
      associatedEntities: malwareDetails.associatedThreatActors,
      isThreatEntity: true,
    }
  }
  // The page of a technique has its place in the menu.
  const hasMore = knowledgeBaseUrl && type !== 'mitreAttack'
  return { sub: hasMore ? 'Learn more' : undefined, description, isThreatEntity: false }
}
