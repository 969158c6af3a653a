/*
 * Plays sixty steps drawn by a seeded dice against a cloud that can be told to fail, then compares
 * what the cloud holds with what the app shows. The steps share a few records: the articles on
 * show, from which the next one is drawn, those seen so far, the read states wished for, the notes
 * written and the articles for which a step failed. Before the comparison, the faults are lifted
 * and a minute of fake time passes, so that delayed work can still reach the cloud.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Fault } from '../../local/cloud/faults'
import { startServices } from '../../local/cloud/start-services.testing'
import { fakeLocalStorage } from '../core/base/fake-storage.testing'
import type { Session } from '../core/base/session'
import type { JSONEntry } from '../model/entry/entry'
import type { EntryJson } from '../model/entry/entry-json'

const folders = ['cities', 'science', 'kitchen', 'work'].map((name) => `user/mira/category/${name}`)
const board = { id: 'user/mira/tag/sunday', label: 'Sunday reads' }
const boardIds = [board.id, 'user/mira/tag/global.saved']
const weathers: Partial<Fault>[] = [
  { status: 503 },
  { lost: true },
  { cut: true },
  { status: 403 },
  { status: 200, body: '<html>Welcome on board</html>' },
]

beforeEach(() => {
  // Only these two are faked: their callbacks wait until a step or the end of the test advances
  // the time, while dates and promises run as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue()
  fakeLocalStorage()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

/** Makes the same choices for the same seed. */
function createDice(seed: number) {
  // A seed of 0 would stay 0 for ever. Seed 4 starts at 31676, and its first draw gives
  // 1529032196, which is even, so the first `open` picks true for `unreadOnly`. The products stay
  // far below 2^53 and are therefore exact.
  let state = seed * 7919
  return <Item>(list: readonly Item[]) => {
    state = (state * 48_271) % 2_147_483_647
    return list[state % list.length] as Item
  }
}

/**
 * A user reads, saves and tidies up while the cloud fails, the app is killed and another user signs in. In the end, the
 * cloud has everything exactly once, and the app shows the same.
 */
