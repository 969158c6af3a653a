/*
 * Checks how raw records become the sources, folders, boards and rules that the app shows. Some
 * tests start from the field readers, which discard values of the wrong type, and pass the result
 * on to the normalizers; others call the normalizers directly. Preferences and folder labels come
 * from fake services that are set up before each test. Source records usually go through twice,
 * since completing a finished record must not change it. Most expectations use `toMatchObject`, so
 * fields that a case does not name are not checked.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { settings } from '../../core/base/settings'
import { type Reader, readListOf } from '../field-readers'
import { changelogFeedId } from '../product-site'
import { builtInPictures } from './built-in-pictures'
import type { FeedJson } from './feed'
import { readCollection, readFeed, readFilter, readMuteFilter, readPriority, readTag } from './library-fields'
import { normalizeCollections } from './normalize-collections'
import { normalizeFeeds } from './normalize-feeds'
import { normalizeFilters, normalizeMuteFilters, normalizePriorities } from './normalize-rules'
import { normalizeTags } from './normalize-tags'
import { sortCollectionsByOrdering } from './sorting'

beforeEach(() => {
  settings.faviconService = 'https://icons.test/icon'
  // Only the page of `visited.test` has a preference, so other sources fall back to `inline`. The
  // index has no entry for `user/ada/category/gone`, which lets a rule point to a deleted folder.
  fakeServices(
    {
      preferences: {
        getPagePreference: (_name, { contextId }) =>
          contextId === 'subscription/feed/https://visited.test/rss' ? 'visit' : undefined,
      },
      collections: {
        askLabelsIndex: async () => ({
          'user/ada/category/sea': 'Sea',
          'user/ada/category/global.all': 'All Personal Feeds',
          'enterprise/halyard/category/global.all': 'All Team Feeds',
        }),
      },
    },
    { getEnterpriseId: () => 'halyard' },
  )
})
// Removes stubbed globals, so that no test inherits them from the one before.
afterEach(() => vi.unstubAllGlobals())

/** Services complete their records each time they return them. */
async function normalizeTwice(feed: FeedJson) {
  // The copy is essential: the second pass changes the same object, so without `structuredClone`
  // the comparison would hold an object against itself and could not fail.
  const [first] = structuredClone(await normalizeFeeds([feed]))
  const [second] = await normalizeFeeds([feed])
  expect(second).toEqual(first)
  return second
}

const news = 'feed/https://news.google.com/rss/search?q='
const alert = 'feed/https://www.google.com/alerts/feeds/1/2'

// The first two cases cover cleaning: tags and the ending ` - MEDIUM` leave the title, and
// `feedId` stands in for a missing `id`. The Google News cases cover a title with the service's
// own ending and one that is merely an address. The last alert has no known prefix, so its title
// stays and only the general description is added.
test.each([
  [
    { id: 'feed/x', title: '<b>Sea</b>\n notes - MEDIUM' },
    { title: 'Sea notes', subscribers: 1, state: 'alive' },
  ],
  [
    { feedId: 'feed/feed://a.test/rss' },
    { id: 'feed/http://a.test/rss', streamId: 'feed/http://a.test/rss', title: '' },
  ],
  [
    { id: 'feed/https://visited.test/rss', state: 'dead.gone' as const },
    { navigation: 'visit', state: 'dead.gone' },
  ],
  [
    { id: `${news}sea+wall+site:a.test`, title: '"sea wall" - Google News' },
    { title: 'sea wall in a.test', description: 'Track mentions of sea wall within a.test' },
  ],
  [
    { id: `${news}kelp`, title: 'https://news.google.com/rss' },
    {
      title: 'kelp',
      defaultTitle: 'kelp',
      isGoogleNews: true,
      description: "Track mentions of kelp across the world's top news publications",
    },
  ],
  [
    { id: alert, title: 'Google Alert - kelp' },
    {
      title: 'kelp – Google Alert',
      description: 'Get the content of your kelp Google Alert delivered to your Tandro',
    },
  ],
  [
    { id: alert, title: 'Kelp' },
    { title: 'Kelp', description: 'Get the content of your Google Alerts delivered to your Tandro' },
  ],
])('the feed %j is shown as %j', async (feed, expected) => {
  expect(await normalizeTwice(feed)).toMatchObject(expected)
})

