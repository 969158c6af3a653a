/*
 * Pins down the conversions behind the version picker: reading saved versions into a choice,
 * writing them back, switching modes and cycling through comparisons. They are checked as plain
 * functions on plain data, without rendering.
 */
import { expect, test } from 'vitest'
import type { ProductVersions } from '../../../model/ai/layer'
import { changeMode, nextComparison, readVersions, toVersions, type VersionChoice } from './version-choice'

// A range with only one end is shown as a single version with a comparison: `gte` 1.0 alone
// becomes "≥ 1.0", not a half-empty range.
test.each<[ProductVersions | undefined, VersionChoice]>([
  [undefined, { mode: 'all' }],
  [{ allVersions: true }, { mode: 'all' }],
  [{ exactVersion: '2.1' }, { mode: 'single', kind: 'eq', value: '2.1' }],
  [{ versionRange: { gte: '1.0', lt: '3.0' } }, { mode: 'range', from: '1.0', to: '3.0' }],
  [{ versionRange: { gte: '1.0' } }, { mode: 'single', kind: 'gte', value: '1.0' }],
  [{ versionRange: { lt: '3.0' } }, { mode: 'single', kind: 'lt', value: '3.0' }],
])('%j is shown as %j, and written as it was', (versions = { allVersions: true }, choice) => {
  expect(readVersions(versions)).toEqual(choice)
  expect(toVersions(choice)).toEqual(versions)
})

// Undefined is what keeps the Apply button disabled.
test.each<VersionChoice>([
  { mode: 'range', from: '', to: '' },
  { mode: 'single', kind: 'eq', value: '' },
  { mode: 'single', kind: 'lt', value: '' },
])('%j can not be applied', (choice) => {
  expect(toVersions(choice)).toBeUndefined()
})

// A single version has room for one end only, so 1.0 to 3.0 keeps the lower one and loses 3.0. The
// upper end is used when the lower is empty.
test.each<[VersionChoice, VersionChoice]>([
  [{ mode: 'all' }, { mode: 'range', from: '', to: '' }],
  [{ mode: 'all' }, { mode: 'single', kind: 'eq', value: '' }],
  [
    { mode: 'range', from: '1.0', to: '3.0' },
    { mode: 'single', kind: 'gte', value: '1.0' },
  ],
  [
    { mode: 'range', from: '', to: '3.0' },
    { mode: 'single', kind: 'lt', value: '3.0' },
  ],
  [
    { mode: 'range', from: '', to: '' },
    { mode: 'single', kind: 'eq', value: '' },
  ],
  [
    { mode: 'single', kind: 'lt', value: '3.0' },
    { mode: 'range', from: '', to: '3.0' },
  ],
  [
    { mode: 'single', kind: 'eq', value: '1.0' },
    { mode: 'range', from: '1.0', to: '' },
  ],
  [{ mode: 'single', kind: 'eq', value: '1.0' }, { mode: 'all' }],
])('%j becomes %j in the other mode', (choice, changed) => {
  // Only the mode of the second choice is passed in; its other fields are the expected result.
  expect(changeMode(choice, changed.mode)).toEqual(changed)
})

test('the comparisons go round', () => {
  expect([nextComparison('gte'), nextComparison('lt'), nextComparison('eq')]).toEqual(['lt', 'eq', 'gte'])
})
