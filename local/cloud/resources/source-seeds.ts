import type { PaletteName } from '../pictures/colours.ts'

/** A source as the cloud describes it to everybody. */
export interface Source {
  /** `feed/` and the address of the feed. */
  id: string
  title: string
  website: string
  description: string
  /** What it writes about, in the words of the topic catalogue. */
  topics: string[]
  language: string
  subscribers: number
  /** Articles a week. */
  velocity: number
  state?: 'alive' | 'dormant' | 'dead'
  iconUrl?: string
  visualUrl?: string
}

/** The sources that write the articles, by the name of their file and their palette. */
export const publishers: Record<PaletteName, Source> = {
  tidewright: publish('tidewright', 'feed/https://tidewright.example/rss', {
    title: 'Tidewright',
    description: 'Coasts, harbours and the water between them.',
    topics: ['oceans', 'climate', 'sport', 'travel', 'oil', 'environment', 'photography'],
    subscribers: 48_200,
  }),
  'lantern-street': publish('lantern-street', 'feed/https://lanternstreet.example/feed.xml', {
    title: 'Lantern Street',
    description: 'What a city does after dark, and who is awake to see it.',
    topics: [
      'cities',
      'culture',
      'architecture',
      'music',
      'comics',
      'relationships',
      'hospitality',
      'fashion',
      'writing',
    ],
    subscribers: 91_400,
  }),
  copperfold: publish('copperfold', 'feed/https://copperfold.example/feed', {
    title: 'Copperfold',
    description: 'How things are made, how they break, and how they are mended.',
    topics: ['tech', 'design', 'programming', 'gaming', 'telecom', 'aerospace', 'creativity', 'data-science'],
    subscribers: 203_000,
  }),
  'pallas-dispatch': publish('pallas-dispatch', 'feed/https://pallasdispatch.example/rss.xml', {
    title: 'Pallas Dispatch',
    description: 'Bridges, budgets and other things that a town builds together.',
    topics: ['politics', 'news', 'education', 'media', 'security', 'management'],
    subscribers: 67_900,
  }),
  'hedgerow-notes': publish('hedgerow-notes', 'feed/https://hedgerownotes.example/atom.xml', {
    title: 'Hedgerow Notes',
    description: 'Small observations from gardens, ponds and field edges.',
    topics: ['agriculture', 'gardening', 'ecology', 'crafts', 'diy'],
    subscribers: 35_600,
  }),
  'slow-signal': publish('slow-signal', 'feed/https://slowsignal.example/feed', {
    title: 'The Slow Signal',
    description: 'Science for people who don’t mind waiting for the answer.',
    topics: ['science', 'astronomy', 'mathematics', 'philosophy', 'healthcare', 'pharma'],
    subscribers: 156_000,
  }),
  // A query in the address: whoever forgets to encode the id follows another source.
  'saltbox-kitchen': publish(
    'saltbox-kitchen',
    'feed/https://saltboxkitchen.example/feed?edition=home&lang=en',
    {
      title: 'Saltbox Kitchen',
      description: 'Recipes that have been cooked more than once.',
      topics: ['food', 'cooking', 'health'],
      subscribers: 118_000,
    },
  ),
  ledgerline: publish('ledgerline', 'feed/https://ledgerline.example/rss', {
    title: 'Ledgerline',
    description: 'Money, work and the small print.',
    topics: [
      'business',
      'finance',
      'economics',
      'marketing',
      'advertising',
      'retail',
      'private-equity',
      'entrepreneurship',
      'leadership',
      'seo',
      'content-marketing',
    ],
    subscribers: 82_300,
  }),
}

/** The source of the articles that every reader finds hard. It has no sign and no picture. */
export const looseEnds: Source = {
  id: 'feed/https://looseends.example/feed?format=full&page=1',
  title: 'Loose Ends & Other Trouble',
  website: 'https://looseends.example/',
  description: 'Everything that does not fit <em>elsewhere</em>.',
  topics: [],
  language: 'en',
  subscribers: 3,
  velocity: 4,
}

function publish(
  name: PaletteName,
  id: string,
  about: Pick<Source, 'title' | 'description' | 'topics' | 'subscribers'>,
): Source {
  const sign = `local-cloud:/pictures/signs/${name}.svg`
  const website = `${new URL(id.slice('feed/'.length)).origin}/`
  return { id, website, language: 'en', velocity: 14, iconUrl: sign, visualUrl: sign, ...about }
}
