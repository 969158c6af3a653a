/*
 * Builds the catalog of layer kinds that are offered for a rule, each with its texts, its icon and
 * the settings for a new layer. Small helpers and shared constants supply the parts and the
 * repeated fields, which one table combines with the texts from `layer-tooltips`. The names of the
 * kinds are derived from the table's keys, so a kind is added in that one place. The table is
 * built once, when the module loads, and all readers share its objects and arrays. A layer that is
 * to be edited needs its own copy of `defaultParts`, or the edit would change the catalog.
 */
import type { LayerPart, LayerType, Severity } from './layer'
import { type TooltipDetails, tooltips } from './layer-tooltips'
import { orgListEntityId } from './nlp-id'
import type { PartIcon } from './part-icon'

/** A kind of layer or of part, as it is offered to whoever makes a rule. */
export interface LayerKind {
  /**
   * Not unique: `malwareFamily` and `ttpMalwareFamily` are both called "Malware Families", and the
   * two kinds for threat actors share a title too. Code that has to tell kinds apart needs the
   * `LayerKindName`.
   */
  title: string
  /**
   * Missing for some kinds, such as `person`, `llm` and `various`, so whoever shows it must cope
   * with a title alone.
   */
  description?: string
  /** What a layer of this kind is in the rule; the title of a mixed rule has none. */
  layerType?: LayerType | 'muteFilter'
  /**
   * Chosen independently of the kind's name, and several kinds can share one: `fundingEvent` and
   * `regulatoryChange` both use `businessEvent`, and `matches` uses `other`.
   */
  icon: PartIcon
  /** The type of entity that is suggested before anything is typed. */
  searchHint?: string
  /** The types to which a search for parts is limited. */
  filterTypes?: string[]
  /** What a new layer begins with. */
  defaultParts?: (LayerPart | Severity)[]
  /**
   * Taken from `tooltips` under the kind's own name, except for `topStories`, whose header is the
   * explanation of its part. Kinds such as `gene` and `person` have none.
   */
  tooltipDetails?: TooltipDetails
}

/**
 * The `topStories` kind uses this object as its default part, its `label` as title and its
 * `ixoBehaviorExplanation` as tooltip header, so new wording here shows in all three. The minimum
 * of five is written in two of the texts, which have to change together. With a `LayerPart`
 * annotation, `label` would become optional and no longer fit the required `title`.
 */
export const topStoriesPart = {
  id: 'topStories',
  type: 'topStories',
  label: 'Top Stories',
  description: 'Stories covered by at least five sources',
  ixoBehaviorExplanation: 'Focus only on the stories that are covered by at least 5 publications.',
  aliases: ['Breaking News', 'Top Stories', 'Top', 'Trend', 'Trending'],
}

/**
 * The name goes into the id as it stands, whether in camel case or with hyphens:
 * `businessEvent('new-patent', 'New Patents')` has the id `nlp/f/businessEvent/new-patent`. Each
 * call makes a new object, so the "New Patents" of `businessEvent` and of `innovation` are equal
 * by id but not by reference.
 */
const businessEvent = (name: string, label: string) => ({
  id: `nlp/f/businessEvent/${name}`,
  label,
  type: 'businessEvent',
})

/**
 * The third argument changes only the type, never the form of the id. `topic(4009, 'Cyberattacks',
 * 'cyberEvent')` has the id `nlp/f/topic/4009` and the type `cyberEvent`, so the type of a part
 * can't be told from its id.
 */
const topic = (number: number, label: string, type = 'topic') => ({
  id: `nlp/f/topic/${number}`,
  label,
  type,
})

/**
 * Shared by `malwareFamily` and `ttpMalwareFamily`, which spread it and add their own `layerType`:
 * `matches` for the first, `ttpThreat` for the second. `as const` keeps `icon` a literal;
 * otherwise it would widen to `string` before it is checked against `PartIcon` in the table.
 */
const malwareFamily = {
  title: 'Malware Families',
  description: 'all the malware families referenced by MITRE and Malpedia.',
  icon: 'malwareFamily',
  searchHint: 'malwareFamily',
} as const

