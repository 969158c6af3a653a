/*
 * Drives StreamLoader against faked reader, preference and toast services. Articles come from one
 * map that both the faked pages and the lookup read, so a test changes an article by setting it
 * there. Answers are queued on the mocks, and the loader's state is then compared as one short
 * line of text. Promises settled by hand let answers come late, in another order or not at all.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { HttpError } from '../../core/base/http'
import type { EntryJson } from '../../model/entry/entry-json'
import { makeEntry } from '../../model/entry/fake-entry.testing'
import { StreamLoader, type StreamOptions } from './stream-loader'

const folder = 'user/ada/category/tech'
const board = 'user/ada/tag/harbours'

const preferences: Record<string, unknown> = { enableDeduplication: 'yes' }
const askMoreEntries = vi.fn()
const askMagicEntries = vi.fn()
const showError = vi.fn()
/**
 * This map is filled once and not before each test, so an article that one test changes stays
 * changed for the next.
 */
const known = new Map([...'abcdefgh'].map((id) => [id, make(id)]))

beforeEach(() => {
  // This also drops answers that a test has queued but not used, and the behaviour of the mocks,
  // so the fakes are set up after it.
  vi.resetAllMocks()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  fakeServices({
    preferences: { getPreference: (name: string) => preferences[name] },
    reader: {
      askMoreEntries,
      askMagicEntries,
      askLookupEntry: async (id: string) => known.get(id),
      askMarkEntriesAsRead: async () => {},
    },
    toast: { showError },
  })
})

function make(id: string, json: Partial<EntryJson> = {}) {
  return makeEntry({ id, title: `About ${id}`, ...json })
}

/** What the cloud answers: "ab>" is a page with the articles a and b, which another one follows. */
function page(text: string) {
  // The mark itself serves as the continuation: "ab>" gives a, b and ">", while "ab" gives no
  // continuation and so is the last page.
  return {
    entries: [...text.replace('>', '')].map((id) => known.get(id)),
    continuation: text.match(/>/)?.[0],
  }
}

function open(options: Partial<StreamOptions> = {}) {
  return new StreamLoader({ streamId: folder, entryBatchSize: 20, ...options })
}

function shown(loader: StreamLoader) {
  const { entries, error, featuredEntries, hasAllEntries } = loader.getLoaded()
  const list = (entries?: { id: string }[]) => entries?.map(({ id }) => id).join('')
  // Empty pieces fall out, so "c ab" means c is featured, a and b are listed, more may follow and
  // there is no error.
  return [list(featuredEntries), list(entries), hasAllEntries ? 'all' : '', error].filter(Boolean).join(' ')
}

test('page follows page until the last one; what is shown already does not come again', async () => {
  // The copy has its own id but the title and address of a, so comparing ids would not be enough
  // to keep it out of the second page.
  const copy = make('x', { title: 'About a', canonicalUrl: 'https://a.example/1' })
  known.set('a', make('a', { canonicalUrl: 'https://a.example/1' }))
  askMagicEntries.mockResolvedValue([known.get('c')])
  askMoreEntries
    .mockResolvedValueOnce(page('abc>'))
    .mockResolvedValueOnce({ ...page('bd>'), entries: [copy, known.get('b'), known.get('d')] })
    .mockResolvedValueOnce(page('e'))
  const loader = open({ entrySort: 'popular + latest', featuredEntryCount: 3 })
  await loader.askStart()
  expect(shown(loader)).toBe('c ab')
  // The second call comes while the first is still waiting. It answers false and sends nothing,
  // which the three recorded requests at the end confirm.
  expect(await Promise.all([loader.askMoreEntries(), loader.askMoreEntries()])).toEqual([true, false])
  expect(shown(loader)).toBe('c abd')
  expect(await loader.askMoreEntries()).toBe(false)
  expect(shown(loader)).toBe('c abde all')
  expect(askMoreEntries.mock.calls.map(([, , , continuation]) => continuation)).toEqual([undefined, '>', '>'])
})

test('answers that were overtaken by another start are dropped', async () => {
  let answerLate = (_: unknown) => {}
  askMoreEntries
    .mockResolvedValueOnce(page('a>'))
    .mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)))
    .mockResolvedValueOnce(page('cd>'))
  const loader = open()
  await loader.askStart()
  const late = loader.askMoreEntries()
  // The reset puts new pages in place, so b arrives in pages that are no longer shown.
  await loader.resetStream()
  answerLate(page('b'))
  await late
  expect(shown(loader)).toBe('cd')
})

test('a start that hangs ends with the next one', async () => {
  askMoreEntries.mockReturnValueOnce(new Promise(() => {})).mockResolvedValueOnce(page('ab'))
  const loader = open()
  const hanging = loader.resetStream()
  // Both calls wait in the same list. When the second load is done, it resolves all who wait,
  // including the one whose own request never ends.
  await Promise.all([hanging, loader.resetStream()])
  expect(shown(loader)).toBe('ab all')
})

