/*
 * Pins the keyword index and the industry tables to exact counts and samples, so adding an
 * industry or a new search word means updating the numbers here.
 */
import { expect, test } from 'vitest'
import { industryCollectionIds, industryLibraries, libraryCollectionIds } from './industries'
import { industriesByKeyword } from './industry-keywords'

test('a search word means the industries that have it, in their order', () => {
  expect(industriesByKeyword.size).toBe(295)
  // The last two words must find nothing: keys are in small letters, and a Map, unlike a plain
  // object, has no inherited "constructor".
  const found = ['4x4', 'jeep', 'medical devices', 'oil', 'tv', 'Cybersecurity', 'constructor'].map((word) =>
    industriesByKeyword.get(word)?.join(),
  )
  expect(found).toEqual([
    'automotive',
    'automotive,autoTech',
    'medicalDeviceBusiness,medicalDeviceRegulatory,medTech,scienceJournals',
    'energy,oil,oilTech',
    'media,telecom',
    undefined,
    undefined,
  ])
})

test('every industry has its library and a category of its own there', () => {
  // The set drops repeats, so an id shared by two categories would lower the 54.
  const ids = [...Object.values(industryCollectionIds), ...Object.values(libraryCollectionIds)]
  expect([Object.keys(industryLibraries).length, new Set(ids).size]).toEqual([51, 54])
  expect(industryLibraries.healthTech).toBe('ixoHealthTech')
  expect(industryCollectionIds.healthTech).toBe(
    'alias/ixoHealthTech/category/772f2714-d9ae-4191-a701-b93d818d5fec',
  )
})