/**
 * Has no title, because its two users word it differently: only `mitreAttack` adds the name of the
 * framework in brackets. An entry that spreads this without a title of its own fails the check
 * against `LayerKind`.
 */
const mitreAttack = {
  description: 'techniques and tactics from the Mitre ATT&CK framework.',
  icon: 'mitreAttack',
  searchHint: 'mitreAttack',
} as const

/**
 * `ttpThreatActor` and `ttpMalwareFamily` have the same `layerType` and the same `filterTypes`, so
 * a search in either can find both sorts of entities. They differ in title, description, icon and
 * what is suggested first.
 */
const threatActor = {
  title: 'Threat Actors',
  description: 'all the threat actors referenced by MITRE and Malpedia.',
  icon: 'threatActor',
  searchHint: 'threatActor',
} as const

/**
 * `satisfies` checks each entry as a `LayerKind` while the keys stay known for `LayerKindName`.
 * Many kinds share the `layerType` `matches`, so the type of a layer doesn't tell from which kind
 * it was made. What `defaultParts` holds depends on that type: entities for `matches`, the
 * severity `HIGH` for `security`, and an empty list for `llm`, whose condition is kept in the
 * layer's `prompt`. Keys must not look like whole numbers, because JavaScript lists those first,
 * ahead of the written order.
 */
