/*
 * Checks how an article explains why it was found. Priorities and sources in the JSON are narrowed
 * to the most relevant one by the metadata of the stream being read, and that one yields its
 * single reason or falls back to its own title. The later tests follow the same matches into the
 * keyword table, and from there to the sentences that serve as snippets and summary.
 */
import { expect, test } from 'vitest'
import { orgListEntityId } from '../ai/nlp-id'
import type { EntryJson, PrioritySearchTerms } from './entry-json'
import type { GivenMetadata } from './entry-metadata'
import { makeEntry } from './fake-entry.testing'

const indicators = { id: 'nlp/f/topic/1832', label: 'Indicators' }
const domain = { text: 'evil.test', type: 'domain', canonical: 'evil.test' }
/**
 * The id is that of a known company list, so its short name "Automotive" replaces the label "Car
 * makers".
 */
const cars = {
  id: orgListEntityId('automotive-industry-companies'),
  label: 'Car makers',
  causes: [{ label: 'Acme' }],
}
/**
 * The causes can be empty because several causes of a mitreAttack part are only counted: three
 * give "3 TTPs".
 */
const techniques = {
  id: 'nlp/f/entity/gz:mi:1',
  label: 'Phishing',
  type: 'mitreAttack',
  causes: [{}, {}, {}],
}
const board = { id: 'user/1/tag/Tides', label: 'Tides' }

test.each<[PrioritySearchTerms, string, Partial<EntryJson>?]>([
  [{ parts: [{ label: 'Kelp' }] }, 'Kelp'],
  [{ parts: [{ label: 'Kelp' }, { label: 'Sand' }] }, 'Mine'],
  [{ parts: [{ label: 'Kelp' }], likeBoards: [board] }, 'Mine'],
  [{ likeBoards: [board] }, 'Tides'],
  [{ severity: 'HIGH' }, 'Mine'],
  [{ parts: [{ id: 'nlp/f/businessEvent/funding' }] }, 'Funding Event'],
  [{ parts: [{}] }, 'Mine'],
  [{ parts: [indicators] }, 'Indicators'],
  [{ parts: [indicators] }, 'IoC > 1 domain', { indicatorsOfCompromise: { mentions: [domain] } }],
  [{ parts: [cars] }, 'Automotive > Acme'],
  [{ parts: [techniques] }, 'Phishing > 3 TTPs'],
])('a priority that has matched %j is shown as %j', (searchTerms, label, json) => {
  // The priority's own label "Mine" returns as soon as there are two parts, two kinds of terms, or
  // nothing with a name, such as a severity alone.
  expect(
    makeEntry({ ...json, priorities: [{ id: '1', label: 'Mine', searchTerms }] }).getPriorityLabel(),
  ).toBe(label)
})

const alert = (streamId: string, parts = [cars]) => ({
  streamId,
  title: `About ${streamId}`,
  tandroFeedType: 'WebAlert',
  searchTerms: { parts },
})

test.each<[GivenMetadata, string | undefined]>([
  [{}, 'a'],
  [{ viaStreamId: 'b' }, 'b'],
  [{ viaStreamId: 'folder', viaStreamAiFeeds: [{ streamId: 'c' }] }, 'c'],
  [{ viaStreamId: 'elsewhere' }, 'a'],
])('read with %j, the AI feed %j has brought it', (metadata, streamId) => {
  // The stream's own id is tried first, then the AI feeds of its folder, then the first alert. The
  // source x has no feed type and is passed over, although it comes first.
  const sources = [{ streamId: 'x' }, alert('a'), alert('b'), alert('c')]
  expect(makeEntry({ sources }, metadata).getMostRelevantAlert()?.streamId).toBe(streamId)
})

test('an AI feed tells the one reason that there is, not where it has looked', () => {
  const bucket = { ...cars, id: 'nlp/f/publicationBucket/1' }
  // Calling label() hands over an empty array, not undefined, so the default [cars] does not step
  // in and the title is used.
  const label = (...parts: (typeof cars)[]) => makeEntry({ sources: [alert('a', parts)] }).getWebAlertLabel()
  expect(label(bucket, cars)).toBe('Automotive > Acme')
  expect(label(cars, cars)).toBe('About a')
  expect(label()).toBe('About a')
  expect(makeEntry().getWebAlertLabel()).toBeUndefined()
  expect(makeEntry().showEntityCauseLabel([bucket, cars])).toBe(true)
})

