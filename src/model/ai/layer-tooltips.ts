/** What the tooltip of a kind of layer says. */
export interface TooltipDetails {
  /**
   * The one field that must be there: `partFields` marks it as `needed` for details that come with
   * a part.
   */
  header: string
  listPrefix?: 'Covers' | 'Examples' | 'Includes'
  listItems?: string[]
  /**
   * In the table below only `llm` has them, written out directly because the list helpers take no
   * badges.
   */
  badges?: string[]
}

/**
 * Takes the prefix first and returns a function for the rest, so that each helper below is bound
 * to one prefix. `examples('Filter by industry', 'Finance', 'Retail', 'Telecom')` gives that
 * header, the prefix "Examples" and the three items. Called with a header alone, it would still
 * set the prefix, next to an empty `listItems`; entries without a list are therefore plain
 * objects.
 */
const list =
  (listPrefix: TooltipDetails['listPrefix']) =>
  (header: string, ...listItems: string[]): TooltipDetails => ({ header, listPrefix, listItems })
const covers = list('Covers')
const examples = list('Examples')
const includes = list('Includes')

/**
 * `satisfies` checks each entry but keeps the keys known, so that a misspelt name after
 * `tooltips.` in the table of kinds fails to compile. An annotation as `Record<string,
 * TooltipDetails>` would accept any name there.
 */
export const tooltips = {
  businessEvent: examples(
    "Track companies' strategic decisions or events",
    'Product Launches',
    'Partnerships',
    'Funding Events',
  ),
  campaign: examples('Track threat campaigns by name or alias', 'Spring Ring', 'HelloNet'),
  consumerBehaviorStats: { header: 'Find behavioral statistics' },
  contentType: examples(
    'Track specific types of content',
    'Expert Insights & Analyses',
    'Interviews',
    'Stock Analyses',
  ),
  cyberEvent: covers(
    'Track instances of cybersecurity attacks',
    'Ransomware',
    'Data breaches',
    'Spear-phishing',
    'Denial of service',
    'Code injection',
  ),
  dataMention: examples(
    'Track articles and reports mentioning market data',
    'Market size',
    'Market share',
    'Revenue',
  ),
  detectionRule: includes('Track detection rules', 'YARA', 'Sigma', 'Snort', 'Suricata', 'Hunting Queries'),
  emergingTrend: examples(
    'Monitor socio-cultural trends',
    'Sustainability',
    'Diversity & inclusion',
    'Creator economy',
  ),
  indicatorOfCompromise: examples('Filter by type of indicators of compromise', 'IPs', 'Domains', 'Hashes'),
  industryTopic: examples('Filter by industry', 'Finance', 'Retail', 'Telecom'),
  innovation: { header: 'Track breakthroughs, innovations, and patents' },
  llm: {
    header: 'Refine your AI Feed with Natural Language. This filter does not pair with OR.',
    badges: ['AI', 'Natural Language Filter'],
  },
  malwareFamily: examples('Track malware families by name, alias, or type', 'REvil', 'Emotet', 'TrickBot'),
  malwareType: examples('Track malware types', 'Ransomware', 'Remote Access Trojan', 'Bot'),
  mitreAttack: examples(
    'Track tactics, techniques, and procedures defined in MITRE ATT&CK v14 by name, id, or semantics',
    'Drive-by Compromise (T1189)',
    'Process Injection (T1055)',
    'Remote Services (T1021)',
  ),
  org: examples(
    'Track competitors, customers, or startups, by name or alias (includes disambiguation)',
    'Apple',
    'Target',
    'Amazon',
  ),
  security: covers('Track high risk vulnerabilities', 'High CVSS Score or Prediction', 'Proof of Exploit'),
  technology: examples('Track specific technologies', 'Generative AI', 'Digital twins', 'Augmented reality'),
  threatActor: examples(
    'Track threat actors by name, alias, or type',
    'Lazarus Group',
    'Threat Actors from Iran',
    'Threat Actors targeting governments',
  ),
  threatIntelReport: { header: 'Track threat intelligence reports' },
} satisfies Record<string, TooltipDetails>
