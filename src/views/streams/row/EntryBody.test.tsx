/*
 * Renders `EntryBody` in a browser and compares the whole text of a row, so that anything shown
 * too much or too little fails the test. The table starts from one article and one set of props,
 * and each case overrides what it is about. A second test looks at the marked words alone.
 */
import { beforeEach, expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { EntryBody } from './EntryBody'

beforeEach(() => {
  // With no visual to be had, the rows hold no picture and their text is all there is to compare.
  fakeServices(
    { image: { getBestVisual: () => undefined }, preferences: { getPreference: () => 'yes' } },
    { isThreatIntelAccount: () => false },
  )
})

/**
 * A note has a `comment` and no `highlight`; the mark below is the reverse. So `EntryNotes` and
 * `EntryHighlights` each pick out their own kind.
 */
const note = (comment: string) => ({ id: comment, comment, authorUser: { name: 'Mira' } })
const highlight = {
  id: 'h',
  highlight: { text: 'a yeast', start: 0, end: 7, version: 1 },
  authorUser: { name: 'Tomas' },
}
/**
 * Two hours before the tests load, which the row shows as `2h`. Of the three sentences a row shows
 * two at most.
 */
const article: Partial<EntryJson> = {
  title: 'Trams wait',
  crawled: Date.now() - 2 * 3_600_000,
  origin: { streamId: 'feed/a', title: 'Lantern' },
  content: { content: '<p>For the bakers.</p>' },
  ixoSummary: { sentences: ['They wait.', 'Nobody minds.', 'Really.'].map((text) => ({ text })) },
}
/**
 * There is no space after the headline because `textContent` joins neighbouring elements directly.
 */
const sourceAndAge = 'Trams waitLantern / 2h'

// Three notes show as the first and `+2 notes`, and the marked passage then takes the place of the
// summary. The long note has 36,000 letters and is cut to 1000, which is `Yes.` 250 times, before
// the dots.
test.each<[string, Partial<Parameters<typeof EntryBody>[0]>, Partial<EntryJson>, string]>([
  ['a phone, compact', { density: 'compact' }, {}, sourceAndAge],
  ['a phone', {}, {}, `${sourceAndAge}For the bakers.`],
  ['a tablet, compact', { density: 'compact', displayMode: 'tablet' }, {}, `${sourceAndAge}They wait.`],
  ['a tablet', { displayMode: 'tablet' }, {}, `${sourceAndAge}They wait.Nobody minds.`],
  [
    'a tablet in columns',
    { density: 'compact', displayMode: 'tablet', layout: 'titleOnly', isInColumns: true },
    {},
    'LanternTrams wait2h',
  ],
  [
    'a tablet too narrow for columns',
    { density: 'compact', displayMode: 'tablet', layout: 'titleOnly' },
    {},
    sourceAndAge,
  ],
  [
    'what colleagues noted and marked',
    {},
    { annotations: [note('Yes.'), note('No.'), note('Well.'), highlight] },
    `${sourceAndAge}MiraYes.+2 notesa yeast `,
  ],
  [
    'a note as long as a book',
    {},
    { annotations: [note('Yes.'.repeat(9000))] },
    `${sourceAndAge}Mira${'Yes.'.repeat(250)}...For the bakers.`,
  ],
])('a row shows on %s', async (_case, props, json, text) => {
  const entry = makeEntry({ ...article, ...json })
  const { container } = await render(
    <EntryBody
      density="comfortable"
      displayMode="phone"
      entry={entry}
      isInColumns={false}
      layout="magazine"
      theme="white"
      {...props}
    />,
  )
  // `EntryHighlights` puts a no-break space before the author's picture; the expected strings have
  // a plain one.
  expect(container.textContent.replaceAll('\u00a0', ' ')).toBe(text)
})

test('the word that was looked for is marked as it is written, and no name that is only known', async () => {
  // `wait` is in the table without `highlight`, so `MarkedText` passes over it. `trams` is found
  // regardless of case, once in the headline and once in the summary, and each mark keeps the
  // spelling of its place.
  const keywords = { trams: { highlight: true }, wait: { entityId: 'nlp/f/entity/wait' } }
  const entry = makeEntry(
    { ...article, content: { content: '<p>The trams wait.</p>' } },
    { highlightableKeywords: keywords },
  )
  const { container } = await render(
    <EntryBody
      density="comfortable"
      displayMode="phone"
      entry={entry}
      highlightKeywords
      isInColumns={false}
      layout="magazine"
      theme="white"
    />,
  )
  const marked = [...container.querySelectorAll('.entry__keyword')].map(({ textContent }) => textContent)
  expect(marked).toEqual(['Trams', 'trams'])
})
