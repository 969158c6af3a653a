/*
 * Checks the notes as a browser shows them: author and age, the direction of the text, and very
 * long notes. Each test hands an entry to a faked reader, draws the list and looks at the
 * elements. The first one also changes the entry and the clock; as it fakes the date, the real one
 * is put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { NotesList } from './NotesList'

afterEach(() => vi.useRealTimers())

test('notes say who wrote them and when; highlights are none', async () => {
  // Just Date is faked, so timers go on running while the test waits for changes.
  vi.useFakeTimers({ now: new Date(2025, 2, 7, 10, 5), toFake: ['Date'] })
  const note = (id: string, created: Date, name: string, comment: string) => ({
    id,
    comment,
    created: created.getTime(),
    authorUser: { userId: name, name },
  })
  const entry = makeEntry({
    annotations: [
      {
        ...note('1', new Date(2025, 2, 7), 'ben', ''),
        highlight: { start: 0, end: 1, text: 'a', version: 1 },
      },
      note('2', new Date(2025, 2, 5, 9), 'ben', 'Monday'),
      note('3', new Date(2025, 2, 6, 23, 58), 'ben', 'Late'),
      note('4', new Date(2025, 2, 7, 9, 55), 'ada', 'One\n\n\n\nTwo\nthree'),
      note('5', new Date(2025, 2, 7, 10, 6), 'ben', `Ahead${'!'.repeat(600)}`),
    ],
  })
  const services = fakeServices({
    reader: { askLookupEntry: async () => entry, lookupEntry: () => entry },
  })
  const { container } = await render(<NotesList entryId="entry" />)
  const read = () => [...container.querySelectorAll('.Comment__body')].map(({ textContent }) => textContent)
  // The first annotation, a highlight with an empty comment, is left out. The empty paragraph in
  // the fourth gives a line break without text, and the fifth, a minute ahead of the clock, reads
  // "Now".
  expect(read()).toEqual([
    'ben Mar 5, 2025Monday',
    'ben YesterdayLate',
    'You 10 minutes agoOneTwo\nthree',
    `ben NowAhead${'!'.repeat(600)}`,
  ])
  // The word of 605 characters is cut into two pieces, with one place to break between them.
  expect(container.querySelectorAll('wbr')).toHaveLength(1)

  // From 8:00 to 10:05 is 125 minutes, shown as 2 whole hours.
  entry.addAnnotation(note('6', new Date(2025, 2, 7, 8), 'ben', 'More'))
  services.reader.fire('onEntryAnnotationsChanged', 'entry')
  await expect.poll(read).toContain('ben 2 hours agoMore')

  // Somebody comes back to the article.
  vi.setSystemTime(new Date(2025, 2, 7, 13))
  // The entry is the same as before; this event has the ages worked out again.
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(read).toContain('ben 5 hours agoMore')
})

test('a note runs as its own words do, whomever it addresses first', async () => {
  const comment = '+ann@a.test שלום'
  const entry = makeEntry({ annotations: [{ id: '1', comment, emailMentions: ['ann@a.test'] }] })
  fakeServices({ reader: { askLookupEntry: async () => entry, lookupEntry: () => entry } })
  const { container } = await render(<NotesList entryId="entry" />)
  const mention = container.querySelector('.Comment__mention') as Element
  // A paragraph with automatic direction passes over a bdi when it looks for its first letter with
  // a direction. So the Hebrew word decides for the paragraph, and the Latin address for itself.
  const directions = [mention.parentElement, mention].map(
    (part) => getComputedStyle(part as Element).direction,
  )
  expect(directions).toEqual(['rtl', 'ltr'])
})

// The first row has more mentions in its text than may be marked; the second has 8000 names to
// look for in 8001 paragraphs, none of which occurs.
test.each([
  { comment: '@ann, '.repeat(5000), slackMentions: ['@ann'], marked: 100 },
  {
    comment: 'Hi\n\n'.repeat(8000),
    slackMentions: Array.from({ length: 8000 }, (_, i) => `@${i}`),
    marked: 0,
  },
])(
  'a note with thousands of mentions shows whole and at once, with a hundred marks at most (%#)',
  async ({ marked, ...note }) => {
    const entry = makeEntry({ annotations: [{ id: '1', ...note }] })
    fakeServices({ reader: { askLookupEntry: async () => entry, lookupEntry: () => entry } })
    const { container } = await render(<NotesList entryId="entry" />)
    expect(container.querySelectorAll('.Comment__mention')).toHaveLength(marked)
    // The blank lines between paragraphs show as separate elements and are no part of the text.
    expect(container.querySelector('.Comment__text')?.textContent).toBe(note.comment.replaceAll('\n\n', ''))
  },
)
