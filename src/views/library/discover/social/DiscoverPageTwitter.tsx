/*
 * Sets up the shared search tab for Twitter. A query is first turned into Twitter addresses, each
 * of these is searched separately, and the feeds found are joined into one list. Until Twitter is
 * connected, the prompt offers the tutorial and has no button to connect.
 */
import { TwitterDomain, TwitterOrigin } from '../../../../model/address/outside-services'
import { buildTwitterUrls, TwitterSetupHelpUrl } from '../../../../model/library/twitter'
import { Keyword, Person, Topic, TopicList, TwitterSign } from '../../../../ui/icons'
import { EmptyStateWithActions } from '../../../../ui/mobile/page/EmptyStateWithActions'
import type { DiscoverTabProps } from '../discover-tab'
import { openTutorial, type SocialExample, type SocialService, SocialTab } from './SocialTab'

/**
 * A limit for each address, not for the whole search: a query that turns into three addresses can
 * bring up to nine feeds.
 */
const FEEDS_PER_ADDRESS = 3

const twitter: SocialService = {
  id: 'twitter',
  askFeeds,
  columns: { xs: '2', md: '4' },
  learnMore: 'Would you like to learn more about getting Tweets in Tandro?',
  nothingFound: 'No Twitter feeds match your search.',
  placeholder: 'Search @account, #hashtag, search, list URL',
  signs: ['#', '@'],
  tutorialUrl: TwitterSetupHelpUrl,
  typingRest: 1200,
}

const examples: SocialExample[] = [
  { label: '@tandro', glyph: Person, query: '@tandro' },
  { label: '#b2bmarketing', glyph: Topic, query: '#b2bmarketing' },
  { label: 'AdWeek Marketing Top 50 List', glyph: TopicList, query: `${TwitterOrigin}/i/lists/1000001` },
  { label: 'Mentions of Microsoft', glyph: Keyword, query: `${TwitterOrigin}/search?q=microsoft` },
  { label: 'Your Twitter timeline', glyph: TwitterSign, query: `${TwitterDomain}/` },
]

/** Finds people, hashtags, lists and searches on Twitter. */
export function DiscoverPageTwitter(props: DiscoverTabProps) {
  return <SocialTab {...props} examples={examples} prompt={<TwitterPrompt />} service={twitter} />
}

function TwitterPrompt() {
  return (
    <EmptyStateWithActions
      illustration="/images/illustrations/ixo-reading-day.svg"
      illustrationDark="/images/illustrations/ixo-reading-night.svg"
      imageAlt=""
      header="Connect to Twitter"
      description="Give Tandro read-only access to Twitter so you can reads Tweets in your Tandro. This integration requires a separate subscription to the Twitter API v2 at the Basic tier or above."
      actions={[{ label: 'See tutorial', importance: 'primary', onClick: () => openTutorial(twitter) }]}
    />
  )
}

async function askFeeds(query: string) {
  // The cloud doesn't recognise the addresses of the mobile website.
  const addresses = buildTwitterUrls(query.replace(`mobile.${TwitterDomain}`, TwitterDomain))
  const options = { fullTerm: true, numResults: FEEDS_PER_ADDRESS }
  const ask = (address: string) => corvane.service('feeds').askSearchFeeds(address, options)
  // The addresses are asked at the same time, but the feeds keep the order of the addresses,
  // whichever answer comes first. If one request fails, the whole search fails and the tab shows
  // the error.
  return (await Promise.all(addresses.map(ask))).flat()
}
