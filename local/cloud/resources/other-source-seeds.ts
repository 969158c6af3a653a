import { webOrigin } from '../web-origin.ts'
import { aiFeeds } from './ai-feed-seeds.ts'
import { smallPapers, townPapers } from './small-paper-seeds.ts'
import { drawbridge, productBlog, publishAiFeed, publishers, type Source, service } from './source-seeds.ts'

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

/** Sources of other services, each with a form of its own. The app knows them by the address in their id. */
export const outside = {
  keyword: service('https://news.google.com/news/rss/search/section/q/sea%20wall/sea%20wall?ned=us', {
    title: '"sea wall" - Google News',
    website: 'https://news.google.com/search?q=sea%20wall',
  }),
  alert: service('https://www.google.com/alerts/feeds/0481516/2342', {
    title: 'Google Alert - kelp',
    website: 'https://www.google.com/alerts',
  }),
  reddit: service('https://api.reddit.com/r/harbours', {
    title: 'harbours Subreddit Posts',
    website: 'https://www.reddit.com/r/harbours',
  }),
  twitter: service('https://twitter.com/corrie_harbour', {
    title: 'corrie_harbour Tweets',
    website: 'https://twitter.com/corrie_harbour',
  }),
  bluesky: service('https://bsky.app/profile/wilma.example', {
    title: 'Wilma Ashby',
    website: 'https://bsky.app/profile/wilma.example',
  }),
  youtube: service('https://www.youtube.com/feeds/videos.xml?channel_id=UCskarralight', {
    title: 'Skarra Light',
    website: 'https://www.youtube.com/channel/UCskarralight',
  }),
  vimeo: service('https://vimeo.com/channels/corrieferries/videos/rss', {
    title: 'Corrie Ferries on film',
    website: 'https://vimeo.com/channels/corrieferries',
  }),
  linkedin: service('https://lakemark.example/linkedin.xml', {
    title: 'Lakemark | LinkedIn',
    website: 'https://www.linkedin.com/company/lakemark',
  }),
  newsletter: {
    ...service(`${webOrigin}/email/mira.k7f3`, { title: 'The Friday Letter', website: '' }),
    isEmailFeed: true,
  },
}

/** Still followed, although they bring nothing any more. */
export const silent: Source[] = [
  {
    ...service('https://quietpages.example/rss', {
      title: 'Quiet Pages',
      website: 'https://quietpages.example/',
    }),
    state: 'dormant',
  },
  {
    ...service('https://old-pier.example/rss', {
      title: 'The Old Pier',
      website: 'https://old-pier.example/',
    }),
    state: 'dead.notaccessed',
  },
]

/** Small papers with little to say, which somebody reads to the end. By the name of their file. */
export const localPapers = {
  'marl-gazette': localPaper('https://marlgazette.example/rss', 'The Marl Gazette'),
  'wickfield-echo': localPaper('https://wickfieldecho.example/feed', 'Wickfield Echo'),
  'orrin-notices': localPaper('https://orrin.example/notices.xml', 'Orrin Notices'),
}

/** Followed, but nothing has come from them yet. */
export const awaited: Source[] = [
  {
    ...service(`${webOrigin}/email/mira.p2q8`, { title: 'Sunday Supplement', website: '' }),
    isEmailFeed: true,
  },
  service(`${webOrigin}/web/pool-hours`, {
    title: 'Opening hours of the pool',
    website: 'https://orrin.example/pool',
  }),
]

/** Articles that only code would write. Nobody follows it, so that it weighs on no list. */
export const heavyGoing: Source = {
  ...service('https://heavygoing.example/feed', {
    title: 'Heavy Going',
    website: 'https://heavygoing.example/',
  }),
  description: 'Very long, very wide and very many.',
}

export function seedSources(): Map<string, Source> {
  const sources = [
    ...Object.values(publishers),
    drawbridge,
    productBlog,
    looseEnds,
    ...Object.values(outside),
    ...silent,
    ...Object.values(localPapers),
    ...Object.values(smallPapers),
    ...townPapers,
    ...awaited,
    heavyGoing,
    ...aiFeeds.map(publishAiFeed),
  ]
  return new Map(sources.map((source) => [source.id, { ...source }]))
}

function localPaper(address: string, title: string): Source {
  return { ...service(address, { title, website: `${new URL(address).origin}/` }), subscribers: 240 }
}
