/*
 * Checks in which order sections are loaded, what happens when they fail, and which articles stay
 * during a reload. `content` plays the server, `open` makes a loader that reads from it, and
 * `shown` turns the loaded state into a short text to compare. `content` is not reset between
 * tests, so each one sets it before loading.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { HttpError } from '../../../core/base/http'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { SectionLoader } from './section-loader'
import type { Section } from './section-pass'

const showError = vi.fn()
const askRefresh = vi.fn(async () => {})
/**
 * A lost connection stops the whole pass, while `refused` costs only the section that it hits.
 */
const lost = new TypeError('Failed to fetch')
const refused = new HttpError({ errorCode: 500, errorMessage: 'oops' })

/** The articles of each section, one letter for each, and the sections that were asked for theirs. */
let content: Record<string, string | Error | Promise<never>>
let asked: string

beforeEach(() => {
  // Forgets the calls but keeps the implementation, so `askRefresh` still resolves at once.
  vi.clearAllMocks()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  asked = ''
  fakeServices({ resize: { getDisplayMode: () => 'phone' }, toast: { showError } }, { askRefresh })
})

function open() {
  // Keys that are whole numbers come out of `Object.entries` in ascending order, which fixes the
  // order of the sections.
  return new SectionLoader(async () =>
    Object.entries(content).map(
      ([label, answer]): Section => ({
        label,
        // Counts what was there when the sections were listed. An error or a promise counts as 1,
        // because a section with 0 would be passed over and never asked.
        countUnread: () => (typeof answer === 'string' ? answer.length : 1),
        async askEntries() {
          asked += label
          // Looked up anew at each request, so that a test can mend a section after it has failed.
          const now = (await content[label]) ?? ''
          if (typeof now !== 'string') throw now
          return [...now].map((id) => makeEntry({ id }))
        },
      }),
    ),
  )
}

/** "1ab 2c all" is section 1 with the articles a and b, section 2 with c, and nothing to follow. */
function shown(loader: SectionLoader) {
  const { error, filled, hasAll, isInterrupted, isLoading } = loader.getLoaded()
  const sections = filled.map(({ label, entries }) => label + entries.map(({ id }) => id).join(''))
  const state = [isLoading && '...', hasAll && 'all', isInterrupted && 'interrupted', error]
  return [...sections, ...state].filter(Boolean).join(' ')
}

async function load(loader: SectionLoader, ask = loader.askReload) {
  await ask()
  // `ask` resolves with the first articles, while the loader goes on to fill the screen. This
  // waits for the rest.
  await vi.waitFor(() => expect(loader.getLoaded().isLoading).toBe(false))
}

test('section follows section until the screen is full, without repeats and without what has been read', async () => {
  content = { 1: 'abcd', 2: '', 3: 'bcefgh', 4: 'ijklmn', 5: 'abc', 6: 'opq' }
  const loader = open()
  const counts: (number | undefined)[] = []
  loader.subscribe(() => counts.push(loader.getLoaded().maxEntryCount))
  await load(loader)
  // Section 1 brings 4 articles and section 2 has none unread. Section 3 loses the repeated b and
  // c and makes it 8, still under the 10 of a phone. Section 4 makes it 14, and loading stops.
  expect(shown(loader)).toBe('1abcd 3efgh 4ijklmn')
  expect(asked).toBe('134')
  // 14 are loaded, and sections 5 and 6 still promise 3 each. That 5 holds only repeats is not
  // known yet.
  expect(counts.at(-1)).toBe(14 + 3 + 3)
  // The first call sets `isLoading` before it waits for anything, so the second returns at once.
  // Section 5 adds nothing new, and the loader goes on to 6.
  await Promise.all([loader.askMore(), loader.askMore()])
  expect(shown(loader)).toBe('1abcd 3efgh 4ijklmn 6opq all')
  await loader.askMore()
  expect(asked).toBe('13456')
  expect(showError).not.toHaveBeenCalled()
})