const kinds = {
  biopharmaCompanies: {
    title: 'Biopharma Companies',
    layerType: 'matches',
    icon: 'org',
    defaultParts: [{ id: orgListEntityId('biopharma-companies'), label: 'Biopharma Companies', type: 'org' }],
  },
  businessEvent: {
    title: 'Strategic Moves',
    description: 'product launches, funding events, partnerships, leadership changes, etc.',
    layerType: 'matches',
    icon: 'businessEvent',
    searchHint: 'businessEvent',
    defaultParts: [
      businessEvent('productLaunch', 'Product Launches'),
      businessEvent('partnership', 'Partnerships'),
      businessEvent('funding', 'Funding Events'),
      businessEvent('mergers-acquisitions', 'Mergers and Acquisitions'),
      businessEvent('location-expansions', 'Location Expansions'),
      businessEvent('new-patent', 'New Patents'),
      businessEvent('ipo', 'Initial Public Offerings'),
      businessEvent('strategic-initiative', 'Organizational Initiatives'),
      businessEvent('new-deal', 'New Deals'),
    ],
    tooltipDetails: tooltips.businessEvent,
  },
  campaign: {
    title: 'Campaigns',
    description: 'named threat campaigns and operations.',
    layerType: 'matches',
    icon: 'campaign',
    searchHint: 'campaign',
    tooltipDetails: tooltips.campaign,
  },
  consumerBehaviorStats: {
    title: 'Consumer Behavior Stats',
    description: 'data and statistics about consumer behaviors',
    layerType: 'matches',
    icon: 'consumerBehaviorStats',
    defaultParts: [topic(6003, 'Consumer Behavior Stats', 'dataMention')],
    tooltipDetails: tooltips.consumerBehaviorStats,
  },
  contentType: {
    title: 'Content Types',
    description: 'expert insights & analyses, interviews, stock analyses, etc',
    layerType: 'matches',
    icon: 'contentType',
    searchHint: 'contentType',
    tooltipDetails: tooltips.contentType,
  },
  customTopic: {
    title: 'Org Profile lists',
    description: 'reusable context defined in your Org Profile lists',
    layerType: 'matches',
    icon: 'customTopic',
    searchHint: 'customTopic',
  },
  cxoMentions: {
    title: 'Executive Mentions',
    description: 'mentions of CEOs, CISOs, CTOs, CFOs, etc.',
    layerType: 'matches',
    icon: 'cxoMentions',
    defaultParts: [topic(6002, 'Executive Mentions')],
  },
  cyberEvent: {
    title: 'Cyberattacks',
    description: 'cyberattacks in your industry or across your supply chain.',
    layerType: 'matches',
    icon: 'cyberEvent',
    searchHint: 'cyberEvent',
    defaultParts: [topic(4009, 'Cyberattacks', 'cyberEvent')],
    tooltipDetails: tooltips.cyberEvent,
  },
  dataMention: {
    title: 'Market Data',
    description: 'data or metrics related to a company, category or market',
    layerType: 'matches',
    icon: 'dataMention',
    searchHint: 'dataMention',
    tooltipDetails: tooltips.dataMention,
  },
  detectionRule: {
    title: 'Detection Rules',
    description: 'detection rules.',
    layerType: 'matches',
    icon: 'detectionRule',
    searchHint: 'detectionRule',
    tooltipDetails: tooltips.detectionRule,
  },
  disease: {
    title: 'Diseases',
    description: '5,000 diseases referenced on PubMed, NCBI, and MeSH',
    layerType: 'matches',
    icon: 'disease',
    searchHint: 'disease',
  },
  domain: { title: 'Website', description: 'a domain', layerType: 'matches', icon: 'domain' },
  emergingTrend: {
    title: 'Cultural Trends',
    description: 'NFT, electric vehicles, plant-based foods, etc.',
    layerType: 'matches',
    icon: 'emergingTrend',
    searchHint: 'emergingTrend',
    tooltipDetails: tooltips.emergingTrend,
  },
  expertAnalysis: {
    title: 'Expert Analyses',
    description: 'use AI to discover top-notch analysis and insights found by industry experts.',
    layerType: 'matches',
    icon: 'contentType',
    defaultParts: [topic(6001, 'Expert Insights & Analyses', 'contentType')],
  },
  fundingEvent: {
    title: 'Funding Events',
    description: 'round of investment, by which a business raises money to fund growth',
    layerType: 'matches',
    icon: 'businessEvent',
    defaultParts: [businessEvent('funding', 'Funding Events')],
  },
  gene: {
    title: 'Genes',
    description: '42,000 genes referenced on PubMed and NCBI',
    layerType: 'matches',
    icon: 'gene',
    searchHint: 'gene',
  },
  indicatorOfCompromise: {
    title: 'Indicators of Compromise',
    description: 'malicious IPs, domains, hashes, and URLs.',
    layerType: 'matches',
    icon: 'indicatorOfCompromise',
    searchHint: 'indicatorOfCompromise',
    tooltipDetails: tooltips.indicatorOfCompromise,
  },
  industryTopic: {
    title: 'Industries',
    description: 'finance, retail, telecom, etc.',
    layerType: 'matches',
    icon: 'industryTopic',
    searchHint: 'industryTopic',
    tooltipDetails: tooltips.industryTopic,
  },
  innovation: {
    title: 'Innovation',
    description: 'latest technological and scientific innovations and breakthroughs',
    layerType: 'matches',
    icon: 'innovation',
    defaultParts: [topic(6000, 'Innovation'), businessEvent('new-patent', 'New Patents')],
    tooltipDetails: tooltips.innovation,
  },
  likeBoard: {
    title: 'Like Board',
    description: 'articles similar to your boards',
    layerType: 'likeBoard',
    icon: 'likeBoard',
  },
  llm: {
    title: 'Natural Language Filter',
    layerType: 'llm',
    icon: 'llm',
    defaultParts: [],
    tooltipDetails: tooltips.llm,
  },
  maliciousPackages: {
    title: 'Malicious Packages',
    layerType: 'matches',
    icon: 'malwareFamily',
    defaultParts: [topic(7000, 'Malicious Packages')],
  },
  malwareFamily: {
    ...malwareFamily,
    layerType: 'matches',
    tooltipDetails: tooltips.malwareFamily,
  },
  malwareType: {
    title: 'Malware Type',
    description: 'malware families associated with a group of malware with similar capabilities',
    layerType: 'matches',
    icon: 'malwareFamily',
    searchHint: 'malwareFamily',
    tooltipDetails: tooltips.malwareType,
  },
  matches: {
    title: 'Topics',
    description: 'keywords, products, people, etc.',
    layerType: 'matches',
    icon: 'other',
  },
  mitreAttack: {
    ...mitreAttack,
    title: 'Tactics and Techniques (MITRE ATT&CK)',
    layerType: 'matches',
    tooltipDetails: tooltips.mitreAttack,
  },
  org: {
    title: 'Companies',
    description: 'Amazon, Lemonade, Tencent, etc.',
    layerType: 'matches',
    icon: 'org',
    searchHint: 'org',
    tooltipDetails: tooltips.org,
  },
  person: { title: 'People', layerType: 'matches', icon: 'person', searchHint: 'person' },
  platform: {
    title: 'Platforms',
    description: 'TTPs impacting a specific platform',
    layerType: 'matches',
    icon: 'platform',
  },
  proofOfExploit: {
    title: 'Proof of Exploit',
    description: 'evidence that a vulnerability is or can be exploited',
    layerType: 'matches',
    icon: 'proofOfExploit',
    defaultParts: [topic(7002, 'Proof of Exploit')],
  },
  regulatoryChange: {
    title: 'Regulatory Changes',
    description: 'new laws and regulations, high-court rulings, bans, FDA & EMA approvals',
    layerType: 'matches',
    icon: 'businessEvent',
    defaultParts: [businessEvent('regulatory-changes', 'Regulatory Changes')],
  },
  security: {
    title: 'Critical Vulnerabilities',
    description: 'zero-days and vulnerabilities with CVSS > 8 or CVSS > 5 with an exploit.',
    layerType: 'security',
    icon: 'security',
    defaultParts: ['HIGH'],
    tooltipDetails: tooltips.security,
  },
  sustainability: {
    title: 'Sustainability',
    description: 'renewable energy, sustainable materials, carbon removal, etc.',
    layerType: 'matches',
    icon: 'sustainability',
    searchHint: 'sustainability',
  },
  technology: {
    title: 'Technologies',
    description: '6G, IoT, artificial intelligence, etc.',
    layerType: 'matches',
    icon: 'technology',
    searchHint: 'technology',
    tooltipDetails: tooltips.technology,
  },
  threatActor: {
    ...threatActor,
    layerType: 'matches',
    tooltipDetails: tooltips.threatActor,
  },
  threatIntelReport: {
    title: 'Threat Intel Reports',
    description:
      'articles with in-depth technical details, IoCs, and TTPs about malware or threat actors, or other forms of cyber threats',
    layerType: 'matches',
    icon: 'contentType',
    defaultParts: [topic(4051, 'Threat Intelligence Reports', 'contentType')],
    tooltipDetails: tooltips.threatIntelReport,
  },
  topic: { title: 'Topic', layerType: 'matches', icon: 'topic', searchHint: 'topic' },
  muteFilter: {
    title: 'Mute Filter',
    description: 'cancel the noise',
    layerType: 'muteFilter',
    icon: 'muteFilter',
  },
  threatsTargetingCountry: {
    title: 'Threats Targeting Country',
    description: 'all the threats targeting a specific country.',
    layerType: 'ttpThreat',
    icon: 'location',
  },
  threatsTargetingIndustry: {
    title: 'Threats Targeting Industry',
    description: 'all the threats targeting a specific industry.',
    layerType: 'ttpThreat',
    icon: 'industryTopic',
    searchHint: 'industryTopic',
  },
  ttpMalwareFamily: {
    ...malwareFamily,
    layerType: 'ttpThreat',
    filterTypes: ['malwareFamily', 'threatActor'],
  },
  ttpMitreAttack: {
    ...mitreAttack,
    title: 'Tactics and Techniques',
    layerType: 'ttpOnly',
    filterTypes: ['mitreAttack'],
  },
  ttpThreatActor: {
    ...threatActor,
    layerType: 'ttpThreat',
    filterTypes: ['malwareFamily', 'threatActor'],
  },
  topStories: {
    title: topStoriesPart.label,
    layerType: 'topStories',
    icon: 'topStories',
    defaultParts: [topStoriesPart],
    tooltipDetails: { header: topStoriesPart.ixoBehaviorExplanation },
  },
  various: { title: 'Various', icon: 'various' },
} satisfies Record<string, LayerKind>

/**
 * Grows by itself with each key of `kinds`. The catalog below is typed with plain `LayerKind`
 * values, so that a field such as `searchHint` can be read on any kind and may be `undefined`. Its
 * `Readonly` only stops entries from being replaced, and only at compile time; the arrays inside
 * them stay writable.
 */
export type LayerKindName = keyof typeof kinds

/** In the order in which they are offered. */
export const layerKindCatalog: Readonly<Record<LayerKindName, LayerKind>> = kinds
