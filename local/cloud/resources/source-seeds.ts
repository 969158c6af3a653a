/*
 * Describes what a source is and holds the larger ones: the publishers, one paper about threats
 * and the product's own blog. The helpers below fill in what many sources share. `publish` serves
 * the publishers and derives website and sign, while `service` gives plain defaults that other
 * seeds and the AI feeds build on. An id is the word `feed/` followed by the address of the feed;
 * `service` puts that beginning on, `publish` takes it off to read the address.
 */
import type { WebAlert } from '../../../src/model/ai/web-alert'
import type { FeedJson } from '../../../src/model/library/feed'
import type { PaletteName } from '../pictures/colours.ts'
import { webOrigin } from '../web-origin.ts'

/** A source as the cloud describes it to everybody. */
export interface Source extends FeedJson {
  /**
   * Has to be unique, as sources are followed and looked up by it.
   */
  id: string
  title: string
  /**
   * The page for people, not the feed. Articles carry it as `htmlUrl`.
   */
  website: string
  /** What it writes about, in the words of the topic catalogue. */
  topics: string[]
}

/** The papers, by the name of their file and their palette. */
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
    topics: ['politics', 'news', 'education', 'media', 'management'],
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

/** For those who look for threats. */
export const drawbridge: Source = {
  id: 'feed/https://drawbridge.example/advisories.xml',
  title: 'Drawbridge',
  website: 'https://drawbridge.example/',
  description: 'Holes, break-ins and what to do about them.',
  topics: ['security', 'malware', 'vulnerabilities'],
  language: 'en',
  subscribers: 29_700,
  velocity: 6,
  iconUrl: 'local-cloud:/pictures/signs/drawbridge.svg',
  visualUrl: 'local-cloud:/pictures/signs/drawbridge.svg',
}

/** Our own news. The app draws its sign itself. */
export const productBlog: Source = {
  id: `feed/${webOrigin}/blog/feed.xml`,
  title: 'Tandro Blog',
  website: `${webOrigin}/blog`,
  description: 'What is new in Tandro.',
  topics: ['tandro'],
  language: 'en',
  subscribers: 412_000,
  velocity: 1,
}

/** How an article names its source. */
export function originOf({ id, title, website }: Source) {
  // Only the names change, `id` to `streamId` and `website` to `htmlUrl`; everything else about
  // the source is left out.
  return { streamId: id, title, htmlUrl: website }
}

/**
 * `name` chooses the sign and should equal the key in `publishers`. The compiler accepts any
 * palette name here, so a mix-up would go unnoticed and show another paper's sign.
 */
function publish(
  name: PaletteName,
  id: string,
  about: Pick<Source, 'title' | 'description' | 'topics' | 'subscribers'>,
): Source {
  const sign = `local-cloud:/pictures/signs/${name}.svg`
  // Only scheme and host of the feed remain. For Saltbox Kitchen the path `/feed` and the query
  // `edition=home&lang=en` fall away. An address that does not parse throws, and as this runs
  // while the module loads, nothing that imports it would start.
  const website = `${new URL(id.slice('feed/'.length)).origin}/`
  // All publishers share the language and a velocity of 14. The type of `about` has neither field,
  // so a publisher that differs is written out in full, as `drawbridge` is.
  return { id, website, language: 'en', velocity: 14, iconUrl: sign, visualUrl: sign, ...about }
}

/** What an AI feed finds can be followed like any other source. */
export function publishAiFeed({ id, feedId, title = '' }: WebAlert): Source {
  // The beginning is cut off because `service` adds it again, so the id of the source equals the
  // `feedId` of the alert. `alertId` leads back to the alert itself. A missing title becomes an
  // empty one.
  return {
    ...service(feedId.slice('feed/'.length), { title, website: webOrigin }),
    isTandroFeed: true,
    tandroFeedType: 'WebAlert',
    alertId: id,
  }
}

/**
 * Expects the bare address, without `feed/`, and does not check it: with the beginning left on,
 * the id would carry it twice.
 */
export function service(address: string, about: Pick<Source, 'title' | 'website'>): Source {
  // `about` comes last but holds only title and website. Callers who want other values spread the
  // result and set theirs after it. The list of topics is a new one at each call, so sources never
  // share it.
  return {
    id: `feed/${address}`,
    description: '',
    topics: [],
    language: 'en',
    subscribers: 1,
    velocity: 1,
    ...about,
  }
}
