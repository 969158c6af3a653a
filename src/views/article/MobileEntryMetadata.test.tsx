/*
 * Renders the metadata line in a real browser, because much of what matters here is geometry: what
 * is cut, what wraps and where a tap lands. The first table checks the text alone; the tests after
 * it measure boxes at fixed widths, then tap the names of the reading view. The entries share one
 * origin and one crawl time, and the services are faked anew before each test. The last table
 * covers the list of related sources.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import '../../ui/theme/theme.css'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { EntryJson } from '../../model/entry/entry-json'
import { makeEntry } from '../../model/entry/fake-entry.testing'
import { MobileEntryMetadata } from './MobileEntryMetadata'
import { RelatedEntries } from './metadata/RelatedEntries'

/**
 * Kept outside the tests so that one of them can look at its calls; they would add up from test to
 * test without the clearing below.
 */
const askOpenNewPage = vi.fn(async () => {})

beforeEach(() => {
  askOpenNewPage.mockClear()
  fakeServices(
    { preferences: { getPreference: () => 'yes' }, tabsManager: { askOpenNewPage } },
    { isThreatIntelAccount: () => false },
  )
})

/**
 * An hour has 3,600,000 ms, so the article is two hours old and its age reads `2h`.
 */
const crawled = Date.now() - 2 * 3_600_000
const origin = { streamId: 'feed/https://tidewright.example/rss', title: 'Tidewright' }

// Each row gives the entry's own fields, the props and the whole text expected. An author equal to
// the source title is dropped, and a priority without a label leaves neither a chip nor its
// separator.
test.each<[string, Partial<EntryJson>, object, string]>([
  [
    'source, author, age',
    { origin, author: 'Sunniva Hale, Bram Okafor' },
    {},
    'Tidewright / by Sunniva Hale / 2h',
  ],
  ['no author twice', { origin, author: 'Tidewright' }, {}, 'Tidewright / 2h'],
  ['no source in its own list', { origin }, { hideSourceTitle: true }, '2h'],
  [
    'a reason first',
    { origin, tags: [{ id: 'user/ada/tag/i', label: 'Ideas' }] },
    {},
    'Ideas Tidewright / 2h',
  ],
  ['no dot beside nothing', { origin, priorities: [{ id: 'p' }] }, {}, 'Tidewright / 2h'],
  [
    'only reasons in columns',
    { origin, priorities: [{ id: 'p', label: 'Tides' }] },
    { displayMode: 'tablet', density: 'compact', layout: 'titleOnly' },
    'Tides',
  ],
])('%s', async (_case, json, props, text) => {
  const { container } = await render(
    <MobileEntryMetadata entry={makeEntry({ crawled, ...json })} {...props} />,
  )
  // A slash stays with what is before it.
  expect(container.textContent.replaceAll('\u00a0', ' ')).toBe(text)
})

test('on a narrow phone the line of a saved article is no higher', async () => {
  const tags = [{ id: 'user/ada/tag/i', label: 'Ideas for the summer' }]
  // Both lines get the same 200 px and the class of a row, so the tag is all that can make their
  // heights differ.
  const { container } = await render(
    [undefined, tags].map((tags) => (
      <div key={tags ? 'saved' : 'plain'} className="MobileEntry" style={{ width: 200 }}>
        <MobileEntryMetadata entry={makeEntry({ crawled, origin, tags })} />
      </div>
    )),
  )
  const [plain, saved] = [...container.children].map(({ clientHeight }) => clientHeight)
  expect(saved).toBe(plain)
})

