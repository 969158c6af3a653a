import type { AccountFeatures } from '../../core/base/account'
import type { LayerPart } from './layer'
import {
  cyberAttackIdPrefix,
  iocIdPrefix,
  malwareFamilyIdPrefix,
  orgListEntityId,
  threatActorIdPrefix,
  vulnerabilityIdPrefix,
} from './nlp-id'

/** The kinds of cards. Those about threats are for threat intelligence accounts, the others for all other accounts. */
const threatKinds = ['cve', 'cyberAttack', 'ioc', 'malware', 'threatActor'] as const
const marketKinds = ['org', 'trend'] as const
export type InsightCardKind = (typeof threatKinds | typeof marketKinds)[number]

/** The period that a card covers. */
export type InsightInterval =
  'LAST_7_DAYS' | 'LAST_30_DAYS' | 'LAST_3_MONTHS' | 'LAST_6_MONTHS' | 'LAST_1_YEAR' | 'FOREVER'

/** The place in the app for which the numbers are requested. */
export type InsightRequestType = 'analyticsTab' | 'insightCard'

/** The topic of articles that belong to no industry. */
export const unknownIndustryTopicId = 'nlp/f/topic/unknown-industry'

const companyIdPrefix = orgListEntityId('')

/** The topics that have a card. */
const featuredTrendTopicIds = new Set([
  'nlp/f/entity/gz:generative-ai',
  'nlp/f/topic/5001',
  'nlp/f/entity/gz:electric-vehicle',
  'nlp/f/entity/gz:low-code-development-platform',
  'nlp/f/entity/gz:no-code-development-platform',
  'nlp/f/topic/5665',
  'nlp/f/topic/3000',
  'nlp/f/topic/3047',
  'nlp/f/topic/187',
  'nlp/f/topic/5004',
  'nlp/f/topic/1381',
  'nlp/f/topic/1197',
  'nlp/f/topic/2438',
  'nlp/f/topic/663',
  'nlp/f/topic/630',
  'nlp/f/topic/936',
  'nlp/f/topic/487',
  'nlp/f/topic/1955',
])

const kindByIdPrefix: readonly [prefix: string, kind: InsightCardKind][] = [
  [vulnerabilityIdPrefix, 'cve'],
  [companyIdPrefix, 'org'],
  [malwareFamilyIdPrefix, 'malware'],
  [cyberAttackIdPrefix, 'cyberAttack'],
  [iocIdPrefix, 'ioc'],
  [threatActorIdPrefix, 'threatActor'],
]

export function getInsightCardKind(id: string | undefined): InsightCardKind | undefined {
  if (!id) return undefined
  if (featuredTrendTopicIds.has(id)) return 'trend'
  return kindByIdPrefix.find(([prefix]) => id.startsWith(prefix))?.[1]
}

type CardEntity = Pick<LayerPart, 'id' | 'causes' | 'enterpriseFeatures'>

/** Whether the cloud has a card about the entity for accounts with this focus. */
export function isInsightCardAvailable(entity: CardEntity, account: Partial<AccountFeatures>): boolean {
  const kind = getInsightCardKind(entity.id)
  if (!kind || isSettingUpAccount()) return false
  // There is no card for lists of companies, nor for an entity that was only matched through other parts.
  if (kind === 'org' && (entity.enterpriseFeatures?.length || entity.causes)) return false
  return isThreatKind(kind) === Boolean(account.isThreatIntelAccount)
}

/** Whether accounts with this focus can't see cards of this kind. */
export function isInsightCardRestricted(
  { id }: Pick<LayerPart, 'id'>,
  account: Partial<AccountFeatures>,
): boolean {
  return !(isThreatKind(getInsightCardKind(id)) ? account.isThreatIntelAccount : account.isMarketIntelAccount)
}

function isThreatKind(kind: InsightCardKind | undefined) {
  return threatKinds.some((threat) => threat === kind)
}

function isSettingUpAccount() {
  return Boolean(globalThis.location?.href.includes('newAccountSetup'))
}
