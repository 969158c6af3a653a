/*
 * Builds the addresses of the product's own pages from one origin, and from these the ids of the
 * feeds that announce news. The constants are computed once, when the module loads, and the two
 * checks at the end compare a stream id or an address with them.
 */
import { YouTubeDomain } from './address/outside-services'
import { pageRoute } from './address/page-route'
import { ProductWebOrigin } from './stream/stream-id'

/**
 * The path comes without a leading slash, because the slash is added here.
 */
const page = (path: string) => `${ProductWebOrigin}/${path}`

/** Our own pages about the product. */
export const ProductLinks = {
  ai: page('ai'),
  apiReference: page('developer/reference'),
  apiChangelog: page('developer/changelog'),
  caseStudies: page('case-studies'),
  changelog: page('changelog'),
  community: page('community'),
  documentation: page('docs'),
  engineeringBlog: page('engineering'),
  insightCards: page('insight-cards'),
  linkedIn: page('on/linkedin'),
  newFeatures: page('new-features'),
  newFeaturesForTeams: page('new-features/teams'),
  privacy: page('privacy'),
  resources: page('resources'),
  status: page('status'),
  terms: page('terms'),
  threatIntelEssentials: page('ti-essentials'),
  twitter: page('on/twitter'),
  webinars: page('webinars'),
} as const

/**
 * A feed id is "feed/" followed by the feed's full address, so a changed page path changes the id
 * as well.
 */
export const changelogFeedId = `feed/${ProductLinks.changelog}/feed.xml`
export const blogFeedId = `feed/${page('blog')}/feed.xml`
export const blogStreamUri = pageRoute('subscription/content', blogFeedId)

/** The feeds in which we announce things. */
export const announcementFeedIds: readonly string[] = [
  `feed/${ProductLinks.newFeatures}/feed.xml`,
  blogFeedId,
  changelogFeedId,
  `feed/${ProductLinks.caseStudies}/feed.xml`,
  `feed/https://www.${YouTubeDomain}/feeds/videos.xml?user=tandro`,
]

/**
 * Compares the whole id, so null, undefined and the bare address of the changelog page give false.
 */
export function isChangelogFeed(streamId: string | null | undefined): boolean {
  return streamId === changelogFeedId
}

const announcementPages = [
  page('outlook'),
  page('blog'),
  ProductLinks.threatIntelEssentials,
  ProductLinks.caseStudies,
  ProductLinks.newFeatures,
]

/** Whether an address or a feed id belongs to the pages on which we announce things. */
export function isProductAnnouncementUrl(text: string | null | undefined): boolean {
  // Looks for the page address anywhere in the text, so the blog's feed id matches although it
  // starts with "feed/". For null the search gives undefined, which counts as no match.
  return announcementPages.some((address) => text?.includes(address))
}