// The fourth column only tells whether some of the author is to be seen: the test measures boxes
// and doesn't read the cut text. The last row hides the source, which takes the other branch of
// the markup.
test.each([
  ['whole', 400, 'Bo Li', 'Bo Li'],
  ['cut', 250, 'Sunniva Hale-Okafor of Marl', 'Sunniva'],
  ['left out', 170, 'Sunniva Hale-Okafor of Marl', ''],
  ['cut in the list of the source', 200, 'Sunniva Hale-Okafor of Marl', 'Sunniva', true],
])(
  'an author has the room that reason and source leave: %s',
  async (_, width, author, shown, hideSourceTitle = false) => {
    const { container } = await render(
      <div className="MobileEntry" style={{ width }}>
        <MobileEntryMetadata
          entry={makeEntry({ author, crawled, origin, priorities: [{ id: 'p', label: 'Tides' }] })}
          hideSourceTitle={hideSourceTitle}
        />
      </div>,
    )
    const find = (part: string) => container.querySelector(part) as HTMLElement
    // Only what has been laid out has its font loaded.
    find('.metadata').getBoundingClientRect()
    await document.fonts.ready
    for (const part of container.querySelectorAll(
      '.InterestingMetadataWrapper, .MobileEntry__metadata-source',
    )) {
      // Content wider than its box would be cut off, so equal widths mean that reason and source
      // are whole. The class name tells which part failed.
      expect(part.scrollWidth, part.className).toBe(part.clientWidth)
    }
    const line = find('.metadata').getBoundingClientRect()
    const name = find('.authors').getBoundingClientRect()
    // The age follows the author, or the source when the author is left out.
    const before = shown ? name : find('.MobileEntry__metadata-source').getBoundingClientRect()
    const age = find('.MobileEntry__date').getBoundingClientRect()
    // An author left out still has a box, but it ends no lower than the line's top; 1 px is
    // allowed for rounding.
    expect(name.bottom > line.top + 1).toBe(shown !== '')
    expect(age.left - before.right).toBeLessThan(15)
    expect(age.right).toBeLessThanOrEqual(line.right)
  },
)

test('above an article a finger also hits a name from beside it, but none through another name', async () => {
  const entry = makeEntry({ crawled, origin, priorities: [{ id: 'p', label: 'Tides' }] })
  // 140 px are too few for both names side by side, so they stand one above the other. The padding
  // leaves room to tap 10 px outside them.
  await render(
    <div style={{ width: 140, padding: 20 }}>
      <MobileEntryMetadata entry={entry} layout="fullArticle" />
    </div>,
  )
  const [above, below] = page.getByRole('button').elements()
  if (!above || !below) throw new Error('no names')
  const { left, top, bottom } = above.getBoundingClientRect()
  const next = below.getBoundingClientRect()
  // From top to bottom: beside the first name, just inside its lower edge, just inside the
  // second's upper edge, and beside the second.
  const places = [top - 10, bottom - 2, next.top + 2, next.bottom + 10]
  const hit = places.map((y) => document.elementFromPoint(left + 20, y)?.closest('[role="button"]'))
  expect(hit).toEqual([above, above, below, below])
})

test('a source whose address has a query opens by all of it', async () => {
  // The `?` and `&` have to arrive encoded, as `%3F` and `%26`, or the page's address would end or
  // split there.
  const streamId = 'feed/https://news.google.com/rss/search?q=tides&hl=en'
  const entry = makeEntry({ crawled, origin: { streamId, title: '"tides" - Google News' } })
  await render(<MobileEntryMetadata entry={entry} layout="fullArticle" showKeywordMarker />)
  await page.getByRole('button', { name: 'tides' }).click()
  expect(askOpenNewPage).toHaveBeenCalledExactlyOnceWith(`subscription/${encodeURIComponent(streamId)}`)
})

test.each([
  [['Ledgerline', 'Pallas - daily'], 2, 'Also in Ledgerline, Pallas'],
  [['Ledgerline', 'Pallas - daily', 'Marl'], 5, 'Also in Ledgerline, Pallas, +3 feeds'],
  [['Ledgerline', 'Ledgerline', 'Tidewright', 'Marl'], 4, 'Also in Ledgerline, Marl'],
  [['Tidewright'], 1, ''],
])('of the other sources, %j, two are named, each once', async (titles, numRelatedEntries, text) => {
  // Equal titles get equal feed ids, and Tidewright gets that of the entry's own origin. So in the
  // third row one repeated source and the entry's own fall away, and two remain. In the second,
  // five less the two named gives `+3 feeds`.
  const related = titles.map((feedTitle, index) => ({
    entryId: `${index}`,
    feedId: feedTitle === 'Tidewright' ? origin.streamId : `feed/${feedTitle}`,
    feedTitle,
  }))
  const entry = makeEntry({ numRelatedEntries, origin, related })
  const { container } = await render(<RelatedEntries entry={entry} />)
  expect(container.textContent).toBe(text)
})
