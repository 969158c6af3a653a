/*
 * Follows read marks from the reader through MarkQueue to a test cloud and back: sending together,
 * trying again, refusals, a change of account, and keeping articles unread. Most tests take
 * articles from a list of unread ones loaded beforehand, act through the reader and move the faked
 * clock. They then compare the requests in `cloud.sent`, the state in the cloud and the unread
 * counts in the app. Faults stay set until setFaults is called again, so its place between the
 * steps matters.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { looseEnds } from '../../../local/cloud/resources/other-source-seeds'
import { fakeLocalStorage } from '../../core/base/fake-storage.testing'
import type { JSONEntry } from '../../model/entry/entry'
import { startReader } from './start-reader.testing'

const folder = 'user/mira/category/cities'

let cloud: Awaited<ReturnType<typeof startReader>>
let entries: JSONEntry[]
const showError = vi.fn()

beforeEach(async () => {
  // Only these two are faked, so the delays of the queue pass when a test moves the clock, while
  // promises go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  vi.spyOn(console, 'warn').mockReturnValue()
  // A MarkQueue reads its stored ids when it is constructed, so the storage has to be in place
  // before the reader starts.
  fakeLocalStorage()
  cloud = await startReader('admin', { toast: { showError } })
  entries = await readUnread()
  cloud.sent.length = 0
})

afterEach(() => {
  showError.mockClear()
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

async function readUnread(count = 30) {
  const { entries } = await corvane.service('reader').askMoreEntries(folder, { unreadOnly: true }, count)
  return entries
}

/** Takes the next unread article. */
function take(): JSONEntry {
  const entry = entries.shift()
  if (!entry) throw new Error('not enough articles')
  return entry
}

function idsOf(list: JSONEntry[]) {
  return list.map(({ id }) => id)
}

/** The articles that are read in the cloud. */
async function listReadInCloud(list: JSONEntry[]): Promise<string[]> {
  // Asks the cloud directly and not the reader, whose entries may already count as read while
  // their marks still wait.
  const items: { id: string; unread: boolean }[] = await cloud.ask('/v3/entries/.mget', {
    method: 'POST',
    body: idsOf(list),
  })
  return items.filter(({ unread }) => !unread).map(({ id }) => id)
}

function listMarkers() {
  // Each request is cloned before its body is read, because a body can be read only once and tests
  // list the same requests repeatedly.
  const requests = cloud.sent.filter(({ method, url }) => method === 'POST' && url.includes('/v3/markers'))
  return Promise.all(requests.map((request) => request.clone().json()))
}

test('what is scrolled past goes out together, soon after the last article, or when many wait', async () => {
  const reader = corvane.service('reader')
  const [first, second] = [take(), take()]
  first.readTime = 900
  await reader.askMarkEntryAsRead(first.id, { contextStream: `${folder} – Cities` })
  await vi.advanceTimersByTimeAsync(1000)
  // Starts the delay of 1500 ms again. The first article alone would have gone out at 1500; now
  // nothing is sent at 2000, and both go at 2500.
  await reader.askMarkEntryAsRead(second.id, { contextStream: `${folder} – Cities` })
  await vi.advanceTimersByTimeAsync(1000)
  expect(await listMarkers()).toEqual([])
  await vi.advanceTimersByTimeAsync(500)
  // The stream is sent without the label that followed its id, and an article without a measured
  // time counts as 0.
  expect(await listMarkers()).toEqual([
    {
      action: 'markAsRead',
      type: 'entries',
      entryIds: [first.id, second.id],
      readTimes: [900, 0],
      streamId: folder,
      clusterIds: [...first.getClusterIds(), ...second.getClusterIds()],
    },
  ])

  cloud.sent.length = 0
  for (let count = 0; count < 20; count++) await reader.askMarkEntryAsRead(take().id)
  await vi.advanceTimersByTimeAsync(10)
  expect(await listMarkers()).toEqual([])
  // Twenty waiting articles don't exceed MOST_WAITING, so they keep the normal delay. The 21st
  // does, which sets the delay to 0, and all 21 leave in one request.
  await reader.askMarkEntryAsRead(take().id)
  await vi.advanceTimersByTimeAsync(10)
  expect((await listMarkers()).map(({ entryIds }) => entryIds.length)).toEqual([21])
})