test.each([4, 12, 15, 18, 21])('nothing is lost or doubled on bad morning %i', async (seed) => {
  const pick = createDice(seed)
  const cloud = await startServices(
    'admin',
    ['reader', 'personalcollections', 'enterprisecollections', 'collections', 'personaltags'],
    {
      toast: { showMessage() {}, showError() {}, hide() {} },
      feeds: { askAllFeeds: async () => [] },
      tags: { askLabelsIndex: async () => ({}) },
      priorities: { askListPriorities: async () => [] },
    },
  )
  const reader = () => corvane.service('reader')
  let shown: JSONEntry[] = []
  const seen = new Set<string>()
  /** The user's last choice for each article, except those that the app has reported as failed. */
  const wishes = new Map<string, boolean>()
  /** Articles whose change was reported as failed, although the cloud may have made it. */
  const unsure = new Set<string>()
  const notes: string[] = []
  let favorites: string[] = []
  /** The log of all steps, for the message of a failed test. */
  const story: string[] = []

  const pickFolder = () => {
    const folder = pick(folders)
    story.push(`  ${folder}`)
    return folder
  }
  const open = async () => {
    const options = { unreadOnly: pick([true, false]) }
    const { entries } = await reader().askMoreEntries(pickFolder(), options, 8)
    // An empty folder leaves the former articles on show, because the loop can't draw from an
    // empty list.
    if (entries.length > 0) shown = entries
    for (const { id } of entries) seen.add(id)
  }
  const steps: Record<string, (entry: JSONEntry) => unknown> = {
    'open a folder': open,
    // This wish is set before the call and outlasts a failure: the article has to end up read even
    // so.
    read({ id }) {
      wishes.set(id, true)
      return reader().askMarkEntryAsRead(id)
    },
    // Here the wish is dropped first and comes back only on success, so after a failure either
    // read state is accepted.
    async 'keep unread'({ id }) {
      wishes.delete(id)
      await reader().askKeepEntryAsUnread(id)
      wishes.set(id, false)
    },
    'mark a folder as read': () => reader().askMarkStreamAsRead(pickFolder()),
    'toggle Read later': ({ id }) => reader().askToggleEntryQuicklisted(id),
    'put on the board': ({ id }) => reader().askTagEntries([id], board, { ignoreDuplicates: true }),
    'take off the board': ({ id }) => reader().askUntagEntry(id, board),
    async 'write a note'(entry) {
      const comment = `note on ${entry.id}`
      // A user who is told about a failure tries again.
      const write = () => reader().askAddAnnotation(entry, { comment })
      // A second failure goes on to the loop, and the note is not recorded as written.
      if (!notes.includes(comment)) await write().catch(write)
      notes.push(comment)
    },
    async 'move a source'() {
      const [from, to] = [pickFolder(), pickFolder()]
      const [feed] = await corvane.service('personalcollections').askListCollectionFeeds(from)
      if (feed && from !== to) await corvane.service('collections').askMoveFeed(feed, from, to)
    },
    'toggle a favorite'() {
      corvane.service('preferences').toggleFavorite(pickFolder())
      favorites = corvane.service('preferences').getFavorites()
    },
    'wait a little': () => vi.advanceTimersByTimeAsync(1500),
    'the cloud is in trouble': () => cloud.setFaults({ path: '^/v3', ...pick(weathers) }),
    'the cloud is well': () => cloud.setFaults(),
    async 'the app is killed'() {
      await cloud.setFaults()
      await cloud.restart()
      await open()
    },
    async 'somebody else signs in, and out again'() {
      await cloud.setFaults()
      await corvane.askLoginWithSession(cloud.sessions.editor as Session)
      await corvane.askLoginWithSession(cloud.sessions.admin as Session)
      await open()
    },
  }
  await open()
  for (let step = 0; step < 60; step++) {
    // Each round draws an article and then a step, even if the step ignores the article. Adding or
    // reordering steps changes what every seed plays.
    const { id } = pick(shown)
    const [name, take] = pick(Object.entries(steps))
    story.push(`${name} (${id})`)
    try {
      await take(await reader().askLookupEntry(id))
    } catch (error) {
      unsure.add(id)
      story.push(`  fails: ${error}`)
    }
  }
  await cloud.setFaults()
  await vi.advanceTimersByTimeAsync(60_000)

  const entries: EntryJson[] = await cloud.ask('/v3/entries/.mget', { method: 'POST', body: [...seen] })
  const inCloud = entries.map(({ id, unread, tags = [], annotations = [] }) => ({
    id,
    isRead: !unread,
    boards: boardIds.filter((boardId) => tags.some((tag) => tag.id === boardId)),
    notes: annotations.map(({ comment }) => comment),
  }))
  const expected = inCloud.map((entry) => {
    // For an unsure article, the cloud is compared with itself, apart from a wish about its read
    // state.
    const known = unsure.has(entry.id) ? undefined : reader().lookupEntry(entry.id)
    const inApp = known && {
      isRead: known.isRead(),
      boards: boardIds.filter((boardId) => known.includesTag(boardId)),
      notes: known.listAnnotations().map(({ comment }) => comment),
    }
    // A wish outranks the app, and the app outranks the cloud. With `||` instead of `??`, a wish
    // of false, to keep an article unread, would be passed over.
    return { ...entry, ...inApp, isRead: wishes.get(entry.id) ?? inApp?.isRead ?? entry.isRead }
  })
  expect(inCloud, story.join('\n')).toEqual(expected)
  // This also covers notes on unsure articles, for which the comparison above proves nothing.
  expect(inCloud.flatMap((entry) => entry.notes)).toEqual(expect.arrayContaining(notes))
  // The favorites are compared as one string, so their order counts too. Without favorites, the
  // empty pattern asks for nothing in particular.
  expect(await cloud.ask('/v3/preferences')).toMatchObject(
    favorites.length > 0 ? { favoritesOrderingId: JSON.stringify(favorites) } : {},
  )
})
