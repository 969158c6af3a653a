/*
 * Runs requests against the local cloud and checks paging, read marks, what an article says about
 * itself, search and who is let in. Each test opens a reader with openReader and talks to the
 * cloud through the functions that it returns. Expected values are partly read from the cloud
 * itself, such as one long page to compare many short ones with, and partly the names and counts
 * of the seeded world, so a change to the seeds can fail a test here. Within a test the requests
 * build on each other: marks are set first, and the lists and counts after them depend on those
 * marks.
 */
import { expect, test } from 'vitest'
import type { EntryJson } from '../../src/model/entry/entry-json'
import { openReader } from './ask-cloud.testing.ts'
import type { StreamAnswer } from './stream-answers.ts'

const cities = 'user/mira/category/cities'
const lanternStreet = 'feed/https://lanternstreet.example/feed.xml'

const idsOf = ({ items }: StreamAnswer) => items.map(({ id }) => id)

test('pages follow each other without gaps while their articles are being read', async () => {
  const { request, read, countUnread } = await openReader()
  // Taken in one page before anything is marked, as the order to compare with. The next check
  // proves that the limit of 1000 cut nothing off.
  const all = idsOf(await read(cities, '&count=1000&unreadOnly=true'))
  expect(all.length).toBe(await countUnread(cities))

  const seen: string[] = []
  // Empty rather than undefined, so that the loop runs a first time. Being falsy, it also leaves
  // the parameter out of the first request.
  let continuation: string | undefined = ''
  while (continuation !== undefined) {
    const page = await read(
      cities,
      `&count=20&unreadOnly=true${continuation && `&continuation=${continuation}`}`,
    )
    seen.push(...idsOf(page))
    // Marking before the next page is read shrinks the unread list under the continuation. If that
    // were a plain offset of 20, the next page would start at the 21st of what is still unread and
    // skip 20 articles.
    await request('/v3/markers', 'POST', { action: 'markAsRead', type: 'entries', entryIds: idsOf(page) })
    continuation = page.continuation
    // It goes into the address without escaping, so it may hold just word characters and hyphens.
    // The star lets the last page pass, which has none.
    expect(continuation ?? '').toMatch(/^[\w-]*$/)
  }
  // Order counts here, so a gap, a repeated article or a swap would all fail.
  expect(seen).toEqual(all)
  expect(await countUnread(cities)).toBe(0)

  // By now everything is read, so these two requests leave out unreadOnly.
  const oldest = idsOf(await read(cities, '&count=3&ranked=oldest'))
  expect(oldest).toEqual(
    idsOf(await read(cities, '&count=1000'))
      .reverse()
      .slice(0, 3),
  )
})

test('an article kept unread outlasts the mark on its stream, and what is newer than the mark too', async () => {
  const { request, read, countUnread } = await openReader()
  const mark = (marker: object) => request('/v3/markers', 'POST', marker)
  const [newest = '', second = '', third = ''] = idsOf(await read(lanternStreet, '&unreadOnly=true'))

  await mark({ action: 'markAsRead', type: 'entries', entryIds: [third] })
  await mark({ action: 'keepUnread', type: 'entries', entryIds: [third] })
  // The mark reaches from the second article down. The newest lies above it, and the third lies
  // below but was kept unread.
  await mark({ action: 'markAsRead', type: 'feeds', feedIds: [lanternStreet], lastReadEntryId: second })
  expect(idsOf(await read(lanternStreet, '&unreadOnly=true'))).toEqual([newest, third])
  // This mark takes in the newest article as well, which leaves the third as the one unread
  // article in both the feed and its folder.
  await mark({ action: 'markAsRead', type: 'categories', categoryIds: [cities], asOf: Date.now() })
  expect(await countUnread(cities)).toBe(1)
  expect(await countUnread(lanternStreet)).toBe(1)
})

