/*
 * Runs the article actions against a reader service with a test cloud, then asks that cloud what
 * it holds as read. Before each test five articles of one folder are loaded, and places 0 and 4
 * are marked as read, so these two are the starting point of the expected lists. `makePage`
 * supplies the list and stream that marking above or below depends on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { JSONEntry } from '../../model/entry/entry'
import { Navigo, type StreamInfo } from '../../navigation/navigo'
import type { PageManager } from '../../navigation/page-manager'
import { startReader } from '../../services/reader/start-reader.testing'
import { markAboveAsRead, markBelowAsRead, toggleRead, toggleReadLater } from './entry-actions'

const streamId = 'user/mira/category/cities'
const showMessage = vi.fn()
const showError = vi.fn()
let cloud: Awaited<ReturnType<typeof startReader>>
/** Five of the folder's articles, the first and the last of them read. */
let entries: JSONEntry[]

beforeEach(async () => {
  vi.clearAllMocks()
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin', { toast: { showError, showMessage } })
  const reader = corvane.service('reader')
  entries = (await reader.askMoreEntries(streamId, { unreadOnly: true }, 5)).entries
  await reader.askMarkEntriesAsRead([0, 4].flatMap((index) => entries[index]?.id ?? []))
})

afterEach(async () => {
  // What is still waiting to be sent goes out while the mocks are in place.
  await corvane.askFlush()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/**
 * `listed` is evaluated at each call and so gets the entries of the current test. The cast is
 * enough because the actions ask a page manager only for its `Navigo`.
 */
function makePage(streamInfo: Partial<StreamInfo> = {}, listed = entries): PageManager {
  const navigo = new Navigo({ id: 'page' } as PageManager)
  navigo.setEntries(listed)
  navigo.setStreamInfo({ streamId, sort: 'oldest', importantOnly: false, ...streamInfo })
  return { getNavigo: () => navigo } as PageManager
}

const entryAt = (index: number) => entries[index] as JSONEntry

/** What the cloud knows of them, once it has been told. */
async function listReadPlaces(): Promise<number[]> {
  // Marks can still be waiting on this side; without the flush the cloud would answer with the old
  // state.
  await corvane.askFlush()
  const body = entries.map(({ id }) => id)
  const items: { id: string; unread: boolean }[] = await cloud.ask('/v3/entries/.mget', {
    method: 'POST',
    body,
  })
  // An article missing from the answer counts as read, since only `unread: true` takes a place
  // out.
  return entries.flatMap(({ id }, place) => (items.find((item) => item.id === id)?.unread ? [] : [place]))
}

test('rows can be used after a refresh has emptied the memory of articles', async () => {
  const reader = corvane.service('reader')
  reader.askReset()
  // Place 0 was read, so the toggle makes it unread and leaves 4 alone.
  await toggleRead({ entry: entryAt(0) })
  expect(await listReadPlaces()).toEqual([4])

  reader.askReset()
  // Above place 2 stand 0, unread again since the toggle, and 1; with 4 from the start that gives
  // three.
  await markAboveAsRead({ entry: entryAt(2) }, makePage())
  expect(await listReadPlaces()).toEqual([0, 1, 4])
  expect(showMessage).toHaveBeenCalledWith('2 articles marked as read')

  reader.askReset()
  await toggleReadLater(entryAt(2))
  expect(reader.lookupEntry(entryAt(2).id)?.isQuicklisted()).toBe(true)
})

test('a row that shows an old state does not turn the new one around', async () => {
  const [shown] = entries.slice(1)
  const reader = corvane.service('reader')
  reader.askReset()
  // On another device.
  await cloud.ask('/v3/markers', {
    method: 'POST',
    body: { action: 'markAsRead', type: 'entries', entryIds: [shown?.id] },
  })
  // The row still says unread, while the cloud has it as read. A plain toggle would make it unread
  // again and give 0 and 4.
  await toggleRead({ entry: shown as JSONEntry })
  expect(await listReadPlaces()).toEqual([0, 1, 4])
})

test.each<[string, Partial<StreamInfo>, boolean]>([
  ['from newest to oldest, with all that is not loaded yet', { sort: 'newest' }, true],
  ['in another order, as far as it is loaded', { sort: 'best' }, false],
  ['of priorities alone, without what it leaves out', { sort: 'newest', importantOnly: true }, false],
  ['of no stream, as it is', { sort: 'newest', streamId: 'today/me' }, false],
])('"Mark below as read" marks a list %s', async (_case, streamInfo, isWhole) => {
  const before = corvane.service('reader').getStreamUnreadCount(streamId)
  await markBelowAsRead({ entry: entryAt(2) }, makePage(streamInfo))
  // "Below" includes the row itself: 2 and 3 are newly marked, 0 and 4 were read before.
  expect(await listReadPlaces()).toEqual([0, 2, 3, 4])
  await corvane.service('reader').askRefreshUnreadCounts()
  const left = corvane.service('reader').getStreamUnreadCount(streamId)
  // When the whole folder is marked, only place 1, above the row, stays unread. Otherwise the
  // count falls by just the two newly marked.
  if (isWhole) expect(left).toBe(1)
  else expect(left).toBe(before - 2)
  expect(showError).not.toHaveBeenCalled()
})

test('under the most popular articles, "Mark below as read" spares exactly what stands above', async () => {
  const reader = corvane.service('reader')
  // Here 3 stands above the row and 1 below it, against their order in the folder. So 2 and 1 are
  // marked, and 3 is the one left unread.
  const popular = [entryAt(3), entryAt(2), entryAt(1)]
  await markBelowAsRead({ entry: entryAt(2) }, makePage({ sort: 'newest' }, popular))
  expect(await listReadPlaces()).toEqual([0, 1, 2, 4])
  await reader.askRefreshUnreadCounts()
  expect(reader.getStreamUnreadCount(streamId)).toBe(1)

  // It was not kept unread for good.
  await reader.askMarkStreamAsRead(streamId)
  expect(reader.getStreamUnreadCount(streamId)).toBe(0)
})

test('what the cloud refuses is told', async () => {
  await cloud.setFaults({ path: '/v3/tags', status: 403 })
  await toggleReadLater(entryAt(1))
  expect(showError).toHaveBeenCalledOnce()
  // The refused change must not stay on the article, or its row would show it as saved.
  expect(entryAt(1).isQuicklisted()).toBe(false)
})

test('who saves for later while the cloud hangs is asked for patience', async () => {
  await cloud.setFaults({ path: '/v3/tags', hang: true })
  // Only these two timers are faked, and the real ones return before the flush after the test.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  // Not awaited: with a hanging cloud it would block the test.
  void toggleReadLater(entryAt(2))
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  expect(showError).toHaveBeenCalledOnce()
})
