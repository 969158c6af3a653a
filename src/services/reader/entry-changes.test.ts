/*
 * Checks that changes by the user survive answers which the cloud created before it knew of them,
 * and that a refresh lets changes from other devices in. The tests run the reader against a test
 * cloud and provoke the races on purpose, either by working while an answer is held back or by
 * delaying the request that saves. Each one then looks at the article or count that the reader
 * holds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JSONEntry } from '../../model/entry/entry'
import { startReader } from './start-reader.testing'

const folder = 'user/mira/category/work'
const board = { id: 'user/mira/tag/sunday', label: 'Sunday reads' }

let cloud: Awaited<ReturnType<typeof startReader>>

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin')
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** Does the work once, after the cloud has created its answer and before the answer arrives. */
function workBeforeAnswer(path: string, work: () => Promise<unknown>) {
  const { fetch } = globalThis
  let isDone = false
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // The real answer is taken first, so it describes the state before the work.
    const answer = await fetch(url, init)
    if (!isDone && url.includes(path) && init?.method === 'GET') {
      // Set before the work starts, because the work may itself fetch a matching path through this
      // stub and would otherwise start again.
      isDone = true
      await work()
    }
    return answer
  })
}

test('a list that was asked for earlier takes nothing back', async () => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { importantOnly: true }, 2)
  // The AI has found something in each of them, so each answer replaces the entries.
  const [saved, unread] = entries as [JSONEntry, JSONEntry]
  // The toggle depends on the state at the start, so the test compares with its opposite and not
  // with a fixed value.
  const wasQuicklisted = saved.isQuicklisted()
  // Marked as read beforehand, so that the held answer says read while the user has since kept the
  // article unread.
  await reader.askMarkEntriesAsRead([unread.id])
  workBeforeAnswer('/v3/streams/contents', async () => {
    await reader.askTagEntries([saved.id], board)
    await reader.askToggleEntryQuicklisted(saved.id)
    await reader.askKeepEntryAsUnread(unread.id)
  })
  await reader.askMoreEntries(folder, { importantOnly: true }, 2)
  expect(reader.lookupEntry(saved.id)?.includesTag(board.id)).toBe(true)
  expect(reader.lookupEntry(saved.id)?.isQuicklisted()).toBe(!wasQuicklisted)
  expect(reader.lookupEntry(unread.id)?.isRead()).toBe(false)
})

test('an article that is being saved when another tab opens is saved there, too', async () => {
  const reader = corvane.service('reader')
  const [entry] = (await reader.askMoreEntries(folder, {}, 1)).entries as [JSONEntry]
  const wasQuicklisted = entry.isQuicklisted()
  await cloud.setFaults({ path: '^/v3/tags', delay: 300 })
  // Neither promise is awaited yet: the article has to be read again while both changes are under
  // way.
  const saving = [reader.askToggleEntryQuicklisted(entry.id), reader.askTagEntries([entry.id], board)]
  // Without this wait the second read could start before the cloud has been asked to save
  // anything.
  await vi.waitFor(() => expect(cloud.listRequests().join()).toContain('/v3/tags'))
  await reader.askCompact()
  await reader.askMoreEntries(folder, {}, 1)
  await Promise.all(saving)
  const shown = reader.lookupEntry(entry.id)
  // Checked after both requests have ended, so this also fails if the end of a request undoes what
  // was shown.
  expect([shown?.isQuicklisted(), shown?.includesTag(board.id)]).toEqual([!wasQuicklisted, true])
})

test('counts that were asked for earlier do not bring back what was read', async () => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 3)
  const count = reader.getStreamUnreadCount(folder)
  workBeforeAnswer('/v3/markers/counts', () => reader.askMarkEntriesAsRead(entries.map(({ id }) => id)))
  await reader.askRefreshUnreadCounts()
  // The held counts still include the articles just read. With 10 unread and 3 of them marked, the
  // result has to be 7 and not 10 again.
  expect(reader.getStreamUnreadCount(folder)).toBe(count - entries.length)
})

test('after a refresh an article is unread again when another device has kept it so', async () => {
  const reader = corvane.service('reader')
  const { entries } = await reader.askMoreEntries(folder, { unreadOnly: true }, 2)
  const [kept, read] = entries as [JSONEntry, JSONEntry]
  await reader.askMarkEntriesAsRead([kept.id, read.id])
  const markers = { action: 'keepUnread', type: 'entries', entryIds: [kept.id] }
  // Sent straight to the cloud and not through the reader, which therefore still holds the article
  // as read until the refresh.
  await cloud.ask('/v3/markers', { method: 'POST', body: markers })
  await reader.askRefresh()
  await reader.askMoreEntries(folder, {}, 20)
  // The second article shows that the refresh does not simply make everything unread.
  expect([kept, read].map(({ id }) => reader.lookupEntry(id)?.isRead())).toEqual([false, true])
})
