/*
 * Checks the whole text of the metadata line for several articles and looks, the route that a
 * tapped source opens, and how other sources of the same story are named. The services are faked,
 * and each preference asked for is answered with yes. The spy for opening pages is shared, so it
 * is cleared before each test and its calls are counted from zero.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../core/base/fake-services'
import type { EntryJson } from '../../model/entry/entry-json'
import { makeEntry } from '../../model/entry/fake-entry'
import { MobileEntryMetadata } from './MobileEntryMetadata'
import { RelatedEntries } from './metadata/RelatedEntries'

const askOpenNewPage = vi.fn(async () => {})

beforeEach(() => {
  askOpenNewPage.mockClear()
  fakeServices(
    { preferences: { getPreference: () => 'yes' }, tabsManager: { askOpenNewPage } },
    { isThreatIntelAccount: () => false },
  )
})

/**
 * Two hours ago in milliseconds, which is why the expected lines that show an age end in 2h.
 */
const crawled = Date.now() - 2 * 3_600_000
const origin = { streamId: 'feed/https://tidewright.example/rss', title: 'Tidewright' }

// A case holds its name, the fields of the article, further props and the expected text. The text
// is compared as a whole, so a separator too many fails the case.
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
  expect(container.textContent?.replaceAll('\u00a0', ' ')).toBe(text)
})

test('a source whose address has a query opens by all of it', async () => {
  // The id is encoded as one piece: its question mark becomes %3F and its ampersand %26, so the
  // route does not take them for a query of its own.
  const streamId = 'feed/https://news.google.com/rss/search?q=tides&hl=en'
  const entry = makeEntry({ crawled, origin: { streamId, title: '"tides" - Google News' } })
  await render(<MobileEntryMetadata entry={entry} layout="fullArticle" showKeywordMarker />)
  await page.getByRole('button', { name: 'tides' }).click()
  expect(askOpenNewPage).toHaveBeenCalledExactlyOnceWith(`subscription/${encodeURIComponent(streamId)}`)
})

test.each([
  [2, 'Also in Ledgerline, Pallas'],
  [5, 'Also in Ledgerline, Pallas, +3 feeds'],
])('of %i other sources two are named', async (numRelatedEntries, text) => {
  // Three sources are given, whatever the count says. With a count of 5, two are named and 5 - 2 =
  // 3 remain as a number; with 2, nothing remains.
  const related = ['Ledgerline', 'Pallas - daily', 'Marl'].map((feedTitle) => ({
    entryId: feedTitle,
    feedTitle,
  }))
  const { container } = await render(<RelatedEntries entry={makeEntry({ numRelatedEntries, related })} />)
  expect(container).toHaveTextContent(text)
})
