/*
 * Hands small feed answers to the reader's askParseJSONFeed and checks the entries that
 * EntryParser makes of them. A new reader starts before each test, with its own answers for feeds,
 * tags and priorities. Articles go in through `parse`, which lays changes over one basic article
 * and returns the first entry. The id stays 'one' unless it is changed, so a second call in the
 * same test meets the entry of the first, and many checks depend on that order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Feed } from '../../model/library/feed'
import type { Priority } from '../../model/library/priority'
import { AiFeedIdPrefix } from '../../model/stream/stream-id'
import { startReader } from './start-reader.testing'

const source = 'feed/https://slow.test/rss'
const aiFeed = `${AiFeedIdPrefix}ports`
const board = 'user/mira/tag/ideas'

let cloud: Awaited<ReturnType<typeof startReader>>
const askAllFeeds = vi.fn(async () => [{ id: source, title: 'Slow' }] as Feed[])
const askMetadata = vi.fn(async () => ({ id: 'p', label: 'Harbours' }) as Priority)

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin', {
    feeds: { askAllFeeds },
    tags: { askLabelsIndex: async () => ({ [board]: 'Ideas' }) },
    priorities: {
      // The list calls 'p' Ports and askMetadata calls it Harbours, which tells a label added
      // while parsing from one set by onPriorityChanged.
      askListPriorities: async () => [{ id: 'p', label: 'Ports', streamIds: ['f'], streamLabel: 'Sea' }],
      askMetadata,
    },
  })
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * The origin's title differs from the feed's title in the library, so a sourceTitle of 'Slow' must
 * come from the library.
 */
const item = { id: 'one', title: 'One', unread: true, origin: { streamId: source, title: 'The Slow Signal' } }

async function parse(changes: object = {}, id: string | undefined = source) {
  const { entries } = await corvane
    .service('reader')
    .askParseJSONFeed({ id, items: [{ ...item, ...changes }] })
  const [entry] = entries
  if (!entry) throw new Error('no entry')
  return entry
}

test('articles come with what the library knows of their source, people, boards and priorities', async () => {
  const entry = await parse({
    tags: [
      { id: board, addedBy: 'ada' },
      { id: 'b', addedBy: 'stranger' },
    ],
    annotations: [
      { id: '1', author: 'ada' },
      { id: '2', authorName: 'Somebody' },
      { id: '3', authorName: 'S'.repeat(60_000) },
    ],
    priorities: [
      { id: 'p', searchTerms: { likeBoards: [null, { id: board }] } },
      { id: 'lost', searchTerms: { likeBoards: [null, null] } },
    ],
  })
  expect(entry.metadata).toMatchObject({ sourceTitle: 'Slow', subscribed: true, viaStreamId: source })
  const { tags, annotations, priorities } = entry.jsonInfo
  expect(tags?.map(({ addedByUser }) => addedByUser?.userId)).toEqual(['ada', undefined])
  // A note without an author id keeps the name it came with, cut to 200 characters and three dots:
  // 60,000 letters become 203 characters.
  expect(annotations?.map(({ authorUser }) => authorUser?.userId ?? authorUser?.name)).toEqual([
    'ada',
    'Somebody',
    `${'S'.repeat(200)}...`,
  ])
  // toMatchObject also compares the length of arrays, so the null beside the board must be gone,
  // and so must 'lost', whose boards are all null.
  expect(priorities).toMatchObject([
    {
      label: 'Ports',
      streamId: 'f',
      streamLabel: 'Sea',
      searchTerms: { likeBoards: [{ id: board, label: 'Ideas' }] },
    },
  ])
})

test('a known article stays as it is; one with findings is made anew, and what the user did with it stays', async () => {
  const reader = corvane.service('reader')
  const entry = await parse()
  await reader.askMarkEntriesAsRead(['one'])
  // The entry is known, not stale and without findings, so parseEntry returns the same object and
  // ignores the new title.
  expect(await parse({ title: 'Other' })).toBe(entry)

  // One part in searchTerms is enough for hasFindings, so a new entry is made. The answer still
  // says unread, so the read state has to come from what the reader remembers.
  const withFindings = await parse({ searchTerms: { parts: [{ text: 'sea' }] } }, 'search')
  expect(withFindings).not.toBe(entry)
  expect(withFindings.isRead()).toBe(true)
  expect(reader.lookupEntry('one')).toBe(withFindings)
})

