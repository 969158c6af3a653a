import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JSONEntry } from '../../model/entry/entry'
import { Durations } from '../../model/time/durations'
import { startReader } from './start-reader.testing'

const folder = 'user/mira/category/cities'

const showError = vi.fn()
const showMessage = vi.fn()
const askAllFeeds = vi.fn(async () => [])
let cloud: Awaited<ReturnType<typeof startReader>>

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin', {
    toast: { showError, showMessage },
    feeds: { askAllFeeds },
  })
  await corvane.service('reader').askUnreadCounts()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a stream is read to its end, but for what is kept unread; lists on the screen keep working', async () => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  const [kept, keptElsewhere, other] = entries
  if (!kept || !keptElsewhere || !other) throw new Error('no articles')
  const marker = { action: 'keepUnread', type: 'entries', entryIds: [keptElsewhere.id] }
  await cloud.ask('/v3/markers', { method: 'POST', body: marker })
  await reader.askMarkEntriesAsRead([kept.id])
  await reader.askKeepEntryAsUnread(kept.id)

  const onMarkStreamAsRead = vi.fn()
  reader.registerObserver({ onMarkStreamAsRead })
  await reader.askMarkStreamAsRead(folder)
  expect(onMarkStreamAsRead).toHaveBeenCalledWith(folder)
  expect(reader.getStreamUnreadCount(folder)).toBe(2)
  await vi.waitFor(() => expect(showMessage).toHaveBeenCalledWith('Marked as read.', { duration: 5500 }))

  expect(reader.lookupEntry(other.id)).toBe(other)
  expect([kept.isRead(), other.isRead()]).toEqual([false, true])
  const { entries: after } = await reader.askMoreEntries(folder, {}, 3)
  expect(after.filter((entry) => !entry.isRead()).map(({ id }) => id)).toEqual([kept.id, keptElsewhere.id])

  // The app shows the article as read again, and opening it marks it as read in the cloud, too.
  await reader.askMarkStreamAsRead(folder)
  await reader.askMarkEntriesAsRead([keptElsewhere.id])
  const { entries: unread } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  expect(unread.map(({ id }) => id)).toEqual([kept.id])
})

test.each([
  ['what came before an article', (top: JSONEntry) => ({ asOf: top.getCrawlTime() })],
  ['an article and all below it', (_: JSONEntry, next: JSONEntry) => ({ lastReadEntryId: next.id })],
])('%s is read, and the rest stays unread', async (_, choose) => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  const [top, next, third] = entries
  if (!top || !next) throw new Error('no articles')
  await reader.askMarkStreamAsRead(folder, { ...choose(top, next), partial: true, silently: true })
  expect(reader.getStreamUnreadCount(folder)).toBe(1)
  expect([top.isRead(), third?.isRead()]).toEqual([false, true])
})

test('a list that was on its way shows the stream read, but for what was kept unread on a bad connection', async () => {
  const reader = corvane.service('reader')
  const [kept] = (await reader.askMoreEntries(folder, { unreadOnly: true }, 1)).entries
  if (!kept) throw new Error('no articles')
  await cloud.setFaults({ path: '^/v3/markers$', status: 503 })
  await reader.askKeepEntryAsUnread(kept.id)
  await cloud.setFaults()

  let answer = (_: []) => {}
  askAllFeeds.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  const list = reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  await vi.waitFor(() => expect(cloud.listRequests().at(-1)).toBe('GET /v3/streams/contents'))
  await reader.askMarkStreamAsRead(folder)
  answer([])
  const isRead = (await list).entries.map((entry) => entry.isRead())
  expect(isRead).toEqual([false, true, true])
  expect(reader.getStreamUnreadCount(folder)).toBe(1)
})

test('what is kept unread is so in the next list, too, which loads while the stream is being marked', async () => {
  const reader = corvane.service('reader')
  const [kept] = (await reader.askMoreEntries(folder, { unreadOnly: true }, 1)).entries
  if (!kept) throw new Error('no articles')
  await reader.askKeepEntryAsUnread(kept.id)
  await reader.askCompact()
  await Promise.all([reader.askMarkStreamAsRead(folder), reader.askMoreEntries(folder, {}, 3)])
  expect(reader.lookupEntry(kept.id)?.isRead()).toBe(false)
})

test('a stream is read to its end also when the clock of the phone is slow', async () => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  vi.setSystemTime(Date.now() - 7 * Durations.day)
  await reader.askMarkStreamAsRead(folder)
  expect(reader.getStreamUnreadCount(folder)).toBe(0)
  expect(entries.map((entry) => entry.isRead())).toEqual([true, true, true])
})

test('what one account wants to mark is not marked in the next one’s name', async () => {
  const marking = corvane.service('reader').askMarkStreamAsRead(folder)
  vi.spyOn(corvane, 'getUserId').mockReturnValue('ada')
  await expect(marking).rejects.toThrow('The account has changed')
  expect(cloud.listRequests()).not.toContain('POST /v3/markers')
})

test('who marks a stream while the cloud hangs is asked for patience', async () => {
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', hang: true })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  void corvane.service('reader').askMarkStreamAsRead(folder)
  await vi.advanceTimersByTimeAsync(10_000)
  expect(showError).toHaveBeenCalledOnce()
})

test('a failure is told, and the count comes back, also after an impatient second attempt', async () => {
  const reader = corvane.service('reader')
  const count = reader.getStreamUnreadCount(folder)
  const counts: number[] = []
  reader.registerObserver({ onUnreadCountsChanged: () => counts.push(reader.getStreamUnreadCount(folder)) })
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', status: 500 })
  const attempts = [reader.askMarkStreamAsRead(folder), reader.askMarkStreamAsRead(folder)]
  for (const attempt of attempts) await expect(attempt).rejects.toThrow()
  expect(counts).toEqual([0, count])
  await expect(reader.askMarkStreamAsRead('user/mira/filter/x')).rejects.toThrow('unknown stream type')

  // The cloud has marked the stream, but the app doesn't know that.
  await cloud.setFaults({ method: 'POST', path: '^/v3/markers$', lost: true })
  await expect(reader.askMarkStreamAsRead(folder)).rejects.toThrow()
  await vi.waitFor(() => expect(reader.getStreamUnreadCount(folder)).toBe(0))
})