test('what is no record is left out of every list', async () => {
  // One usable record stands between things that are none. Its own list of sources holds a null
  // and an empty record, neither of which has an id to open.
  const list = [null, 7, { id: 'user/ada/category/1', label: 'Sea', feeds: [null, {}] }]
  const readers: Reader<object>[] = [readCollection, readFeed, readTag, readPriority, readFilter]
  for (const read of readers) expect(readListOf(read)(list)).toHaveLength(1)
  // The empty source must be gone by the end, because `normalizeCollection` keeps only records
  // with an `id` or a `feedId`.
  expect(await normalizeCollections(readListOf(readCollection)(list) ?? [])).toMatchObject([{ feeds: [] }])
})

test('what a publisher got wrong counts as missing', async () => {
  // Each field fails in its own way: a wrong type, a kind of picture that is refused, and a scheme
  // split by a line break.
  const broken = readFeed({
    id: 'feed/https://a.test/rss',
    title: 7,
    description: {},
    iconUrl: [],
    // Such a drawing can keep the browser busy for ever.
    coverUrl: 'data:image/svg+xml,%3Csvg/%3E',
    website: 'java\nscript:x',
  })
  // If the reader rejected the whole record, the empty one used here would be dropped and the
  // expectation would fail. With no website left, the favicon is looked up by the domain in the
  // feed id.
  expect(await normalizeTwice(broken ?? {})).toMatchObject({
    title: '',
    description: '',
    iconUrl: undefined,
    coverUrl: undefined,
    website: undefined,
    favicon: 'https://icons.test/icon?domain=a.test&alt=feed',
  })
})

test('a name of many pages, which browsers take minutes to lay out, is cut short', async () => {
  // Two characters repeated 9000 times make 18,000, far above the limit of 600 that is checked
  // below.
  const book = '\u0627 '.repeat(9000)
  const folder = readCollection({
    id: 'enterprise/reef/category/1',
    label: book,
    feeds: [{ id: 'feed/a', title: book, website: book }],
  })
  const [feed] = folder?.feeds ?? []
  // The mute filter skips its reader here, so its label has to be shortened by
  // `normalizeMuteFilters` itself. The folder and its source are cut by `readCollection`.
  const [muted] = await normalizeMuteFilters([{ streamId: 'a', term: { text: book } }])
  // A name that is missing altogether also fails, because `undefined` is not a number that can be
  // compared.
  for (const name of [folder?.label, feed?.title, feed?.website, muted?.label])
    expect(name?.length).toBeLessThan(600)
})

test('what colleagues got wrong counts as missing', async () => {
  // One record carries the mistakes for all kinds at once, and each reader picks out the fields it
  // knows.
  const wrong = { label: 7, users: [null, { userId: 'ada' }], feeds: null }
  const rule = { streamIds: 7, layers: [null, { type: 'matches', parts: null }], searchQuery: {} }
  // `changes` is spread last so that a test can repair a single field. The second record has a
  // number as its id and must be dropped, which is why the expected lists hold one item.
  const read = <Item extends object>(reader: Reader<Item>, changes = {}) =>
    readListOf(reader)([{ id: 'enterprise/reef/tag/1', ...wrong, ...rule, ...changes }, { id: 7 }]) ?? []
  const sound = { users: [{ userId: 'ada' }] }
  // The label is repaired for this case only, since `normalizeTags` leaves out boards without one
  // and the list would be empty.
  expect(await normalizeTags(read(readTag, { label: 'Sea' }))).toMatchObject([sound])
  expect(await normalizeCollections(read(readCollection))).toMatchObject([{ ...sound, label: '', feeds: [] }])
  expect(await normalizePriorities(read(readPriority))).toMatchObject([
    { label: 'unnamed', layers: [{ type: 'matches' }] },
  ])
  expect(await normalizeFilters(read(readFilter))).toMatchObject([{ label: 'unnamed' }])
  const muted = [
    { streamId: 'a', term: null },
    { streamId: 'a', term: { text: 'sea' } },
  ]
  // A mute filter without a term has nothing to match, so the reader drops it; the sound one must
  // come through unchanged.
  expect(readListOf(readMuteFilter)(muted)).toEqual(muted.slice(1))
  // A term with only an id is still valid, but offers neither a label nor a text to show.
  expect(await normalizeMuteFilters([{ streamId: 'a', term: { id: '7' } }])).toMatchObject([
    { label: 'unnamed' },
  ])
})

test('a rule keeps the conditions that only other apps know', () => {
  // The extra filter objects are not used by the normalizers. They must survive reading all the
  // same, or saving the rule again would lose them.
  const conditions = [
    { type: 'cvssScore', value: 7, vulnerabilityFilter: { field: 'cvssScore', value: [7, 10] } },
    { type: 'victimSize', cyberAttacksFilter: { field: 'victimSize', value: ['Small'] } },
  ]
  const priority = readPriority({
    id: 'user/ada/priority/1',
    layers: [{ type: 'cyberAttack', parts: conditions }],
  })
  // `toEqual` compares the nested objects in depth, so a dropped field or a shortened range such
  // as `[7, 10]` would fail.
  expect(priority?.layers?.[0]?.parts).toEqual(conditions)
})

