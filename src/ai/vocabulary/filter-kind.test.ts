/*
 * Checks through the finished catalogs how a row combines with the kind of layer that it builds
 * on, and that vector values have readable names.
 */
import { expect, test } from 'vitest'
import { CyberAttackFilterCatalog } from './cyber-attack-filters'
import { CvssValueLabels } from './vulnerability-values'

test('a filter has from its kind of layer only what it does not say itself', () => {
  expect(CyberAttackFilterCatalog.victimIndustry).toMatchObject({
    field: 'victimIndustry',
    layerType: 'cyberAttack',
    title: 'Industries',
    tooltipDetails: { header: 'Filter on cyberattacks targeting a specific industry' },
  })
  // Spreading replaces `tooltipDetails` as a whole and doesn't merge it, so nothing of the base's
  // tooltip remains.
  expect(CyberAttackFilterCatalog.victimIndustry.tooltipDetails).not.toHaveProperty('listItems')
  expect(CyberAttackFilterCatalog.malwareType.title).toBe('Malware types')
  expect(CyberAttackFilterCatalog.org.field).toBe('victim')
})

test('the values of a vector have names', () => {
  expect(CvssValueLabels.get('AV:N')).toBe('Attack vector: Network')
})