test('the highest severity counts, and a renamed priority is renamed here', () => {
  const severities = ['MEDIUM', 'HIGH', 'odd']
  const priorities = severities.map((severity) => ({
    id: severity,
    label: severity,
    searchTerms: { severity },
  }))
  // Reading via "odd" makes that priority the most relevant one, so the last line sees its new
  // label.
  const entry = makeEntry({ priorities }, { viaStreamId: 'odd' })
  expect(entry.getPrioritySeverity()).toBe('HIGH')
  // An unknown severity still counts as a security priority, but matches nothing in severityOrder
  // and ends as LOW.
  expect(makeEntry({ priorities: priorities.slice(2) }).getPrioritySeverity()).toBe('LOW')
  expect(entry.setPriorityLabel({ id: 'none', label: 'New' })).toBe(false)
  expect(entry.setPriorityLabel({ id: 'odd', label: 'New' })).toBe(true)
  expect(entry.getPriorityLabel()).toBe('New')
})

test('words to mark come from what was found; indicators are entities', () => {
  const acme = { id: 'nlp/f/entity/1', mentions: [{ text: 'Acme Corp' }, { text: 'ACME' }] }
  const bucket = { id: 'nlp/f/publicationBucket/1', label: 'News' }
  const found = {
    entities: [
      acme,
      { id: 'vulnerability/m/entity/CVE-1-1', vulnerabilityInfo: { cvssCategoryEstimate: 'HIGH' } },
    ],
    priorities: [
      {
        searchTerms: { parts: [{ id: acme.id, label: 'Acme' }, { text: 'kelp' }, { text: 'HIGH' }, bucket] },
      },
    ],
    sources: [{ searchTerms: { parts: [cars, { text: 'cars' }] } }],
    searchTerms: { parts: [{ label: 'constructor' }] },
    indicatorsOfCompromise: { mentions: [domain, { ...domain, text: '1.2.3.4', id: 'ioc' }] },
  }
  // HIGH is missing because it is the article's own severity, and News because it only names where
  // the AI looked. An indicator with an id becomes an entity and is not highlighted. The table has
  // no prototype, since a plain object would answer a lookup of "constructor" with an inherited
  // function.
  expect(makeEntry(found).getHighlightableKeywords()).toEqual(
    Object.assign(Object.create(null), {
      'Acme Corp': { highlight: true },
      ACME: { highlight: true },
      kelp: { highlight: true },
      Acme: { highlight: true },
      'evil.test': { highlight: true },
      '1.2.3.4': { highlight: false, entityId: 'ioc' },
      constructor: { highlight: true },
    }),
  )
  // Even an empty given table replaces the words from priorities and sources. Indicators are still
  // added, followed by the search terms, and the key order shows that sequence.
  const given = makeEntry(found, { highlightableKeywords: {} }).getHighlightableKeywords()
  expect(Object.keys(given)).toEqual(['evil.test', '1.2.3.4', 'constructor'])
})

test('a part knows what the article says of it, also where many topics follow from each other', () => {
  const ids = Array.from({ length: 20 }, (_, place) => ({ id: `nlp/f/topic/${place}` }))
  // Each topic names all 20 as causes, itself included, so following causes without a limit would
  // never end. Only the part and its direct causes are completed.
  const topics = ids.map(({ id }) => ({ id, label: `Tide ${id}`, type: 'topic', causes: ids.toReversed() }))
  // The part's own label wins over the article's, while the missing type is filled in.
  const part = makeEntry({ commonTopics: topics }).findSearchTermFullInfo({ ...ids[0], label: 'My tides' })
  expect(part).toMatchObject({ label: 'My tides', type: 'topic' })
  expect(part.causes?.[0]).toMatchObject({ label: 'Tide nlp/f/topic/19' })
})

test('the list shows the sentences with the words that were found', () => {
  // One very long sentence shows the cut around a keyword: 350 words before it shrink to 120, and
  // 150 after it to 118.
  const long = `${'x '.repeat(350)}Kelp${' y'.repeat(150)}.`
  const content = `<p>Kelpie first. É, the kelp grows! Nothing here. ${long} 昆布と海</p>`
  const highlightableKeywords = {
    kelp: { highlight: true },
    昆布: { highlight: true },
    sand: { highlight: true },
  }
  const entry = makeEntry({ title: 'T', content: { content } }, { highlightableKeywords })
  const [first, second, third] = entry.getHighlightableKeywordSnippets()
  // "Kelpie" does not count as kelp, so the first sentence is skipped and numbering starts with
  // the second.
  expect(first).toEqual({ id: 0, text: 'É, the kelp grows!', keywords: ['kelp'] })
  expect(entry.getBestSummary()).toBe(first?.text)
  expect(second?.text).toMatch(/^(x ){120}Kelp( y){118}$/)
  // The word is found inside 昆布と海, where no spaces mark its end.
  expect(third?.keywords).toEqual(['昆布'])
})
