/*
 * Builds small entries, or passes plain values, and compares the short labels and choices derived
 * from them. The folder test also replaces the global services, because getEntryCollectionId asks
 * corvane, not the entry, for the user's rights.
 */
import { expect, test } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import type { EntityMention } from './entry-json'
import {
  getEntryCollectionId,
  getRelatedSourceName,
  getTechniqueLabel,
  getVulnerabilityLabel,
  hasInsightEntities,
  isSevere,
} from './entry-labels'
import { makeEntry } from './fake-entry.testing'

const cve = (name: string, vulnerabilityInfo: EntityMention['vulnerabilityInfo']) => ({
  id: `vulnerability/m/entity/${name}`,
  label: name,
  vulnerabilityInfo,
})

test('vulnerabilities and techniques: one by its name, several by their number', () => {
  const one = cve('CVE-1', { cvssScore: 9.8, hasExploit: true })
  const label = (...entities: EntityMention[]) => getVulnerabilityLabel(makeEntry({ entities })).label
  expect(label(one)).toBe('CVE-1 (CVSS 9.8 ex)')
  expect(label(cve('CVE-2', undefined))).toBe('CVE-2')
  // A second vulnerability drops names and scores in favour of the count, even if one of them is
  // severe.
  expect(label(one, cve('CVE-2', {}))).toBe('2 CVEs')
  const techniques = ['a', 'b'].map((name) => ({ id: `nlp/f/entity/gz:mi:${name}`, label: name }))
  expect(getTechniqueLabel(makeEntry({ entities: techniques }))).toBe('2 TTPs')
  expect(getTechniqueLabel(makeEntry({ entities: techniques.slice(1) }))).toBe('b')
})

// Both limits are exclusive: 8 is not severe and 8.1 is. A known exploit lowers the limit from 8
// to 5.
test.each([
  [8, false, false],
  [8.1, false, true],
  [5, true, false],
  [5.1, true, true],
])('a score of %d, exploited: %j, is severe: %j', (cvssScore, hasExploit, expected) => {
  expect(isSevere({ cvssScore, hasExploit })).toBe(expected)
})

test('the name of a related source is short', () => {
  // The title is cut before the hyphen and not trimmed, so the trailing space stays.
  expect(getRelatedSourceName({ entryId: '1', feedTitle: 'Tides - all of them' })).toBe('Tides ')
  expect(getRelatedSourceName({ entryId: '1', feedId: 'feed/https://news.google.com/rss/1' })).toBe(
    'Google News',
  )
})

test('parts with causes, or with a card, are worth a chip', () => {
  expect(hasInsightEntities([{ text: 'kelp' }])).toBe(false)
  expect(hasInsightEntities([{ text: 'kelp' }], true)).toBe(true)
  // Without causes or the flag, the answer rests on whether an insight card is available.
  expect(hasInsightEntities([{ id: 'nlp/f/entity/gz:ta:1' }])).toBe(true)
})

test.each([
  ['enterprise/halyard/category/harbour', false, undefined],
  ['enterprise/halyard/category/harbour', true, 'enterprise/halyard/category/harbour'],
  ['user/ada/category/cities', false, 'user/ada/category/cities'],
])('a rule about an article from %s, made by an admin: %j, lies in %s', (viaStreamId, isAdmin, expected) => {
  // Must run before the call. Without admin rights the enterprise folder is refused and the
  // personal fallback is closed too, hence undefined, while a user's own folder is returned
  // directly.
  fakeServices({}, { hasAdminBusinessAccess: () => isAdmin, isUserAdmin: () => isAdmin })
  expect(getEntryCollectionId(makeEntry({}, { viaStreamId }))).toBe(expected)
})
