/*
 * Shows how sources are presented and followed: feeds in a narrow and a wide form, follow buttons,
 * rows for adding to folders and boards, and a grid of example cards. Most samples are fixed.
 * SimilarFeeds and Rows hold state of their own, so a search for similar feeds and the toggled
 * rows respond to a tap without affecting anything else on the page.
 */
import { useState } from 'react'
import type { FeedShape } from '../../../../src/model/library/feed'
import { Board, Folder, Icon, Topic } from '../../../../src/ui/icons'
import { IconCard } from '../../../../src/ui/kit/display/IconCard'
import { Listbox } from '../../../../src/ui/kit/menu/Listbox'
import { DiscoverFeed } from '../../../../src/views/library/discover/DiscoverFeed'
import { AddRemoveMenuItem } from '../../../../src/views/library/discover/following/AddRemoveMenuItem'
import { FollowFeedButton } from '../../../../src/views/library/discover/following/FollowFeedButton'
import { WideDiscoverFeed } from '../../../../src/views/library/discover/following/WideDiscoverFeed'
import { ExampleCardGrid } from '../../../../src/views/library/discover/social/ExampleCardGrid'
import { sourceSign } from '../../pictures'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * The full feed from which several samples draw: two show it whole, one spreads it into a copy
 * with state 'dead', and a follow button takes just its id.
 */
const tidewright: FeedShape & { id: string } = {
  id: 'feed/https://tidewright.example/rss',
  title: 'Tidewright',
  description: 'Coasts, harbours and the water between them.',
  relevanceScore: 80,
  subscribers: 48_000,
  velocity: 14,
  visualUrl: sourceSign,
  website: 'https://tidewright.example',
}
/**
 * An id whose address holds a search for a keyword, unlike the ids of sites beside it.
 */
const googleNews = 'feed/https://news.google.com/news/feeds/section/q/%22ferries%22/?hl=en'

/**
 * The dormant feed has few fields and a title cut to at most 100 characters. The grid gets four
 * cards with a limit of 2, so that some are left over to be shown on demand.
 */
export default function FollowingSources() {
  return (
    <>
      <Samples name="DiscoverFeed" note="on tablets; not updated any more, with a long name" layout="rows">
        <DiscoverFeed feed={tidewright} />
        <DiscoverFeed
          feed={{ id: 'feed/a', title: longName.slice(0, 100), state: 'dormant', private: true }}
        />
      </Samples>
      <Samples name="WideDiscoverFeed" note="followed in place; with others like it" layout="rows">
        <SimilarFeeds />
        <WideDiscoverFeed feed={{ ...tidewright, state: 'dead' }} hideButtons hideFeedStats />
      </Samples>
      <Samples name="FollowFeedButton" note="by size; of a keyword, whose first articles take a while">
        <FollowFeedButton feedId="feed/https://ledgerline.example/rss" />
        <FollowFeedButton feedId={tidewright.id} size="small" />
        <FollowFeedButton feedId={googleNews} size="small" />
      </Samples>
      <Samples name="AddRemoveMenuItem" note="tap one" layout="rows">
        <Rows />
      </Samples>
      <Samples name="ExampleCardGrid" note="with more to show" layout="rows">
        <ExampleCardGrid
          cards={['ferries', 'trams', 'bakers', 'harbours'].map((label) => (
            <IconCard key={label} icon={Topic} label={label} onClick={() => {}} />
          ))}
          columns={{ xs: '2' }}
          kind="example"
          limit={2}
        />
      </Samples>
    </>
  )
}

/**
 * Closes the loop between the search and its result: the feed reports a title, the state keeps it,
 * and the section is handed back to the same feed as a prop.
 */
function SimilarFeeds() {
  // Stays undefined until a search, and the section is then undefined too. For the title
  // 'Tidewright' it becomes "Here stand sources like Tidewright."
  const [looksFor, setLooksFor] = useState<string>()
  return (
    <WideDiscoverFeed
      feed={tidewright}
      onFeedSearch={({ title }) => setLooksFor(title)}
      recommendedSourcesSection={looksFor && `Here stand sources like ${looksFor}.`}
    />
  )
}

/**
 * Three rows share one list of chosen names, while the disabled and the loading row stand outside
 * it and take no handler.
 */
function Rows() {
  const [chosen, setChosen] = useState(['Ferries'])
  // Builds a new array in either case, since React skips the render when it gets the same one
  // back. From ['Ferries'], a tap on Trams gives ['Ferries', 'Trams'], and a tap on Ferries then
  // gives ['Trams'].
  const toggle = (name: string) =>
    setChosen(chosen.includes(name) ? chosen.filter((other) => other !== name) : [...chosen, name])
  return (
    <div className="floating MenuSample">
      <Listbox aria-label="Folders and boards" role="listbox" deselectable>
        {(['add', 'save', 'select'] as const).map((verb, place) => {
          // Pairs verbs and names by position: add with Ferries, save with Trams, select with
          // Bakers. Both lists have three entries, so the empty fallback isn't reached; a fourth
          // verb would need a fourth name. The highlighted "er" occurs in Ferries and Bakers but
          // not in Trams.
          const name = ['Ferries', 'Trams', 'Bakers'][place] ?? ''
          return (
            <AddRemoveMenuItem
              key={verb}
              actionPhrase={verb}
              highlightedText="er"
              label={name}
              selected={chosen.includes(name)}
              visual={<Icon glyph={verb === 'add' ? Folder : Board} color="tertiary" />}
              onClick={() => toggle(name)}
            />
          )
        })}
        <AddRemoveMenuItem
          disabled
          label="Parks"
          visual={<Icon glyph={Folder} color="tertiary" disabled />}
        />
        <AddRemoveMenuItem loading label="Cafés" />
      </Listbox>
    </div>
  )
}