test('an article says where it lies, why it came and what was done with it', async () => {
  const { request, read } = await openReader()
  const find = async (streamId: string, title: string): Promise<EntryJson | undefined> =>
    (await read(streamId, '&count=1000')).items.find((entry) => entry.title?.startsWith(title))

  const tram = await find('user/mira/tag/global.enterprise', 'The last tram')
  // An array in toMatchObject must agree in length and order, so a fourth tag would fail, while
  // further fields on a tag would not.
  expect(tram?.tags).toMatchObject([
    { id: 'enterprise/halyard/tag/ideas', label: 'Good ideas', addedBy: 'ada' },
    { id: 'user/mira/tag/global.annotated' },
    { id: 'enterprise/halyard/tag/global.annotated' },
  ])
  // Two highlights and two comments are seeded for this article.
  expect(tram?.annotations).toHaveLength(4)
  expect(tram?.categories).toContainEqual({ id: cities, label: 'Cities' })
  // The folder "science" has its source, too, but mutes what it is about.
  const plant = await find('user/mira/category/work', 'The chip plant')
  expect(plant?.categories?.map(({ label }) => label)).toEqual(['Slow news', 'Work'])

  const partners = await read('enterprise/halyard/priority/partners', '&count=1000')
  expect(partners.items[0]?.priorities).toContainEqual({
    id: 'enterprise/halyard/priority/partners',
    label: 'Our partners',
    searchTerms: {
      parts: [
        expect.objectContaining({
          label: 'Partners',
          causes: [expect.objectContaining({ label: expect.any(String) })],
        }),
      ],
    },
  })
  const important = await read('user/mira/category/global.enterprise', '&count=1000&importantOnly=true')
  expect(important.items.every(({ priorities = [] }) => priorities.length > 0)).toBe(true)

  // The address holds %2525, which decodes to %25. Decoding it a second time would leave a bare %
  // in the title.
  const shared = await request('/v3/entries?response=contents', 'POST', {
    alternate: [{ href: 'https://unheard.example/news/the-%2525-question.html?a=1' }],
  })
  expect(shared.body.items).toMatchObject([{ title: 'The %25 question', unread: true }])
  expect((await request(`/v3/entries/${encodeURIComponent(shared.body.items[0].id)}`)).body).toHaveLength(1)
})

test('searches take words in any order, and their operators', async () => {
  const { request } = await openReader()
  const search = async (...layers: object[]) => {
    const source = { items: [{ type: 'stream', id: 'topic/global.popular' }] }
    const { body } = await request('/v3/search/contents?count=1000', 'POST', { layers, source })
    return body.items.map(({ title }: EntryJson) => title)
  }
  const layer = (texts: string[], more = {}) => ({
    type: 'matches',
    parts: texts.map((text) => ({ text })),
    ...more,
  })
  // The words are turned round on purpose: the title has "sea wall".
  const walls = await search(layer(['wall sea']))
  expect(walls).toContain('Why the new sea wall has holes in it')
  // Parts of one layer are alternatives, so the negated layer drops a title for either word.
  expect(await search(layer(['wall sea']), layer(['ness', 'marl'], { negate: true }))).not.toContain(
    'Sea wall at Ness to be raised by half a metre - The Marl Gazette',
  )
  expect((await search(layer(['wall sea', 'pike']))).length).toBeGreaterThan(walls.length)
})

test('nobody reads what lies with somebody else', async () => {
  const { as } = await openReader()
  const read = async (who: 'editor' | 'loner', streamId: string) =>
    (await as(who)(`/v3/streams/contents?streamId=${encodeURIComponent(streamId)}`)).status
  // The folder of cities is mira's own, while harbour belongs to the team halyard, which the
  // editor is in and the loner is not.
  expect(await read('editor', cities)).toBe(403)
  expect(await read('editor', 'enterprise/halyard/category/harbour')).toBe(200)
  expect(await read('loner', 'enterprise/halyard/category/harbour')).toBe(403)
})
