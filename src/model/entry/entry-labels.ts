import { getHostname } from '../address/url-parts'
import { isInsightCardAvailable } from '../ai/insight-card'
import type { LayerPart } from '../ai/layer'
import { mitreAttackIdPrefix } from '../ai/nlp-id'
import { getCvssLabel } from '../ai/vulnerability'
import { isGoogleNewsUrl } from '../library/google-news'
import { classifyStreamId } from '../stream/stream-id'
import { cutAtCharacters, truncate } from '../text/shorten'
import { formatRelativeDay } from '../time/dates'
import type { JSONEntry } from './entry'
import type { EntityMention, EntryMeme, RelatedEntry } from './entry-json'

/** The name of the source, or else the host name of the article. */
export function getSourceName(entry: JSONEntry): string | undefined {
  return entry.getCleanSourceTitle() || getHostname(entry.getBestAlternateLink())
}

export function getRelatedSourceName({ feedId, feedTitle = '' }: RelatedEntry): string {
  if (isGoogleNewsUrl(feedId)) return 'Google News'
  return truncate(cutAtCharacters(feedTitle, ':-'), 20)
}

/** The date that lists show for the article. */
export function getListedDate(entry: JSONEntry): Date {
  return entry.getActionDate() ?? entry.getCrawledDate()
}

/** The heading for the article in a list that is grouped by date. */
export function getEntryDateHeading(entry: JSONEntry): string {
  return formatRelativeDay(getListedDate(entry))
}

export function getIxoSummarySentences(entry: JSONEntry): string[] {
  return (entry.getIxoSummary()?.sentences ?? []).map(({ text }) => text)
}

/**
 * The trending story that the article belongs to. The cloud's choice counts only if the user wants stories to be
 * grouped.
 */
export function getEntryMeme(entry: JSONEntry): EntryMeme | undefined {
  const isClustering = corvane.service('preferences').getPreference('enableClustering') === 'yes'
  return entry.getMeme() ?? (isClustering ? entry.getFeaturedMeme() : undefined)
}

/** The folder to which a new rule about the article applies, if the user may change rules there. */
export function getEntryCollectionId(entry: JSONEntry): string | undefined {
  const viaStreamId = entry.getViaStreamId()
  const { isCategory, isEnterprise } = classifyStreamId(viaStreamId)
  const isTeamAdmin = corvane.hasAdminBusinessAccess()
  if (isCategory && (isTeamAdmin || !isEnterprise)) return viaStreamId
  if (isTeamAdmin) return entry.listEnterpriseCollections()[0]?.id
  return corvane.isUserAdmin() ? entry.listPersonalCollections()[0]?.id : undefined
}

export function isInlineEntitiesEnabled(): boolean {
  return corvane.service('preferences').getPreference('enableInlineEntities') === 'yes'
}

interface VulnerabilityLabel {
  label: string
  isSevere: boolean
  isSingleVulnerability: boolean
}

/** Returns "CVE-2024-1 (CVSS 9.8 ex)" or "3 CVEs". */
export function getVulnerabilityLabel(
  entry: JSONEntry,
  { showPrioritySeverity = false } = {},
): VulnerabilityLabel {
  const vulnerabilities = entry.getVulnerabilities()
  const [vulnerability, ...others] = vulnerabilities
  if (!vulnerability || others.length > 0) {
    return { label: `${vulnerabilities.length} CVEs`, isSevere: false, isSingleVulnerability: false }
  }
  const { label = '', vulnerabilityInfo } = vulnerability
  const score = getCvssLabel(
    vulnerabilityInfo,
    showPrioritySeverity ? entry.getPrioritySeverity() : undefined,
  )
  return {
    label: score ? `${label} (${score})` : label,
    isSevere: isSevere(vulnerabilityInfo),
    isSingleVulnerability: true,
  }
}

export function isSevere({ cvssScore = 0, hasExploit }: EntityMention['vulnerabilityInfo'] = {}): boolean {
  return cvssScore > 8 || (cvssScore > 5 && Boolean(hasExploit))
}

/** The name of the attack's technique, or the number of techniques. */
export function getTechniqueLabel(entry: JSONEntry): string {
  const techniques = entry.listEntities(mitreAttackIdPrefix)
  return techniques.length > 1 ? `${techniques.length} TTPs` : (techniques[0]?.label ?? '')
}

/** Whether the parts by which a rule has found the article have more to show than their names. */
export function hasInsightEntities(parts: readonly LayerPart[], isComplexFilter = false): boolean {
  const everyFocus = { isMarketIntelAccount: true, isThreatIntelAccount: true }
  return parts.some((part) => isComplexFilter || part.causes || isInsightCardAvailable(part, everyFocus))
}
