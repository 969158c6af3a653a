/** The entity types of threat intelligence. */
export type ThreatEntityType = 'campaign' | 'malwareFamily' | 'mitreAttack' | 'threatActor'

/** The types whose entities have a page on the website. */
export const entityTypes: ReadonlySet<string> = new Set([
  'businessEvent',
  'campaign',
  'consumerGood',
  'contentType',
  'cyberEvent',
  'dataMention',
  'detectionRule',
  'disease',
  'emergingTrend',
  'event',
  'gene',
  'indicatorOfCompromise',
  'industryTopic',
  'location',
  'malwareFamily',
  'mitreAttack',
  'org',
  'other',
  'person',
  'product',
  'publisher',
  'sustainability',
  'technology',
  'threatActor',
  'topic',
  'vendor',
  'vulnerability',
  'workOfArt',
])

/** Kinds of malware. They are looked for among these ids; the entity search has no type for them. */
export const malwareTypeIds = [
  'adware',
  'backdoor',
  'bootkit',
  'botnet',
  'ddos-malware',
  'downloader-malware',
  'dropper',
  'exploit-kit',
  'infostealer',
  'keylogger',
  'mobile-malware',
  'ransomware',
  'remote-access-trojan',
  'resource-exploitation-malware',
  'rogue-security-software',
  'rootkit',
  'screen-capture-malware',
  'trojan',
  'virus',
  'webshell',
  'wiper-malware',
  'worm',
].map((slug) => `nlp/f/entity/gz:${slug}`)

/** Widens a search's type filter: who looks for companies also means publishers and vendors, not the reverse. */
export function expandEntityTypes(types: readonly string[]): string[] {
  const expanded = new Set(types)
  if (expanded.has('org')) expanded.add('publisher')
  if (expanded.has('publisher')) expanded.add('vendor')
  if (expanded.has('consumerGood')) expanded.add('product')
  return [...expanded]
}

/** Widens the types that come first in a search: each brings all of its kin. */
export function expandBoostTypes(types: readonly string[]): string[] {
  const kin = [
    ['org', 'publisher', 'vendor'],
    ['consumerGood', 'product'],
  ].filter((group) => group.some((type) => types.includes(type)))
  return [...new Set([...types, ...kin.flat()])]
}
