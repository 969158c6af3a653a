/*
 * Compares the unread counts that the reader shows with those that the cloud itself calculates.
 * Tests change what is read through the reader, or behind its back with `cloud.ask`, and then let
 * `expectToFollow` wait until both agree. Where timing matters, `fetch` is wrapped to hold back an
 * answer or to slip in a change before a count arrives, and fake timers bring later counts
 * forward. Other tests look at the recorded requests to see that the reader doesn't count too
 * often.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { looseEnds } from '../../../local/cloud/resources/other-source-seeds'
import { Durations } from '../../model/time/durations'
import { startReader } from './start-reader.testing'

// Tests here replace timers, the console and `fetch`; what is left in place would carry over into
// the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

type Cloud = Awaited<ReturnType<typeof startReader>>

/**
 * Asks past the reader, so the numbers don't depend on what the reader has worked out.
 */
async function askCloudToCount(cloud: Cloud) {
  const { unreadcounts }: { unreadcounts: { id: string; count: number }[] } =
    await cloud.ask('/v3/markers/counts')
  return unreadcounts
}

function listShownCounts(counts: { id: string }[]) {
  return counts.map(({ id }) => ({ id, count: corvane.service('reader').getStreamUnreadCount(id) }))
}

/**
 * The cloud is asked once, and only the reader's side is checked repeatedly. The cloud has to know
 * of all changes by then, as what it learns later is not compared.
 */
async function expectToFollow(cloud: Cloud) {
  const counts = await askCloudToCount(cloud)
  await vi.waitFor(() => expect(listShownCounts(counts)).toEqual(counts))
}

/**
 * The reader is not told of this and can find out only by asking for the counts.
 */
function readOnAnotherPhone(cloud: Cloud, folderId: string) {
  const body = { action: 'markAsRead', type: 'categories', categoryIds: [folderId] }
  return cloud.ask('/v3/markers', { method: 'POST', body })
}

test.each(['admin', 'analyst', 'loner'] as const)(
  'what the %s reads lowers the counts as the cloud itself counts',
  async (member) => {
    const cloud = await startReader(member)
    const reader = corvane.service('reader')
    const before = await reader.askUnreadCounts()
    // An article can count in several streams, so reading it here may lower more counts than that
    // of the stream it was loaded from.
    for (const id of before.keys()) {
      const { entries } = await reader.askMoreEntries(id, { unreadOnly: true }, 3)
      await reader.askMarkEntriesAsRead(entries.map((entry) => entry.id))
    }
    const counts = await askCloudToCount(cloud)
    // Compared at once, without the waiting in `expectToFollow`.
    expect(listShownCounts(counts)).toEqual(counts)
    // Makes sure that something was read at all; unchanged counts would agree as well.
    expect(counts).not.toEqual([...before.values()].map(({ id, count }) => ({ id, count })))
  },
)

test('articles count where the cloud counts them, also after they were saved, muted, or their source has moved', async () => {
  const cloud = await startReader('admin')
  const [reader, folders] = [corvane.service('reader'), corvane.service('personalcollections')]
  const [science, kitchen] = ['user/mira/category/science', 'user/mira/category/kitchen']
  await reader.askUnreadCounts()
  const { entries } = await reader.askMoreEntries(science, { unreadOnly: true }, 2)
  const [saved, moved] = entries
  const feedId = moved?.getFeedId()
  if (!saved || !moved || !feedId) throw new Error('no articles')
  // The same call toggles, so the second pass undoes the first, and the counts have to agree after
  // each.
  for (const _ of ['on', 'off']) {
    await reader.askToggleEntryQuicklisted(saved.id)
    await expectToFollow(cloud)
  }
  // Added before it is removed, so that the source is never without a folder in between.
  await folders.askAddFeed(kitchen, { id: feedId })
  await folders.askRemoveFeed(science, feedId)
  const listFolders = () => moved.listCollections().map(({ id }) => id)
  // Reading the article before both changes have reached it would test its old place.
  await vi.waitFor(() => expect(listFolders()).toContain(kitchen))
  await vi.waitFor(() => expect(listFolders()).not.toContain(science))

  await reader.askMarkEntriesAsRead([moved.id])
  await expectToFollow(cloud)

  await readOnAnotherPhone(cloud, kitchen)
  // Nothing else tells the reader about the other phone, so this event has to lead it to the new
  // counts.
  corvane.service('personalmutefilters').fire('onMuteFiltersChanged')
  await expectToFollow(cloud)
})