// None of these may count as a refusal, not even the 403 or the page with status 200, because
// refused articles are dropped from the queue. These have to stay in the web storage until the
// next start.
test.each([
  ['a cloud in trouble', { status: 500 }],
  ['too many requests', { status: 429 }],
  ['a cloud that hangs', { hang: true }],
  ['a network that forbids it', { status: 403 }],
  ['a network that answers with its log-in page', { status: 200, body: '<html>Welcome on board</html>' }],
])('%s: what was read stays so in the app, and reaches the cloud after the next start', async (_, fault) => {
  const reader = corvane.service('reader')
  const [first, second] = [take(), take()]
  await cloud.setFaults({ path: '^/v3/markers$', ...fault })
  // Not awaited at once: when the cloud hangs, only the patience of 2000 ms ends the wait, and the
  // faked clock must be moved for that.
  const marking = reader.askMarkEntriesAsRead([first.id, second.id])
  await vi.advanceTimersByTimeAsync(2000)
  await marking
  expect(idsOf(await readUnread())).not.toContain(first.id)

  await cloud.setFaults()
  expect(await listReadInCloud([first, second])).toEqual([])
  await cloud.restart()
  await vi.advanceTimersByTimeAsync(10)
  expect(await listReadInCloud([first, second])).toEqual([first.id, second.id])
  // An empty queue removes its key instead of storing an empty list.
  expect(localStorage.getItem('markAsReadQueue/mira')).toBeNull()
})

test('a lost connection is tried again by itself; what the cloud refuses is told and forgotten', async () => {
  const reader = corvane.service('reader')
  const [first, second] = [take(), take()]
  await cloud.setFaults({ path: '^/v3/markers$', status: 503 })
  await reader.askMarkEntriesAsRead([first.id])
  await cloud.setFaults()
  await vi.advanceTimersByTimeAsync(30_000)
  expect(await listReadInCloud([first])).toEqual([first.id])

  vi.spyOn(console, 'error').mockReturnValue()
  await cloud.setFaults({ path: '^/v3/markers$', status: 400 })
  // Here the caller gets the error, so no toast appears. The single toast expected below belongs
  // to the article sent in the background, which has no caller left.
  await expect(reader.askMarkEntriesAsRead([second.id])).rejects.toThrow()
  cloud.sent.length = 0
  // Twice the retry delay of 30 seconds, so a refused article that was still queued would show up
  // as a request.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await listMarkers()).toEqual([])

  await reader.askMarkEntryAsRead(take().id)
  await vi.advanceTimersByTimeAsync(1500)
  expect(showError).toHaveBeenCalledOnce()
})

test('a refusal is told also when nobody waits for it any more, and the articles count as unread again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const reader = corvane.service('reader')
  const count = reader.getStreamUnreadCount(folder)
  await cloud.setFaults({ path: '^/v3/markers$', status: 400, delay: 100 })
  const marking = reader.askMarkEntriesAsRead([take().id])
  await vi.advanceTimersByTimeAsync(2000)
  await marking
  // The patience has run out before the delayed answer, so the call ended without an error and the
  // article still counts as read. The refusal comes later and goes to tellRefusal.
  expect(showError).not.toHaveBeenCalled()
  expect(reader.getStreamUnreadCount(folder)).toBe(count - 1)
  await vi.waitFor(() => expect(showError).toHaveBeenCalledOnce())
  await vi.waitFor(() => expect(reader.getStreamUnreadCount(folder)).toBe(count))
})

test('what one account has read never reaches another, and is not lost', async () => {
  const reader = corvane.service('reader')
  const first = take()
  await cloud.setFaults({ path: '^/v3/markers$', status: 500 })
  await reader.askMarkEntriesAsRead([first.id])
  await corvane.askLoginWithSession(cloud.sessions.editor)
  await cloud.setFaults()
  cloud.sent.length = 0
  // The retry is due after 30 seconds, but flush sends nothing while another user is signed in.
  // The ids stay stored under the first user's key until that user returns.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await listMarkers()).toEqual([])
  await corvane.askLoginWithSession(cloud.sessions.admin)
  await vi.advanceTimersByTimeAsync(10)
  expect(await listReadInCloud([first])).toEqual([first.id])
})

