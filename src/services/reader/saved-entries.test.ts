import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import type { JSONEntry } from '../../model/entry/entry'
import { startReader } from './start-reader.testing'

const board = { id: 'user/mira/tag/sunday', label: 'Sunday reads' }

const showMessage = vi.fn()
let cloud: Awaited<ReturnType<typeof startReader>>
let entries: [JSONEntry, JSONEntry]
let events: string[]

beforeEach(async () => {
  vi.spyOn(console, 'warn').mockReturnValue()
  cloud = await startReader('admin', { toast: { showMessage } })
  const page = await corvane.service('reader').askMoreEntries('user/mira/category/cities', {}, 2)
  entries = page.entries as [JSONEntry, JSONEntry]
  events = []
  corvane.service('reader').registerObserver((event: string) => {
    // Leaves out changed counts, whose events come at any time.
    if (/^on(Entr|NewTag)/.test(event)) events.push(event)
  })
})

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** The articles that the cloud has on the board. */
async function listSaved(boardId = board.id): Promise<string[]> {
  const ids = entries.map(({ id }) => id)
  const items: { id: string; tags: { id: string }[] }[] = await cloud.ask('/v3/entries/.mget', {
    method: 'POST',
    body: ids,
  })
  return items.filter(({ tags }) => tags.some(({ id }) => id === boardId)).map(({ id }) => id)
}

describe('boards', () => {
  test('hold an article at once, and the cloud soon after', async () => {
    const reader = corvane.service('reader')
    const [first, second] = entries
    const saving = reader.askTagEntries([first.id, 'unknown', second.id], board)
    await vi.waitFor(() => expect(first.findTag(board.id)).toMatchObject({ ...board, addedBy: 'mira' }))
    expect(await saving).toEqual({})
    expect(showMessage).toHaveBeenCalledWith('Some entries not found')
    expect(events).toEqual(['onEntriesTagged', 'onEntriesTagsChanged', 'onNewTagDiscovered'])
    expect(await listSaved()).toEqual([first.id, second.id])

    await reader.askUntagEntries([first.id, second.id], board)
    expect(await listSaved()).toEqual([])
    await expect(reader.askUntagEntry(first.id, board)).rejects.toThrow('Entry does not have this tag')
    await expect(reader.askTagEntries(['unknown'], board)).rejects.toThrow('Entry not found')
  })

  test('after a failure hold what they held before', async () => {
    const reader = corvane.service('reader')
    const [first, second] = entries
    await reader.askTagEntries([first.id], board)
    await cloud.setFaults({ path: '^/v3/tags', status: 500 })
    await expect(reader.askTagEntries([first.id, second.id], board)).rejects.toThrow()
    await expect(reader.askUntagEntry(first.id, board)).rejects.toThrow()
    expect(entries.map((entry) => entry.includesTag(board.id))).toEqual([true, false])
  })

  test('tell of a copy that they hold already', async () => {
    const reader = corvane.service('reader')
    const [first, second] = entries
    await cloud.setFaults({ path: '^/v3/tags', status: 409 })
    expect(await reader.askTagEntries([first.id], board)).toEqual({ duplicateEntry: first })
    await expect(reader.askTagEntries([first.id, second.id], board)).rejects.toThrow(
      'A duplicate of at least',
    )
    expect(first.includesTag(board.id)).toBe(false)
  })

  test('end as the last of two quick taps said', async () => {
    const reader = corvane.service('reader')
    const [first] = entries
    await Promise.all([reader.askTagEntries([first.id], board), reader.askUntagEntry(first.id, board)])
    expect(first.includesTag(board.id)).toBe(false)
    expect(await listSaved()).toEqual([])
  })
})

test('an article is in Read later once the cloud says so', async () => {
  const reader = corvane.service('reader')
  const [first] = entries
  await cloud.setFaults({ path: '^/v3/tags', status: 500 })
  await expect(reader.askToggleEntryQuicklisted(first.id)).rejects.toThrow()
  expect(first.isQuicklisted()).toBe(false)
  await cloud.setFaults()
  await reader.askToggleEntryQuicklisted(first.id)
  expect(first.isQuicklisted()).toBe(true)
  expect(await listSaved('user/mira/tag/global.saved')).toEqual([first.id])
  expect(events).toEqual(['onEntryQuicklistStatusChanged', 'onEntriesTagged', 'onEntryTagsChanged'])
})
