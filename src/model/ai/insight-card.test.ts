/*
 * Checks the two rules for insight cards: availability, which depends on the entity and on the
 * threat intelligence flag, and restriction, which looks at the flag of the card's own focus.
 */
import { expect, test } from 'vitest'
import { isInsightCardAvailable, isInsightCardRestricted } from './insight-card'

const company = { id: 'nlp/f/entity/gz:org:halden' }
/**
 * Without flags it counts as no threat intelligence account, so its expected value equals that of
 * `marketIntel` in each row.
 */
const reader = {}
const marketIntel = { isMarketIntelAccount: true }
const threatIntel = { isThreatIntelAccount: true }

// An empty `enterpriseFeatures` still leaves the company its card because the length 0 is falsy,
// while an empty `causes` removes it because the array itself is truthy.
test.each([
  [company, [true, true, false]],
  [{ ...company, enterpriseFeatures: [] }, [true, true, false]],
  [{ ...company, enterpriseFeatures: ['EnterpriseCore'] }, [false, false, false]],
  [{ ...company, causes: [] }, [false, false, false]],
  [{ id: 'nlp/f/topic/5001' }, [true, true, false]],
  [{ id: 'nlp/f/topic/5002' }, [false, false, false]],
  [{ id: 'vulnerability/m/entity/CVE-2024-1' }, [false, false, true]],
  [{ id: 'nlp/f/entity/gz:ta:paper-heron' }, [false, false, true]],
  [{ id: 'nlp/f/entity/gz:mi:t1566' }, [false, false, false]],
  [{}, [false, false, false]],
])('a card about %j is there for readers, market and threat intelligence: %j', (entity, expected) => {
  const accounts = [reader, marketIntel, threatIntel]
  expect(accounts.map((account) => isInsightCardAvailable(entity, account))).toEqual(expected)
})

test('a card is restricted for accounts of another focus', () => {
  const threat = { id: 'nlp/f/entity/ioc:1' }
  expect([company, threat].map((entity) => isInsightCardRestricted(entity, marketIntel))).toEqual([
    false,
    true,
  ])
  expect([company, threat].map((entity) => isInsightCardRestricted(entity, threatIntel))).toEqual([
    true,
    false,
  ])
})