const { board, feed: generic, google, newsletter, product, webAlert, youTube } = builtInPictures
const channel = 'feed/https://www.youtube.com/feeds/videos.xml?channel_id=1'
/**
 * The flag and `tandroFeedType` select the built-in pictures, so the address can be the same in
 * several cases.
 */
const ownFeed = { id: 'feed/https://own.test/1', isTandroFeed: true }

// Addresses of pictures starting with `http:` or `//` are expected with `https:`. A channel keeps
// its own icon and has the YouTube one as fallback, whereas newsletters and Google Alerts lose the
// icon they came with. The expected type adds two fields that the raw record does not declare.
test.each<[string, FeedJson, FeedJson & { fallbackIconUrl?: string; favicon?: string }]>([
  [
    'a website',
    { id: 'feed/https://a.test/rss', website: 'a.test', visualUrl: 'http://cdn.test/a.png' },
    {
      favicon: 'https://icons.test/icon?domain=&alt=feed',
      fallbackIconUrl: generic.icon,
      visualUrl: 'https://cdn.test/a.png',
    },
  ],
  [
    'a public board',
    { ...ownFeed, tandroFeedType: 'PublicBoard' },
    { iconUrl: generic.icon, visualUrl: board.visual },
  ],
  [
    'the public board of a person',
    { ...ownFeed, tandroFeedType: 'PublicBoard', ownerPicture: '//cdn.test/ada.png' },
    {
      iconUrl: 'https://cdn.test/ada.png',
      visualUrl: 'https://cdn.test/ada.png',
      fallbackIconUrl: generic.icon,
    },
  ],
  [
    'an AI feed',
    { ...ownFeed, tandroFeedType: 'WebAlert' },
    { iconUrl: webAlert.icon, visualUrl: webAlert.visual },
  ],
  [
    'a newsletter',
    { id: 'feed/1', isEmailFeed: true, iconUrl: 'https://a.test/i' },
    { iconUrl: newsletter.icon },
  ],
  ['our own news', { id: changelogFeedId }, { iconUrl: product.icon, visualUrl: product.visual }],
  ['a channel', { id: channel }, { iconUrl: youTube.icon, visualUrl: youTube.visual }],
  [
    'a channel with a picture',
    { id: channel, iconUrl: 'https://cdn.test/c.png' },
    { iconUrl: 'https://cdn.test/c.png', fallbackIconUrl: youTube.icon, visualUrl: youTube.visual },
  ],
  [
    'a Google Alert',
    { id: alert, iconUrl: 'https://a.test/i' },
    { iconUrl: google.icon, visualUrl: google.visual },
  ],
])('%s has its pictures', async (_kind, feed, pictures) => {
  // Completing twice matters for pictures: a built-in icon written to `iconUrl` by the first pass
  // must not be taken for the source's own icon by the second.
  expect(await normalizeTwice(feed)).toMatchObject(pictures)
})

test('folders and their sources stand in order, and find them by id', async () => {
  const folder = (name: string, label?: string, feeds?: FeedJson[]) => ({
    id: `user/ada/category/${name}`,
    label,
    feeds,
  })
  // The labels `Aa` and `Zz` would put these special folders at the opposite ends if the alphabet
  // decided. The accents check that `Éclairs` is filed between `Dunes` and `Fish`, and `ápe`
  // before `Zebra`. One source has no title and comes first, because its title is completed to an
  // empty text.
  const folders = [
    folder('global.uncategorized', 'Aa'),
    folder('1', 'Fish'),
    folder('2', 'Éclairs', [
      { id: 'feed/z', title: 'Zebra' },
      { id: 'feed/a', title: 'ápe' },
      { id: 'feed/0' },
    ]),
    folder('3', 'Dunes'),
    folder('global.must', 'Zz'),
    { id: 'enterprise/halyard/category/1', label: 'éclairs' },
  ]
  const sorted = await normalizeCollections(folders)
  expect(sorted.map(({ label }) => label)).toEqual([
    'Favorites (old)',
    'Dunes',
    'Éclairs',
    'éclairs',
    'Fish',
    'Aa',
  ])

  // Skips the favorites and `Dunes`; the next two are the personal and the team folder of nearly
  // the same name.
  const [, , eclairs, teamFolder] = sorted
  expect(eclairs?.uri).toBe('collection/content/user/ada/category/2')
  // Email settings belong to team folders only, so the field must be absent here, not just empty.
  expect(eclairs).not.toHaveProperty('emailSettings')
  expect(eclairs?.feeds.map(({ id }) => id)).toEqual(['feed/0', 'feed/a', 'feed/z'])
  expect(eclairs?.getFeed('feed/a')?.title).toBe('ápe')
  expect(eclairs?.containsFeed('feed/b')).toBe(false)
  expect(teamFolder?.emailSettings).toMatchObject({ disabled: true, maxEntries: 5, ranked: 'best' })

  // The ordering names only two folders. Favorites still lead although they are listed second, the
  // uncategorized folder still closes, and folders that are not named follow `Fish` in their
  // earlier order.
  const ordered = sortCollectionsByOrdering(sorted, ['user/ada/category/1', 'user/ada/category/global.must'])
  expect(ordered.map(({ label }) => label)).toEqual([
    'Favorites (old)',
    'Fish',
    'Dunes',
    'Éclairs',
    'éclairs',
    'Aa',
  ])
})