test.each(['read', 'kept unread'])(
  'what another phone has kept unread counts right when it is %s',
  async (end) => {
    // Marking a stream shows a message a little later, which needs a toast service.
    const cloud = await startReader('loner', { toast: { showMessage: vi.fn() } })
    const reader = corvane.service('reader')
    const folder = 'user/tomas/category/reading'
    const [entry] = (await reader.askMoreEntries(folder, { unreadOnly: true }, 3)).entries
    if (!entry) throw new Error('no articles')
    const body = { action: 'keepUnread', type: 'entries', entryIds: [entry.id] }
    await cloud.ask('/v3/markers', { method: 'POST', body })
    // In the app the article is now read, but not in the cloud.
    await reader.askMarkStreamAsRead(folder)
    // If the cloud still counts 1 for the article, reading it has to give 0, and keeping it unread
    // has to leave 1, not 2, although the app had it as read.
    await (end === 'read' ? reader.askMarkEntriesAsRead([entry.id]) : reader.askKeepEntryAsUnread(entry.id))
    await expectToFollow(cloud)
  },
)

test('a count that failed is asked for again', async () => {
  // Only these timers are fake, so that the 30 seconds below pass at once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startReader('loner')
  await cloud.setFaults({ path: '^/v3/markers/counts$', status: 503 })
  await expect(corvane.service('reader').askRefreshUnreadCounts()).rejects.toThrow()
  await cloud.setFaults()
  // Changes the counts after the failure, so the reader can agree only if it asks again.
  await readOnAnotherPhone(cloud, 'user/tomas/category/reading')
  await vi.advanceTimersByTimeAsync(30_000)
  await expectToFollow(cloud)
})

test('a count from before the cloud knew what was read is made up for', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  // The cloud has marked the articles as read, but the app doesn't know that.
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', lost: true })
  await reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  // This count lacks the three articles already, while the reader still takes them for unsent and
  // subtracts them, too. From 10, the cloud gets to 7 and the app could show 4 until it is
  // corrected.
  await reader.askRefreshUnreadCounts()
  await cloud.setFaults()
  await vi.advanceTimersByTimeAsync(30_000)
  await expectToFollow(cloud)
  // With 0 on both sides, the comparison would prove little.
  expect(reader.getStreamUnreadCount(folder)).toBeGreaterThan(0)
})

test('an answer that is late, and comes after another sign-in, corrects the counts', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries('user/tomas/category/reading', { unreadOnly: true }, 3)
  let arrive = () => {}
  // The function given to a promise runs at once, so `arrive` is the real one before anybody calls
  // it.
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve
  })
  // Kept from before the stub, which would otherwise call itself.
  const ask = fetch
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const response = await ask(url, init)
    // The cloud has already carried out the request; only its answer is held back. The question
    // mark leaves out the address of the counts.
    if (url.includes('/v3/markers?')) await arrival
    return response
  })
  // Not awaited, because it can't finish before `arrive` is called below.
  void reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  // The request has to be under way before the sign-in, or its answer would not belong to the time
  // before.
  await vi.waitFor(() => expect(cloud.listRequests()).toContain('POST /v3/markers'))
  reader.onUserIdentified()
  // The articles are loaded again, and still count as unsent.
  await vi.advanceTimersByTimeAsync(2000)
  await reader.askLookupEntries(entries.map(({ id }) => id))
  await reader.askRefreshUnreadCounts()
  // Only now, after the fresh count, does the reader learn that the cloud had the marks.
  arrive()
  await expectToFollow(cloud)
})

/** Each time the cloud has counted, the next change is made before its answer arrives. */
async function countDuring(...changes: (() => Promise<void>)[]) {
  const ask = fetch
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const response = await ask(url, init)
    // Awaited before the answer is passed on, so the change is missing from this count. Each count
    // takes one change; when none are left, answers pass unchanged. The wrapper stays until the
    // end of the test.
    if (url.includes('/v3/markers/counts')) await changes.shift()?.()
    return response
  })
  await corvane.service('reader').askRefreshUnreadCounts()
}

test('what is kept unread while the cloud counts, and while it counts again, is counted', async () => {
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries('user/tomas/category/reading', { unreadOnly: true }, 2)
  await reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  // Passed as functions, so that the first runs during the first count and the second only if the
  // reader counts again.
  const changes = entries.map((entry) => () => reader.askKeepEntryAsUnread(entry.id))
  await countDuring(...changes)
  await expectToFollow(cloud)
})

test('who reads on while the cloud counts slowly does not keep it counting', async () => {
  await startReader('loner')
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries('user/tomas/category/reading', { unreadOnly: true }, 5)
  const read = vi.fn((entryId: string) => reader.askMarkEntriesAsRead([entryId]))
  const changes = entries.map(({ id }) => read.bind(undefined, id))
  await countDuring(...changes)
  // Each count uses up one change, so three calls mean three counts. Two of the five changes are
  // left over, which shows that the reader has stopped by itself.
  expect(read).toHaveBeenCalledTimes(3)
})

test('opening what was read with its stream starts no second count beside the one under way', async () => {
  const cloud = await startReader('loner', { toast: { showMessage: vi.fn() } })
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 4)
  await reader.askMarkStreamAsRead(folder)
  // Marking the stream asks for counts, too, and those should not be included.
  cloud.sent.length = 0
  const changes = entries.map((entry) => () => reader.askMarkEntriesAsRead([entry.id]))
  await countDuring(...changes)
  // The limit is the same as for other reading during a count. A second count beside it would add
  // requests.
  expect(cloud.listRequests().filter((request) => request.endsWith('/counts'))).toHaveLength(3)
})

