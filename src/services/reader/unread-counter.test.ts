import { afterEach, expect, test, vi } from 'vitest'
import { Durations } from '../../model/time/durations'
import { startReader } from './start-reader'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function askCloudToCount(cloud: Awaited<ReturnType<typeof startReader>>) {
  const { unreadcounts }: { unreadcounts: { id: string; count: number }[] } =
    await cloud.ask('/v3/markers/counts')
  return unreadcounts
}

test.each(['admin', 'analyst', 'loner'] as const)(
  'what the %s reads lowers the counts as the cloud itself counts',
  async (member) => {
    const cloud = await startReader(member)
    const reader = corvane.service('reader')
    const before = await reader.askUnreadCounts()
    for (const id of before.keys()) {
      const { entries } = await reader.askMoreEntries(id, { unreadOnly: true }, 3)
      await reader.askMarkEntriesAsRead(entries.map((entry) => entry.id))
    }
    const counts = await askCloudToCount(cloud)
    expect(counts.map(({ id }) => ({ id, count: reader.getStreamUnreadCount(id) }))).toEqual(counts)
    expect(counts).not.toEqual([...before.values()].map(({ id, count }) => ({ id, count })))
  },
)

test('a saved article and one whose source has moved count where the cloud counts them', async () => {
  const cloud = await startReader('admin')
  const [reader, folders] = [corvane.service('reader'), corvane.service('personalcollections')]
  const [science, kitchen] = ['user/mira/category/science', 'user/mira/category/kitchen']
  await reader.askUnreadCounts()
  const { entries } = await reader.askMoreEntries(science, { unreadOnly: true }, 2)
  const [saved, moved] = entries
  const feedId = moved?.getFeedId()
  if (!saved || !moved || !feedId) throw new Error('no articles')
  await reader.askToggleEntryQuicklisted(saved.id)
  await folders.askAddFeed(kitchen, { id: feedId })
  await folders.askRemoveFeed(science, feedId)
  const listFolders = () => moved.listCollections().map(({ id }) => id)
  await vi.waitFor(() => expect(listFolders()).toContain(kitchen))
  await vi.waitFor(() => expect(listFolders()).not.toContain(science))

  await reader.askMarkEntriesAsRead([moved.id])
  const counts = await askCloudToCount(cloud)
  await vi.waitFor(() =>
    expect(counts.map(({ id }) => ({ id, count: reader.getStreamUnreadCount(id) }))).toEqual(counts),
  )
})

test('a count that failed is made up for, and so is one from before the cloud knew what was read', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  await cloud.setFaults({ path: '^/v3/markers/counts$', status: 503 })
  await expect(reader.askRefreshUnreadCounts()).rejects.toThrow()
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  // The cloud counts without them, and the app can't know it.
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', lost: true })
  await reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  await vi.advanceTimersByTimeAsync(30_000)
  await cloud.setFaults()
  await vi.advanceTimersByTimeAsync(30_000)
  const count = (await askCloudToCount(cloud)).find(({ id }) => id === folder)?.count
  expect(count).toBeGreaterThan(0)
  expect(reader.getStreamUnreadCount(folder)).toBe(count)
})

test('a fresh count does not bring back what the cloud has not been told about', async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  const folder = 'user/tomas/category/reading'
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  const count = reader.getStreamUnreadCount(folder)
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', status: 500 })
  await reader.askMarkEntriesAsRead(entries.map(({ id }) => id))
  await reader.askRefreshUnreadCounts()
  expect(reader.getStreamUnreadCount(folder)).toBe(count - 3)
})

test('all who ask share one request, and coming back to the app asks again after five minutes', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const cloud = await startReader('loner')
  const reader = corvane.service('reader')
  await Promise.all([reader.askUnreadCounts(), reader.askUnreadCounts()])
  vi.advanceTimersByTime(4 * Durations.minute)
  await reader.askRefreshUnreadCountsIfOnline()
  expect(cloud.listRequests().length).toBeLessThan(2)

  cloud.sent.length = 0
  vi.advanceTimersByTime(2 * Durations.minute)
  await reader.askRefreshUnreadCountsIfOnline()
  await reader.askRefreshUnreadCountsIfOnline()
  expect(cloud.listRequests()).toEqual(['GET /v3/markers/counts'])
})
