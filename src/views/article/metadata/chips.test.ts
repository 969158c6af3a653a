/*
 * Checks which reasons chooseChips picks, and in which order. Each row of the table has a title, a
 * partial entry, the options, and the first and second kind expected. The constants are fragments
 * of an entry that the rows combine, so that several reasons compete.
 */
import { beforeEach, expect, test } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { RedditApiOrigin } from '../../../model/address/outside-services'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { type ChipOptions, chooseChips } from './chips'

// The condition for cvss asks the account, so the fake has to answer true or the rows with a
// vulnerability would fail.
beforeEach(() => {
  fakeServices({ preferences: { getPreference: () => 'yes' } }, { isThreatIntelAccount: () => true })
})

/**
 * Shares the key `tags` with readLater, and spreading both would keep only the last. The row that
 * needs both joins the two arrays instead.
 */
const board = { tags: [{ id: 'user/ada/tag/ideas', label: 'Ideas' }] }
const readLater = { tags: [{ id: 'user/ada/tag/global.saved' }] }
const priority = { priorities: [{ id: 'p', label: 'Astronomy' }] }
const vulnerability = { id: 'vulnerability/m/entity/CVE-2024-1', vulnerabilityInfo: { cvssScore: 9.8 } }
const cvss = { entities: [vulnerability] }
const searchTerms = { parts: [{ text: 'qubit' }], isComplexFilter: true }
/**
 * Makes keywords hold by itself, and aiFeed too once the options are those of `marked`.
 */
const aiFeed = {
  sources: [{ streamId: 'feed/q', title: 'Quantum', tandroFeedType: 'WebAlert', searchTerms }],
}
const meme = { featuredMeme: { id: 'm', label: 'Tram strike' } }
const marked = { showSecondarySourceMarker: true }

test.each<[string, Partial<EntryJson>, ChipOptions, ...(string | undefined)[]]>([
  ['nothing to say', {}, {}],
  [
    'nothing of a subreddit without a name',
    { origin: { streamId: `feed/${RedditApiOrigin}/r/trams` } },
    marked,
  ],
  ['feedback before a board', { feedback: { reason: 'user' }, ...board }, {}, 'feedback'],
  ['a board before Read later', { tags: [...readLater.tags, ...board.tags] }, {}, 'board'],
  ['a copy elsewhere', { decorations: { Evernote: 'https://a.test' } }, {}, 'evernote'],
  ['a hidden board', { ...board, ...meme }, { hideBoardLabel: true }, 'meme'],
  ['a priority, then what is dangerous', { ...priority, ...cvss, ...aiFeed }, marked, 'priority', 'cvss'],
  ['a priority, then where it comes from', { ...priority, ...aiFeed }, marked, 'priority', 'aiFeed'],
  ['an AI feed, then what it has found', aiFeed, marked, 'aiFeed', 'keywords'],
  ['an AI feed, then what is dangerous', { ...aiFeed, ...cvss }, marked, 'aiFeed', 'cvss'],
  ['what an AI feed has found, alone', { ...aiFeed, ...meme }, {}, 'keywords'],
  ['a saved story that trends', { ...board, ...meme }, {}, 'board', 'meme'],
])('%s', (_case, json, options, first, second) => {
  // A row that names no kinds leaves both undefined, just as chooseChips does when nothing holds.
  // The user id is the one in the tags' ids above.
  expect(chooseChips(makeEntry(json, { userId: 'ada' }), options)).toEqual({ first, second })
})