test('a page that hangs can be asked for again; the first answer counts, and the other is dropped', async () => {
  onTestFinished(() => void vi.useRealTimers())
  vi.useFakeTimers()
  // Holds one resolver for each request, in the order sent: 0 and 1 are the two tries for the
  // first page, 2 and 3 those for the second.
  const answers: ((answer: unknown) => void)[] = []
  askMoreEntries.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
  askMagicEntries.mockImplementation(async () => [known.get('h')])
  const loader = open({ featuredEntryCount: 3 })
  const first = [loader.askStart(), loader.askAgain()]
  // Advancing by nothing lets pending promises run under fake timers, so that both requests are
  // out before one is answered.
  await vi.advanceTimersByTimeAsync(0)
  answers[0]?.(page('a>'))
  await first[0]
  expect(shown(loader)).toBe('h a')

  const next = [loader.askMoreEntries()]
  await vi.advanceTimersByTimeAsync(10_000)
  expect(shown(loader)).toBe('h a No answer from Tandro yet')
  // After the message about the wait, another call does send a request, though the first is still
  // open. The answer to the first comes sooner and wins.
  next.push(loader.askMoreEntries())
  answers[2]?.(page('b>'))
  await next[0]
  expect(shown(loader)).toBe('h ab')
  answers[1]?.(page('c'))
  answers[3]?.(page('d'))
  await vi.advanceTimersByTimeAsync(10_000)
  expect(shown(loader)).toBe('h ab')
})

test('what is there stays when something fails, and can be tried again', async () => {
  askMoreEntries.mockRejectedValueOnce(new HttpError({ errorCode: 500, errorMessage: 'oops', errorId: 'e1' }))
  askMagicEntries.mockResolvedValue([known.get('h')])
  const loader = open({ featuredEntryCount: 3 })
  await loader.askStart()
  // The featured articles load although the list fails. A 500 is shown with code, message and id,
  // the 400 further down with its message alone.
  expect(shown(loader)).toBe('h 500 / oops / e1')
  askMoreEntries.mockResolvedValueOnce(page('ab>'))
  await loader.askMoreEntries()
  expect(shown(loader)).toBe('h ab')

  askMoreEntries.mockRejectedValueOnce(new HttpError({ errorCode: 400, errorMessage: 'No such page' }))
  expect(await loader.askMoreEntries()).toBe(false)
  expect(shown(loader)).toBe('h ab No such page')

  askMoreEntries.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  // The new pages fail, so the last ones return with the error they already had, and the new error
  // goes to the toast.
  await loader.resetStream()
  expect(shown(loader)).toBe('h ab No such page')
  expect(showError).toHaveBeenCalledExactlyOnceWith('No connection')

  // But an error doesn't count as the end of the stream.
  askMoreEntries.mockResolvedValueOnce(page(''))
  askMagicEntries.mockResolvedValue([])
  await loader.resetStream()
  expect(shown(loader)).toBe('all')
  askMoreEntries.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  // The load before this one left no articles, so there are no last pages to return to and the
  // error is shown in the view itself.
  await loader.resetStream()
  expect(shown(loader)).toBe('No connection')
})

test('without its most popular articles a stream shows the others; where there are no others, it says so', async () => {
  askMagicEntries.mockRejectedValue(new Error('No mix today'))
  askMoreEntries.mockResolvedValue(page('ab'))
  const loader = open({ featuredEntryCount: 3 })
  await loader.askStart()
  expect(shown(loader)).toBe('ab all')
  // With a batch size of 0 only the featured articles are left to show, so their failure, passed
  // over before, now becomes the error. The options take effect with the next start.
  loader.setOptions({
    streamId: folder,
    entrySort: 'most popular',
    featuredEntryCount: 20,
    entryBatchSize: 0,
  })
  await loader.askStart()
  expect(shown(loader)).toBe('No mix today')
})

test('what goes while the list is asked for anew stays gone when that fails', async () => {
  for (const id of 'abc') known.set(id, make(id, { tags: [{ id: board }] }))
  askMoreEntries.mockResolvedValueOnce(page('abc'))
  const loader = open({ streamId: board })
  await loader.askStart()
  let fail = (_: Error) => {}
  // The request stays open until fail is called, so the changes below happen while both the new
  // pages and the last ones exist. They must reach the last ones, because those come back.
  askMoreEntries.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
  const refresh = loader.resetStream()
  loader.remove('a')
  known.set('b', make('b'))
  await loader.askFollowBoard(['b'], board)
  fail(new TypeError('Failed to fetch'))
  await refresh
  expect(shown(loader)).toBe('c all')
})

const allBoards = 'user/ada/tag/global.all'
const readLater = 'user/ada/tag/global.saved'

test.each([
  { list: board, changed: board, tags: [board], shows: 'cab' },
  { list: board, changed: board, tags: [], shows: 'a' },
  { list: readLater, changed: readLater, tags: [], shows: 'ab' },
  { list: allBoards, changed: board, tags: [], shows: 'a' },
  { list: allBoards, changed: board, tags: ['user/ada/tag/other'], shows: 'ab' },
])(
  'articles b and c of boards $tags, after a change of $changed, in $list',
  async ({ list, changed, tags, shows }) => {
    // The loaded page holds a and b, so c can only come in through askFollowBoard. In the first
    // row it is put in front, and "ab" becomes "cab"; in the others it stays out.
    for (const id of 'bc') known.set(id, make(id, { tags: tags.map((id) => ({ id })) }))
    askMoreEntries.mockResolvedValue(page('ab'))
    const loader = open({ streamId: list })
    await loader.askStart()
    await loader.askFollowBoard(['b', 'c'], changed)
    expect(shown(loader)).toBe(`${shows} all`)
  },
)
