/*
 * Chooses the glyph for a part by the type that getPartType finds. One list serves both the lookup
 * and the PartIcon type, so a name added to it is known to both.
 */
import type { LayerPart } from './layer'
import { getPartType } from './part-type'

/** The kinds of parts and layers that have a glyph of their own. */
const partIcons = [
  'businessEvent',
  'campaign',
  'consumerBehaviorStats',
  'contentType',
  'customKeyword',
  'customTopic',
  'cxoMentions',
  'cyberEvent',
  'dataMention',
  'detectionRule',
  'disease',
  'domain',
  'emergingTrend',
  'gene',
  'indicatorOfCompromise',
  'industryTopic',
  'innovation',
  'language',
  'likeBoard',
  'llm',
  'location',
  'malwareFamily',
  'mitreAttack',
  'muteFilter',
  'org',
  'person',
  'platform',
  'product',
  'proofOfExploit',
  'publisher',
  'security',
  'sustainability',
  'technology',
  'threatActor',
  'topic',
  'topStories',
  'various',
  'vendor',
  'vulnerability',
  'other',
] as const

/** The name of a glyph. */
export type PartIcon = (typeof partIcons)[number]

/**
 * A bare string counts as a severity and not as the name of a type: even "org" gives "security".
 */
export function getPartIcon(part: LayerPart | string): PartIcon {
  const type = getPartType(part)
  // Types are open strings, and those without a glyph, such as "malwareType", get "other".
  return partIcons.find((icon) => icon === type) ?? 'other'
}
