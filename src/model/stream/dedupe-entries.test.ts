/*
 * Feeds small lists of made-up articles to dedupeEntries and checks which ids stay, which copies
 * the articles remember and which are marked as read. Order matters throughout, as an article is
 * compared only with those before it or with an index from an earlier call.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { JSONEntry } from '../entry/entry'
import type { EntryJson } from '../entry/entry-json'
import { makeEntry } from '../entry/fake-entry.testing'
import { dedupeEntries } from './dedupe-entries'
import { createDuplicationIndex } from './duplication-index'

let preference: string | undefined

beforeEach(() => {
  // Anything but "no" leaves the removal of copies switched on.
  preference = undefined
  fakeServices({ preferences: { getPreference: () => preference } })
})

/**
 * The feed defaults to the id, so articles come from different sources unless a test says
 * otherwise.
 */
const copy = (id: string, url: string, title: string, feed = id, more?: Partial<EntryJson>) =>
  makeEntry({
    id,
    canonicalUrl: `https://${url}.test/`,
    title,
    unread: true,
    origin: { streamId: feed },
    ...more,
  })
const idsOf = (entries: JSONEntry[]) => entries.map(({ id }) => id)

test('copies share an address, or a title with another source; each is remembered by what it resembles', () => {
  const entries = [
    copy('a', 'one', 'Kelp'),
    copy('b', 'two', 'Kelp'),
    copy('c', 'two', 'Sea salt'),
    copy('d', 'three', 'Kelp', 'a'),
    copy('e', 'four', ''),
    copy('f', 'five', ''),
  ]
  // b has the title of a. c has the address of b, so it goes too, although b itself is hidden. d
  // repeats the title of a within the same source, which doesn't make it a copy. Empty titles
  // match nothing.
  expect(idsOf(dedupeEntries(entries))).toEqual(['a', 'd', 'e', 'f'])
  expect(entries[0]?.listDuplicates()).toEqual([{ entryId: 'b', unread: true, feedId: 'b' }])
  expect(entries[1]?.listDuplicates()).toEqual([{ entryId: 'c', unread: true, feedId: 'c' }])
})

test('a list that goes on knows the copies of its first page', () => {
  const duplicationIndex = createDuplicationIndex()
  const dedupe = (...entries: JSONEntry[]) =>
    idsOf(dedupeEntries(entries, { coIndexTitleAndUrl: true, duplicationIndex }))
  const first = copy('a', 'one', 'Kelp', 'a', { duplicates: [{ entryId: 'd' }], clusters: [{ id: 'story' }] })
  expect(dedupe(first)).toEqual(['a'])
  // b shares both address and title with a; c shares just the address, which isn't enough here. d
  // is known by its id, which a listed among its duplicates.
  expect(dedupe(copy('b', 'one', 'Kelp'), copy('c', 'one', 'Salt'), copy('d', 'two', 'Sea'))).toEqual(['c'])
  const other = copy('e', 'three', 'Tide', 'e', { clusters: [{ id: 'story' }] })
  // As a related article e stays despite its known story, and it becomes the first of that story.
  // Without the option, f then counts as its copy.
  expect(idsOf(dedupeEntries([other], { duplicationIndex, isRelatedEntries: true }))).toEqual(['e'])
  expect(dedupe(copy('f', 'four', 'Ebb', 'f', { clusters: [{ id: 'story' }] }))).toEqual([])
})

test('what was read in another copy is read, unless the user keeps it unread', () => {
  const reader = { askMarkEntriesAsRead: vi.fn(async () => {}) }
  const readCopy = { duplicates: [{ entryId: 'x', unread: false }] }
  const story = { clusters: [{ id: 'story' }] }
  const kept = copy('b', 'two', 'Salt', 'b', readCopy)
  kept.undoMarkAsRead()
  const entries = [
    copy('a', 'one', 'Kelp', 'a', readCopy),
    kept,
    copy('c', 'three', 'Tide', 'c', { ...story, unread: false }),
    copy('d', 'four', 'Ebb', 'd', story),
  ]
  // a goes because its copy x was read; b has the same copy but was kept unread. c is already read
  // and leads the story, so d is marked as read and hidden as its copy.
  expect(idsOf(dedupeEntries(entries, { isUnreadOnly: true, reader }))).toEqual(['b', 'c'])
  expect(reader.askMarkEntriesAsRead.mock.calls).toEqual([
    [['a'], { forceFlush: false }],
    [['d'], { forceFlush: false }],
  ])
})

test('who wants to see every copy does', () => {
  preference = 'no'
  const entries = [copy('a', 'one', 'Kelp'), copy('b', 'one', 'Kelp')]
  // The very same array comes back, and no copies are noted on its articles.
  expect(dedupeEntries(entries)).toBe(entries)
  expect(entries[0]?.listDuplicates()).toEqual([])
})
