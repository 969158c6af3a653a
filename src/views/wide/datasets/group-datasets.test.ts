/*
 * Checks into which groups datasets fall for different typed texts, comparing the row labels in
 * order. The article, the datasets and the last used dataset 4 are the same in each case.
 */
import { expect, test } from 'vitest'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { groupDatasets } from './group-datasets'

/**
 * Marram has no dataset below, so it can only appear as missing.
 */
const entry = makeEntry({
  commonTopics: [{ id: 'nlp/f/topic/sea', label: 'Sea' }],
  entities: [
    { id: 'nlp/f/entity/wd:1', label: 'Orrin' },
    { id: 'nlp/f/entity/gz:org:2', label: 'Marram' },
  ],
})
const dataset = (id: string, name: string, ...resourceIds: string[]) => ({ id, name, resourceIds })
const datasets = [
  dataset('1', 'Trams', 'nlp/f/topic/trams'),
  dataset('2', 'Orrin', 'nlp/f/entity/wd:1'),
  dataset('3', 'Sea', 'nlp/f/topic/sea'),
  dataset('4', 'Parks'),
  dataset('5', 'Bakers'),
  dataset('6', 'Ferries', 'nlp/f/entity/wd:9'),
]

// Case is ignored, so RR finds Orrin, Marram and Ferries. A colon makes the text match resource
// ids as well, so wd: reaches datasets 2 and 6.
test.each([
  [
    '',
    {
      last: ['Parks'],
      labelled: ['Bakers'],
      suggested: ['Sea', 'Orrin'],
      missing: ['Entity Marram'],
      others: ['Trams', 'Ferries'],
    },
  ],
  ['RR', { last: [], labelled: [], suggested: ['Orrin'], missing: ['Entity Marram'], others: ['Ferries'] }],
  ['boat', { last: [], labelled: [], suggested: [], missing: [], others: ['Ferries (Alias: Boats)'] }],
  ['wd:', { last: [], labelled: [], suggested: ['Orrin'], missing: [], others: ['Ferries'] }],
])('%j finds %j', (text, groups) => {
  // Ferries does not contain "boat"; it matches through the found id wd:9, which also supplies the
  // alias.
  const found = text === 'boat' ? [{ id: 'nlp/f/entity/wd:9', label: 'Ferry', aliases: ['Boats'] }] : []
  // UNLABELED does not count as holding the article, so Trams stays among the others.
  const examples = [
    { datasetId: '5', label: 'NEGATIVE' as const },
    { datasetId: '1', label: 'UNLABELED' as const },
  ]
  const rows = groupDatasets({ datasets, entry, examples, found, lastDatasetId: '4', text })
  const labels = Object.entries(rows).map(([name, group]) => [name, group.map(({ label }) => label)])
  expect(Object.fromEntries(labels)).toEqual(groups)
})