test('what was read with its stream, and is opened while the cloud counts, is not subtracted again', async () => {
  const cloud = await startReader('loner', { toast: { showMessage: vi.fn() } })
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries('user/tomas/category/reading', { unreadOnly: true }, 1)
  const [entry] = entries
  const feedId = entry?.getFeedId()
  if (!entry || !feedId) throw new Error('no articles')
  await reader.askMarkStreamAsRead(feedId)
  // The count no longer includes the article, as its stream was marked before. If the cloud says
  // 4, the app has to show 4, not 3.
  await countDuring(() => reader.askMarkEntryAsRead(entry.id))
  // Marking a single article can leave its mark waiting, and the cloud has to know it before the
  // comparison.
  await reader.askFlush()
  await expectToFollow(cloud)
})

test('a copy that the app has not loaded soon counts as in the cloud, also on boards and for priorities', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const cloud = await startReader('admin')
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(looseEnds.id, { unreadOnly: true }, 50)
  // Needs an article with copies, and fails below if there is none, so that the test can't pass
  // without its subject.
  const entry = entries.find((one) => one.listDuplicates().length > 0)
  if (!entry) throw new Error('no copies in the seeds')
  cloud.sent.length = 0
  // Three changes in a row, each of which could ask for a count of its own.
  await reader.askMarkEntriesAsRead([entry.id])
  await reader.askKeepEntryAsUnread(entry.id)
  await reader.askMarkEntriesAsRead([entry.id])
  await vi.advanceTimersByTimeAsync(30_000)
  await expectToFollow(cloud)
  // The cloud counts once for all that was read meanwhile.
  expect(cloud.listRequests().filter((request) => request.endsWith('/counts'))).toHaveLength(1)
})

test('who mutes a word, and reads an article with it that was loaded before, soon sees the counts of the cloud', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  // The title of the first article becomes the muted word, so at least that article matches the
  // filter.
  const [text] = entries.map((entry) => entry.getTitle())
  const filter = { streamId: folder, term: { text }, salience: 'mention', active: true }
  await cloud.ask('/v3/mutefilters', { method: 'PUT', body: filter })
  corvane.service('personalmutefilters').fire('onMuteFiltersChanged')
  await expectToFollow(cloud)

  cloud.sent.length = 0
  // The articles were loaded before the filter, so lowering the counts for each could take away
  // what the cloud no longer counts. They are read one by one to show that a single count corrects
  // them all.
  for (const { id } of entries) await reader.askMarkEntriesAsRead([id])
  await vi.advanceTimersByTimeAsync(30_000)
  await expectToFollow(cloud)
  expect(cloud.listRequests().filter((request) => request.endsWith('/counts'))).toHaveLength(1)
})

test('a refresh does not have the cloud count again when it is already counting', async () => {
  const cloud = await startReader('loner')
  cloud.sent.length = 0
  // The refresh starts while the answer to the first count is still on its way, and has to make do
  // with it.
  await countDuring(() => corvane.service('reader').askExpectNews())
  expect(cloud.listRequests()).toEqual(['GET /v3/markers/counts'])
})

test('a fresh count does not bring back what the cloud has not been told about', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  // Taken before reading, as the starting point for the last line.
  const count = reader.getStreamUnreadCount(folder)
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', status: 500 })
  await reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  await reader.askRefreshUnreadCounts()
  // The cloud refused the marks and still counts the three articles, so the reader has to subtract
  // them itself: 10 from the cloud is shown as 7.
  expect(reader.getStreamUnreadCount(folder)).toBe(count - 3)
})

test('all who ask share one request, and coming back to the app asks again after five minutes', async () => {
  // Only the date is fake, so real timers and requests go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  await Promise.all([reader.askUnreadCounts(), reader.askUnreadCounts()])
  vi.advanceTimersByTime(4 * Durations.minute)
  await reader.askRefreshUnreadCountsIfOnline()
  // Covers all requests since the start, and 4 minutes are not enough for another count.
  expect(cloud.listRequests().length).toBeLessThan(2)

  cloud.sent.length = 0
  // Now 6 minutes have passed. The first call below asks, and the second finds the counts fresh.
  vi.advanceTimersByTime(2 * Durations.minute)
  await reader.askRefreshUnreadCountsIfOnline()
  await reader.askRefreshUnreadCountsIfOnline()
  expect(cloud.listRequests()).toEqual(['GET /v3/markers/counts'])

  // The clock of the phone is set back.
  vi.setSystemTime(Date.now() - Durations.day)
  // The last count now seems to lie a day ahead. Its age is negative and so below five minutes,
  // but must not pass for fresh, or the counts would stay old for a day.
  await reader.askRefreshUnreadCountsIfOnline()
  expect(cloud.listRequests()).toHaveLength(2)
})