test('words that are looked for are marked in known articles, read ones too, and choose their summaries', async () => {
  const reader = corvane.service('reader')
  const acme = { id: 'acme', mentions: [{ text: 'Acme' }], salienceLevel: 'about', disambiguated: true }
  const content = { content: '<p>It began early. Acme builds. Parking is dear. Meters go.</p>' }
  const items = [{ ...item, content, entities: [acme] }]
  const search = async (word?: string) => {
    const highlightableKeywords = word ? { [word]: { highlight: true } } : undefined
    const { entries } = await reader.askParseJSONFeed({ items }, { highlightableKeywords })
    const html = entries[0]?.getOptimizedContent({ shouldInlineEntities: true })
    // Takes the first word inside each highlighted term. Without a match the result is null, not
    // an empty list.
    const marked = html?.match(/(?<=class="highlightedTerm"[^>]*>)\w+/g)
    expect(html).toContain('data-entity-id="acme"')
    return [marked, entries[0]?.getBestSummary().trim()]
  }
  expect(await search()).toEqual([null, 'It began early. Acme builds. Parking is dear. Meters go.'])
  expect(await search('parking')).toEqual([['Parking'], 'Parking is dear.'])
  expect(await search('meters')).toEqual([['Meters'], 'Meters go.'])
})

test('a list that fails is in the way of no article; the next answer completes it', async () => {
  askAllFeeds.mockRejectedValueOnce(new Error('no feeds'))
  const entry = await parse()
  expect(entry.metadata.subscribed).toBe(false)
  expect((await parse()).metadata).toMatchObject({ subscribed: true, sourceTitle: 'Slow' })
  // The entry is now known and no longer stale. An incomplete library leaves its subscribed flag
  // alone, whereas the new entry above started as not subscribed and was replaced by the next
  // answer.
  askAllFeeds.mockRejectedValueOnce(new Error('no feeds'))
  expect((await parse()).metadata.subscribed).toBe(true)
  expect(await parse()).toBe(await parse())
})

test('how the articles of a source open follows its page, and in an AI feed the page of that', async () => {
  const preferences = corvane.service('preferences')
  const entry = await parse()
  const found = await parse({ id: 'two' }, aiFeed)
  preferences.setPagePreference('entryNavigation', 'visit', `subscription/${source}`)
  // The choice reaches entries that exist already, but only 'one': 'two' has the same origin and
  // was found in the AI feed, which has a page of its own.
  expect([entry, found].map((one) => one.getNavigation())).toEqual(['visit', 'inline'])
  expect((await parse({ id: 'three' })).getNavigation()).toBe('visit')

  // Results of a search service open as web pages, unless the user has chosen otherwise.
  const streamId = 'feed/https://www.google.com/alerts/feeds/1/2'
  const news = { id: 'four', origin: { streamId } }
  expect((await parse(news)).getNavigation()).toBe('visit')
  preferences.setPreference('entryNavigation', 'visit')
  preferences.setPagePreference('entryNavigation', 'inline', `subscription/${streamId}`)
  expect((await parse(news)).getNavigation()).toBe('inline')
  preferences.setPreference('entryNavigation', 'inline')
  // The source's page still says 'visit', but for an article found in the AI feed only that feed's
  // page and the general choice count.
  expect((await parse({ id: 'two' }, aiFeed)).getNavigation()).toBe('inline')
})

test('a renamed priority is renamed on its articles', async () => {
  const reader = corvane.service('reader')
  const onEntryPriorityChanged = vi.fn()
  reader.registerObserver({ onEntryPriorityChanged })
  const entry = await parse({ priorities: [{ id: 'p' }] })
  await parse({ id: 'two' })
  await reader.onPriorityChanged('old', 'p')
  expect(askMetadata).toHaveBeenCalledWith('p')
  expect(entry.listPriorities()).toMatchObject([{ label: 'Harbours' }])
  expect(onEntryPriorityChanged.mock.calls).toEqual([['one']])
})

test('articles that come after somebody else has signed in are not theirs', async () => {
  const reader = corvane.service('reader')
  let answer = (_: Feed[]) => {}
  askAllFeeds.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  // Has to start before the log-in: startParsing takes the map of entries at once, so the late
  // article ends up in the map of the first account.
  const late = parse()
  await corvane.askLoginWithSession(cloud.sessions.editor)
  answer([])
  await late
  expect(reader.lookupEntry('one')).toBeUndefined()
})
