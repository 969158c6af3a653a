/*
 * Checks how parts are named, described, matched and ranked for display, and how vulnerabilities
 * are compared and labelled. The cases pass small literal parts to the functions and share no
 * state.
 */
import { expect, test } from 'vitest'
import type { TopicMention } from '../entry/entry-json'
import { rankCommonTopics } from './common-topics'
import { getAiModelUrl, getPartDescription } from './part-description'
import { getBusinessEventPartLabel, getPartLabel, getPartLabelWithAlias } from './part-label'
import { matchesPartQuery } from './part-query'
import { getCvssLabel, getTopVulnerability } from './vulnerability'

// HIGH is a known key, while "critical" is only capitalised. "constructor" shows that inherited
// property names aren't taken for labels. The prefix "Site:" is removed in any letter case, but
// only the lower-case "site:" keeps "text:" away.
test.each([
  ['HIGH', 'Critical', 'Critical'],
  ['critical', 'Critical', 'Critical'],
  ['ProductLaunch', 'Product Launch', 'Product Launch'],
  ['constructor', 'Constructor', 'Constructor'],
  [{ text: 'Site:a.test' }, 'a.test', 'text:a.test'],
  [{ label: 'site:a.test' }, 'a.test', 'a.test'],
  [{ text: 'site:a.test' }, 'a.test', 'a.test'],
  [{ text: 'tea' }, 'tea', 'text:tea'],
  [{}, '', ''],
])('the part %j reads %j, and among entities %j', (part, label, withPrefix) => {
  expect(getPartLabel(part)).toBe(label)
  expect(getPartLabel(part, { showTextPrefix: true })).toBe(withPrefix)
})

// The prefix of the id is cut and the rest capitalised. "Funding" is then looked up as
// FundingEvent, while "Ipo" has no entry and stays as it is.
test('business events without a label are called by their id', () => {
  const labels = ['productLaunch', 'funding', 'ipo'].map((name) =>
    getBusinessEventPartLabel({ id: `nlp/f/businessEvent/${name}` }),
  )
  expect(labels).toEqual(['Product Launch', 'Funding Event', 'Ipo'])
  expect(() => getBusinessEventPartLabel({})).toThrow('part must have an id')
})

// Dashes count as spaces, so "o t o" is found in both aliases, and the shorter one wins although
// it comes second. In the last case the label itself contains the typed text, so no alias is
// added.
test('an alias shows when it is why the thing was found', () => {
  const part = { label: 'Orrin Transit Office', aliases: ['the O-T-O', 'O-T-O'] }
  expect(getPartLabelWithAlias(part, 'o t o')).toBe('Orrin Transit Office (Alias: O-T-O)')
  expect(getPartLabelWithAlias({ ...part, aliases: ['Transit'] }, 'transit')).toBe('Orrin Transit Office')
})

// "ott" matches only if the ending "Inc." doesn't count: 3 letters are at least half of the 5 in
// "ottry", 2 are not. With a search hint the names aren't compared at all.
test('what is typed matches the first half of a name, or anything in a search for one kind', () => {
  const company = { label: 'Ottry Inc.', aliases: ['Shops of the North'] }
  expect(['ott', 'ot', 'shops of the'].map((typed) => matchesPartQuery(typed, company))).toEqual([
    true,
    false,
    true,
  ])
  expect(matchesPartQuery('ott', undefined)).toBe(false)
  expect(matchesPartQuery('x', company, 'org')).toBe(true)
})

test('a description is the thing’s own, else that of its kind', () => {
  expect(getPartDescription('MEDIUM')).toBe('CVSS between 5 and 8')
  // An empty description is still the part's own and doesn't fall back to "company".
  expect(getPartDescription({ type: 'org', description: '' })).toBe('')
  expect(getPartDescription({ type: 'org' })).toBe('company')
  expect(getPartDescription({ type: 'constructor' })).toBe('topic')
  // Given a string, toMatch looks for it anywhere in the address, so the origin is left open.
  expect(getAiModelUrl({ id: 'nlp/f/topic/1', type: 'topic' })).toMatch(
    '/ai/models?id=nlp%2Ff%2Ftopic%2F1&type=topic',
  )
  expect(getAiModelUrl({ id: 'x', type: 'customTopic' })).toBeUndefined()
})

// The score 85 is read as a percentage and becomes 0.85, below 0.9. The topic that is only
// mentioned drops out despite its 0.99, and the leading topic needs no score.
test('topics rank by score, after those that always lead', () => {
  const topics: TopicMention[] = [
    { id: 'a', score: 85, salienceLevel: 'about' },
    { id: 'b', score: 0.9, salienceLevel: 'about' },
    { id: 'c', score: 0.99, salienceLevel: 'mention' },
    { id: 'nlp/f/topic/1832' },
  ]
  const ranked = rankCommonTopics(topics)
  expect(ranked.map(({ id, score }) => [id, score])).toEqual([
    ['nlp/f/topic/1832', undefined],
    ['b', 0.9],
    ['a', 0.85],
  ])
  expect(rankCommonTopics(topics)).toEqual(ranked)
})

// The year counts before the number, so 2023-99999 comes after 2024-0001. Without a score even the
// newest comes last.
test('the top vulnerability has the highest score, then the newest number', () => {
  const vulnerability = (cve: string, cvssScore?: number) => ({
    id: `vulnerability/m/entity/CVE-${cve}`,
    vulnerabilityInfo: { cvssScore },
  })
  const ranked = [
    vulnerability('2024-0002', 9.8),
    vulnerability('2024-0001', 9.8),
    vulnerability('2023-99999', 9.8),
    vulnerability('2025-1', 5),
    vulnerability('2026-1'),
  ]
  // Each round leaves out the previous winner and expects the next one. The reversed order puts
  // the winner at the end, so that coming first can't be why it wins; the topic and the null must
  // be passed over.
  for (const [place, expected] of ranked.entries()) {
    expect(getTopVulnerability([{ id: 'nlp/f/topic/1' }, null, ...ranked.slice(place).reverse()])).toBe(
      expected,
    )
  }
  expect(getTopVulnerability([{ id: 'nlp/f/topic/1' }])).toBeUndefined()

  // A score wins over a severity, and a given severity over the estimate, which is used only when
  // nothing else is there.
  expect(getCvssLabel({ cvssScore: 7.5, hasExploit: true }, 'HIGH')).toBe('CVSS 7.5 ex')
  expect(getCvssLabel({ cvssCategoryEstimate: 'LOW' }, 'MEDIUM')).toBe('Medium')
  expect([getCvssLabel({ cvssCategoryEstimate: 'LOW' }), getCvssLabel(undefined)]).toEqual(['Low', ''])
})
