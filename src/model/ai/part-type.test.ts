/*
 * Checks how the type of a part is derived, how types widen to related ones, and how indicators
 * are summed up. The table of types also fixes which of id, type, text and entities wins.
 */
import { expect, test } from 'vitest'
import { expandBoostTypes, expandEntityTypes } from './entity-types'
import { getIocSummaryLabel } from './indicators'
import { getPartType } from './part-type'

// HIGH is a severity only in capitals. An indicator's id beats the type "topic", but a part with
// entities keeps its type, even when that list is empty. The id of a business event counts only
// when there is no type.
test.each([
  ['MEDIUM', 'security'],
  [{ text: 'HIGH' }, 'security'],
  [{ text: 'high' }, 'customKeyword'],
  [{ text: 'site:a.test' }, 'domain'],
  [{ text: 'lang:en' }, 'language'],
  [{ id: 'nlp/f/entity/ioc:1', type: 'topic' }, 'indicatorOfCompromise'],
  [{ id: 'nlp/f/entity/ioc:1', type: 'customTopic', entities: [] }, 'customTopic'],
  [{ id: 'nlp/f/cyberAttack/1' }, 'cyberEvent'],
  [{ id: 'vulnerability/m/entity/CVE-1' }, 'security'],
  [{ id: 'nlp/f/businessEvent/funding' }, 'businessEvent'],
  [{ id: 'nlp/f/businessEvent/funding', type: 'topic' }, 'topic'],
  [{ id: 'user/u/tag/1' }, 'likeBoard'],
  [{ id: 'user/u/category/1' }, 'other'],
])('%j is %s', (part, type) => {
  expect(getPartType(part)).toBe(type)
})

// "org" covers publishers and vendors, while a filter for "vendor" stays narrow. A boost for
// "vendor" reaches "org" and "publisher" as well.
test('a filter widens downwards, a boost to all kin', () => {
  expect(expandEntityTypes(['org'])).toEqual(['org', 'publisher', 'vendor'])
  expect(expandEntityTypes(['publisher', 'consumerGood'])).toEqual([
    'publisher',
    'consumerGood',
    'vendor',
    'product',
  ])
  expect(expandEntityTypes(['vendor'])).toEqual(['vendor'])
  expect(expandBoostTypes(['vendor'])).toEqual(['vendor', 'org', 'publisher'])
  expect(expandBoostTypes(['product'])).toEqual(['product', 'consumerGood'])
})

// a.test is mentioned as a domain and as a URL but counts once, as a domain, which makes 2 domains
// and no URL. Without mentions the given counts are used.
test('indicators count once each, whatever kinds they are mentioned as', () => {
  const mentions = [
    { type: 'domain', canonical: 'a.test' },
    { type: 'url', canonical: 'a.test' },
    { type: 'domain', canonical: 'b.test' },
    { type: 'ip', canonical: '10.0.0.1' },
  ]
  expect(getIocSummaryLabel({ mentions })).toBe('IoC > 2 domains and 1 IP')
  expect(getIocSummaryLabel({ mentions: [], mentionCounts: { url: 2 } })).toBe('IoC > 2 URLs')
  expect(getIocSummaryLabel({})).toBeUndefined()
})
