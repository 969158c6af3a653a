/*
 * Runs the reader against a cloud that is started anew before each test, and checks both what the
 * reader asks for and which articles it hands back. The cloud collects the requests in
 * `cloud.sent`. `readQuery` looks at the last of them, and a test that is about order empties the
 * list first, so that only what follows is compared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startReader } from './start-reader.testing'
import type { StreamOptions } from './stream-page'

const folder = 'user/mira/category/cities'

let cloud: Awaited<ReturnType<typeof startReader>>

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin', {
    personalfilters: { askFilterInfo: () => Promise.reject(new Error('Filter not found')) },
  })
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** The parameters of the last request, without those that every request has. */
function readQuery() {
  // Without a request the address is empty and `new URL` throws, so a test can't pass by comparing
  // nothing.
  const query = Object.fromEntries(new URL(cloud.sent.at(-1)?.url ?? '').searchParams)
  const { ct, cv, streamId, count, similar, ...rest } = query
  return rest
}

// The letter "n" has no rank of its own and falls back to "newest". In the third row `showMuted`
// drops `unreadOnly` from the request.
test.each<[StreamOptions, object]>([
  [{}, { ranked: 'newest' }],
  [
    { r: 'n', unreadOnly: true },
    { ranked: 'newest', unreadOnly: 'true' },
  ],
  [
    { r: 'o', unreadOnly: true, showMuted: true },
    { ranked: 'oldest', showMuted: 'true' },
  ],
  [
    { r: 'best', importantOnly: true, newerThan: 5 },
    { ranked: 'best', importantOnly: 'true', newerThan: '5' },
  ],
  [
    { searchTerm: 'sea & land', ranked: 'newest' },
    { ranked: 'newest', q: 'sea & land' },
  ],
])('reading with %j asks the cloud for %j', async (options, query) => {
  const reader = corvane.service('reader')
  const first = await reader.askMoreEntries(folder, options, 2)
  expect(readQuery()).toEqual(query)
  if (!first.continuation) return
  const second = await reader.askMoreEntries(folder, options, 2, first.continuation)
  expect(readQuery()).toEqual({ ...query, continuation: first.continuation })
  expect(second.entries).not.toContain(first.entries[0])
})

test('the cloud hears what was read before it answers a first page', async () => {
  const reader = corvane.service('reader')
  const { entries, continuation } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  await reader.askMarkEntryAsRead(entries[0]?.id ?? '')
  cloud.sent.length = 0
  // The mark is still waiting here: a page with a continuation is loaded without sending it.
  await reader.askMoreEntries(folder, { unreadOnly: true }, 3, continuation)
  expect(cloud.listRequests()).toEqual(['GET /v3/streams/contents'])
  cloud.sent.length = 0
  await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  expect(cloud.listRequests()).toEqual(['POST /v3/markers', 'GET /v3/streams/contents'])
})

test('a board is read since a time of saving', async () => {
  const reader = corvane.service('reader')
  const board = 'user/mira/tag/sunday'
  const { entries } = await reader.askMoreEntries(board, {}, 10)
  // The limit itself is excluded. With the second article's time of saving as `newerThan`, only
  // the first article is left.
  const newerThan = entries[1]?.findTagActionTimestamp(board)
  const later = await reader.askMoreEntries(board, { newerThan }, 10)
  expect(later.entries).toEqual(entries.slice(0, 1))
})

test('a saved search that is gone fails', async () => {
  await expect(corvane.service('reader').askMoreEntries('user/mira/filter/gone', {}, 10)).rejects.toThrow()
})

test('a mix has the youngest first, of boards only what the team has saved, and tells when it fails', async () => {
  const reader = corvane.service('reader')
  const ages = (await reader.askMagicEntries(folder, 20)).map((entry) => entry.getAgeInDays())
  // Sorts a copy, because `sort` works in place and would otherwise compare the list with itself.
  expect(ages).toEqual([...ages].sort((one, other) => one - other))
  expect(readQuery()).toEqual({ backfill: 'true', hours: String(new Date().getHours()) })
  expect(await reader.askMagicEntries('user/mira/tag/global.saved', 20)).toEqual([])

  // A failure has to reach the caller, and not look like the empty list of a mix that has no
  // articles.
  await cloud.setFaults({ path: '^/v3/mixes', status: 500 })
  await expect(reader.askMagicEntries(folder, 20)).rejects.toThrow()
  await expect(reader.askTopicEntries('tech', 6, 'en')).rejects.toThrow()
})
