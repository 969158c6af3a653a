/*
 * Sets up the shared search tab for Reddit and supplies what it shows until Reddit is connected.
 * The examples depend on the kind of account, and each carries the query that a tap looks up. The
 * prompt has two forms: members of a team who are no admins are told to ask one, and others get a
 * button that connects, or that starts the sign-up flow if they are signed out.
 */
import { useState } from 'react'
import { askWithin } from '../../../../core/base/ask-within'
import { PATIENCE, tellWhenSlow } from '../../../../core/base/tell-when-slow'
import { RedditDomain } from '../../../../model/address/outside-services'
import { RedditTutorialUrl } from '../../../../model/library/reddit'
import {
  Data,
  DetectionRule,
  Key,
  Keyword,
  Malware,
  Phone,
  RedditSign,
  Space,
  Sustainability,
  ThreatActor,
  Today,
  Vehicle,
  Vulnerability,
} from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { EmptyStateWithActions } from '../../../../ui/mobile/page/EmptyStateWithActions'
import { type DiscoverTabProps, discoverRoute } from '../discover-tab'
import { openTutorial, type SocialExample, type SocialService, SocialTab } from './SocialTab'

const reddit: SocialService = {
  id: 'reddit',
  // Looks the service up at each search, so that it needn't exist yet when this module is loaded.
  askFeeds: (query) => corvane.service('reddit').askFeeds(query),
  columns: { xs: '1', md: '2', lg: '3', xl: '4' },
  learnMore: 'Would you like to learn more about getting Reddit feeds in Tandro?',
  nothingFound: 'No Reddit feeds match your search.',
  placeholder: 'Search term, r/subreddit, or Reddit URL',
  signs: [],
  tutorialUrl: RedditTutorialUrl,
  typingRest: 800,
}

const homepage = { label: 'Your Reddit homepage', glyph: RedditSign, query: `https://www.${RedditDomain}` }

/**
 * These lists are built while the module loads. They can call `searchFor`, which stands further
 * down, only because function declarations are hoisted; an arrow function in a `const` would throw
 * here.
 */
const threatIntelExamples: SocialExample[] = [
  { label: 'r/blueteamsec', glyph: Vulnerability, query: 'r/blueteamsec' },
  { label: 'r/cybersecurity', glyph: Key, query: 'r/cybersecurity' },
  { label: 'r/InfoSecNews', glyph: Today, query: 'r/InfoSecNews' },
  { label: 'r/malware', glyph: Malware, query: 'r/malware' },
  { label: 'r/netsec', glyph: DetectionRule, query: 'r/netsec' },
  { label: 'r/OSINT', glyph: Keyword, query: 'r/OSINT' },
  { label: 'Mentions of APT29', glyph: ThreatActor, query: searchFor('APT29') },
  homepage,
]

/**
 * The labels must differ within a list, since `SocialTab` uses them as React keys. The cards
 * appear in this order.
 */
const commonExamples: SocialExample[] = [
  { label: 'r/DataIsBeautiful', glyph: Data, query: 'r/dataisbeautiful' },
  { label: 'r/Android', glyph: Phone, query: 'r/Android' },
  { label: 'r/RenewableEnergy', glyph: Sustainability, query: 'r/RenewableEnergy' },
  { label: 'r/Space', glyph: Space, query: 'r/space' },
  { label: 'r/SelfDrivingCars', glyph: Vehicle, query: 'r/SelfDrivingCars' },
  { label: 'r/netsec', glyph: Key, query: 'r/netsec' },
  { label: 'Mentions of Waymo', glyph: Keyword, query: searchFor('Waymo') },
  homepage,
]

/** Finds subreddits and searches on Reddit. */
export function DiscoverPageReddit(props: DiscoverTabProps) {
  const examples = corvane.isThreatIntelAccount() ? threatIntelExamples : commonExamples
  return <SocialTab {...props} examples={examples} prompt={<RedditPrompt />} service={reddit} />
}

function RedditPrompt() {
  // Shared by both forms of the prompt.
  const picture = {
    illustration: '/images/illustrations/ixo-reading-day.svg',
    illustrationDark: '/images/illustrations/ixo-reading-night.svg',
    imageAlt: '',
  }
  // Only members without admin rights stop here. Admins of a team and users without business
  // access go on to the button that connects.
  if (corvane.hasBusinessAccess() && !corvane.hasAdminBusinessAccess()) {
    return (
      <EmptyStateWithActions
        {...picture}
        header="Connect to Reddit"
        description="Ask an admin to connect your team to a Reddit account to find and follow Reddit feeds."
      />
    )
  }
  return (
    <EmptyStateWithActions
      {...picture}
      header="Get Reddit feeds in Tandro"
      description="Connect to Reddit to follow searches, communities, and your personal Reddit feed."
      actions={[
        <ConnectButton key="connect" />,
        { label: 'See tutorial', importance: 'secondary', onClick: () => openTutorial(reddit) },
      ]}
    />
  )
}

function ConnectButton() {
  const [isBusy, setIsBusy] = useState(false)
  async function connect() {
    // Nothing is connected for a signed-out user, and the button doesn't turn busy. The flow
    // receives the route of this tab.
    if (!corvane.getUserId()) {
      return corvane.service('auth').startFlow('signup', discoverRoute('redditFeeds'))
    }
    setIsBusy(true)
    // The result isn't kept here. `SocialTab` listens for the change of the connection and then
    // draws the search in place of the prompt, including this button.
    await askWithin(PATIENCE, tellWhenSlow(corvane.service('integrations').connect('reddit')))
    setIsBusy(false)
  }
  return (
    <Button size="medium" importance="primary" label="Connect to Reddit" loading={isBusy} onClick={connect} />
  )
}

/** The address of a search for posted links with exactly this phrase. */
function searchFor(phrase: string): string {
  // `%22` is an encoded double quote, so "APT29" becomes `q=%22APT29%22`. The phrase itself is
  // inserted as it is, so it must not contain characters that need encoding, such as spaces or
  // "&".
  return `https://www.${RedditDomain}/search/?q=%22${phrase}%22&type=link`
}
