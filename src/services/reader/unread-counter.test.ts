import { afterEach, expect, test, vi } from 'vitest'
import { Durations } from '../../model/time/durations'
import { startReader } from './start-reader'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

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
    const { unreadcounts }: { unreadcounts: { id: string; count: number }[] } =
      await cloud.ask('/v3/markers/counts')
    expect(unreadcounts.map(({ id }) => ({ id, count: reader.getStreamUnreadCount(id) }))).toEqual(
      unreadcounts,
    )
    expect(unreadcounts).not.toEqual([...before.values()].map(({ id, count }) => ({ id, count })))
  },
)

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
