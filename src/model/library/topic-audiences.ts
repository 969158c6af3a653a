/** Who a feed is recommended to, by what it writes about. */
export const RestrictedTopicAudiences = {
  cybersecurity: 'cybersecurity-only',
  marketIntel: 'market-intel-enterprise-only',
} as const
export type TopicAudience = (typeof RestrictedTopicAudiences)[keyof typeof RestrictedTopicAudiences]

/**
 * Lookups in a set are exact, so a topic matches only in lower case and with its spaces, as in
 * "cyber security".
 */
const securityTopics: ReadonlySet<string> = new Set([
  'security',
  'cyber security',
  'forensics',
  'malware',
  'osint',
  'vulnerabilities',
  'exploits',
  'sans',
  'phishing',
  'security tools',
  'pentest',
  'reverse engineering',
])

/**
 * Partial, because each table below names one audience; looking up the other one gives undefined.
 */
type AudienceTopics = Partial<Record<TopicAudience, ReadonlySet<string>>>

export const CybersecurityOnlyTopics: AudienceTopics = { 'cybersecurity-only': securityTopics }
export const MarketIntelOnlyTopics: AudienceTopics = { 'market-intel-enterprise-only': securityTopics }
