/** The prefixes of the ids of entities and topics. Only the server knows the meaning of the rest. */
export const entityIdPrefix = 'nlp/f/entity/'
export const topicIdPrefix = 'nlp/f/topic/'
export const businessEventIdPrefix = 'nlp/f/businessEvent/'
export const discoveryTopicIdPrefix = 'nlp/f/discoveryTopic/'
export const publicationBucketIdPrefix = 'nlp/f/publicationBucket/'
export const cyberAttackIdPrefix = 'nlp/f/cyberAttack/'
export const vulnerabilityIdPrefix = 'vulnerability/m/entity/'

export const campaignIdPrefix = 'nlp/f/entity/gz:camp:'
export const iocIdPrefix = 'nlp/f/entity/ioc:'
export const malwareFamilyIdPrefix = 'nlp/f/entity/gz:mal:'
export const mitreAttackIdPrefix = 'nlp/f/entity/gz:mi:'
export const mitreTacticIdPrefix = 'nlp/f/entity/gz:mi:x-mitre-tactic'
export const threatActorIdPrefix = 'nlp/f/entity/gz:ta:'

/** The entity for all techniques and tactics together. The MITRE website has no page for it. */
export const mitreAnyId = 'nlp/f/entity/gz:mi-any'
/** The topic for indicators of compromise. */
export const iocTopicId = 'nlp/f/topic/1832'
export const consumerStatsTopicId = 'nlp/f/topic/6003'

/** The id of the entity for a list of companies. */
export function orgListEntityId(slug: string): string {
  return `nlp/f/entity/gz:org:${slug}`
}

export function isEntityId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith(entityIdPrefix))
}

export function isTopicId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith(topicIdPrefix))
}

export function isBusinessEventId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith(businessEventIdPrefix))
}

export function isIocId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith(iocIdPrefix))
}

/** Whether the part is a collection of sources, and not something that articles are about. */
export function isPublicationBucketPart(part: { id?: string } | null | undefined): boolean {
  const id = part?.id ?? ''
  return id.startsWith(publicationBucketIdPrefix) || id.startsWith(discoveryTopicIdPrefix)
}

/** Whether the id is that of a list that a team keeps: `enterprise/<team>/entityList/<name>`. */
export function isEntityListId(id: string | null | undefined): boolean {
  return Boolean(id?.startsWith('enterprise/')) && id?.split('/')[2] === 'entityList'
}