test('boards in use rank first; those without a name and the recently read are left out', async () => {
  // There are 86,400,000 milliseconds in a day. Eight days lie outside the week that counts as
  // use, three days inside it.
  const ago = (days: number) => Date.now() - days * 86_400_000
  const [ideas, readLater, old, ...others] = await normalizeTags([
    { id: 'user/ada/tag/global.saved', label: 'global.saved', lastEntryAdded: ago(8) },
    { id: 'user/ada/tag/global.read', label: 'Read' },
    { id: 'user/ada/tag/1' },
    { id: 'user/ada/tag/2', label: 'Shells' },
    { id: 'enterprise/halyard/tag/1', label: 'Ideas', lastEntryAdded: ago(3), users: [{ userId: 'ada' }] },
  ])
  // Recent use gives 100,000 and the single user adds 1.
  expect(ideas).toMatchObject({
    score: 100_001,
    uri: 'board/content/enterprise/halyard/tag/1',
    emailSettings: { ranked: 'newest' },
    bufferSettings: { disabled: true },
    microsoftTeamsSettings: { disabled: true },
  })
  // The given label `global.saved` is replaced by a fixed one. The score is 0 because the last
  // entry is too old and there are no users.
  expect(readLater).toMatchObject({ label: 'Read later', score: 0 })
  expect(old?.label).toBe('Shells')
  expect(old).not.toHaveProperty('emailSettings')
  // Five boards went in and three were taken out above, so an empty rest proves that the recently
  // read and the nameless board are gone.
  expect(others).toEqual([])
})

test('rules tell where they apply', async () => {
  // The rule without a label comes first, so that sorting has to move it behind `Kelp`.
  const rules = [
    { id: 'user/ada/priority/2', streamIds: ['user/ada/category/gone'] },
    { id: 'user/ada/priority/1', label: 'Kelp', streamIds: ['user/ada/category/global.all'] },
  ]
  const priorities = await normalizePriorities(rules)
  // `toBe` demands the very array that was passed in, not a sorted copy.
  expect(priorities).toBe(rules)
  expect(priorities).toMatchObject([
    {
      label: 'Kelp',
      isGlobal: true,
      streamLabel: 'All Personal Feeds',
      uri: 'priority/content/user/ada/priority/1',
    },
    { label: 'unnamed', isGlobal: false, streamLabels: ['[deleted folder]'], numEntriesMatching: 0 },
  ])
  // `JSON.parse` returns `any`, which lets the nulls past the type check as they could arrive at
  // run time.
  const unplaced = JSON.parse('[{ "id": "user/ada/priority/3", "layers": null, "streamIds": null }]')
  const [priority] = await normalizePriorities(unplaced, { skipStreamLabel: true })
  expect(priority).toMatchObject({ layers: [], streamIds: [] })
  expect(priority?.streamLabel).toBeUndefined()

  // Neither filter names a folder, so the side that its id belongs to decides which label it gets.
  const filters = await normalizeFilters([{ id: 'enterprise/halyard/filter/1' }, { id: 'user/ada/filter/1' }])
  expect(filters.map(({ streamLabel }) => streamLabel)).toEqual(['All Team Feeds', 'All Personal Feeds'])

  const [muted] = await normalizeMuteFilters([
    { streamId: 'user/ada/category/sea', term: { text: 'regatta' } },
  ])
  // The id joins the encoded stream id, the kind of term and its text with spaces; encoding turns
  // each slash into `%2F`.
  expect(muted).toMatchObject({
    id: 'user%2Fada%2Fcategory%2Fsea text regatta',
    label: 'regatta',
    streamLabel: 'Sea',
  })
})