test('a section that fails is passed over, told once, and can be had later, below the others', async () => {
  content = { 1: refused, 2: 'ab', 3: refused, 4: 'c' }
  const loader = open()
  await load(loader)
  expect(shown(loader)).toBe('2ab 4c all oops')
  expect(showError).toHaveBeenCalledExactlyOnceWith('oops')
  content[1] = 'd'
  await loader.askMissing()
  // Sections 1 and 3 are both waiting again, but one new article is enough, so 3 is left for the
  // next call.
  expect(shown(loader)).toBe('2ab 4c 1d')
  await loader.askMore()
  expect(shown(loader)).toBe('2ab 4c 1d all oops')
  expect(showError).toHaveBeenCalledOnce()
})

test('without a connection nothing more is asked for, until the reader wants to go on', async () => {
  content = { 1: 'ab', 2: lost, 3: 'c' }
  const loader = open()
  await load(loader)
  await loader.askMore()
  expect(shown(loader)).toBe('1ab interrupted No connection')
  expect(asked).toBe('12')
  content[2] = 'd'
  await loader.askMissing()
  // The lost section was never counted as asked, so it comes first again. Its one article is
  // enough, and 3 is not asked for.
  expect(shown(loader)).toBe('1ab 2d')
})

test('a section that hangs holds up the page for a while only', async () => {
  onTestFinished(() => void vi.useRealTimers())
  // Has to come before loading, or the time limit would run on the real clock.
  vi.useFakeTimers()
  content = { 1: 'ab', 2: new Promise(() => {}), 3: 'c' }
  const loader = open()
  // Resolves although section 2 hangs, because section 1 has given something to read.
  await loader.askReload()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(shown(loader)).toBe('1ab interrupted No answer from Tandro yet')
  content[2] = 'd'
  await loader.askMissing()
  expect(shown(loader)).toBe('1ab 2d')
})

test('who waits long for the first articles can ask again; the first answer is shown, and stays', async () => {
  const answers: ((text: string) => void)[] = []
  content = {}
  const loader = new SectionLoader(async () => [
    {
      label: '1',
      async askEntries() {
        const id = await new Promise<string>((resolve) => answers.push(resolve))
        return [makeEntry({ id })]
      },
    },
  ])
  // `askAgain` doesn't stop the first request, so two passes wait side by side. Whichever brings
  // articles first ends the wait for the other, and b is dropped.
  const asking = [loader.askReload(), loader.askAgain()]
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[0]?.('a')
  await asking[0]
  answers[1]?.('b')
  await asking[1]
  expect(shown(loader)).toBe('1a all')
})

test('old articles stay until there are new ones, also when none can be had', async () => {
  content = { 1: 'ab' }
  const loader = open()
  await load(loader)
  const seen = new Set<string>()
  loader.subscribe(() => seen.add(shown(loader)))

  content = { 1: 'cd' }
  await load(loader, loader.askRefresh)
  // Listeners hear of the new articles only when they are there: no empty or loading state comes
  // in between.
  expect([...seen]).toEqual(['1cd all'])
  expect(askRefresh).toHaveBeenCalledOnce()

  content = { 1: lost }
  await load(loader, loader.askRefresh)
  expect(shown(loader)).toBe('1cd all')
  expect(showError).toHaveBeenCalledExactlyOnceWith('No connection')

  const startingOver = load(loader, loader.askStartOver)
  // The list is cleared at once, but the old pass is kept aside and returns when the new one fails
  // without articles.
  expect(shown(loader)).toBe('...')
  await startingOver
  expect(shown(loader)).toBe('1cd all')

  content = { 1: '' }
  await load(loader)
  // An empty answer without an error is a valid result and does replace the old articles.
  expect(shown(loader)).toBe('all')
  content = { 1: lost }
  await load(loader)
  // Now there are no old articles to fall back on, so the failed pass itself is shown.
  expect(shown(loader)).toBe('interrupted No connection')
})

test('who leaves the page asks for nothing more', async () => {
  content = { 1: 'a', 2: 'b', 3: 'c' }
  const loader = open()
  const loading = loader.askReload()
  loader.stop()
  await loading
  // Lets everything that is still pending run out, so that a late request would show up in
  // `asked`.
  await new Promise((resolve) => setTimeout(resolve))
  expect(asked).toBe('')
})
