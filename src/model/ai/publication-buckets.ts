/*
 * Defines the collections of publications that are offered as sources, singly and in lists by
 * field. The items are built by one helper when the module loads, and the lists reuse some of the
 * single constants, so a changed constant changes its list too.
 */
import type { SourceItem } from './source-item'

// Collections of publications that the cloud keeps. It has more of them than these.
export const allTopicsBucket = {
  ...bucket('discovery:all-topics', 'All Tandro sources'),
  description: 'Millions of news sites, blogs, trade magazines, subreddits, newsletters, and more',
}
/**
 * The label is only for display: serializeSearchQuery leaves it out and passes on the type, id and
 * tier.
 */
export const businessStrategyBucket = bucket('byf:business-and-strategy', 'Business & Strategy')
export const cybersecurityBucket = bucket('byf:cybersecurity-bundle', 'Cybersecurity')
export const industryBucket = bucket('byf:industry-bundle', 'Market intel')
export const pressReleasesBucket = bucket('byf:press-releases', 'Press releases')
export const techBucket = bucket('byf:tech', 'Tech blogs')

/** Offered for market intelligence. */
export const industryBuckets: readonly SourceItem[] = [
  businessStrategyBucket,
  techBucket,
  pressReleasesBucket,
  bucket('byf:research', 'Research journals'),
  bucket('byf:national-newspapers', 'National newspapers'),
]

/** Offered for threat intelligence. */
export const cybersecurityBuckets: readonly SourceItem[] = [
  cybersecurityBucket,
  bucket('cybersecurity:threat-research', 'Threat research'),
  bucket('cybersecurity:ciso', 'CISO'),
  bucket('cybersecurity:security-vendors', 'Security vendors'),
  bucket('cybersecurity:vulnerabilities', 'Vulnerabilities'),
  bucket('cybersecurity:foreign-affairs', 'Foreign affairs'),
  bucket('cybersecurity:risk', 'Physical risk'),
]

/**
 * This must stay a function declaration. It is hoisted, so the constants above can call it while
 * the module loads; an arrow function in a const would throw there.
 */
function bucket(id: string, label: string): SourceItem {
  return { id, label, tier: 'tier1', type: 'publicationBucket' }
}