describe('keeping unread what was read', () => {
  // In the first case the read is taken out of the queue before it was sent, so the cloud only
  // hears of keepUnread. In the others the send delay of 1500 ms is over and the read has left, so
  // keepUnread has to follow it.
  test.each([
    ['while the read waits', () => Promise.resolve(), ['keepUnread']],
    ['while the read is under way', () => vi.advanceTimersByTimeAsync(1500), ['markAsRead', 'keepUnread']],
    ['after the read has arrived', () => vi.advanceTimersByTimeAsync(1600), ['markAsRead', 'keepUnread']],
  ])('%s', async (_, wait, actions) => {
    const reader = corvane.service('reader')
    const first = take()
    const count = reader.getStreamUnreadCount(folder)
    await reader.askToggleEntryRead(first.id)
    expect(reader.getStreamUnreadCount(folder)).toBe(count - 1)
    await wait()
    await reader.askToggleEntryRead(first.id)
    await vi.advanceTimersByTimeAsync(1500)
    expect((await listMarkers()).map(({ action }) => action)).toEqual(actions)
    expect(reader.getStreamUnreadCount(folder)).toBe(count)
    expect(await listReadInCloud([first])).toEqual([])

    // An article kept unread has to withstand both being scrolled past and the marking of its
    // whole stream.
    await reader.askMarkEntryAsRead(first.id, { skipKeptUnread: true })
    await reader.askMarkStreamAsRead(folder)
    expect(first.isRead()).toBe(false)
    expect(await listReadInCloud([first])).toEqual([])
  })

  test('also when the answer to the read was lost', async () => {
    const reader = corvane.service('reader')
    const first = take()
    await cloud.setFaults({ path: '^/v3/markers$', lost: true })
    await reader.askMarkEntriesAsRead([first.id])
    await cloud.setFaults()
    // The cloud has done its work although the app saw a failure. The article waits again but is
    // no longer fresh, so removing it from the queue is not enough and keepUnread must be sent.
    expect(await listReadInCloud([first])).toEqual([first.id])
    await reader.askKeepEntryAsUnread(first.id)
    expect(await listReadInCloud([first])).toEqual([])
  })

  test('a failure is told, and it is read again', async () => {
    const reader = corvane.service('reader')
    const first = take()
    await reader.askMarkEntriesAsRead([first.id])
    const count = reader.getStreamUnreadCount(folder)
    await cloud.setFaults({ path: '^/v3/markers$', status: 500 })
    await expect(reader.askKeepEntryAsUnread(first.id)).rejects.toThrow()
    // Unlike a failed read, a failed keepUnread is not left for later: the caller gets the error,
    // and the entry and the count go back.
    expect(first.isRead()).toBe(true)
    expect(reader.getStreamUnreadCount(folder)).toBe(count)

    // Called before the article is sent to the cloud again.
    await expect(reader.askKeepEntryAsUnread(first.id)).rejects.toThrow()
    await cloud.setFaults()
    await reader.askKeepEntryAsUnread(first.id)
    expect(await listReadInCloud([first])).toEqual([])
  })
})

test('copies from other sources are read and kept unread together', async () => {
  const reader = corvane.service('reader')
  const { entries: loose } = await reader.askMoreEntries(looseEnds.id, {}, 50)
  const entry = loose.find((one) => one.listDuplicates().length > 0)
  const [copy] = entry?.listDuplicates() ?? []
  if (!entry || !copy) throw new Error('no copies in the seeds')
  const original = await reader.askLookupEntry(copy.entryId)
  const count = reader.getStreamUnreadCount(copy.feedId)

  await reader.askMarkEntriesAsRead([entry.id])
  expect(await listReadInCloud([entry, original])).toHaveLength(2)
  expect(original.isRead()).toBe(true)
  // The copy belongs to another feed, whose count must fall by one although only `entry` was
  // marked.
  expect(reader.getStreamUnreadCount(copy.feedId)).toBe(count - 1)

  await reader.askKeepEntryAsUnread(entry.id)
  expect(await listReadInCloud([entry, original])).toEqual([])
  // The record of the copy held by `entry` has to change too, not just the separate entry of the
  // original.
  expect(copy.unread).toBe(true)
  expect(reader.getStreamUnreadCount(copy.feedId)).toBe(count)
})
